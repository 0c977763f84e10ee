namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Five things dive into the pot, and the spoon turns them into rice. A spoon? The penguin has found one, too.</summary>
sealed class Rice : SimmeringTable
{
    const float Small = 0.65f;
    readonly Rower rower;

    public Rice(PokeBowlGame game) : base(game, static stove => new Pot(stove), Pantry.RiceHeapCooked,
        Ingredient.Water, Ingredient.Rice, Ingredient.Oil, Ingredient.Sugar, Ingredient.Salt)
    {
        rower = new(game.Guest, Vessels.WoodenSpoon, 105, game.Guest.Right);
        foreach (var (i, portion) in Portions.Index())
        {
            (portion.Position, portion.Scale) = (new(480, 345 + Small * portion.Extent.Y), new(Small));
            portion.Asks = static choice => choice.Pressed();
            portion.Gives = portion => Dive(portion, i);
        }
    }

    /// <summary>What he has taken for a hat stands on a springboard. Each diver turns over once more.</summary>
    Task Dive(Portion portion, int before)
    {
        Play(Effects.Boing, speed: 1.3f - 0.1f * before);
        Game.Guest.SquashDown(0.2f + 0.05f * before, 0.6f);
        return portion.Plunge(40, 0.45f + 0.05f * before, turns: before);
    }

    protected override Task Thicken() =>
        new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Sauce) { Turns = isTurning => rower.IsRowing = isTurning }.Run(5, Voices.StirIt);

    protected internal override void TidyUp() => rower.Stop();
}
