namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// A xylophone and a drum: whatever bar is struck, what stands on it jumps into the drum, and the child plays its own tune. Then it drums
/// all that into batter. The syrup's colour stays until the last crumb.
/// </summary>
sealed class Collecting : Panel
{
    static readonly Sauce[] syrups =
    [
        new(Pictures.SyrupStrawberry, Palette.Pink), new(Pictures.SyrupPineapple, Palette.Butter),
        new(Pictures.SyrupCherry, Palette.Berry), new(Pictures.SyrupGrapes, Palette.Plum),
    ];

    static readonly Spray shells = new(Pantry.EggWhiteShellLeft, Pantry.EggWhiteShellRight)
    {
        Width = (100, 100), Life = (0.9f, 1.1f), Speed = (800, 1000), Spread = 70, Gravity = 1500, Spin = 300,
    };

    const float Beat = 0.35f;
    readonly CupcakeGame game;
    readonly Xylophone Xylophone;
    readonly Vessel Drum;
    readonly Jumper[] Jumpers;
    readonly Tray Syrups;
    readonly Image[] Whisks;                         // its drumsticks
    readonly Content Half, Batter;                   // mixed

    public Collecting(CupcakeGame game) : base(game)
    {
        this.game = game;
        Drum = new(this, CupcakeGame.Drum, -620, -235, 500);
        Xylophone = new(this, -280, -385);
        var flour = Ingredient.Flour with { Heap = (Pantry.FlourHeap, 0.32f) };
        var cheese = Ingredient.CreamCheese with { Heap = (Pictures.Dollop, 0.3f) };
        var milk = Ingredient.LittleMilk with { Heap = (Pantry.MilkPuddle, 0.85f) };
        Jumpers =
        [
            new(Xylophone.Bars[0], Ingredient.Egg, 100, Drum, Effects.EggCrack, shells) { Cracked = Pantry.EggWhiteCrack },
            Jumper(1, flour, 128, Effects.FlourPuff, Sprays.Cloud(Pantry.FlourPuff)),
            Jumper(2, flour, 128, Effects.FlourPuff, Sprays.Cloud(Pantry.FlourPuff)),
            Jumper(3, Ingredient.Salt, 100, Effects.ShakeSalt, Sprays.Spatter(Pantry.SaltGrains)),
            Jumper(4, cheese, 160, Effects.ButterPlop, Sprays.Spatter(Pantry.CreamDollop)),
            Jumper(5, Ingredient.SugarCubes with { Heap = (Pantry.SugarCube, 0.17f) }, 118, Effects.Sprinkle, Sprays.Spatter(Pantry.SugarCube)),
            Jumper(6, milk, 125, Effects.Splash, Sprays.Spatter(Pantry.MilkSplash)),
        ];
        Syrups = new(this, [.. syrups.Select(static syrup => syrup.Bottle)], SongSheet.For(syrups.Length)) { Goal = Drum };
        SongSheet.Write(Syrups, game.Conductor);
        Syrups.Lock(last: 2);
        (Half, Batter) = (Drum.Holds(Vessels.BowlFillHalfMixed), Drum.Holds(Vessels.BowlFillBatter));
        Whisks = [Whisk(-1, Palette.Butter), Whisk(1, Palette.Sky)];
        ComeLater(Drum);

        Jumper Jumper(int bar, Ingredient kind, float width, Sound landing, Spray splash) => new(Xylophone.Bars[bar], kind, width, Drum, landing, splash);
        Image Whisk(int side, Palette handle) => new(Drum.Inside, Vessels.Whisk.Recoloured(Palette.Coral, handle), side * 100, 165, 150, order: 1000) { Turn = side * -16, IsVisible = false };
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 310);
        Game.Guest.Position = new(740, 150);         // the song will hang on their left
        Alongside(game.Conductor.Enter());
        Alongside(Drum.Enter());
        Allow(OneOf(Xylophone.Bars.Where(static bar => bar.IsFree)).Played().TakesBack(), Leap);
        await Task.WhenAll(Jumpers.Select(static (jumper, i) => jumper.Land(delay: 0.12f * i)));
        await PlayAll();
        Alongside(SongSheet.Play(Syrups));
        await (await Syrups.TryOn(Pour, Voices.Syrup)).End();
        await DrumUp();
        Alongside(Xylophone.RunUp());
        Allow(Drum.Pressed().TakesBack(), () => game.Hiccup(Drum));
        await Next();
    }

    void Ring(Bar bar)
    {
        bar.Ring();
        game.Conductor.Beat();
    }

    /// <summary>Where nothing stands on it, the bar itself jumps.</summary>
    void Leap(Bar bar)
    {
        Ring(bar);
        Alongside(bar.Leap());
        Game.Pipkin.Smile();
    }

    /// <summary>After three notes, or one run of the finger, the xylophone has got the tune and plays on. So may the child.</summary>
    async Task PlayAll()
    {
        var left = Jumpers.Select(static jumper => (Bar)jumper.Parent!).ToList();
        while (left.Count > Jumpers.Length - 3) Take(await OneOf(left).Played().Saying(Voices.PressIt).Quietly(left.Count < Jumpers.Length));
        using (Allow(OneOf(left).Played().TakesBack(), Take))
        {
            while (left.Count > 0)
            {
                await After(Beat);
                if (left.Count > 0) Take(left[0]);
            }
        }
        await Until(() => Jumpers.All(static jumper => !jumper.IsVisible));

        void Take(Bar bar)
        {
            left.Remove(bar);
            Alongside(Strike(bar));
        }
    }

    async Task Strike(Bar bar)
    {
        var jumper = bar.Children.OfType<Jumper>().First();
        Ring(bar);
        Game.Pipkin.Smile();
        await jumper.Jump();
    }

    /// <summary>The first that is taken is the one: the others go.</summary>
    async Task Pour(TrayChoice bottle)
    {
        Alongside(Syrups.Close());
        var syrup = syrups[bottle.Index];
        game.Flavour = syrup.Colour;
        Half.Picture = Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, game.Flavour);
        Batter.Picture = Vessels.BowlFillBatter.Recoloured(Palette.Cream, game.Flavour);
        await bottle.PourInto(Drum, syrup.Liquid, Drum.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, syrup.Colour), 0.8f));
        Ring(Xylophone.Bars[^1]);
    }

    /// <summary>Each tap drums longer than the one before, and who keeps the finger on it gets a drum roll.</summary>
    async Task DrumUp()
    {
        const int enough = 20;
        await Task.WhenAll(Whisks.Select(static whisk => whisk.DropIn()));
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
        if (number % 2 == 0) game.Conductor.Beat();
        else Alongside(Game.Pipkin.Squash(0.05f, 0.2f));
    }
}
