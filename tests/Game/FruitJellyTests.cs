using Pipkin.Art;
namespace Pipkin.Tests;

public sealed class FruitJellyTests
{
    [Fact]
    public void Fruit_and_mould_are_kept_however_soon_they_were_chosen_and_whatever_was_chosen_before()
    {
        var rehearsal = new Rehearsal("6-Jelly");
        var values = rehearsal.App.Backstage.Values;
        (values.JellyFruit, values.JellyMould) = (1, 0);
        rehearsal.Take(Sweets.Orange.Name);
        rehearsal.Wait(5);
        Assert.Equal(2, values.JellyFruit);
        rehearsal.Take(Sweets.JellyMouldFlower.Name);
        rehearsal.Wait(5);
        Assert.Equal((2, 1), (values.JellyFruit, values.JellyMould));
    }
}
