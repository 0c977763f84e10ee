namespace Pipkin.Games.Kitchen.Pancake;

/// <summary>Seven ingredients go into the bowl, and are mixed to batter.</summary>
sealed class Collecting : Panel
{
    readonly Vessel Bowl;
    readonly Thing EggsBowl;
    readonly Item Sugar, Milk, Salt, Oil, Flour, Mixer;
    readonly Image Egg1, Egg2;
    readonly Content PlacedMilk, PlacedSugar, PlacedSalt, PlacedEgg1, PlacedEgg2, PlacedOil, PlacedFlour;
    readonly Mixing Mixing;

    public Collecting(PancakeGame game) : base(game)
    {
        Bowl = new(this, Vessels.BowlTealBack, Vessels.BowlTealFront, 0, 1000, 600, order: 2);
        PlacedSugar = Bowl.Holds(Pantry.SugarHeap, 0, 90, 330);
        PlacedMilk = Bowl.Holds(Vessels.BowlFillMilk, 1);
        PlacedSalt = Bowl.Holds(Pantry.SaltHeap, 90, 150, 130, 2);
        PlacedEgg1 = Bowl.Holds(Pantry.EggRaw, -70, 145, 210, 3);
        PlacedEgg2 = Bowl.Holds(Pantry.EggRaw, 70, 125, 210, 4);
        PlacedOil = Bowl.Holds(Pantry.OilPuddle, 0, 105, 330, 5);
        PlacedFlour = Bowl.Holds(Vessels.BowlFillFlour, 6);

        Salt = new(this, Vessels.SaltShaker, -2000, -260, 150);
        EggsBowl = new(this, x: -2000, y: -330) { IsLoose = true };
        _ = new Item(EggsBowl, Vessels.SmallBowlCoralBack, 0, 0, 330);
        Egg1 = new(EggsBowl, Pantry.EggWhite, -55, 70, 115, order: 2) { Turn = 12 };
        Egg2 = new(EggsBowl, Pantry.EggWhite, 55, 64, 115, order: 2) { Turn = -14 };
        _ = new Image(EggsBowl, Vessels.SmallBowlCoralFront, 0, 0, 330, order: 3);
        Sugar = new(this, Pantry.SugarPackOpen, 2000, -110, 230);
        Milk = new(this, Pantry.MilkBottleOpen, 2000, -300, 200, order: 2);
        Oil = new(this, Pantry.OilBottleOpen, 2000, -220, 190);
        Flour = new(this, Pantry.FlourBagOpen, -2000, -220, 280);
        Mixer = new(this, Vessels.HandMixer, 2000, -200, 330);
        Mixing = new(this, Mixer, Bowl, Loops.MixerMotor, Pantry.FlourPuff, Bowl.Holds(Vessels.BowlFillHalfMixed, 7), Bowl.Holds(Vessels.BowlFillBatter, 8));
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -350));
        await After(0.5f);
        await Arrive();
        await Sugar.DroppedOn(Bowl).Saying(Voices.Sugar);
        await Sugar.PourInto(Bowl, new Powder(Pantry.SugarGrains), PlacedSugar);
        await Sugar.Leave();
        await Milk.DroppedOn(Bowl).Saying(Voices.Milk);
        await Milk.PourInto(Bowl, new Liquid(Pantry.MilkStream, Pantry.MilkSplash), PlacedMilk);
        await Milk.Leave();
        await Salt.DroppedOn(Bowl).Saying(Voices.Salt);
        await Salt.ShakeInto(Bowl, Pantry.SaltGrains, PlacedSalt);
        await Salt.Leave();
        var first = await OneOf([Egg1, Egg2]).DroppedOn(Bowl).Saying(Voices.Egg);
        await first.CrackInto(Bowl, PlacedEgg1);
        var second = first == Egg1 ? Egg2 : Egg1;
        await second.DroppedOn(Bowl).Saying(Voices.Egg);
        await second.CrackInto(Bowl, PlacedEgg2);
        await EggsBowl.SlideTo(x: -2000);
        await Cheer();
        Alongside(Flour.SlideTo(x: -630));
        await Oil.SlideTo(x: 670);
        await Oil.DroppedOn(Bowl).Saying(Voices.Oil);
        await Oil.PourInto(Bowl, new Liquid(Pantry.OilStream, Pantry.OilSplash), PlacedOil);
        await Oil.Leave();
        await Flour.DroppedOn(Bowl).Saying(Voices.Flour);
        await Flour.PourInto(Bowl, new Powder(Pantry.FlourGrains), PlacedFlour);
        await Flour.Leave();
        await Cheer();
        Alongside(Game.Pipkin.SlideTo(x: 60));
        await Bowl.SlideTo(x: -355);
        await Mixer.SlideTo(x: 588);
        await Mixer.DroppedOn(Bowl).Saying(Voices.MixIt);
        await Mixing.Run(seconds: 5, Voices.MixIt);
        await Mixer.Leave();
        Alongside(Game.Pipkin.SlideTo(x: -440));
        await Bowl.SlideTo(x: 0);
        await Next();
    }

    async Task Arrive()
    {
        await Bowl.MoveTo(0, -200, 0.4f, ease: Ease.Bounce);
        Game.Play(Effects.DropPlate);
        Alongside(Bowl.Wobble());
        await After(0.6f);
        Game.Play(Effects.WhooshIn);
        Alongside(Salt.SlideTo(x: -810));
        Alongside(EggsBowl.SlideTo(x: -540));
        Alongside(Sugar.SlideTo(x: 510));
        await Milk.SlideTo(x: 730);
        foreach (var thing in new[] { Salt, EggsBowl, Sugar, Milk }) Alongside(thing.Wobble());
    }

    async Task Cheer()
    {
        Game.Pipkin.Cheer();
        Game.Celebration.Burst(Bowl.Place);
        await Bowl.Squash();
    }
}
