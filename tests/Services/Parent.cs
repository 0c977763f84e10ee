namespace Pipkin.Tests;

/// <summary>Can read and multiply.</summary>
static class Parent
{
    static readonly string[] numbers = ["three", "four", "five", "six", "seven", "eight", "nine", "ten", "eleven", "twelve"];

    /// <param name="sum">Such as "seven times eight".</param>
    public static int Solve(string sum) => sum.Split(' ').Select(word => Array.IndexOf(numbers, word) + 3).Where(number => number > 2).Aggregate((a, b) => a * b);
}
