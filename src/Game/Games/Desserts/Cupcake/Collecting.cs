namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Flour, an egg, cream cheese, sugar, salt, milk and a syrup: its colour stays until the last crumb.</summary>
sealed class Collecting : Panel
{
    static readonly Sauce[] syrups =
    [
        new(Pictures.SyrupStrawberry, Palette.Pink), new(Pictures.SyrupPineapple, Palette.Butter),
        new(Pictures.SyrupCherry, Palette.Berry), new(Pictures.SyrupGrapes, Palette.Plum),
    ];
    static readonly Powder flour = new(Pantry.FlourGrains), sugar = new(Pantry.SugarGrains);

    readonly CupcakeGame game;
    readonly Vessel Bowl, EggCup;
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

    public Collecting(CupcakeGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, Ware.BowlTeal, 0, -220, 600);
        FlourPack = new(this, Pantry.FlourBagOpen, -460, -230, 280);
        FlourSpoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, -760, -350, 110) { From = FlourPack, Sound = Effects.Sprinkle, Powder = flour };
        Flour = [Bowl.Holds(Pantry.FlourHeap, 0.55f), Bowl.Holds(Pantry.FlourHeap, 0.7f)];
        EggCup = new(this, new(Vessels.EggCupBack, Vessels.EggCupFront), 560, -300, 150);
        Egg = new(EggCup.Inside, Pantry.EggWhite, 0, 70, 115);
        RawEgg = Bowl.Holds(Ingredient.Egg);
        CreamCheese = new(this, Ingredient.CreamCheese, Bowl, -620, -330);
        SugarBowl = new(this, Pantry.SugarBowl, -760, -130, 260);
        SugarSpoon = new(SugarBowl, Vessels.TableSpoon, Vessels.TableSpoonSugar, 30, 120, 100)
        {
            Picture = Vessels.TableSpoonSugar,
            Lies = 0,
            HasShadow = false,
            Turn = -15,
            Sound = Effects.Sprinkle,
            Powder = sugar,
        };
        Sugar = Bowl.Holds(Ingredient.Sugar);
        Salt = new(this, Ingredient.Salt, Bowl, 500, -160);
        Milk = new(this, Ingredient.LittleMilk, Bowl, 720, -260);
        Syrups = new(this, [.. syrups.Select(syrup => syrup.Bottle)], size: 170) { Goal = Bowl };
        Syrups.Lock(last: 2);
        (Half, Batter) = (Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter));
        Mixing = new(this, MixingTool.HandMixer, Bowl, 588, -200, Half, Batter);
        Wait(Bowl, FlourPack, FlourSpoon, EggCup, CreamCheese, SugarBowl, Salt, Milk);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(game.Conductor.Enter());
        await Enter(Bowl, FlourPack);
        await FlourSpoon.PopUp();
        foreach (var heap in Flour) await FlourSpoon.EmptiedOn([Bowl], _ => heap.Rise(0.8f), Voices.Flour);
        Cheer(Bowl);
        await Leave(FlourSpoon, FlourPack);
        await EggCup.PopUp();
        await CrackEgg();
        await Portion.OneByOne(CreamCheese);
        await SugarBowl.Enter();
        await SugarSpoon.EmptiedOn([Bowl], _ => Sugar.Rise(0.8f), Voices.Sugar);
        Alongside(SugarBowl.Leave());
        await Portion.OneByOne(Salt, Milk);
        Cheer(Bowl);
        Alongside(Game.Pipkin.SlideTo(x: -620));                     // out from under the shelf
        await using (await Syrups.TryOn(Pour, Voices.Syrup)) await Mixing.Begin();
        Half.Picture = Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, game.Flavour);
        Batter.Picture = Vessels.BowlFillBatter.Recoloured(Palette.Cream, game.Flavour);
        await Mixing.Mix();
        Alongside(Mixing.Tool.Leave());
        await Next();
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
        await Egg.MoveToPlace(Bowl.ToScene(0, 420), 0.4f);
        await Cracked.Open(Egg, Bowl, RawEgg);
        Cheer(Bowl);
        await EggCup.Leave();
    }

    async Task Pour(TrayChoice bottle)
    {
        var (syrup, old) = (syrups[bottle.Index], Syrup);
        game.Flavour = syrup.Colour;
        Syrup = Bowl.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, syrup.Colour), 0.8f);
        await bottle.PourInto(Bowl, syrup.Liquid, Syrup);
        if (old is not null) Alongside(old.FadeTo(0));
        Cheer(Bowl);
    }
}
