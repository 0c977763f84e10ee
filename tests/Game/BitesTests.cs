/*
 * Checks that food can be eaten up bite by bite and that Nearest always leads to what is left.
 * Bites is asked and bitten directly, without a game around it.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class BitesTests
{
    /// <summary>Bites that touch each other in an awkward way, too.</summary>
    [Theory, InlineData(75), InlineData(217)]
    public void Wherever_a_finger_bites_there_is_nothing_left_until_all_is_eaten(int seed)
    {
        var random = new Random(seed);
        var (loop, lab) = Lab.Open(static _ => Task.CompletedTask);
        var food = new Bites(lab, 0, 0, 72);
        _ = new Image(food, Mains.BunTop, width: 500);
        _ = new Image(food, Mains.BunTop, 20, -130, 550);
        // The random points may miss the food; Nearest leads to it, and gives null when all is
        // eaten, which ends the loop. The limit of 60 stops a crumb that can't be eaten from
        // keeping it going forever.
        for (var bites = 0; food.Nearest(new(random.Next(-300, 300), random.Next(-300, 150))) is { } place; bites++)
        {
            Assert.InRange(bites, 0, 60);
            loop.Pointer.Move(place);
            food.Bite();
            Assert.False(food.Covers(place));
        }
    }

    /// <summary>Somebody may ask what is left of a tower while it still dances.</summary>
    [Fact]
    public void What_sways_before_the_first_bite_is_eaten_where_it_is_by_then()
    {
        var (_, lab) = Lab.Open(static _ => Task.CompletedTask);
        var food = new Bites(lab, 0, 0, 72);
        var bun = new Image(food, Mains.BunTop, width: 500);
        // Asks before the bun moves, so that an outline remembered now would be out of date below.
        Assert.NotNull(food.Nearest(default));
        bun.Position = new(160, 0);
        // Point 200 of the bun now lies at 360, beyond the 250 that half its width reached before.
        // An answer from the old place would be some 110 away, far more than the 15 allowed.
        var place = bun.ToScene(200, 0);
        Assert.InRange(Vector2.Distance(place, food.Nearest(place)!.Value), 0, 15);
    }
}
