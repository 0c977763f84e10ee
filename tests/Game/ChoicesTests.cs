using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class ChoicesTests
{
    readonly Rehearsal rehearsal = new("BurgerScene");

    [Fact]
    public void Until_the_next_layer_lies_on_it_a_sauce_can_change_even_while_it_still_runs()
    {
        rehearsal.SkipTo(3);
        rehearsal.Wait(3);
        var tray = rehearsal.Loop.Top!.All().OfType<Tray>().Single(static tray => tray.IsShown);
        var burger = rehearsal.Loop.Top!.All().OfType<Stack>().Single();
        rehearsal.Loop.Tap(tray.Choices[0]);
        rehearsal.Wait(1);
        rehearsal.Loop.Tap(tray.Choices[2]);
        rehearsal.Wait(8);
        Assert.Equal([Mains.BunBottom, Layer(2)], Lying());
        rehearsal.Loop.Drop(tray.Choices[1], burger.Place);
        rehearsal.Wait(5);
        Assert.Equal([Mains.BunBottom, Layer(1)], Lying());

        IEnumerable<Picture> Lying() => burger.Layers.Select(static layer => layer.Picture);
        static Picture Layer(int sauce) => Mains.LayerSauce.Recoloured(Palette.Red, Sauce.Savoury[sauce].Colour);
    }
}
