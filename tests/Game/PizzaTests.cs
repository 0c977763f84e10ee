/*
 * Plays two pizza scenes from their fifth stage and judges them by where the toppings lie on the
 * dough. The first test compares the toppings after a sneeze with those laid by hand. The second
 * drags one slice about with the pointer, through the local Carry, and looks at its place after
 * every move. Each step is followed by a wait, so that flights and falls are over before anything
 * is measured.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PizzaTests
{
    [Fact]
    public void To_what_the_child_has_laid_a_sneeze_adds_more_of_the_same_kinds_until_each_place_is_taken()
    {
        var rehearsal = new Rehearsal("1_PizzaMaking");
        rehearsal.SkipTo(5);
        string[] taken = [Vegetables.TomatoSlice.Name, Vegetables.MushroomSlice.Name];
        // i % 2 alternates the two names, so four tomato slices and three mushroom slices are
        // laid.
        for (var i = 0; i < 7; i++) rehearsal.Take(taken[i % 2]);
        var game = rehearsal.Loop.Top!;
        while (!game.All().Any(static thing => thing.IsShown && thing.Name == Interface.ButtonNext.Name)) rehearsal.Wait(0.1f);
        rehearsal.Loop.Tap(game.Find(Interface.ButtonNext.Name));       // at once: nothing stays in the air
        rehearsal.Wait(3);
        var toppings = game.All().OfType<Bit>().ToArray();
        // Seven were laid by hand, so the sneeze has to add six.
        Assert.Equal(13, toppings.Length);
        Assert.Equal(taken.Order(), toppings.Select(static topping => topping.Name).Distinct().Order());
        Assert.Equal(toppings.Length, toppings.Select(static topping => topping.Position).Distinct().Count());
        Assert.All(toppings, static topping => Assert.InRange(topping.Position.Length(), 0, 210));
    }

    [Fact]
    public void What_has_fallen_onto_the_oven_pizza_may_lie_elsewhere_on_its_dough()
    {
        var rehearsal = new Rehearsal("PizzaScene");
        rehearsal.SkipTo(5);
        for (var bowl = 0; bowl < 3; bowl++) rehearsal.Take("Vessel");
        rehearsal.Wait(3);
        var (pointer, game) = (rehearsal.Loop.Pointer, (Game)rehearsal.Loop.Top!);
        var slice = game.All().First(static thing => thing.IsShown && thing.Name == Vegetables.TomatoSlice.Name);
        var middle = slice.Parent!.Place;
        Carry(middle);
        Assert.InRange(Vector2.Distance(middle, slice.Place), 0, 60);
        Carry(middle + new Vector2(480, 0));         // the tray is wider
        // The finger goes 480 to the side, but the slice has to stop between 200 and 440, still on
        // the dough.
        Assert.InRange(slice.Place.X - middle.X, 200, 440);
        var edge = slice.Place;
        Carry(game.Pipkin.Place);                    // he wants it baked
        // Exact equality: a slice offered to Pipkin comes back to the very place it had.
        Assert.Equal(edge, slice.Place);

        void Carry(Vector2 to)
        {
            pointer.Press(slice.Place);
            for (var step = 0; step < 5; step++)
            {
                // The start is read anew at each step, so the fractions 0.2, 0.4 and so on apply
                // to the way still left if the slice follows the finger. The last fraction is 1
                // and ends at the target in any case.
                pointer.Move(Vector2.Lerp(slice.Place, to, 0.2f * (step + 1)));
                rehearsal.Wait(0.05f);
            }
            pointer.Release();
            rehearsal.Wait(1);
        }
    }
}
