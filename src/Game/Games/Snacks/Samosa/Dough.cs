namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Water, flour, oil and salt become dough.</summary>
sealed class Dough : Panel
{
    readonly Vessel Bowl;
    readonly Portion Water, Flour, Oil, Salt;
    readonly Mixing Mixing;

    public Dough(SamosaGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, -300, -220, 600);
        Water = new(this, Ingredient.Water, Bowl, 450, -270);
        Flour = new(this, Ingredient.Flour, Bowl, 450, -240);
        Oil = new(this, Ingredient.Oil, Bowl, 450, -260);
        Salt = new(this, Ingredient.Salt, Bowl, 450, -280);
        Mixing = new(this, MixingTool.HandMixer, Bowl, 480, -220, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)) { Splash = Pantry.FlourPuff };
        Wait(Bowl, Water, Flour, Oil, Salt);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 190));
        Alongside(Game.Guest.Enter());
        await Bowl.DropIn();
        await Portion.OneByOne(Water, Flour, Oil, Salt);
        Cheer(Bowl);
        await Mixing.Run();
        await Next();
    }
}
