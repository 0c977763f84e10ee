namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>At the first cut the snail sets out. The first slices of the cucumber are for the rabbit.</summary>
sealed class Slicing(VeggieBurgerGame game) : SlicingTable(game, Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber,
    Cuttable.Capsicum.CutInto(Vegetables.CapsicumYellowCut1, Vegetables.CapsicumYellowCut2, Vegetables.CapsicumYellowCut3))
{
    protected override async Task Steps()
    {
        Alongside(game.Pipkin.MoveTo(-250, 150));
        Alongside(game.Guest.MoveTo(430, 150));
        Alongside(game.Snail.Enter());
        await base.Steps();
    }

    protected override void Sliced(Food food)
    {
        game.Snail.SetOut();
        if (food.Looks == Cuttable.Cucumber.Looks) Alongside(game.Holiday.Cool(food.Place));
    }
}
