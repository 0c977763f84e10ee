/*
 * Checks how the friends sway below a tower of three scoops, and that ingredients on the board go
 * in whether they are touched briefly or held.
 */
using Pipkin.Art;
using Pipkin.Games.CoolTreats.IceCream;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class IceCreamTests
{
    [Fact]
    public void With_three_scoops_everybody_leans_to_both_sides_until_the_tower_rests()
    {
        var rehearsal = new Rehearsal("IceCream");
        rehearsal.SkipTo(2);
        for (var scoop = 0; scoop < 3; scoop++) rehearsal.Take(Sweets.IceCreamScoopVanilla.Name);
        var game = (IceCreamGame)rehearsal.Loop.Top!;
        // The greatest and the least turn are kept apart, so that a strong lean to one side can't
        // stand in for a missing one to the other.
        var (left, right) = (0f, 0f);
        for (var time = 0f; time < 4; time += 0.1f)
        {
            rehearsal.Wait(0.1f);
            // Compared every tenth of a second, so the two must lean together.
            Assert.Equal(game.Pipkin.Turn, game.Guest.Turn);
            (left, right) = (MathF.Max(left, game.Guest.Turn), MathF.Min(right, game.Guest.Turn));
        }
        Assert.True(left > 5 && right < -5);
        rehearsal.Wait(20);
        Assert.InRange(game.Guest.Turn, -1, 1);
    }

    [Fact]
    public void Whoever_touches_the_food_on_the_board_or_holds_it_down_sees_that_go_in()
    {
        var rehearsal = new Rehearsal("IceCream");
        var kinds = new[] { Ingredient.Milk, Ingredient.Flour, Ingredient.Salt, Ingredient.Sugar };
        rehearsal.Wait(3);
        foreach (var (i, kind) in kinds.Index())
        {
            var food = rehearsal.Loop.Top!.All().OfType<Portion>().Single(portion => portion.Kind.Name == kind.Name);
            rehearsal.Loop.Pointer.Press(food.Place);
            // Milk and flour are let go at once, while salt and sugar are held for a second.
            if (i >= 2) rehearsal.Wait(1);
            rehearsal.Loop.Pointer.Release();
            rehearsal.Wait(3);
            Assert.True(food.Placed.IsShown, kind.Packet.Name);
        }
    }
}
