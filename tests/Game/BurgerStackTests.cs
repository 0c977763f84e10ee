/*
 * Checks that feeding the guest uses up a topping without harming the tower: another takes its
 * place, and the layer given away doesn't count.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class BurgerStackTests
{
    readonly Rehearsal rehearsal = new("BurgerStack");

    /// <summary>
    /// Looked up each time, as it is whatever scene lies on top.
    /// </summary>
    Game Game => (Game)rehearsal.Loop.Top!;

    [Fact]
    public void A_friend_eats_what_it_is_brought_and_there_is_more_of_it()
    {
        rehearsal.Wait(4);
        // Single also makes sure that exactly one piece is on offer, before and after.
        Image Cheese() => Game.All().OfType<Image>().Single(static thing => thing.IsShown && thing.Picture == Pantry.CheeseWedge);
        var eaten = Cheese();
        Feed(eaten);
        Assert.False(eaten.IsShown);
        Assert.NotSame(eaten, Cheese());
    }

    [Fact]
    public void Whoever_feeds_a_friend_with_the_tenth_layer_has_another()
    {
        rehearsal.Wait(4);
        // Nine layers go onto the burger. The tenth is fed to the guest, so a supply must still be
        // hinted at, and the top of the bun only after one more tap.
        for (var layer = 1; layer < 10; layer++)
        {
            rehearsal.Loop.Tap(Next());
            rehearsal.Wait(1.5f);
        }
        Feed(Next());
        Assert.IsType<Supply>(Next());
        rehearsal.Loop.Tap(Next());
        rehearsal.Wait(5);
        Assert.Equal(Mains.BunTop.Name, Next().Name);

        Thing Next() => Game.Hint!.Things.First();
    }

    void Feed(Thing topping)
    {
        var pointer = rehearsal.Loop.Pointer;
        pointer.Press(topping.Place);
        // Gives the guest time to react between press, move and release, which in a single moment
        // might not count as feeding.
        rehearsal.Wait(0.1f);
        pointer.Move(Game.Guest.Place);                      // it runs after the finger
        rehearsal.Wait(0.1f);
        pointer.Release();
        rehearsal.Wait(3);
    }
}
