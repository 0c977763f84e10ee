namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Flour, salt, egg and pepper become batter.</summary>
sealed class Batter : Panel
{
    readonly Vessel Bowl;
    readonly Item EggPlate;
    readonly Portion Flour, Salt, Egg, Pepper;
    readonly Mixing Mixing;

    public Batter(FishSticksGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlYellow, 0, -220, 580);
        Flour = new(this, Ingredient.Flour, Bowl, -720, -200);
        Salt = new(this, Ingredient.Salt, Bowl, -470, -330);
        Pepper = new(this, Ingredient.Pepper, Bowl, 450, -330);
        EggPlate = new(this, Vessels.PlateBlue, 730, -300, 330);
        Egg = new(EggPlate, Ingredient.Egg, Bowl, 0, 75);
        Mixing = new(this, MixingTool.Whisk, Bowl, 680, -220, Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter)) { Splash = Pantry.FlourPuff };
        Wait(Bowl, Flour, Salt, Pepper, EggPlate);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        await Bowl.Enter();
        Alongside(Game.Guest.Enter());
        await Portion.OneByOne(Flour, Salt, Egg);
        Alongside(EggPlate.Leave());
        await Portion.OneByOne(Pepper);
        Cheer(Bowl);
        await Mixing.Run();
        await Next();
    }
}
