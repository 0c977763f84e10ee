/*
 * Drops cream from the tray onto a waffle and checks that each piece lies near where it was let
 * go, can be moved, and has a square to itself.
 */
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class WafflesTests
{
    readonly Rehearsal rehearsal = new("Waffles");

    [Fact]
    public void Cream_lies_in_the_square_where_it_was_dropped_and_can_be_moved_and_no_two_share_a_square()
    {
        rehearsal.SkipTo(2);
        rehearsal.Wait(1);
        var tab = rehearsal.Loop.Top!.All().OfType<Tab>().Last();
        var cream = tab.Tray.Choices[0];
        rehearsal.Loop.Tap(tab);
        rehearsal.Wait(1);
        var (first, second) = (new Vector2(-35, 70), new Vector2(215, -55));
        rehearsal.Loop.Drop(cream, first);
        rehearsal.Wait(3);
        var piece = Assert.Single(Served());
        Assert.InRange(Vector2.Distance(first, piece.Place), 0, 80);        // it has sunk in a little
        rehearsal.Loop.Drop(piece, second);
        rehearsal.Wait(3);
        Assert.InRange(Vector2.Distance(second, piece.Place), 0, 80);
        // Let go right on a square already taken, so this one has to find another.
        rehearsal.Loop.Drop(cream, piece.Place);
        for (var i = 0; i < 9; i++)
        {
            rehearsal.Wait(1);
            rehearsal.Loop.Drop(cream, cream.Place - new Vector2(0, 150));        // pulled and let go, it finds a square by itself
        }
        rehearsal.Wait(3);
        Vector2[] places = [.. Served().Select(static one => one.Place)];
        // The moved piece, the one dropped on top of it and nine from the loop make 11; none may
        // get lost.
        Assert.Equal(11, places.Length);
        // Every place finds itself at distance 0, so a single match means that no other piece is
        // within 50.
        Assert.All(places, place => Assert.Single(places, other => Vector2.Distance(place, other) < 50));

        // The choice in the tray bears the same name and is left out; only cream whose parent is a
        // food has been served.
        IEnumerable<Thing> Served() => rehearsal.Loop.Top!.All().Where(thing => thing.Name == cream.Name && thing is not TrayChoice && thing.Parent is Food);
    }
}
