namespace Pipkin.Kit;

/// <summary>After the last one comes the first again.</summary>
public static class Rounds
{
    extension<T>(T[] all)
    {
        public T InTurn(int number) => all[number % all.Length];
    }
}
