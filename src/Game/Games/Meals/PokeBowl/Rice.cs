namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Five things go into the pot, and the spoon turns them into rice.</summary>
sealed class Rice : Panel
{
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Water, Grains, Oil, Sugar, Salt;
    readonly Mixing Mixing;

    public Rice(PokeBowlGame game) : base(game)
    {
        Stove = new(this, -320, -250);
        Pot = new(Stove) { IsHot = true };
        Water = new(this, Ingredient.Water, Pot, 480, -270);
        Grains = new(this, Ingredient.Rice, Pot, 480, -240);
        Oil = new(this, Ingredient.Oil, Pot, 480, -260);
        Sugar = new(this, Ingredient.Sugar, Pot, 480, -240);
        Salt = new(this, Ingredient.Salt, Pot, 480, -290);
        Mixing = new(this, MixingTool.Spoon, Pot, 480, -220, Pot.Holds(Pantry.RiceHeapCooked, 1)) { Splash = Pantry.RiceGrains };
        Wait(Stove, Water, Grains, Oil, Sugar, Salt);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 150));
        Alongside(Game.Guest.Enter());
        await Stove.Enter();
        await Stove.TurnedOn();
        await Portion.OneByOne(Water, Grains, Oil, Sugar, Salt);
        await Mixing.Run();
        Cheer(Pot);
        await Stove.TurnedOff();
        await Next();
    }
}
