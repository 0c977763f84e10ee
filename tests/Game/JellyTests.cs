/*
 * Makes a jelly step by step, then pokes it eleven times and checks after each poke whether the
 * button to go on is there and how many friends look at the treat.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class JellyTests
{
    [Fact]
    public void From_the_fifth_poke_on_the_child_may_go_or_poke_on_for_ever()
    {
        var rehearsal = new Rehearsal("Jelly");
        var game = (Kit.Game)rehearsal.Loop.Top!;
        foreach (var name in (string[])[Pantry.WaterJug.Name, Vessels.TableSpoonSugar.Name, $"tap of {Sweets.KiwiHalf.Name}", Pantry.IceCube.Name, "Vessel", "Vessel"])
            rehearsal.Take(name);
        Assert.Equal(2, rehearsal.App.Backstage.Stored.Ints.Get("SelectedLiquid", -1));
        rehearsal.Wait(5);
        var jelly = game.All().Single(static thing => thing.Name == "Jelly");
        Assert.InRange(jelly.ToLocal(jelly.PlaceToTouch()).Y, 100, 300);      // the hint hand points at its belly, and not at its foot
        for (var poke = 1; poke <= 11; poke++)
        {
            rehearsal.Loop.Pointer.Press(jelly.ToScene(0, 150));
            rehearsal.Loop.Pointer.Release();
            rehearsal.Wait(3);
            // False for pokes 1 to 4 and true from 5 to 11, so further poking must not take the
            // button away.
            Assert.Equal(poke >= 5, game.All().OfType<Image>().Any(static image => image.IsShown && image.Name == Interface.ButtonNext.Name));
            // One more friend stares with each poke until there are seven: poke 3 gives 3, poke 11
            // still 7.
            Assert.Equal(Math.Min(poke, 7), game.All().OfType<Character>().Count(friend => friend.IsShown && friend.Stares == game.Treat!.Place));     // whom it has taken off
        }
    }
}
