using Pipkin.Art;
using Pipkin.Games.CoolTreats.Milkshake;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class MilkshakeTests
{
    [Fact]
    public void A_touch_lets_each_finery_plop_onto_the_glass_and_the_rest_follows_by_itself()
    {
        var rehearsal = new Rehearsal("MilkShake");
        var game = (MilkshakeGame)rehearsal.Loop.Top!;
        rehearsal.SkipTo(3);
        rehearsal.Wait(1.2f);
        var glass = game.All().OfType<Vessel>().Single(static vessel => vessel.IsShown && vessel.Ware == Ware.ShakeGlass);
        rehearsal.Loop.Tap(See(Sweets.Cherry));      // the cream comes with it
        rehearsal.Wait(0.5f);
        Assert.All([Sweets.Cherry, Sweets.CreamSwirlWhite], picture => Assert.Contains(See(picture), glass.All()));
        Assert.DoesNotContain(See(Vessels.Straw), glass.All());
        rehearsal.Wait(8);
        Assert.Contains(See(Vessels.Straw), glass.All());

        Image See(Picture picture) => game.All().OfType<Image>().First(image => image.IsShown && image.Picture == picture);
    }
}
