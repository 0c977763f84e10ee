namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>Flour, salt, pepper and butter become dough. With each of them the moon rises a little.</summary>
sealed class Dough : Panel
{
    readonly Moon Moon;
    readonly Vessel Bowl;
    readonly Portion Flour, Salt, Pepper;
    readonly Item ButterDish, Butter;
    readonly Mixing Mixing;

    public Dough(CroissantsGame game) : base(game)
    {
        Moon = game.Moon;
        Bowl = new(this, Ware.BowlTeal, -420, -220, 580);
        Flour = new(this, Ingredient.Flour, Bowl, 60, -230);
        Salt = new(this, Ingredient.Salt, Bowl, 290, -280);
        Pepper = new(this, Ingredient.Pepper, Bowl, 460, -280);
        ButterDish = new(this, Pantry.ButterDish, 730, -300, 330);
        Butter = new(ButterDish, Pantry.ButterPat, -4, 42, 150);
        Mixing = new(this, MixingTool.HandMixer, Bowl, 760, -240, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)) { Splash = Pantry.FlourPuff };
        Wait(Bowl, Flour, Salt, Pepper, ButterDish);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 225));
        Alongside(Game.Guest.Enter());
        await Bowl.DropIn();
        await Portion.OneByOne([Flour, Salt, Pepper], added => Moon.Climb(0.05f + 0.15f * added));
        await ButterDish.Enter();
        await Bowl.Takes(Butter, Voices.Butter);
        await ButterDish.Leave();
        await Mixing.Run();
        Cheer(Bowl);
        await Moon.Climb(1);
        await Next();
    }
}
