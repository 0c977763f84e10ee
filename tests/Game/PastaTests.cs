using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PastaTests
{
    [Fact]
    public void Vegetables_that_nobody_catches_can_be_taken_from_the_cat()
    {
        var rehearsal = new Rehearsal("Pasta");
        rehearsal.SkipTo(4);
        rehearsal.Take("PizzaPasta/Pasta/Pictures/tuna-tin");
        rehearsal.Wait(20);
        var basket = Assert.Single(rehearsal.Loop.Top!.Offers, static offer => offer is { Gesture: Gesture.Drop, IsForward: true });
        Assert.Equal(5, basket.Things.Count());
        Assert.All(basket.Things, static vegetable => Assert.IsType<Character>(vegetable.Parent));
        rehearsal.SkipTo(5);
    }
}
