/*
 * Cooks a tomato sauce in a pan, one ingredient after another. The constructor sets everything up
 * around the pan and holds the ingredients back; Steps then brings them in as two groups of four,
 * waits for each to go in, and finishes with the stirring.
 */
namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Tomato sauce with garlic and four spices. This time the fox knows about pepper.</summary>
sealed class Sauce : Panel
{
    /// <summary>
    /// Kept under its own type, because Lean is called on PizzaGame.
    /// </summary>
    readonly PizzaGame Pizza;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Ketchup, Water, Oil, Garlic, Salt, Paprika, Herbs, Pepper;
    readonly Cap Cap;
    readonly Mixing Mixing;

    public Sauce(PizzaGame game) : base(game)
    {
        Pizza = game;
        Stove = new(this, -30, -240);
        Pan = new(Stove);
        Ketchup = new(this, Ingredient.Ketchup, Pan, -520, -240);
        Water = new(this, Ingredient.LittleWater, Pan, -770, -290);
        Oil = new(this, Ingredient.Oil, Pan, 560, -200);
        Cap = new(Oil, Pantry.OilBottleCap);
        Garlic = new(this, Ingredient.Garlic, Pan, 760, -330);
        Salt = new(this, Ingredient.Salt, Pan, -540, -300);
        Paprika = new(this, Ingredient.Paprika, Pan, -740, -240);
        Herbs = new(this, Ingredient.Herbs, Pan, 560, -300);
        Pepper = new(this, Ingredient.Pepper, Pan, 760, -240);
        Mixing = new(this, MixingTool.Spoon, Pan, 640, -200, Pan.Holds(Palette.Red)) { Splash = Interface.JuiceDrop };
        Wait(Pan, Ketchup, Water, Oil, Garlic, Salt, Paprika, Herbs, Pepper);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -330));
        Alongside(Pizza.Lean(x: 330));
        await Stove.TurnedOn();
        await Pan.DropIn();
        await Enter(Ketchup, Oil, Water, Garlic);
        await Ketchup.GoesIn();
        Pan.IsHot = true;
        await Water.GoesIn();
        // The cap has to be off before the oil is asked for.
        await Cap.PoppedOff();
        await Oil.GoesIn();
        await Garlic.GoesIn();
        Cheer(Pan);
        await Enter(Salt, Herbs, Paprika, Pepper);
        await Salt.GoesIn();
        await Paprika.GoesIn();
        await Herbs.GoesIn();
        // Not awaited: the fox is on his way out while the pepper goes in, and Lean fetches him
        // back after the sneeze. Each call of Lean also makes him a little larger, so this table
        // counts twice.
        Alongside(Game.Guest.SlideTo(x: 1300, seconds: 0.8f));
        await Pepper.GoesIn();
        await Game.Pipkin.Sneeze(Pan, Interface.SteamPuff, on: Game.Pipkin);
        Alongside(Pizza.Lean(x: 330));
        await Mixing.Run();
        Alongside(Game.Guest.SniffAt(Pan));
        await Next();
    }
}
