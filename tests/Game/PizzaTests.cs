using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PizzaTests
{
    [Fact]
    public void To_three_toppings_of_the_child_a_sneeze_adds_the_others_and_all_lie_apart()
    {
        var rehearsal = new Rehearsal("1_PizzaMaking");
        rehearsal.SkipTo(5);
        for (var i = 0; i < 3; i++) rehearsal.Take(Vegetables.TomatoSlice.Name);
        rehearsal.Wait(5);
        var toppings = rehearsal.Loop.Top!.All().OfType<Bit>().ToArray();
        Assert.Equal(13, toppings.Length);
        Assert.Equal(7, toppings.Select(static topping => topping.Name).Distinct().Count());
        Assert.Equal(toppings.Length, toppings.Select(static topping => topping.Position).Distinct().Count());
    }
}
