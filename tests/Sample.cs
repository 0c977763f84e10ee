namespace Pipkin.Tests;

/// <summary>What games are known to do, a line each.</summary>
static class Sample
{
    public static void AssertKnown(string line, string file) =>
        Assert.True(File.ReadLines($"Samples/{file}").Contains(line), $"Expected from now on? Then write it into tests/Samples/{file}: {line}");
}
