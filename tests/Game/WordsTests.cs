using Pipkin.Art;
using Pipkin.Kit;
using Pipkin.Sounds;
namespace Pipkin.Tests;

/// <summary>
/// Nobody has to read: whatever a game waits for is said aloud, and a child who listens hears the whole recipe. The samples also tell how many steps each table takes.
/// </summary>
public sealed class WordsTests
{
    /// <summary>Here it is up to the child whether it turns off what still runs, or friends sit round the fire.</summary>
    static readonly string[] runsOn = ["Barbecue", "VeggieBurger", "EasterEgg", "Churros", "ApplePie", "JuiceMaking"];

    [Theory, MemberData(nameof(CatalogueTests.Games), MemberType = typeof(CatalogueTests))]
    public void A_child_hears_the_recipe(string scene)
    {
        var loop = new Rehearsal(scene).Loop;
        var game = loop.Top!;
        SortedSet<string> silent = [], wrong = [];
        HashSet<Portion> given = [];
        SortedDictionary<int, Table> tables = [];
        var child = new MachineChild(loop) { TakesTheFirst = true, Begins = Hear };
        var isThanked = true;
        loop.Mixer.Heard += sound => isThanked = sound == Voices.ThankYou || isThanked && sound != Voices.PleasePay;
        Assert.Null(child.PlayUntil(() => !game.IsOpen));
        Assert.Empty(silent);
        Assert.True(isThanked, "nobody says thanks for the money");
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
        Sample.AssertKnown($"{scene}: {string.Join(" / ", tables.Values)}", "recipes.txt");

        void Hear(Offer offer)
        {
            if (!tables.TryGetValue(game.StageNumber, out var table)) tables[game.StageNumber] = table = new(game.StageName);
            table.Steps++;
            if (offer.Words is null && !offer.IsStanding) silent.Add($"{offer}");
            else if (offer.Words is { } words && words != Voices.LetsGoOn) table.Hears(Path.GetFileName(words.Name));       // that ends every table
            if (game.Offers.Exists(static other => other.Things.Any(static thing => thing.Name == Interface.ButtonCamera.Name))) table.Hears("camera");
            if (offer.Things.Any(static thing => thing.Name == Interface.ButtonNext.Name)) Inspect();
        }

        // What a parent would notice when a table is done.
        void Inspect()
        {
            foreach (var thing in game.All().Where(static thing => thing.IsShown))
                if (thing is Machine { IsOn: true } or Noise { IsOn: true } && !runsOn.Contains(scene)) wrong.Add($"{game.StageName}: {thing} on {thing.Parent} is still on");
                else if (thing is Portion portion && HasGiven(portion) && !portion.IsBusy) wrong.Add($"{game.StageName}: {thing} is empty and still there");
                else if (thing is Image picture && IsHidden(picture)) wrong.Add($"{game.StageName}: {thing} is hidden by {thing.Parent}");
                else if (thing.Order < Layers.Backdrop && thing.Parent!.Children.Any(static other => other.Order == Layers.Backdrop))
                    wrong.Add($"{game.StageName}: {thing} is hidden by the backdrop");
        }

        // Once it is mixed, nobody sees it any more.
        bool HasGiven(Portion portion) => portion.Placed.Opacity > 0 && given.Add(portion) || given.Contains(portion);
    }

    /// <summary>Whether its parent covers all of it.</summary>
    static bool IsHidden(Image picture)
    {
        if (picture is not { Order: < 0, LetsPressesThrough: false, Parent: Image holder }) return false;
        var grid = from x in Enumerable.Range(-10, 21) from y in Enumerable.Range(-10, 21) select picture.Extent * new Vector2(x, y) / 10;
        return grid.Where(place => picture.Picture.CoversAround(place, picture.Width))
            .All(place => holder.Picture.CoversAround(holder.ToLocal(picture.ToScene(place)), holder.Width));
    }

    sealed class Table(string name)
    {
        readonly List<string> words = [];
        public int Steps { get; set; }

        public void Hears(string word)
        {
            if (!words.Contains(word)) words.Add(word);
        }

        public override string ToString() => $"{name} {Steps}: {string.Join(' ', words)}";
    }
}
