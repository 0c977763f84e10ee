namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Tomato sauce with garlic and four spices. This time the fox knows about pepper.</summary>
sealed class Simmering : Panel
{
    readonly PizzaGame Pizza;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Ketchup, Water, Oil, Garlic, Salt, Paprika, Herbs, Pepper;
    readonly Cap Cap;
    readonly Mixing Mixing;

    public Simmering(PizzaGame game) : base(game)
    {
        Pizza = game;
        Stove = new(this, -110, -220) { Scale = new(1.2f) };
        Pan = new(Stove);
        Ketchup = new(this, Ingredient.Ketchup, Pan, -560, -240);
        Water = new(this, Ingredient.WaterForSauce, Pan, -800, -290);
        Oil = new(this, Ingredient.Oil with { IsForFrying = false, Heap = (Pantry.OilFilm, 0.6f) }, Pan, 620, -240);
        Cap = new(Oil, Pantry.OilBottleCap);
        Garlic = new(this, Ingredient.Garlic, Pan, 810, -340);
        Salt = new(this, Ingredient.Salt, Pan, -580, -300);
        Paprika = new(this, Ingredient.Paprika, Pan, -770, -240);
        Herbs = new(this, Ingredient.Herbs, Pan, 570, -300);
        Pepper = new(this, Ingredient.Pepper, Pan, 760, -240);
        Mixing = new(this, MixingTool.Spoon, Pan, 640, -200, Pan.Holds(Palette.Red)) { Splash = Interface.JuiceDrop };
        Wait(Pan, Ketchup, Water, Oil, Garlic, Salt, Paprika, Herbs, Pepper);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Pizza.Lean(x: 570));
        await Stove.TurnedOn();
        await Pan.DropIn();
        await Enter(Ketchup, Water, Garlic);
        await Portion.GoIn([Ketchup, Water, Garlic], _ =>
        {
            Pan.IsHot = true;
            return Task.CompletedTask;
        });
        await Oil.Enter();
        await Cap.PoppedOff();
        await Portion.OneByOne(Oil);
        await Enter(Salt, Paprika, Herbs);
        await Portion.GoIn(Salt, Paprika, Herbs);
        Alongside(Game.Guest.SlideTo(x: 1300, seconds: 0.8f));
        await Portion.OneByOne(Pepper);
        await Game.Pipkin.Sneeze(Pan, Interface.SteamPuff, on: Game.Pipkin);
        Alongside(Pizza.Lean(x: 570));
        await Mixing.Run();
        Alongside(Game.Guest.SniffAt(Pan));
        await Next();
    }
}
