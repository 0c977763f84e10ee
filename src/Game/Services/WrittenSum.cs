namespace Pipkin.Services;

/// <summary>A sum in words: a parent solves it in passing, a small child can't.</summary>
public sealed class WrittenSum
{
    static readonly string[] words = ["three", "four", "five", "six", "seven", "eight", "nine", "ten", "eleven", "twelve"];
    readonly int first, second;

    public WrittenSum(Random random)
    {
        do (first, second) = (random.Next(words.Length), random.Next(words.Length));
        while (Result is < 10 or > 99);              // there is room for two digits
    }

    public string Words => $"{words[first]} times {words[second]}";
    int Result => (first + 3) * (second + 3);

    public bool IsSolvedBy(int answer) => answer == Result;
}
