/*
 * Checks the potatoes for the basket and the tanks of juice in the French fries game. Both tests
 * find things by the end of their names, among those that are shown.
 */
namespace Pipkin.Tests;

public sealed class FriesTests
{
    readonly Rehearsal rehearsal = new("FrenchFries");

    Loop Loop => rehearsal.Loop;
    IEnumerable<Thing> Seen(string name) => Loop.Top!.All().Where(thing => thing.Name.EndsWith(name) && thing.IsShown);

    [Fact]
    public void Where_somebody_lives_is_no_potato_for_the_basket()
    {
        rehearsal.Wait(4);
        var house = Seen("worm").First().Parent!;
        var (home, basket) = (house.Place, Seen("basket-front").Single().Place);
        Loop.Drop(house, basket);
        rehearsal.Wait(3);
        Assert.Equal(home, house.Place);
        // The house went back home, and the forward drop still offers its four things.
        Assert.Equal(4, Loop.Top!.Offers.Single(offer => offer.IsForward && offer.Gesture == Gesture.Drop).Things.Count());
    }

    [Fact]
    public void Each_tank_that_comes_over_the_glass_pours_also_one_that_was_wrapped_and_the_last_is_remembered()
    {
        rehearsal.SkipTo(9);
        rehearsal.Wait(2);
        // Each row holds the number to be stored, the way to pull and the presents left
        // afterwards. A way starts from the tank before it, so the order counts: 660 leads from 1
        // to 0, -660 back to 1, and -660 again to 3.
        foreach (var (juice, way, wrapped) in new[] { (1, 0, 2), (0, 660, 2), (1, -660, 2), (3, -660, 1) })
        {
            Pull(way);
            Loop.Tap(Seen("juice-lever").MinBy(lever => MathF.Abs(lever.Parent!.Place.X))!);
            rehearsal.Wait(5);
            Assert.Equal(juice, rehearsal.App.Backstage.Stored.Ints.Get("Juice", -1));
            Assert.Equal(wrapped, Seen("present").Count(static present => present.Parent!.Name.EndsWith("tank")));
        }
    }

    void Pull(float way)
    {
        var from = new Vector2(-170, 20);
        Loop.Pointer.Press(from);
        for (var i = 1; i <= 20; i++)
        {
            // The finger arrives at the tenth step and rests for ten more, so it lets go without
            // speed.
            Loop.Pointer.Move(from + new Vector2(way * MathF.Min(1, i / 10f), 0));
            rehearsal.Wait(0.03f);
        }
        Loop.Pointer.Release();
        rehearsal.Wait(1);
    }
}
