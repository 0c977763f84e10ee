using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PizzaTests
{
    [Fact]
    public void To_what_the_child_has_laid_a_sneeze_adds_more_of_the_same_kinds_until_each_place_is_taken()
    {
        var rehearsal = new Rehearsal("1_PizzaMaking");
        rehearsal.SkipTo(5);
        string[] taken = [Vegetables.TomatoSlice.Name, Vegetables.MushroomSlice.Name];
        for (var i = 0; i < 7; i++) rehearsal.Take(taken[i % 2]);
        rehearsal.Wait(5);
        var toppings = rehearsal.Loop.Top!.All().OfType<Bit>().ToArray();
        Assert.Equal(13, toppings.Length);
        Assert.Equal(taken.Order(), toppings.Select(static topping => topping.Name).Distinct().Order());
        Assert.Equal(toppings.Length, toppings.Select(static topping => topping.Position).Distinct().Count());
    }
}
