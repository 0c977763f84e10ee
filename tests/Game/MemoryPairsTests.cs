/*
 * Plays the pairs game through a Rehearsal, which opens the scene, moves its time on with Wait and
 * lends a pointer. xUnit builds the class anew for each case, so a case begins with a rehearsal of
 * its own. FaceDown asks the scene afresh at each use, and its length after a wait tells what
 * became of the cards.
 */
using Pipkin.Games.Puzzles.MemoryPairs;
namespace Pipkin.Tests;

/// <summary>The boards of the memory game, from the first to the last and on.</summary>
public sealed class MemoryPairsTests
{
    const float Dealing = 4.5f, Checking = 3.2f;
    readonly Rehearsal rehearsal = new("MemoryPairs");

    Shelf<int> Stored => rehearsal.App.Backstage.Stored.Ints;
    MemoryCard[] FaceDown => [.. rehearsal.Loop.Top!.All().OfType<MemoryCard>().Where(static card => !card.IsFlipped)];

    [Theory]
    [InlineData(-5, 6, 6)]                           // somebody has written into the file
    [InlineData(0, 6, 6)]
    [InlineData(7, 24, 24)]
    [InlineData(20, 6, 24)]                          // any of them, once all are done
    public void Each_finished_board_leads_to_the_next(int done, int fewest, int most)
    {
        // The field has already opened the scene, so the number must be stored before it is opened
        // again.
        Stored.Set("MemoryLevels", done);
        rehearsal.App.Open("MemoryPairs");
        rehearsal.Wait(Dealing);
        Assert.InRange(FaceDown.Length, fewest, most);
        Assert.Null(rehearsal.Play());
        // A negative count is taken as none: -5 leads to 1, 7 to 8 and 20 to 21.
        Assert.Equal(Math.Max(0, done) + 1, Stored.Get("MemoryLevels", 0));
    }

    [Fact]
    public void Each_shuffle_moves_every_card()
    {
        while (FaceDown.Any(static card => card.Scale.X < 1)) rehearsal.Wait(0.05f);         // still being dealt
        var (places, shuffles) = (Goals(), 0);
        for (var i = 0; i < 40; i++)
        {
            rehearsal.Wait(0.05f);
            if (Goals() is var next && next.SequenceEqual(places)) continue;
            // Zip sets the old and new place of the same card side by side, which needs FaceDown
            // to keep its order.
            Assert.DoesNotContain(places.Zip(next), static card => card.First == card.Second);
            (places, shuffles) = (next, shuffles + 1);
        }
        Assert.InRange(shuffles, 2, 3);                      // the first may have begun with the last card

        Vector2[] Goals() => [.. FaceDown.Select(static card => card.Rest)];
    }

    [Theory]
    [InlineData(true, true, 4)]
    [InlineData(true, false, 6)]
    [InlineData(false, true, 4)]
    [InlineData(false, false, 6)]
    public void Only_two_alike_are_taken_off_the_board(bool isDrawn, bool areAlike, int left)
    {
        rehearsal.Wait(Dealing);
        var (pointer, card) = (rehearsal.Loop.Pointer, FaceDown[0]);
        pointer.Press(card.Place);
        if (!isDrawn) pointer.Release();
        // Reads as (other == card.Twin) == areAlike. The press must have flipped the card by now,
        // or the first stranger found would be the card itself.
        var other = FaceDown.First(other => other == card.Twin == areAlike);
        if (isDrawn) pointer.Move(other.Place);
        else pointer.Press(other.Place);
        rehearsal.Wait(0.1f);
        pointer.Release();
        rehearsal.Wait(Checking);
        // Six are dealt: a pair leaves four, and strangers must lie face down again.
        Assert.Equal(left, FaceDown.Length);
    }

    [Fact]
    public void What_was_eaten_out_of_the_basket_is_gone()
    {
        rehearsal.Wait(Dealing);
        var basket = rehearsal.Loop.Top!.Find("FoodBasket");
        Thing[] empty = [.. basket.All()];
        var card = FaceDown[0];
        rehearsal.Loop.Tap(card);
        rehearsal.Loop.Tap(card.Twin);
        rehearsal.Wait(4);
        var food = Assert.Single(basket.All().Except(empty));
        // The test hides the food itself, then gives the scene time in which it might wrongly show
        // it again.
        food.IsVisible = false;
        rehearsal.Wait(0.1f);
        Assert.False(food.IsVisible);
    }
}
