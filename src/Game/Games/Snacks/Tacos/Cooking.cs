namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Onion, garlic, meat, spices and tomato become a filling.</summary>
sealed class Cooking : Panel
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Onion, Garlic, Meat, Spices, Tomato;
    readonly Mixing Mixing;

    public Cooking(TacosGame game) : base(game)
    {
        Stove = new(this, -300, -240);
        Pan = new(Stove);
        Onion = new(this, Ingredient.Onion, Pan, 560, -290);
        Garlic = new(this, Ingredient.Garlic, Pan, 560, -290);
        Meat = new(this, Ingredient.MincedMeat, Pan, 560, -280);
        Spices = new(this, Ingredient.Spices, Pan, 560, -290);
        Tomato = new(this, Ingredient.TomatoPaste, Pan, 560, -280);
        Mixing = new(this, MixingTool.Spoon, Pan, 560, -220, Pan.Holds(Mains.MincedMeatCooked, 0.95f)) { Splash = Interface.OilDrop };
        Wait(Stove, Onion, Garlic, Meat, Spices, Tomato);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 180));
        Alongside(Game.Guest.Enter());
        await Stove.Enter();
        await Stove.TurnedOn();
        Pan.IsHot = true;
        await Portion.OneByOne(Onion, Garlic, Meat, Spices, Tomato);
        await Mixing.Run();
        Cheer(Pan);
        await Stove.TurnedOff();
        await Next();
    }
}
