/*
 * Moves pieces on the merging tables with a pointer and counts those still shown: one fewer means
 * that a pair has merged, the same number that strangers were refused. A test skips to its table,
 * waits until the pieces have come, and picks them by their index in Left, so the order of sorting
 * there decides who is twin and who is stranger. The last test merges everything and goes on to
 * the finished tray.
 */
using Pipkin.Art;
using Pipkin.Games.Puzzles.Merges;
namespace Pipkin.Tests;

public sealed class MergesTests
{
    /// <summary>The hand does what each table is made for.</summary>
    [Theory]
    [InlineData("BurgerPizzaMerge", 1, 0, -430)]             // into the ropes
    [InlineData("DonutMerge", 1, 0, -80)]                    // round with the wheel, down to its lowest seat
    [InlineData("DonutMerge", 2, float.NaN, -400)]           // straight down, where the ball rolls under it
    [InlineData("Fruit_VegMerge", 2, 0, 400)]                // up, out of the earth
    [InlineData("BakeryMerging", 2, 0, -360)]                // onto the hippo's belly
    public void A_hand_brings_a_twin_and_no_stranger(string scene, int table, float x, float y)
    {
        var rehearsal = new Rehearsal(scene);
        var (pointer, game) = (rehearsal.Loop.Pointer, rehearsal.Loop.Top!);
        rehearsal.SkipTo(table);
        rehearsal.Wait(4);
        // Sorted by level, so the first two are the lowest, and index 3 is the stranger that must
        // not merge.
        MergePiece[] Left() => [.. game.All().OfType<MergePiece>().Where(static piece => piece.IsShown).OrderBy(static piece => piece.Level)];
        var all = Left();
        Pull(all[3]);                                        // those above may still be outside
        Assert.Equal(all.Length, Left().Length);
        var due = game.Hint!.GoodMove ?? game.Hint.Things.First();
        // The hint may name a grip instead of a piece. Single then demands that just one of the
        // two lowest pieces belongs to it.
        Pull(due is IGrip ? all.Take(2).Single(piece => piece.IsPartOf(due)) : due);         // the wheel is held by a seat
        Assert.Equal(all.Length - 1, Left().Length);

        void Pull(Thing piece)
        {
            // The start is kept, because the piece may move once it is held.
            var from = piece.Place;
            pointer.Press(from);
            for (var i = 1; i <= 20; i++)
            {
                // Twenty steps of 0.05 make a pull of one second. NaN keeps the piece's own x, so
                // the hand goes straight up or down.
                pointer.Move(Vector2.Lerp(from, new(float.IsNaN(x) ? from.X : x, y), i / 20f));
                rehearsal.Wait(0.05f);
            }
            pointer.Release();
            rehearsal.Wait(2);
        }
    }

    [Theory]
    [InlineData("IceCreamMerge", 1)]
    [InlineData("DonutMerge", 1)]
    [InlineData("DonutMerge", 2)]
    [InlineData("Fruit_VegMerge", 1)]
    [InlineData("Fruit_VegMerge", 2)]
    public void Who_waits_can_be_carried_to_his_twin_and_to_no_stranger(string scene, int table)
    {
        var rehearsal = new Rehearsal(scene);
        var (pointer, game) = (rehearsal.Loop.Pointer, rehearsal.Loop.Top!);
        rehearsal.SkipTo(table);
        rehearsal.Wait(4);
        // False sorts before true, so within a level those in a panel come first, then those with
        // the higher Order. Thus all[0] is the one that waits, all[1] its twin and all[2] a
        // stranger.
        MergePiece[] Left() => [.. game.All().OfType<MergePiece>().Where(static piece => piece.IsShown)
            .OrderBy(static piece => (piece.Level, piece.Parent is not Kit.Panel, -piece.Order))];
        var all = Left();
        // The stranger comes first, as all[0] must still be there for its twin afterwards.
        Carry(all[2]);
        Assert.Equal(all.Length, Left().Length);
        Carry(all[1]);
        Assert.Equal(all.Length - 1, Left().Length);

        void Carry(Thing goal)
        {
            pointer.Press(all[0].Place);
            for (var i = 0; i < 10 && Left().Length == all.Length; i++)
            {
                // Halves the way that is left, towards where the goal is now, so a seat on a
                // turning wheel is caught up with. Ten steps leave about a thousandth of the way
                // to a goal at rest.
                pointer.Move(Vector2.Lerp(pointer.Place, goal.Place, 0.5f));
                rehearsal.Wait(0.05f);
            }
            pointer.Release();
            rehearsal.Wait(2);
        }
    }

    /// <summary>A donut has a hole, and its seat is before it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-70)]
    public void One_tap_calls_a_donut_down_wherever_it_is_touched(float y)
    {
        var rehearsal = new Rehearsal("DonutMerge");
        var (pointer, game) = (rehearsal.Loop.Pointer, rehearsal.Loop.Top!);
        rehearsal.SkipTo(1);
        rehearsal.Wait(4);
        MergePiece[] Left() => [.. game.All().OfType<MergePiece>().Where(static piece => piece.IsShown).OrderBy(static piece => (piece.Level, piece.Parent is not Kit.Panel))];
        // Looks again after each tap, since a merge changes the indices, and stops with the last
        // two untouched. Eight pieces would take six taps.
        for (var left = Left(); left.Length > 2; left = Left())
        {
            // Where one of the lowest level waits in a panel, it sorts first, and left[1] is its
            // twin outside. The second case touches it 70 below its middle.
            pointer.Press(left[1].Place + new Vector2(0, y));
            rehearsal.Wait(0.1f);
            pointer.Release();
            rehearsal.Wait(1.5f);
            Assert.Equal(left.Length - 1, Left().Length);
        }
    }

    [Fact]
    public void What_is_taken_from_the_finished_tray_is_eaten()
    {
        var rehearsal = new Rehearsal("BakeryMerging");
        var (pointer, game) = (rehearsal.Loop.Pointer, (MergeGame)rehearsal.Loop.Top!);
        rehearsal.SkipTo(2);
        // The names are fixed before the first pair is taken, lowest level first and one for each
        // kind.
        string[] all = [.. game.All().OfType<MergePiece>().Where(static piece => piece.IsShown).OrderBy(static piece => piece.Level).Select(static piece => piece.Name).Distinct()];
        foreach (var name in all) rehearsal.Take(name);      // one pair after the other: on the roof, strangers may be taken, too
        rehearsal.Wait(5);
        string[] Food() => [.. game.All().OfType<Image>().Where(thing => thing.IsShown && thing.IsPartOf(game.Dish)).Select(static thing => thing.Picture.Name)];
        var before = Food();
        pointer.Press(game.All().OfType<Image>().Single(thing => thing.Picture == Sweets.MacaronPink && thing.IsPartOf(game.Dish)).Place);
        pointer.Move(game.Guest.Place);
        pointer.Release();
        rehearsal.Wait(2);
        // Except compares sets of names: the pink macaron must be gone from the dish altogether,
        // and nothing else with it.
        Assert.Equal([Sweets.MacaronPink.Name], before.Except(Food()));
    }
}
