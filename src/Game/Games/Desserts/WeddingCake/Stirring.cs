namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Sugar, flour, oil, an egg, salt and milk become batter.</summary>
sealed class Stirring : Panel
{
    readonly Vessel Bowl;
    readonly Portion Sugar, Flour, Oil, Egg, Salt, Milk;
    readonly Cap Cap;
    readonly Mixing Mixing;

    public Stirring(WeddingCakeGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlGlass, 0, -220, 600);
        Sugar = new(this, Ingredient.Sugar with { Packet = Pantry.SugarPack }, Bowl, -620, -240);
        Flour = new(this, Ingredient.Flour, Bowl, -620, -230);
        Oil = new(this, Ingredient.Oil, Bowl, -620, -230);
        Egg = new(this, Ingredient.Egg, Bowl, -560, -330);
        Salt = new(this, Ingredient.Salt, Bowl, -600, -280);
        Milk = new(this, Ingredient.LittleMilk, Bowl, 620, -230);
        Cap = new(Milk, Pantry.MilkBottleCap);
        Mixing = new(this, MixingTool.HandMixer, Bowl, 600, -200, Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter));
        Wait(Bowl, Sugar, Flour, Oil, Egg, Salt, Milk);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -660));
        Alongside(Game.Guest.Enter());
        await Enter(Bowl, Sugar);
        await Sugar.Pressed().Saying(Voices.OpenIt);
        Game.Play(Effects.Pop);
        await Sugar.Become(Pantry.SugarPackOpen, 0.15f);
        await Sugar.GoesIn();
        await Portion.OneByOne(Flour, Oil, Egg);
        await Next();
        Game.App.ShowInterstitial();
        await Portion.OneByOne(Salt);
        await Milk.Enter();
        await Cap.PoppedOff();
        await Milk.GoesIn();
        await Mixing.Run();
        await Next();
    }
}
