/*
 * Carries tomato slices from the tray past the pizza, first to the cat and then three times to the
 * ledge. Carry does the whole gesture and waits until the slice has settled, so the scene can be
 * read right after it.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PizzaDecorationTests
{
    readonly Rehearsal rehearsal = new("PizzaDecor");

    [Fact]
    public void What_is_held_before_the_cat_she_eats_and_what_misses_the_pizza_finds_two_places_on_the_ledge()
    {
        rehearsal.Take(Interface.ButtonNext.Name);   // it has chosen a pizza
        rehearsal.Wait(1);
        var game = (Kit.Game)rehearsal.Loop.Top!;
        var topping = game.All().OfType<TrayChoice>().First(choice => choice.Name == Vegetables.TomatoSlice.Name);
        Carry(topping, game.Guest.Place);
        // Compared by name, as what she eats need not be the same object as the choice on the
        // tray.
        Assert.Contains(game.Guest.Children, eaten => eaten.Name == topping.Name);
        // Three drops within 20 of one another must leave just two pieces, and these may not lie
        // on the same place.
        foreach (var x in (float[])[-330, -340, -320]) Carry(topping, new(x, 300));
        var missed = game.All().OfType<Bit>().Select(static bit => bit.Position).ToArray();
        Assert.Equal((2, 2), (missed.Length, missed.Distinct().Count()));
    }

    void Carry(Thing thing, Vector2 to)
    {
        var (pointer, from) = (rehearsal.Loop.Pointer, thing.Place);
        pointer.Press(from);
        // Ten small moves with time between them, so the scene sees the slice on its way and not
        // only at its goal.
        for (var i = 1; i <= 10; i++)
        {
            pointer.Move(Vector2.Lerp(from, to, i / 10f));
            rehearsal.Wait(0.05f);
        }
        pointer.Release();
        rehearsal.Wait(2.5f);
    }
}
