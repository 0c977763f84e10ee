namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The sauce: oil, garlic, ketchup, water, salt and pepper, stirred until it is thick.</summary>
sealed class Simmering : Panel
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion[][] Batches;
    readonly Mixing Stirring;

    public Simmering(OvenPizzaGame game) : base(game)
    {
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Batches = [Lay(Ingredient.Oil, Ingredient.Garlic, Ingredient.Ketchup, Ingredient.LittleWater), Lay(Ingredient.Salt, Ingredient.Pepper)];
        Stirring = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Pantry.OilPuddle.Recoloured(Palette.Honey, Palette.Red), 0.95f));
        Wait([Stove, .. Batches.SelectMany(static batch => batch)]);
    }

    Portion[] Lay(params Ingredient[] kinds) => [.. kinds.Select((kind, i) => new Portion(this, kind, Pan, 300 + 260 * (i % 2), i < 2 ? -130 : -370, MathF.Min(kind.Width, 190)))];

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 60));
        Alongside(Game.Guest.Enter());
        await Stove.Enter();
        await Stove.TurnedOn();
        foreach (var batch in Batches)
        {
            await Enter(batch);
            foreach (var portion in batch)
            {
                await portion.GoesIn();
                Pan.IsHot = true;
            }
        }
        await Stirring.Run(5, Voices.StirIt);
        await Stove.TurnedOff();
        Cheer(Pan);
        await Next();
    }
}
