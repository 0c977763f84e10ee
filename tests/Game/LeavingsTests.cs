/*
 * Plays games in a Rehearsal and then reads what its Backstage holds. One test turns events, keys
 * and card requests into a line of text for each scene and compares it with a kept sample. The
 * others look at single stored numbers, some of which one game leaves for another.
 */
using Pipkin.Kit;
using Pipkin.Services;
namespace Pipkin.Tests;

/// <summary>What games leave behind: events in the log, stored values, and requests for a card, each with the number of its table.</summary>
public sealed class LeavingsTests
{
    [Theory, MemberData(nameof(CatalogueTests.Games), MemberType = typeof(CatalogueTests))]
    public void A_game_leaves_behind_what_it_always_did(string scene)
    {
        List<int> breaks = [];
        Scene? game = null;
        // A request for a card shows itself only by its line in the log, and counts only while the
        // game is open.
        var rehearsal = new Rehearsal(scene, log: line => { if (line.StartsWith("No interstitial") && game!.IsOpen) breaks.Add(game.StageNumber); });
        var backstage = rehearsal.App.Backstage;
        backstage.Consent.Answer = ConsentAnswer.Given;
        backstage.Network.Inventory.Clear();         // it tells of each request in vain
        rehearsal.App.Open(scene);
        game = rehearsal.Loop.Top;
        Assert.Null(rehearsal.Play());
        // Ordinal order makes the line independent of the order of storing and of the culture.
        var keys = backstage.Stored.Ints.Keys.Except(["Consent", "firstopen"]).Order(StringComparer.Ordinal);
        Sample.AssertKnown(string.Join(' ', [$"{scene}:", .. backstage.Analytics.Events, "|", .. keys, "|", .. breaks]), "leavings.txt");
    }

    [Fact]
    public void Finished_pancakes_open_the_next_game_and_tell_what_was_on_them()
    {
        var rehearsal = new Rehearsal("2-PencakeMaking");
        var stored = rehearsal.App.Backstage.Stored.Ints;
        stored.Set("Fruit", 1);                      // from an earlier time: the new stack begins bare
        Assert.Null(rehearsal.Play());
        Assert.Equal((1, 1), (stored.Get("pen", 0), stored.Get("Unlock_Item2", 0)));
        Assert.Equal((1, 1, 1, 1), (stored.Get("Syrup", 0), stored.Get("Cream1", 0), stored.Get("Fruit", 0), stored.Get("Sprinkle", 0)));
        // Either the third topping is stored or the first two together, but not both and not
        // neither.
        Assert.NotEqual(stored.Has("Topping3"), stored.Has("Topping1") && stored.Has("Topping2"));
    }

    [Theory]
    [InlineData("CheesePancake", 0)]
    [InlineData("PizzaScene", 2)]
    [InlineData("Noodles", 2)]
    public void The_last_mixer_is_forgotten_only_where_a_game_begins_with_a_new_choice(string scene, int left)
    {
        var rehearsal = new Rehearsal("Turkey");
        var stored = rehearsal.App.Backstage.Stored.Ints;
        stored.Set("PizzaMachine", 2);
        rehearsal.App.Open(scene);
        // Forgetting means that 0 is stored: a key that was removed would give -1 here and fail.
        Assert.Equal(left, stored.Get("PizzaMachine", -1));
    }

    [Fact]
    public void The_mixer_that_was_chosen_is_known_by_its_number()
    {
        var rehearsal = new Rehearsal("FruitIceCream", seed: 3);
        // The order matters, as the stored number is an index into this array: 2 has to go with
        // the rainbow brush. Were nothing stored, -1 would throw.
        string[] mixers = ["candy-hook", "lollipop", "rainbow-brush"];
        Item? mixer = null;
        Assert.Null(new MachineChild(rehearsal.Loop).PlayUntil(() => (mixer = rehearsal.Loop.Top!.All().OfType<Item>().FirstOrDefault(IsMixer)) is not null));
        Assert.EndsWith(mixers[rehearsal.App.Backstage.Stored.Ints.Get("PizzaMachine", -1)], mixer!.Name);

        bool IsMixer(Item item) => item.IsShown && Array.Exists(mixers, item.Name.EndsWith);
    }
}
