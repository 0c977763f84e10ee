using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class WafflesTests
{
    readonly Rehearsal rehearsal = new("Waffles");

    [Fact]
    public void Cream_lies_where_it_was_dropped_and_can_be_moved_and_taps_find_room_for_more_than_there_are_squares()
    {
        rehearsal.SkipTo(2);
        rehearsal.Wait(1);
        var tab = rehearsal.Loop.Top!.All().OfType<Tab>().Last();
        var cream = tab.Tray.Choices[0];
        rehearsal.Loop.Tap(tab);
        rehearsal.Wait(1);
        var (first, second) = (new Vector2(-180, -260), new Vector2(150, -230));
        rehearsal.Loop.Drop(cream, first);
        rehearsal.Wait(3);
        var piece = Assert.Single(Served());
        Assert.InRange(Vector2.Distance(first, piece.Place), 0, 60);        // it has sunk in a little
        rehearsal.Loop.Drop(piece, second);
        rehearsal.Wait(3);
        Assert.InRange(Vector2.Distance(second, piece.Place), 0, 60);
        for (var i = 0; i < 5; i++)
        {
            rehearsal.Loop.Tap(cream);
            rehearsal.Wait(1);
        }
        Assert.Equal(6, Served().Count());

        IEnumerable<Thing> Served() => rehearsal.Loop.Top!.All().Where(thing => thing.Name == cream.Name && thing is not TrayChoice && thing.Parent is Food);
    }
}
