using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class SandwichTests
{
    [Fact]
    public void Brought_too_early_it_waits_until_the_child_has_flung_the_butter()
    {
        var rehearsal = new Rehearsal("Sandwich");
        rehearsal.SkipTo(6);
        rehearsal.Take("Press");
        rehearsal.Wait(1);
        var game = (Game)rehearsal.Loop.Top!;
        var (sandwich, press) = (game.Dish.Children.OfType<Stack>().Single(), game.All().OfType<Machine>().Single(static machine => machine.IsShown));
        rehearsal.Loop.Drop(sandwich, press.Place);
        rehearsal.Wait(4);
        Assert.Same(game.Dish, sandwich.Parent);
        rehearsal.Take(Pantry.ButterPat.Name);
        rehearsal.Wait(4);
        Assert.Same(press, sandwich.Parent);
    }
}
