/*
 * Plays until the hoop is offered, presses it briefly a little off its origin, and expects two
 * breaded fish fingers among the offers.
 */
namespace Pipkin.Tests;

public sealed class FishSticksTests
{
    [Fact]
    public void A_tap_into_the_hole_of_the_lifebuoy_lets_a_fish_finger_leap()
    {
        var rehearsal = new Rehearsal("FishSticks");
        var loop = rehearsal.Loop;
        rehearsal.SkipTo(4);
        Assert.Null(new MachineChild(loop).PlayUntil(() => Offered("hoop").Any()));
        rehearsal.Wait(2);
        loop.Pointer.Press(Offered("hoop").First().ToScene(7, 0));
        rehearsal.Wait(0.1f);
        loop.Pointer.Release();
        Assert.Equal(2, Offered("fish-finger-breaded").Count());

        // Distinct matters, as one thing may stand in several offers.
        IEnumerable<Thing> Offered(string name) => loop.Top!.Offers.SelectMany(static offer => offer.Things).Where(thing => thing.Name.EndsWith(name)).Distinct();
    }
}
