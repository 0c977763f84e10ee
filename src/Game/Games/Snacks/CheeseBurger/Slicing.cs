namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Onion, cucumber and tomato. The last slice of each never reaches its bowl.</summary>
sealed class Slicing(CheeseBurgerGame game) : SlicingTable(game, cheese, Cuttable.Onion, Cuttable.Cucumber, Cuttable.Tomato.CutInto(Vegetables.TomatoCut2))
{
    static readonly Worktop cheese = new(Pictures.CheeseBoard, CheeseBurgerGame.SundaeDish, new(210, -300), new(715, -290),
        new(-800, -150), new(-530, -330), new(-250, -150));
    static readonly Picture[] slices = [Cuttable.Onion.Slice, Cuttable.Cucumber.Slice, Cuttable.Tomato.Slice];

    protected override Task Steps()
    {
        Stand(guest: 400);
        game.OfferCherries();
        return base.Steps();
    }

    protected override Task Done(Vessel bowl) => game.Gullet.Snap(slices[Array.IndexOf(Bowls, bowl)], bowl.Place);
}
