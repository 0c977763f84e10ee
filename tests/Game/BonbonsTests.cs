using Pipkin.Games.Desserts.Bonbons;
using Pipkin.Services;
namespace Pipkin.Tests;

public sealed class BonbonsTests
{
    [Fact]
    public void The_bar_that_came_last_is_what_the_bonbons_are_made_of()
    {
        var rehearsal = new Rehearsal("BonBon");
        rehearsal.Wait(2);
        var game = (BonbonsGame)rehearsal.Loop.Top!;
        foreach (var kind in new[] { 2, 0 })
        {
            var offer = game.Offers.Single(static offer => offer.Gesture == Gesture.Drop);
            rehearsal.Loop.Carry(offer.Things.ElementAt(kind), offer.Targets.Single().Place);
            rehearsal.Wait(5);
            Assert.Equal((kind, Chocolate.Kinds[kind]), (rehearsal.App.Backstage.Values.SelectedBonbon, game.Chocolate));
        }
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(3, 0)]
    [InlineData(-1, 0)]
    public void A_stored_chocolate_that_does_not_exist_means_the_first(int stored, int chosen)
    {
        var values = new StoredValues();
        values.Ints.Set("selectedbonbon", stored);
        Assert.Equal(chosen, new GlobalValues(values).SelectedBonbon);
    }
}
