using Pipkin.Art;
namespace Pipkin.Tests;

public sealed class FruitJellyTests
{
    [Fact]
    public void Fruit_and_mould_are_kept_however_soon_they_were_chosen_and_whatever_was_chosen_before()
    {
        var rehearsal = new Rehearsal("6-Jelly");
        var stored = rehearsal.App.Backstage.Stored.Ints;
        foreach (var key in (string[])["Mango", "BearSelected"]) stored.Set(key, 1);
        rehearsal.Take(Sweets.Orange.Name);
        rehearsal.Wait(5);
        Assert.Equal(["Orange"], Kept());
        rehearsal.Take(Sweets.JellyMouldFlower.Name);
        rehearsal.Wait(5);
        Assert.Equal(["Orange", "FlowerSelected"], Kept());

        IEnumerable<string> Kept() => ((string[])["CottonCandy", "Mango", "Orange", "Candies", "BearSelected", "FlowerSelected"]).Where(key => stored.Get(key, 0) == 1);
    }
}
