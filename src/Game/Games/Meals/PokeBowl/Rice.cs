namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Five things go into the pot, and the spoon turns them into rice. A spoon? The penguin has found one, too.</summary>
sealed class Rice(PokeBowlGame game) : SimmeringTable(game, static stove => new Pot(stove), Pantry.RiceHeapCooked,
    Ingredient.Water, Ingredient.Rice, Ingredient.Oil, Ingredient.Sugar, Ingredient.Salt)
{
    readonly Rower rower = new(game.Guest, Vessels.WoodenSpoon, 105, game.Guest.Right);

    protected override Task Thicken() =>
        new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Sauce) { Turns = isTurning => rower.IsRowing = isTurning }.Run(5, Voices.StirIt);

    protected internal override void TidyUp() => rower.Stop();
}
