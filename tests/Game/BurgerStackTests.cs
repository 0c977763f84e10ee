using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class BurgerStackTests
{
    [Fact]
    public void A_friend_eats_what_it_is_brought_and_there_is_more_of_it()
    {
        var rehearsal = new Rehearsal("BurgerStack");
        var (pointer, game) = (rehearsal.Loop.Pointer, (Game)rehearsal.Loop.Top!);
        rehearsal.Wait(4);
        Image Cheese() => game.All().OfType<Image>().Single(static thing => thing.IsShown && thing.Picture == Pantry.CheeseWedge);
        var eaten = Cheese();
        pointer.Press(eaten.Place);
        rehearsal.Wait(0.1f);
        pointer.Move(game.Guest.Place);                      // it runs after the finger
        rehearsal.Wait(0.1f);
        pointer.Release();
        rehearsal.Wait(3);
        Assert.False(eaten.IsShown);
        Assert.NotSame(eaten, Cheese());
    }
}
