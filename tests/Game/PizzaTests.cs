using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PizzaTests
{
    [Fact]
    public void To_three_toppings_of_the_child_a_sneeze_adds_more_of_the_same_kinds_and_all_lie_apart()
    {
        var rehearsal = new Rehearsal("1_PizzaMaking");
        rehearsal.SkipTo(5);
        string[] taken = [Vegetables.TomatoSlice.Name, Vegetables.MushroomSlice.Name, Vegetables.TomatoSlice.Name];
        foreach (var name in taken) rehearsal.Take(name);
        rehearsal.Wait(5);
        var toppings = rehearsal.Loop.Top!.All().OfType<Bit>().ToArray();
        Assert.Equal(13, toppings.Length);
        Assert.Equal(taken.Distinct().Order(), toppings.Select(static topping => topping.Name).Distinct().Order());
        Assert.Equal(toppings.Length, toppings.Select(static topping => topping.Position).Distinct().Count());
    }
}
