/*
 * Sends fruit down to the skewer and checks that the bin takes off the latest one, but never the
 * last that is left. Send waits until the game gives a hint, holds the first fruit of it under
 * water by means of Duck, and returns it so that a test can follow it.
 */
using Pipkin.Art;
using Pipkin.Kit;

namespace Pipkin.Tests;

public sealed class FruitSkewerTests
{
    readonly Rehearsal rehearsal = new("FruitSkewer");

    [Fact]
    public void Each_tap_sends_a_fruit_down()
    {
        rehearsal.Wait(3);
        foreach (var fruit in (Picture[])[Sweets.KiwiHalf, Sweets.Raspberry, Sweets.Plum])
        {
            var swimming = rehearsal.Loop.Top!.Find(fruit.Name);
            rehearsal.Loop.Tap(swimming);
            rehearsal.Wait(1);
            // A fruit that swims has the Supply as its parent, and one that was sent has left it.
            Assert.False(swimming.Parent is Supply, $"{fruit} still swims");
        }
    }

    [Fact]
    public void The_bin_takes_the_latest_fruit_wherever_it_is()
    {
        var game = rehearsal.Loop.Top!;
        var first = Send();
        rehearsal.Wait(3);
        // The bin is tapped a little later each time, in steps of 0.1 seconds, so that it meets
        // the fruit at many points of its way.
        for (var seconds = 0.1f; seconds < 2.6f; seconds += 0.1f)
        {
            var latest = Send();
            rehearsal.Wait(seconds);
            rehearsal.Loop.Tap(game.Find(Interface.ButtonBin.Name));
            rehearsal.Wait(3);
            Assert.True(latest.IsGone, $"after {seconds:0.0} seconds");
        }
        // The fruit sent before the loop has to outlast all those taps.
        Assert.False(first.IsGone);
        Assert.Null(rehearsal.Play());
    }

    [Fact]
    public void A_full_skewer_may_still_be_changed_but_not_emptied()
    {
        const int room = 7;
        var game = rehearsal.Loop.Top!;
        for (var i = 0; i < room; i++)
        {
            Send();
            rehearsal.Wait(3);
        }
        rehearsal.Loop.Tap(game.Find(Sweets.Peach.Name));      // bounces off, into the cat
        rehearsal.Wait(2);
        for (var i = 0; i < room; i++)
        {
            // Seven fruits are counted down to one. The tap of the last round finds a single fruit
            // and must leave it, so the count after the loop is 1 as well.
            Assert.Equal(room - i, OnSkewer());
            rehearsal.Loop.Tap(game.Find(Interface.ButtonBin.Name));
            rehearsal.Wait(1);
        }
        Assert.Equal(1, OnSkewer());
        Duck(game.Find(Sweets.Peach.Name));
        rehearsal.Wait(4);
        Assert.Equal(2, OnSkewer());

        int OnSkewer() => game.Find("Swordfish").All().Count(static part => part.Name.StartsWith("sweets/"));
    }

    Thing Send()
    {
        while (rehearsal.Loop.Top!.Hint is null) rehearsal.Wait(0.1f);
        var fruit = rehearsal.Loop.Top!.Hint!.Things.First();
        Duck(fruit);
        return fruit;
    }

    /// <summary>Under water, until it shoots up.</summary>
    void Duck(Thing fruit)
    {
        var pointer = rehearsal.Loop.Pointer;
        pointer.Press(fruit.Place);
        rehearsal.Wait(0.4f);
        pointer.Release();
    }
}
