/*
 * Handles tools and food at the table as a child would: a knife is taken up and put down, and
 * vegetables are cut by quick taps, on a board or under a mower. The waits belong to the tests, as
 * they say by when a movement must be over. Food is cut from the last to the first, which is the
 * order these tables keep. Whether it is done is read from its Part, which must reach 1.
 */
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class TableTests
{
    [Fact]
    public void A_tool_gets_up_round_the_finger_that_takes_it_leaves_no_shadow_behind_and_lies_down_again()
    {
        var rehearsal = new Rehearsal("ApplePie");
        rehearsal.SkipTo(3);
        rehearsal.Wait(8);                                             // somebody has to move out first
        var loop = rehearsal.Loop;
        var knife = loop.Top!.Offers.SelectMany(static offer => offer.Things).OfType<Tool>().First();
        // Nothing here links a shadow to its tool, so the nearest one beside the knife is taken
        // for its own.
        var shadow = knife.Parent!.Children.OfType<Shadow>().MinBy(shadow => Vector2.Distance(shadow.Place, knife.Place))!;
        // The state at rest, to which the knife has to return at the end.
        Assert.Equal((Item.Lying, true), (knife.Slant, shadow.IsVisible));

        // A point on the handle, 0.3 of the knife's height from its origin, turned into scene
        // coordinates. It shifts when the knife turns.
        var handle = knife.ToScene(0, 0.3f * knife.Height);
        loop.Pointer.Press(handle);
        loop.Pointer.Move(handle + new Vector2(60, 250));
        rehearsal.Wait(0.5f);
        Assert.Equal((0, false), (knife.Slant, shadow.IsVisible));
        // Worked out again for the upright knife, the same point of the handle must be within 1 of
        // the finger. Turning about its origin instead would carry the handle away.
        Assert.InRange(Vector2.Distance(knife.ToScene(0, 0.3f * knife.Height), loop.Pointer.Place), 0, 1);

        loop.Pointer.Release();
        rehearsal.Wait(1);
        Assert.Equal((Item.Lying, true), (knife.Slant, shadow.IsVisible));
    }

    [Fact]
    public void Vegetables_come_apart_as_fast_as_a_child_taps()
    {
        var rehearsal = new Rehearsal("1_PizzaMaking");
        rehearsal.SkipTo(3);
        rehearsal.Wait(3);
        var loop = rehearsal.Loop;
        var board = loop.Top!.All().OfType<KnifeBoard>().Single(static board => board.IsShown);
        var foods = loop.Top!.All().OfType<Food>().Where(static food => food.IsShown).ToArray();
        Assert.Equal(4, foods.Length);
        foreach (var food in foods.Reverse())                          // in its own order
        {
            // The first tap chooses the food, the taps on the board cut it, and the last one sends
            // it into the vessel.
            loop.Tap(food);
            rehearsal.Wait(0.2f);
            // One tap for each look, with no wait between them; all have to count, though the
            // cutting itself takes longer.
            foreach (var _ in food.Looks) loop.Tap(board);             // faster than any knife or paw
            rehearsal.Wait(1.5f);
            Assert.Equal(1, food.Part);
            loop.Tap(food);
            rehearsal.Wait(0.5f);                                      // it flies over the others
            // The food lies in a part of the vessel, so the vessel is its parent's parent.
            Assert.True(food.Parent!.Parent is Vessel);
        }
    }

    [Fact]
    public void A_mower_cuts_as_fast_as_a_child_taps()
    {
        var rehearsal = new Rehearsal("VeggieBurger");
        rehearsal.SkipTo(2);
        rehearsal.Wait(3);
        var foods = rehearsal.Loop.Top!.All().OfType<Food>().Where(static food => food.IsShown).ToArray();
        Assert.Equal(4, foods.Length);
        foreach (var food in foods.Reverse())                          // in its own order
        {
            foreach (var _ in food.Looks) rehearsal.Loop.Tap(food);    // faster than any mower
            // The time allowed grows with the number of looks: four looks give 0.5 + 1.2 = 1.7
            // seconds.
            rehearsal.Wait(0.5f + 0.3f * food.Looks.Length);
            Assert.Equal(1, food.Part);
        }
        rehearsal.Wait(1);                                             // pots come
        // All are tapped with no wait between them, this time from the first to the last.
        foreach (var food in foods) rehearsal.Loop.Tap(food);
        rehearsal.Wait(1);
        Assert.DoesNotContain(foods, static food => food.IsShown);     // each is a flower now
    }
}
