using Pipkin.Games;
namespace Pipkin.Tests;

/// <summary>Nobody has to read: whatever a game waits for is said aloud.</summary>
public sealed class WordsTests
{
    public static TheoryData<string> Games => CatalogueTests.Games;

    [Theory, MemberData(nameof(Games))]
    public void Whatever_a_game_waits_for_has_words(string scene)
    {
        var rehearsal = new Rehearsal(scene);
        SortedSet<string> silent = [];
        var child = new MachineChild(rehearsal.Loop)
        {
            Begins = offer =>
            {
                if (offer is { Words: null, IsStanding: false } && !offer.Things.All(static thing => thing.Name.StartsWith("interface/button"))) silent.Add($"{offer}");
            },
        };
        var game = rehearsal.Loop.Top!;
        Assert.Null(child.PlayUntil(() => !game.IsOpen));
        Assert.Empty(silent);
    }
}
