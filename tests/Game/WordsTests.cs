using Pipkin.Art;
namespace Pipkin.Tests;

/// <summary>Nobody has to read: whatever a game waits for is said aloud, and a child who listens hears the whole recipe.</summary>
public sealed class WordsTests
{
    [Theory, MemberData(nameof(CatalogueTests.Games), MemberType = typeof(CatalogueTests))]
    public void A_child_hears_the_recipe(string scene)
    {
        var loop = new Rehearsal(scene).Loop;
        var game = loop.Top!;
        SortedSet<string> silent = [];
        SortedDictionary<int, List<string>> steps = [];
        var child = new MachineChild(loop) { TakesTheFirst = true, Begins = Hear };
        Assert.Null(child.PlayUntil(() => !game.IsOpen));
        Assert.Empty(silent);
        Sample.AssertKnown($"{scene}: {string.Join(" / ", steps.Values.Select(static words => string.Join(' ', words)))}", "recipes.txt");

        void Hear(Offer offer)
        {
            if (offer.Words is { } words) Note(Path.GetFileName(words.Name));
            else if (!offer.IsStanding && !offer.Things.All(static thing => thing.Name.StartsWith("interface/button"))) silent.Add($"{offer}");
            if (game.Offers.Exists(static other => other.Things.Any(static thing => thing.Name == Interface.ButtonCamera.Name))) Note("camera");
        }

        void Note(string word)
        {
            if (!steps.TryGetValue(game.StageNumber, out var words)) steps[game.StageNumber] = words = [];
            if (!words.Contains(word)) words.Add(word);
        }
    }
}
