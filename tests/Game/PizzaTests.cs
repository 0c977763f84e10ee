using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PizzaTests
{
    [Fact]
    public void Each_topping_brings_its_own_successor_and_the_last_of_its_kind_none()
    {
        var rehearsal = new Rehearsal("1_PizzaMaking");
        rehearsal.SkipTo(5);
        var (tomato, capsicum) = (Vegetables.TomatoSlice.Name, Vegetables.CapsicumGreenSlice.Name);
        foreach (var name in new[] { tomato, tomato, capsicum, capsicum })
        {
            rehearsal.Take(name);
            rehearsal.Wait(1);
        }
        var left = rehearsal.Loop.Top!.All().OfType<Tray>().Single().Left.Select(choice => choice.Name).ToArray();
        Assert.Equal(3, left.Length);
        Assert.EndsWith("chicken-strip", left[0]);
        Assert.DoesNotContain(tomato, left);
    }
}
