/*
 * Drops a cherry and then cream on a milkshake, and checks where they end up. The glass is found
 * once and kept, while See searches the scene at each call, because the image that shows a picture
 * may be another one after the drop.
 */
using Pipkin.Art;
using Pipkin.Games.CoolTreats.Milkshake;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class MilkshakeTests
{
    [Fact]
    public void The_child_takes_each_finery_itself_and_a_cherry_ends_on_the_cream_that_follows_it()
    {
        var rehearsal = new Rehearsal("MilkShake");
        var game = (MilkshakeGame)rehearsal.Loop.Top!;
        rehearsal.SkipTo(3);
        rehearsal.Wait(1.2f);
        // Single also demands that no second shake glass is shown.
        var glass = game.All().OfType<Vessel>().Single(static vessel => vessel.IsShown && vessel.Ware == Ware.ShakeGlass);
        Pull(See(Sweets.Cherry));
        rehearsal.Wait(1);
        // The cream comes after the cherry on purpose: the cherry has to end more than 100 above
        // it all the same.
        Pull(See(Sweets.CreamSwirlWhite));
        rehearsal.Wait(9);
        Assert.All([Sweets.Cherry, Sweets.CreamSwirlWhite], picture => Assert.Contains(See(picture), glass.All()));
        Assert.True(See(Sweets.Cherry).Place.Y > See(Sweets.CreamSwirlWhite).Place.Y + 100);
        // See throws if no straw is shown, so it must still be on offer, and after nine seconds
        // nobody may have put it into the glass by himself.
        Assert.DoesNotContain(See(Vessels.Straw), glass.All());

        void Pull(Thing thing) => rehearsal.Loop.Drop(thing, glass.Place);
        Image See(Picture picture) => game.All().OfType<Image>().First(image => image.IsShown && image.Picture == picture);
    }
}
