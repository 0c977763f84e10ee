namespace Pipkin.Services;

/// <summary>A sum in words: a parent solves it in passing, a small child can't.</summary>
public sealed class WrittenSum(Random random)
{
    static readonly string[] words = ["six", "seven", "eight", "nine"];
    readonly int first = random.Next(6, 10), second = random.Next(6, 10);

    public string Words => $"{words[first - 6]} times {words[second - 6]}";
    public bool IsSolvedBy(int answer) => answer == first * second;
}
