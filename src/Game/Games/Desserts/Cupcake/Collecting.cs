namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// A xylophone and a drum: whatever bar is struck, what stands on it jumps into the drum, and the child plays its own tune. Then it drums
/// all that into batter. The syrup's colour stays until the last crumb.
/// </summary>
sealed class Collecting : Panel<CupcakeGame>
{
    static readonly Sauce[] syrups =
    [
        new(Pictures.SyrupStrawberry, Palette.Pink), new(Pictures.SyrupPineapple, Palette.Butter),
        new(Pictures.SyrupCherry, Palette.Berry), new(Pictures.SyrupGrapes, Palette.Plum),
    ];

    readonly Xylophone Xylophone;
    readonly Vessel Drum;
    readonly Portion[] Things;
    readonly Tray Syrups;
    readonly Item[] Whisks;                          // its drumsticks
    readonly Content Half, Batter;                   // mixed

    public Collecting(CupcakeGame game) : base(game)
    {
        Drum = new(this, CupcakeGame.Drum, -620, -235, 500);
        Xylophone = new(this, -280, -385);
        var bars = Xylophone.Bars;
        Things =
        [
            Stand(0, Ingredient.Flour with { Heap = (Pantry.FlourHeap, 0.5f) }, 128), Stand(1, Ingredient.Egg, 100),
            Stand(2, Ingredient.CreamCheese with { Heap = (Pictures.Dollop, 0.3f) }, 150),
            Stand(3, Ingredient.Sugar with { Packet = Pantry.SugarBowl, Heap = (Pantry.SugarHeap, 0.32f) }, 128),
            Stand(4, Ingredient.Salt, 100), Stand(5, Ingredient.LittleMilk, 125),
        ];
        foreach (var (thing, spoon, x) in new[] { (0, Vessels.TableSpoonFlour, -18), (0, Vessels.TableSpoonFlour, 18), (3, Vessels.TableSpoonSugar, 15) })
            _ = new Spoonful(Things[thing], spoon, x);
        Syrups = new(this, [.. syrups.Select(static syrup => syrup.Bottle)], SongSheet.For(syrups.Length)) { Goal = Drum };
        SongSheet.Write(Syrups, Game.Conductor);
        Syrups.Lock(last: 2);
        (Half, Batter) = (Drum.Holds(Vessels.BowlFillHalfMixed), Drum.Holds(Vessels.BowlFillBatter));
        Whisks = [Whisk(bars[6], Palette.Butter), Whisk(bars[7], Palette.Sky)];
        ComeLater([Drum, .. Whisks]);

        Portion Stand(int bar, Ingredient kind, float width) => new(bars[bar], kind, Drum, 0, 0, width) { IsVisible = false };
        static Item Whisk(Bar bar, Palette handle) => new(bar, Vessels.Whisk.Recoloured(Palette.Coral, handle), 0, 0, 120);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 310, guest: 740);              // the song will hang on their left
        Alongside(Game.Conductor.Enter());
        Alongside(Drum.Enter());
        Allow(OneOf(Xylophone.Bars.Where(static bar => bar.IsFree)).Played().TakesBack(), Leap);
        await Catch(Things);
        Bar[] touches = [.. Xylophone.Bars.Take(Things.Length), .. Xylophone.Bars.Take(2)];      // flour and egg take two
        await Each(touches, left => OneOf(left).Played().Saying(Voices.PressIt).Quietly(left.Count < touches.Length), bar => Alongside(Strike(bar)));
        Alongside(SongSheet.Play(Syrups));
        var landed = Catch(Whisks);
        await (await Syrups.TryOn(Pour, Voices.Syrup)).End();
        await Any(OneOf(Whisks.Select(static whisk => whisk.Parent!)).Played(), OneOf<Thing>(Whisks).DroppedOn(Drum)).Saying(Voices.Whisk);
        await landed;
        await Drum.Done();
        await Task.WhenAll(Whisks.Select(JumpIn));
        await DrumUp();
        Alongside(Xylophone.RunUp());
        Allow(Drum.Pressed().TakesBack(), () => Game.Hiccup(Drum));
        await Next();
    }

    void Ring(Bar bar)
    {
        bar.Ring();
        Game.Conductor.Beat();
    }

    /// <summary>Where nothing stands on it, the bar itself jumps.</summary>
    void Leap(Bar bar)
    {
        Ring(bar);
        Alongside(bar.Leap());
        Game.Pipkin.Smile();
    }

    /// <summary>What stands there jumps into the drum, head over heels. Flour and sugar send their spoons, and an egg cracks first.</summary>
    Task Strike(Bar bar)
    {
        Ring(bar);
        Game.Pipkin.Smile();
        var thing = bar.Children.OfType<Portion>().First();
        if (thing.Children.OfType<Spoonful>().FirstOrDefault() is { } spoon) return spoon.JumpInto(Drum);
        if (thing.Picture != Pantry.EggWhite) return thing.Plunge(290, 0.5f);
        thing.Picture = Pantry.EggWhiteCrack;
        Game.Play(Effects.EggTap);
        return thing.Hop(160, 0.45f);
    }

    /// <summary>They fall onto their bars, one after the other.</summary>
    static Task Catch(Item[] things) => Task.WhenAll(things.Select(static (thing, i) => ((Bar)thing.Parent!).Catch(thing, delay: 0.12f * i)));

    /// <summary>The first that is taken is the one: the others go.</summary>
    async Task Pour(TrayChoice bottle)
    {
        Syrups.Close();
        var syrup = syrups[bottle.Index];
        Game.Flavour = syrup.Colour;
        Half.Picture = Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, Game.Flavour);
        Batter.Picture = Vessels.BowlFillBatter.Recoloured(Palette.Cream, Game.Flavour);
        await bottle.PourInto(Drum, syrup.Liquid, Drum.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, syrup.Colour), 0.8f));
    }

    /// <summary>Into the drum, one on either side.</summary>
    async Task JumpIn(Item whisk, int number)
    {
        var side = 2 * number - 1;
        Ring((Bar)whisk.Parent!);
        whisk.PutOn(Drum.Inside);
        whisk.Order = 1000;
        await whisk.JumpTo(new(100 * side, 165), 290, 0.4f, turn: -16 * side);
        Game.Play(Effects.Splash);
    }

    /// <summary>Each tap drums longer than the one before, and who keeps the finger on it gets a drum roll.</summary>
    async Task DrumUp()
    {
        const int enough = 20;
        for (int beats = 0, roll = 4; beats < enough; roll *= 2)
        {
            await Drum.Pressed().Saying(Voices.MixIt).ShownAtOnce();
            for (var end = beats + roll; beats < enough && (beats < end || Game.Loop.Pointer.IsDown); beats++)
            {
                Drumbeat(beats);
                Drum.Mix((beats + 1f) / enough, [Half, Batter], with: Whisks[0]);
                await After(0.1f);
            }
        }
        Game.Play(Effects.Cymbal);
        foreach (var whisk in Whisks) whisk.MoveTo(whisk.Position + new Vector2(0, 1200), 0.6f, ease: Ease.In);
        Cheer(Drum);
    }

    void Drumbeat(int number)
    {
        Game.Speaker.Play(Effects.Drum, speed: number % 2 == 0 ? 1 : 1.15f);
        Whisks[number % 2].Hop(90, 0.16f);
        Drum.Squash(0.05f, 0.2f);
        Drum.Stir(25);
        if (number % 2 == 0) Game.Conductor.Beat();
        else Game.Pipkin.Squash(0.05f, 0.2f);
    }
}
