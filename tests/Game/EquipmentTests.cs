/*
 * Checks how bowls, presents, a chest, an oven and a stove answer to touch, and what a later visit
 * still knows of them. Each test makes its own Rehearsal and takes a game to the moment in
 * question, by named steps or by letting a MachineChild play until a certain offer is made. From
 * there the test touches things itself and looks at the scene or its offers.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class EquipmentTests
{
    [Fact]
    public void A_bowl_out_of_a_present_is_on_the_table_at_once_and_offered_first_at_the_next_visit()
    {
        var rehearsal = new Rehearsal("PancakeMaker");
        rehearsal.Take(Vessels.BowlTealBack.Name);
        Assert.Equal(Ware.BowlTeal, Bowl());
        // The scene is opened anew in the same App, so the bowl must have been kept outside the
        // scene.
        rehearsal.App.Open("PancakeMaker");
        Assert.Equal(Ware.BowlTeal, Bowl());

        Ware Bowl()
        {
            rehearsal.Take(nameof(Character));        // he is tipped over, and the milk is in
            return rehearsal.Loop.Top!.All().OfType<Vessel>().First(static bowl => bowl.IsShown).Ware;
        }
    }

    [Fact]
    public void What_was_unwrapped_is_so_at_the_next_visit()
    {
        var rehearsal = new Rehearsal("PancakeMaker");
        rehearsal.Take(Vessels.BowlTealBack.Name);
        rehearsal.App.Open("PancakeMaker");
        var bowls = rehearsal.Loop.Top!.All().OfType<Tray>().First().Choices;
        Assert.False(bowls.Single(static bowl => bowl.Name == Vessels.BowlTealBack.Name).IsWrapped);
        // Another bowl has to be wrapped still, or the check before it would also pass if no bowl
        // were ever wrapped.
        Assert.Contains(bowls, static bowl => bowl.IsWrapped);

        rehearsal.App.Open(MakersStreet.SceneName);
        rehearsal.Wait(1);
        rehearsal.Loop.Tap(rehearsal.Loop.Top!.All().OfType<Present>().Single());
        rehearsal.App.Open(MakersStreet.SceneName);
        Assert.Empty(rehearsal.Loop.Top!.All().OfType<Present>());
    }

    [Fact]
    public void What_stands_there_works_before_anybody_has_chosen()
    {
        var rehearsal = new Rehearsal("IceCreamMaker");
        rehearsal.SkipTo(2);
        rehearsal.Wait(2);
        var game = rehearsal.Loop.Top!;
        rehearsal.Loop.Tap(game.All().Single(static thing => thing.Name.EndsWith("ice-chest-lid")));
        rehearsal.Wait(2);
        rehearsal.Loop.Drop(game.All().OfType<Vessel>().Single(static bowl => bowl.IsShown), new(60, -260));
        rehearsal.Wait(2);
        Assert.Contains(game.Offers, static offer => offer.Things.Any(static thing => thing.Name.EndsWith("tail")));      // it stands in there, and wants to be frozen
    }

    [Fact]
    public void Nobody_is_asked_to_darken_the_sun_above_the_patty()
    {
        var rehearsal = new Rehearsal("VeggieBurger");
        rehearsal.Take(Mains.PattyVeggie.Name);
        rehearsal.Wait(1);
        var clouds = rehearsal.Loop.Top!.Offers.Where(static offer => offer.Things.Any(static thing => thing.Name == Garden.Cloud.Name));
        // Assert.Single demands that just one offer holds the cloud and hands it back. The offer
        // may exist, but not as one that leads on.
        Assert.False(Assert.Single(clouds).IsForward);
    }

    [Fact]
    public void Who_taps_a_donut_in_the_oil_neednt_push_it_under()
    {
        var rehearsal = new Rehearsal("Donut");
        var loop = rehearsal.Loop;
        // A drop without any target, with food that is no Portion, is how the pushing is told from
        // other offers.
        var pushing = Reach(loop, static offer => offer.Gesture == Gesture.Drop && !offer.Targets.Any() && offer.Things.Any(static thing => thing is Food and not Portion));
        loop.Tap(pushing.Things.First());
        rehearsal.Wait(1);
        // The tap alone must have closed the offer, with no error noted by the loop.
        Assert.Equal((false, 0), (pushing.IsOpen, loop.Errors.Count));
    }

    [Fact]
    public void A_shut_oven_opens_for_who_brings_the_bowl()
    {
        var rehearsal = new Rehearsal("PancakeMaker");
        var baking = Reach(rehearsal.Loop, static offer => offer.Gesture == Gesture.Drop && offer.Targets.Any(static target => target is Oven));
        // The bowl is dropped on the oven as it stands there, with no tap to open it first; a
        // second later it must have the oven's inside as its parent.
        rehearsal.Loop.Drop(baking.Things.Single(), baking.Targets.Single().Place);
        rehearsal.Wait(1);
        var oven = (Oven)baking.Targets.Single();
        Assert.Equal(oven.Inside, baking.Things.Single().Parent);
        rehearsal.Wait(2);
        rehearsal.Loop.Tap(oven);                    // its knob is small
        rehearsal.Wait(1);
        Assert.True(oven.IsOn);
    }

    [Fact]
    public void A_finger_that_stays_heats_the_stove_to_the_end()
    {
        var rehearsal = new Rehearsal("PancakeMaker");
        var sails = Reach(rehearsal.Loop, static offer => offer.Things.Any(static thing => thing.Name == Games.Breakfast.PancakeMaker.Pictures.MillSails.Name)).Things.Single();
        rehearsal.Loop.Pointer.Press(sails.Place + new Vector2(0, 60));
        rehearsal.Wait(5);
        // The finger was never lifted, so five seconds of holding must be enough for the sails to
        // vanish from the offers.
        Assert.Equal((false, 0), (sails.Scene.Offers.Exists(offer => offer.Things.Contains(sails)), rehearsal.Loop.Errors.Count));
    }

    /// <summary>
    /// Plays until the top scene makes an offer that fits, and returns it. The stop condition
    /// itself leaves its find in a local variable, and the assertion has to pass before that may be
    /// taken as not null.
    /// </summary>
    static Offer Reach(Loop loop, Predicate<Offer> wanted)
    {
        Offer? found = null;
        Assert.Null(new MachineChild(loop).PlayUntil(() => (found = loop.Top!.Offers.Find(wanted)) is not null));
        return found!;
    }
}
