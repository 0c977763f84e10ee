/*
 * Checks that the jelly game stores the chosen fruit and mould and forgets earlier ones, and in
 * which order the bin clears the jelly. The first test reads the stored numbers, the second the
 * names of the pictures shown beneath the jelly.
 */
using Pipkin.Art;
namespace Pipkin.Tests;

public sealed class FruitJellyTests
{
    [Fact]
    public void Fruit_and_mould_are_kept_however_soon_they_were_chosen_and_whatever_was_chosen_before()
    {
        var rehearsal = new Rehearsal("6-Jelly");
        var stored = rehearsal.App.Backstage.Stored.Ints;
        // Marks as if from an earlier game, so that opening the scene has something to clear.
        foreach (var key in (string[])["Mango", "BearSelected"]) stored.Set(key, 1);
        rehearsal.App.Open("6-Jelly");
        Assert.Empty(Kept());
        rehearsal.Take(Sweets.Orange.Name);
        rehearsal.Wait(5);
        Assert.Equal(["Orange"], Kept());
        rehearsal.Take(Games.CoolTreats.FruitJelly.Pictures.HollowFlower.Name);
        rehearsal.Wait(5);
        Assert.Equal(["Orange", "FlowerSelected"], Kept());

        // Lists the keys in the order of this array and not in that of choosing, which the
        // expected lists have to follow.
        IEnumerable<string> Kept() => ((string[])["CottonCandy", "Mango", "Orange", "Candies", "BearSelected", "FlowerSelected"]).Where(key => stored.Get(key, 0) == 1);
    }

    [Fact]
    public void The_bin_takes_off_what_came_last_the_sauce_in_its_turn()
    {
        var rehearsal = new Rehearsal("6-Jelly");
        rehearsal.SkipTo(5);
        rehearsal.Wait(3);
        var game = rehearsal.Loop.Top!;
        foreach (var taken in (string[])[Pantry.HoneyJarOpen.Name, "tab sweets/strawberry", Sweets.Raspberry.Name, "tab pantry/chocolate-sauce-bottle", Pantry.MapleSyrupOpen.Name])
            Tap(taken);
        Assert.Equal((true, true), Lies());
        Tap(Interface.ButtonBin.Name);
        // The syrup was tapped after the raspberry, yet the raspberry goes first: a sauce chosen
        // anew keeps the turn of the one before it.
        Assert.Equal((false, true), Lies());
        Tap(Interface.ButtonBin.Name);
        Assert.Equal((false, false), Lies());

        void Tap(string name)
        {
            rehearsal.Loop.Tap(game.Find(name));
            rehearsal.Wait(3);
        }

        (bool Fruit, bool Sauce) Lies()
        {
            var jelly = game.All().Single(static thing => thing is { Name: "ClearJelly" });
            var shown = jelly.All().Where(static thing => thing.IsShown).Select(static thing => thing.Name).ToHashSet();
            return (shown.Contains(Sweets.Raspberry.Name), shown.Contains(Sweets.IceCreamSauceStrawberry.Name));
        }
    }
}
