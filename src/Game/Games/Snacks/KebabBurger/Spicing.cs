namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Salt and pepper go into the mince, and the hand mixer does the rest.</summary>
sealed class Spicing(KebabBurgerGame game) : MixingTable(game, KebabBurgerGame.FairBowl,
    [Pictures.MinceFill], Ingredient.MincedMeat, Ingredient.Salt, Ingredient.Pepper)
{
    protected override MixingTool Tool => MixingTool.HandMixer;
    protected override bool MixesByItself => true;

    /// <summary>He may still be looking for something.</summary>
    protected internal override void TidyUp() => Game.Guest.PutOn(Game, 300, 150);
}
