using Pipkin.Art;
using Pipkin.Kit;
using Pipkin.Sounds;
namespace Pipkin.Tests;

public sealed class PartyTests
{
    [Fact]
    public void It_lasts_as_long_as_the_child_plays_and_what_it_touches_is_eaten()
    {
        var rehearsal = new Rehearsal("Turkey");
        var (loop, game, hasBegun) = (rehearsal.Loop, (Game)rehearsal.Loop.Top!, false);
        loop.Mixer.Heard += sound => hasBegun |= sound == Voices.YouDidIt;
        Assert.Null(new MachineChild(loop).PlayUntil(() => hasBegun));
        rehearsal.Wait(1.5f);
        var place = game.Dish.ToScene(0, 250);
        var turkey = game.Dish.All().OfType<Bites>().Single(heap => heap.Covers(place));
        for (var touch = 0; touch < 8; touch++)
        {
            loop.Pointer.Press(place);
            loop.Pointer.Release();
            rehearsal.Wait(2);
            Assert.True(game.IsOpen);
        }
        Assert.False(turkey.Covers(place));
        var cherries = game.Dish.Find(Sweets.Cherries.Name);
        loop.Tap(cherries);
        rehearsal.Wait(3);
        Assert.False(cherries.IsShown);
        rehearsal.Wait(16);
        Assert.True(game.IsOpen);
        loop.Tap(game.All().First(static thing => thing.IsShown && thing.Name == Interface.ButtonNext.Name));
        rehearsal.Wait(1);
        Assert.False(game.IsOpen);
    }
}
