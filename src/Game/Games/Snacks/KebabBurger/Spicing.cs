namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Salt and pepper go into the mince, and the hand mixer does the rest.</summary>
sealed class Spicing(KebabBurgerGame game) : MixingTable(game, Ware.BowlRed,
    [Pictures.MinceFill], Ingredient.MincedMeat, Ingredient.Salt, Ingredient.Pepper)
{
    protected override MixingTool Tool => MixingTool.HandMixer;
    protected override bool MixesByItself => true;

    protected override Task Steps()
    {
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(430, 150));
        return base.Steps();
    }
}
