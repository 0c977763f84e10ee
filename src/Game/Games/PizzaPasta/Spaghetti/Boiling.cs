namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Noodles and salt into boiling water, and a stir.</summary>
sealed class Boiling : Panel
{
    static readonly Ingredient noodles = Ingredient.InBowl(Mains.DoughStrips, Voices.Noodles, 0.85f) with { Width = 400 };
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Noodles, Salt;
    readonly Mixing Mixing;

    public Boiling(SpaghettiGame game) : base(game)
    {
        Stove = new(this, -300, -250);
        Pot = new(Stove) { IsHot = true };
        Pot.Holds(Palette.Sky).Stand();
        Noodles = new(this, noodles, Pot, 500, -300);
        Salt = new(this, Ingredient.Salt, Pot, 500, -290);
        Mixing = new(this, MixingTool.Spoon, Pot, 500, -220, Pot.Holds(Mains.SpaghettiCooked, 0.98f)) { Splash = Interface.WaterDrop };
        Wait(Stove, Noodles, Salt);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 160));
        Alongside(Game.Guest.SlideTo(x: 640));
        await Stove.Enter();
        await Stove.TurnedOn();
        await Portion.OneByOne(Noodles, Salt);
        await Mixing.Run();
        Cheer(Pot);
        await Stove.TurnedOff();
        await Next();
    }
}
