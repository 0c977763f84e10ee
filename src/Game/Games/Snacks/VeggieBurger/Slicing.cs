namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>At the first cut the snail sets out. The first slices of the cucumber are for the rabbit.</summary>
sealed class Slicing(VeggieBurgerGame game) : SlicingTable(game, slate, Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber,
    Cuttable.Capsicum.CutInto(Vegetables.CapsicumYellowCut1, Vegetables.CapsicumYellowCut2, Vegetables.CapsicumYellowCut3))
{
    static readonly Worktop slate = new(Pictures.Slate, VeggieBurgerGame.FlowerPot, new(0, -310), new(690, -295),
        new(-820, -130), new(-530, -130), new(530, -130), new(820, -130)) { Pipkin = -200 };

    protected override async Task Steps()
    {
        game.Guest.MoveTo(200, 150);
        Alongside(game.Snail.Enter());
        await base.Steps();
    }

    protected override void Sliced(Food food)
    {
        game.Snail.SetOut();
        if (food.Looks == Cuttable.Cucumber.Looks) Alongside(game.Holiday.Cool(food.Place));
    }
}
