/*
 * Plays the sushi to its sixth stage and checks that the pieces, sorted by X, wear the toppings
 * whose numbers are stored under the four keys, in the same order.
 */
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class SushiTests
{
    [Fact]
    public void Each_piece_from_left_to_right_keeps_its_own_topping()
    {
        var rehearsal = new Rehearsal("Sushi");
        rehearsal.SkipTo(6);
        var things = rehearsal.Loop.Top!.All().ToArray();
        var toppings = things.OfType<TrayChoice>().ToArray();
        var pieces = things.Where(static thing => thing.Name == "mains/sushi-maki" && thing.Children.OfType<Layer>().Any()).OrderBy(static piece => piece.Place.X);
        var worn = pieces.Select(static piece => piece.Children.OfType<Layer>().Single().Picture);
        // A key with nothing stored gives -1, which is no index and fails the test.
        var kept = ((string[])["toping", "toping1", "toping2", "toping3"]).Select(key => toppings[rehearsal.App.Backstage.Stored.Ints.Get(key, -1)].Picture);
        Assert.Equal(kept, worn);
    }
}
