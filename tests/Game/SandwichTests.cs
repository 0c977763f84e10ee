/*
 * Puts the sandwich into the press first and the butter after it, and checks by the sandwich's
 * parent that it has stayed there.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class SandwichTests
{
    [Fact]
    public void It_may_come_before_the_butter_and_both_stay_in_the_press()
    {
        var rehearsal = new Rehearsal("Sandwich");
        rehearsal.SkipTo(6);
        rehearsal.Take("Press");
        rehearsal.Wait(1);
        var game = (Game)rehearsal.Loop.Top!;
        var (sandwich, press) = (game.Dish.Children.OfType<Stack>().Single(), game.All().OfType<Machine>().Single(static machine => machine.IsShown));
        rehearsal.Loop.Drop(sandwich, press.Place);
        rehearsal.Wait(4);
        // Same compares the objects themselves, so lying in another machine wouldn't do.
        Assert.Same(press, sandwich.Parent);
        rehearsal.Take(Pantry.ButterPat.Name);
        rehearsal.Take("Press");                     // nothing else has to be put in
        Assert.Same(press, sandwich.Parent);
    }
}
