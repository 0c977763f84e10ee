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
        var game = rehearsal.Loop.Top!;
        while (!game.All().Any(static thing => thing.IsShown && thing.Name == Interface.ButtonNext.Name)) rehearsal.Wait(0.1f);
        rehearsal.Loop.Tap(game.Find(Interface.ButtonNext.Name));       // at once: nothing stays in the air
        rehearsal.Wait(3);
        var toppings = game.All().OfType<Bit>().ToArray();
        Assert.Equal(13, toppings.Length);
        Assert.Equal(taken.Order(), toppings.Select(static topping => topping.Name).Distinct().Order());
        Assert.Equal(toppings.Length, toppings.Select(static topping => topping.Position).Distinct().Count());
        Assert.All(toppings, static topping => Assert.InRange(topping.Position.Length(), 0, 210));
    }
}
