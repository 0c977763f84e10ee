namespace Pipkin.Services;

/// <summary>What the program has to say to those who build it.</summary>
public static class Log
{
    public static void Write(string line)
    {
        try { Console.Error.WriteLine(line); }
        catch (IOException) { }                      // a full disk or a closed terminal: the child plays on
    }
}
