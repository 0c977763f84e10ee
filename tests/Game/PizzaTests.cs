using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PizzaTests
{
    [Fact]
    public void All_that_was_chopped_comes_onto_the_pizza_in_two_slices_that_lie_apart()
    {
        var rehearsal = new Rehearsal("1_PizzaMaking");
        rehearsal.SkipTo(5);
        string[] chopped = [Vegetables.CapsicumGreenSlice.Name, Vegetables.ChiliRedSlice.Name, Vegetables.TomatoSlice.Name, Vegetables.CarrotSlice.Name];
        foreach (var name in chopped) rehearsal.Take(name);
        rehearsal.Wait(2);
        var slices = rehearsal.Loop.Top!.All().OfType<Bit>().ToArray();
        Assert.Equal(chopped.SelectMany(static name => new[] { name, name }), slices.Select(static slice => slice.Name));
        Assert.Equal(slices.Length, slices.Select(static slice => slice.Position).Distinct().Count());
    }
}
