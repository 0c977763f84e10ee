namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Flour, water, oil and pepper become dough. Pepper goes up a fox's nose.</summary>
sealed class Dough : Panel
{
    readonly PizzaGame Pizza;
    readonly Vessel Bowl;
    readonly Portion Flour, Water, Oil, Pepper;
    readonly Cap Cap;
    readonly Mixing Mixing;

    public Dough(PizzaGame game) : base(game)
    {
        Pizza = game;
        Bowl = new(this, Ware.BowlTeal, 0, -220, 600);
        Flour = new(this, Ingredient.Flour, Bowl, -740, -190);
        Water = new(this, Ingredient.Water, Bowl, -480, -290);
        Oil = new(this, Ingredient.Oil, Bowl, 480, -230);
        Cap = new(Oil, Pantry.OilBottleCap);
        Pepper = new(this, Ingredient.Pepper, Bowl, 710, -290);
        Mixing = new(this, MixingTool.HandMixer, Bowl, 600, -200, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)) { Splash = Pantry.FlourPuff };
        Wait(Bowl, Flour, Water, Oil, Pepper);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        await Bowl.DropIn();
        Alongside(Pizza.Lean(x: 430));
        await Portion.OneByOne(Flour, Water);
        await Oil.Enter();
        await Cap.PoppedOff();
        await Portion.OneByOne(Oil, Pepper);
        await Game.Guest.Sneeze(Bowl, Pantry.FlourPuff, on: Game.Pipkin);
        await Mixing.Run();
        Alongside(Game.Guest.SniffAt(Bowl));
        await Next();
    }
}
