namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// A drum and a xylophone: flour, an egg, cream cheese, sugar, salt, milk and a syrup are eight notes, and the child plays them in its own order.
/// The syrup's colour stays until the last crumb.
/// </summary>
sealed class Collecting : Panel
{
    const float Foot = -392;
    static readonly Sauce[] syrups =
    [
        new(Pictures.SyrupStrawberry, Palette.Pink), new(Pictures.SyrupPineapple, Palette.Butter),
        new(Pictures.SyrupCherry, Palette.Berry), new(Pictures.SyrupGrapes, Palette.Plum),
    ];
    static readonly Powder flour = new(Pantry.FlourGrains), sugar = new(Pantry.SugarGrains);

    readonly CupcakeGame game;
    readonly Xylophone Xylophone;
    readonly Vessel Drum, EggCup;
    readonly Item FlourPack, SugarBowl;
    readonly Spoon FlourSpoon, SugarSpoon;
    readonly Content[] Flour;
    readonly Content Sugar, RawEgg;
    readonly Food Egg;
    readonly Portion CreamCheese, Salt, Milk;
    readonly Tray Syrups;
    readonly Mixing Mixing;
    readonly Content Half, Batter;                   // mixed
    Content? Syrup;
    int played;

    public Collecting(CupcakeGame game) : base(game)
    {
        this.game = game;
        Xylophone = new(this, -300, -385);
        Drum = new(this, CupcakeGame.Drum, -635, -235, 460);
        FlourPack = new(this, Pantry.FlourBagOpen, Xylophone.At(0.5f), 0, 215);
        FlourSpoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, Xylophone.At(0.5f), -60, 90) { From = FlourPack, Sound = Effects.Sprinkle, Powder = flour };
        Flour = [Drum.Holds(Pantry.FlourHeap, 0.55f), Drum.Holds(Pantry.FlourHeap, 0.7f)];
        EggCup = new(this, new(Vessels.EggCupBack, Vessels.EggCupFront), Xylophone.At(2), -338, 130);
        Egg = new(EggCup.Inside, Pantry.EggWhite, 0, 60, 100);
        RawEgg = Drum.Holds(Ingredient.Egg);
        CreamCheese = new(this, Ingredient.CreamCheese, Drum, Xylophone.At(3), 0, 172);
        SugarBowl = new(this, Pantry.SugarBowl, Xylophone.At(4), 0, 145);
        SugarSpoon = new(SugarBowl, Vessels.TableSpoon, Vessels.TableSpoonSugar, 15, 75, 72)
        {
            Picture = Vessels.TableSpoonSugar,
            Lies = 0,
            HasShadow = false,
            Turn = -15,
            Sound = Effects.Sprinkle,
            Powder = sugar,
        };
        Sugar = Drum.Holds(Ingredient.Sugar);
        Salt = new(this, Ingredient.Salt, Drum, Xylophone.At(5), 0, 112);
        Milk = new(this, Ingredient.LittleMilk, Drum, Xylophone.At(6), 0, 140);
        Syrups = new(this, [.. syrups.Select(syrup => syrup.Bottle)], size: 170) { Goal = Drum };
        Syrups.Lock(last: 2);
        (Half, Batter) = (Drum.Holds(Vessels.BowlFillHalfMixed), Drum.Holds(Vessels.BowlFillBatter));
        Mixing = new(this, MixingTool.HandMixer, Drum, 130, -150, Half, Batter) { Filling = Roll };
        Wait(Drum, FlourPack, FlourSpoon, EggCup, CreamCheese, SugarBowl, Salt, Milk);
        foreach (var thing in new Image[] { FlourPack, CreamCheese, SugarBowl, Salt, Milk }) thing.Position = thing.Position with { Y = Foot + thing.Height / 2 };
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -20));
        Alongside(game.Conductor.Enter());
        Alongside(Xylophone.RunUp());
        Allow(OneOf(Xylophone.Bars).Pressed().TakesBack(), Xylophone.Strike);
        await Enter(Drum, FlourPack);
        var flour = ScoopFlour();                    // while the others still march in
        await Enter(EggCup, CreamCheese, SugarBowl, Salt, Milk);
        await Task.WhenAll(flour, CrackEgg(), GoIn(CreamCheese, 3), ScoopSugar(), GoIn(Salt, 5), GoIn(Milk, 6));
        await using (await Syrups.TryOn(Pour, Voices.Syrup)) await Mixing.Begin();
        Half.Picture = Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, game.Flavour);
        Batter.Picture = Vessels.BowlFillBatter.Recoloured(Palette.Cream, game.Flavour);
        await Mixing.Mix();
        Alongside(Mixing.Tool.Leave());
        Alongside(Xylophone.RunUp());
        await Next();
    }

    /// <summary>Its note, and a beat on the drum.</summary>
    Task Play(int note)
    {
        Xylophone.Strike(note);
        game.Conductor.Beat();
        Cheer(Drum);
        return Task.CompletedTask;
    }

    /// <summary>Up the scale and down again, as long as the child mixes.</summary>
    void Roll(float part)
    {
        var note = (int)(part * 28);
        if (note <= played) return;
        played = note;
        Xylophone.Strike(note % 14 is var step && step < 8 ? step : 14 - step);
        if (note % 2 == 0) game.Conductor.Beat();
    }

    async Task GoIn(Portion portion, int note)
    {
        await portion.GoesIn();
        await Play(note);
    }

    async Task ScoopFlour()
    {
        await FlourSpoon.PopUp();
        for (var note = 0; note < Flour.Length; note++)
        {
            await FlourSpoon.EmptiedOn([Drum], _ => Flour[note].Rise(0.6f), Voices.Flour);
            await Play(note);
        }
        await Leave(FlourSpoon, FlourPack);
    }

    async Task ScoopSugar()
    {
        await SugarSpoon.EmptiedOn([Drum], _ => Sugar.Rise(0.6f), Voices.Sugar);
        await Play(4);
        await SugarBowl.Leave();
    }

    /// <summary>The first touch cracks it, the second one opens it.</summary>
    async Task CrackEgg()
    {
        await Egg.Pressed().Saying(Voices.Egg);
        Game.Play(Effects.EggTap);
        Egg.Picture = Pantry.EggWhiteCrack;
        await Egg.Hop(60, 0.4f);
        await Egg.Pressed().Saying(Voices.OpenIt);
        Egg.PutOn(this);
        await Egg.MoveToPlace(Drum.ToScene(0, 380), 0.4f);
        await Cracked.Open(Egg, Drum, RawEgg);
        await Play(2);
        await EggCup.Leave();
    }

    async Task Pour(TrayChoice bottle)
    {
        var (syrup, old) = (syrups[bottle.Index], Syrup);
        game.Flavour = syrup.Colour;
        Syrup = Drum.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, syrup.Colour), 0.8f);
        await bottle.PourInto(Drum, syrup.Liquid, Syrup);
        if (old is not null) Alongside(old.FadeTo(0));
        await Play(7);
    }
}
