namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The sauce is cooked without gravity, too: oil, garlic, ketchup, water, salt and pepper float over the pan.</summary>
sealed class Simmering : Panel
{
    readonly OvenPizzaGame game;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion[] Portions;
    readonly Mixing Mixing;

    public Simmering(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -60, -235);
        Pan = new(Stove);
        Portions =
        [
            Float(Ingredient.Oil, -430, 250), Float(Ingredient.Garlic, -270, 330), Float(Ingredient.Ketchup, -100, 260),
            Float(Ingredient.WaterForSauce, 90, 330), Float(Ingredient.Salt, 270, 250), Float(Ingredient.Pepper, 420, 320),
        ];
        Mixing = new(this, MixingTool.Spoon, Pan, 520, -220, Pan.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0.95f));
        Wait([Stove, .. Portions]);
    }

    Portion Float(Ingredient kind, float x, float y) => new(this, kind, Pan, x, y, 0.75f * kind.Width, order: 3);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Alongside(Game.Guest.SlideTo(x: 690));
        await Stove.Enter();
        await Stove.TurnedOn();
        Pan.IsHot = true;
        await Enter(Portions);
        await game.TakeAboard(Portions);
        await Mixing.Run(5, Voices.StirIt);
        await Stove.TurnedOff();
        Cheer(Pan);
        await Next();
    }
}
