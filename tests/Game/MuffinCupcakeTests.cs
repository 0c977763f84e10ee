/*
 * Pushes the muffin sideways under something that hangs over the table and looks for the yellow
 * cream on it. A MachineChild plays on from the step skipped to, until a choice from the tray is
 * offered; only then is the pointer used.
 */
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class MuffinCupcakeTests
{
    [Fact]
    public void What_the_muffin_is_pushed_under_falls_onto_it()
    {
        var rehearsal = new Rehearsal("MuffinCupcake");
        var loop = rehearsal.Loop;
        rehearsal.SkipTo(4);
        Assert.Null(new MachineChild(loop).PlayUntil(() => loop.Top!.Offers.Exists(static offer => offer.Things.OfType<TrayChoice>().Any())));
        rehearsal.Wait(2);
        var muffin = ((Kit.Game)loop.Top!).Dish;
        loop.Pointer.Press(muffin.Place);
        rehearsal.Wait(0.1f);
        // The muffin is moved 250 to the right of where it is now and held there for a moment
        // before it is let go.
        loop.Pointer.Move(muffin.Place + new Vector2(250, 0));
        rehearsal.Wait(0.3f);
        loop.Pointer.Release();
        rehearsal.Wait(1.5f);
        Assert.Contains(muffin.Children.OfType<Layer>(), static layer => layer is { IsShown: true, Name: "sweets/cupcake-cream-yellow" });
    }
}
