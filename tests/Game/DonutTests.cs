/*
 * Skips ahead in the donut game and checks that neither cream nor the button that leads on can be
 * had while the donut wears no icing. The helpers find things by name in the scene on top, and
 * each tap is followed by three seconds in which its effects can settle.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class DonutTests
{
    readonly Rehearsal rehearsal = new("Donut");

    IEnumerable<T> All<T>() where T : Thing => rehearsal.Loop.Top!.All().OfType<T>();

    [Fact]
    public void Without_icing_neither_cream_nor_the_way_on_is_there()
    {
        rehearsal.SkipTo(4);
        rehearsal.Wait(3);
        var (tabs, donut) = (All<Tabs>().Single(static tabs => tabs.Opened is not null), Named("Ring"));
        var dough = donut.Children[0];
        var icing = tabs.Opened!;
        Tap(icing.Tray.Choices[1]);
        Assert.Null(Tick());
        Tap(Named("Bucket"));
        Tap(Tick()!);
        var cream = tabs.Opened!;
        Assert.NotSame(icing, cream);

        rehearsal.Loop.Pointer.Press(donut.ToScene(0, 0.7f * dough.Extent.X));      // not in its hole
        rehearsal.Loop.Pointer.Move(All<Bin>().Single().Place);
        rehearsal.Wait(0.3f);
        rehearsal.Loop.Pointer.Release();
        rehearsal.Wait(3);
        // With the icing in the bin only the dough is left on the ring, and the tabs have gone
        // back to the icing.
        Assert.Equal([dough], donut.Children);
        Assert.Same(icing, tabs.Opened);
        Tap(cream);
        Tap(cream.Tray.Choices[1]);
        Assert.Same(icing, tabs.Opened);
        Tap(donut);
        Assert.Equal([dough], donut.Children);
        Assert.Null(Tick());
    }

    Thing Named(string name) => All<Thing>().Single(thing => thing.Name == name);

    /// <summary>
    /// Null as long as no shown thing bears the button's name.
    /// </summary>
    Thing? Tick() => All<Thing>().FirstOrDefault(static thing => thing.Name == Interface.ButtonYes.Name && thing.IsShown);

    void Tap(Thing thing)
    {
        rehearsal.Loop.Tap(thing);
        rehearsal.Wait(3);
    }
}
