/*
 * Takes tiles by single taps, by a running finger and by the rehearsal's own play, and judges by
 * the tiles still afloat or by the level stored under TileLevels. Afloat is read from the tree at
 * each use, so it changes as tiles are fetched or sent back. Every test that touches the tiles
 * itself first waits for Blooming.
 */
using Pipkin.Art;
using Pipkin.Games.Puzzles.TileMatch;
namespace Pipkin.Tests;

/// <summary>The pond, where one kind of picture is collected after the other.</summary>
public sealed class TileMatchTests
{
    /// <summary>
    /// Seconds allowed for the opening and for what follows a single tap.
    /// </summary>
    const float Blooming = 3, Fetching = 2.5f;
    readonly Rehearsal rehearsal = new("TileMatch");

    Shelf<int> Stored => rehearsal.App.Backstage.Stored.Ints;
    Tile[] Afloat => [.. rehearsal.Loop.Top!.All().OfType<Tile>().Where(static tile => tile.IsAfloat)];

    [Fact]
    public void Every_level_can_be_finished()
    {
        for (var level = 0; level < 7; level++)
        {
            // The scene is opened again in the same app, so the stored level carries over: after
            // the first round it is 1, after the seventh 7.
            rehearsal.App.Open("TileMatch");
            Assert.Null(rehearsal.Play());
            Assert.Equal(level + 1, Stored.Get("TileLevels", 0));
        }
    }

    /// <summary>
    /// Nine are afloat at first. Two of a kind leave seven; a second one of another kind brings the
    /// first back and leaves nine.
    /// </summary>
    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 9)]                           // a sneeze, and all are back
    public void Another_kind_sends_all_back(bool areAlike, int left)
    {
        rehearsal.Wait(Blooming);
        var first = Afloat[0];
        rehearsal.Loop.Tap(first);
        rehearsal.Wait(Fetching);
        // Reads as (tile.Kind == first.Kind) == areAlike, so false looks for another kind. The
        // first tile is no longer afloat and can't be found as its own partner.
        rehearsal.Loop.Tap(Afloat.First(tile => tile.Kind == first.Kind == areAlike));
        rehearsal.Wait(Fetching);
        Assert.Equal(left, Afloat.Length);
    }

    [Fact]
    public void A_finger_that_runs_over_the_water_takes_all_of_one_kind()
    {
        rehearsal.Wait(Blooming);
        var (pointer, kind) = (rehearsal.Loop.Pointer, Afloat[0].Kind);
        // The way leads over all tiles of the first kind and only then over the others.
        Tile[] way = [.. Afloat.Where(tile => tile.Kind == kind), .. Afloat.Where(tile => tile.Kind != kind)];
        pointer.Press(way[0].Place);
        foreach (var tile in way)
        {
            pointer.Move(tile.Place);
            rehearsal.Wait(0.1f);
        }
        pointer.Release();
        rehearsal.Wait(8);
        Assert.DoesNotContain(kind, Afloat.Select(static tile => tile.Kind));
        // Nine less the three of that kind: the others were run over too, but by the same touch,
        // and stay.
        Assert.Equal(6, Afloat.Length);                      // the next kind begins with a touch of its own
    }

    [Fact]
    public void Quick_taps_all_count()
    {
        rehearsal.Wait(Blooming);
        // Grouped by kind, since a tile of another kind in between would send back those already
        // taken.
        foreach (var tile in Afloat.GroupBy(static tile => tile.Kind).SelectMany(static kind => kind).ToArray())
        {
            rehearsal.Loop.Tap(tile);
            // Far shorter than Fetching, so the next tap comes while earlier tiles are still on
            // their way.
            rehearsal.Wait(0.15f);
        }
        rehearsal.Wait(8);
        Assert.Equal(1, Stored.Get("TileLevels", 0));
    }

    [Fact]
    public void The_lamp_shows_at_once_what_to_take()
    {
        bool IsShown() => rehearsal.Loop.Top!.All().OfType<Image>().Any(static thing => thing is { IsShown: true, Picture.Name: "interface/hint-hand" });
        rehearsal.Wait(Blooming);
        rehearsal.Loop.Tap(Afloat[0]);                       // until then the hand is there by itself
        rehearsal.Wait(2);
        Assert.False(IsShown());
        rehearsal.Loop.Tap(rehearsal.Loop.Top!.All().OfType<Image>().Single(static thing => thing.Picture == Interface.ButtonHint));
        rehearsal.Wait(0.1f);
        Assert.True(IsShown());
    }
}
