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
    readonly Jumper[] Jumpers;
    readonly Tray Syrups;
    readonly Item[] Whisks;                          // its drumsticks
    readonly Content Half, Batter;                   // mixed

    public Collecting(CupcakeGame game) : base(game)
    {
        Drum = new(this, CupcakeGame.Drum, -620, -235, 500);
        Xylophone = new(this, -280, -385);
        var flour = Ingredient.Flour with { Heap = (Pantry.FlourHeap, 0.5f) };
        var cheese = Ingredient.CreamCheese with { Heap = (Pictures.Dollop, 0.3f) };
        var sugar = Ingredient.Sugar with { Packet = Pantry.SugarBowl, Heap = (Pantry.SugarHeap, 0.32f) };
        var milk = Ingredient.LittleMilk with { Heap = (Pantry.MilkPuddle, 0.85f) };
        var bars = Xylophone.Bars;
        Jumpers =
        [
            new JumpingSpoon(bars[0], flour, 128, Drum, Effects.FlourPuff, Sprays.Cloud(Pantry.FlourPuff), Vessels.TableSpoonFlour, spoonfuls: 2),
            new JumpingEgg(bars[1], Drum),
            new(bars[2], cheese, 150, Drum, Effects.ButterPlop, Sprays.Spatter(Pantry.CreamDollop)),
            new JumpingSpoon(bars[3], sugar, 128, Drum, Effects.Sprinkle, Sprays.Spatter(Pantry.SugarCube), Vessels.TableSpoonSugar, spoonfuls: 1),
            new(bars[4], Ingredient.Salt, 100, Drum, Effects.ShakeSalt, Sprays.Spatter(Pantry.SaltGrains)),
            new(bars[5], milk, 125, Drum, Effects.Splash, Sprays.Spatter(Pantry.MilkSplash)),
        ];
        Syrups = new(this, [.. syrups.Select(static syrup => syrup.Bottle)], SongSheet.For(syrups.Length)) { Goal = Drum };
        SongSheet.Write(Syrups, Game.Conductor);
        Syrups.Lock(last: 2);
        (Half, Batter) = (Drum.Holds(Vessels.BowlFillHalfMixed), Drum.Holds(Vessels.BowlFillBatter));
        Whisks = [Whisk(bars[6], Palette.Butter), Whisk(bars[7], Palette.Sky)];
        ComeLater([Drum, .. Whisks]);

        static Item Whisk(Bar bar, Palette handle) => new(bar, Vessels.Whisk.Recoloured(Palette.Coral, handle), 0, 0, 120);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 310);
        Game.Guest.Position = new(740, 150);         // the song will hang on their left
        Alongside(Game.Conductor.Enter());
        Alongside(Drum.Enter());
        Allow(OneOf(Xylophone.Bars.Where(static bar => bar.IsFree)).Played().TakesBack(), Leap);
        await Catch(Jumpers);
        List<Task> strikes = [];
        var touches = Jumpers.SelectMany(static jumper => Enumerable.Repeat((Bar)jumper.Parent!, jumper.Strikes)).ToArray();
        await Each(touches, left => OneOf(left).Played().Saying(Voices.PressIt).Quietly(left.Count < touches.Length), bar =>
        {
            strikes.Add(Strike(bar));
            return Task.CompletedTask;
        });
        Alongside(SongSheet.Play(Syrups));
        var landed = Catch(Whisks);
        await (await Syrups.TryOn(Pour, Voices.Syrup)).End();
        await Any(OneOf(Whisks.Select(static whisk => whisk.Parent!)).Played(), OneOf<Thing>(Whisks).DroppedOn(Drum)).Saying(Voices.Whisk);
        await landed;
        await Task.WhenAll([.. strikes, .. Whisks.Select(JumpIn)]);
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

    Task Strike(Bar bar)
    {
        Ring(bar);
        Game.Pipkin.Smile();
        return bar.Children.OfType<Jumper>().First().Strike();
    }

    /// <summary>They fall onto their bars, one after the other.</summary>
    static Task Catch(Item[] things) => Task.WhenAll(things.Select(static (thing, i) => ((Bar)thing.Parent!).Catch(thing, delay: 0.12f * i)));

    /// <summary>The first that is taken is the one: the others go.</summary>
    async Task Pour(TrayChoice bottle)
    {
        Alongside(Syrups.Close());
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
        Alongside(whisk.TurnTo(-16 * side, 0.4f));
        await whisk.JumpTo(new(100 * side, 165), 290, 0.4f);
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
        foreach (var whisk in Whisks) Alongside(whisk.MoveTo(whisk.Position + new Vector2(0, 1200), 0.6f, ease: Ease.In));
        Cheer(Drum);
    }

    void Drumbeat(int number)
    {
        Game.Speaker.Play(Effects.Drum, speed: number % 2 == 0 ? 1 : 1.15f);
        Alongside(Whisks[number % 2].Hop(90, 0.16f));
        Alongside(Drum.Squash(0.05f, 0.2f));
        Drum.Stir(25);
        if (number % 2 == 0) Game.Conductor.Beat();
        else Alongside(Game.Pipkin.Squash(0.05f, 0.2f));
    }
}
