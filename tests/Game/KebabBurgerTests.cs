/*
 * Takes three bites and checks after each that the burger no longer covers the bitten spot while
 * the guest does.
 */
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class KebabBurgerTests
{
    [Fact]
    public void Each_bite_is_gone_and_the_lion_looks_out_there()
    {
        var rehearsal = new Rehearsal("KebabBurger");
        rehearsal.SkipTo(6);
        rehearsal.Wait(1);
        var game = (Game)rehearsal.Loop.Top!;
        var burger = game.All().OfType<Bites>().Single(static bites => bites.IsShown);
        for (var i = 0; i < 3; i++)
        {
            rehearsal.Take("Around");
            // Take leaves the pointer where it touched, which is the place of the bite.
            var hole = rehearsal.Loop.Pointer.Place;
            rehearsal.Wait(1);
            Assert.False(burger.Covers(hole));
            Assert.True(game.Guest.Covers(hole));
        }
    }
}
