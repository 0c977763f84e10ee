namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>The window steams up, and the frog out there has four vegetables. What is wiped dives into the pot. At last he serves the soup himself.</summary>
sealed class Cooking(VegetableSoupGame game) : Panel<VegetableSoupGame>(game)
{
    const float Middle = 20;
    static readonly Vector2[][][] looks = [[], Sketch.Smile, Sketch.Ears, Sketch.Hat];

    static readonly (Picture Whole, Picture Slice)[] harvest =
    [
        (Vegetables.Tomato, Vegetables.TomatoSlice), (Vegetables.Carrot, Vegetables.CarrotSlice),
        (Vegetables.Onion, Vegetables.OnionSlice), (Vegetables.CapsicumGreen, Vegetables.CapsicumGreenSlice),
    ];
    /// <summary>The more is in it, the stronger it gets.</summary>
    static readonly Palette[] broths = [Palette.Cream, Palette.Butter, Palette.Honey, Palette.Orange];

    protected override async Task Steps()
    {
        // So near that there is little but pot. It burns already.
        var stove = new Stove(this, Middle, -500) { Scale = new(1.5f) };
        var pot = new Pot(stove, 118, 570, Ware.BowlGlass) { SteamsAside = -75 };          // one sees them dive, and the frog
        pot.Fill(Palette.Sky).StandAt(1);
        var broth = pot.Fill(Palette.White);
        Choppable[] vegetables = [.. harvest.Select((one, i) => new Choppable(this, one.Whole, one.Slice, pot, (i, harvest.Length), 0, 0, one.Whole.WidthIn(180), slices: 80)
            { Drops = Interface.WaterDrop })];
        var duck = pot.Piece(Pictures.BathDuck, 120, new(-125, 50));
        var (dived, waves) = (0, 0);
        var wave = new Particles(pot, Sprays.Spatter(Interface.OilDrop) with { Width = (60, 36), Speed = (350, 800), Area = new(170, 20) }, pot.Middle.X, pot.Middle.Y, order: 3);
        var mixing = new Mixing(this, MixingTool.Spoon, pot, Middle, 750, pot.Fill(Palette.Orange)) { Splash = Interface.OilDrop };
        var salt = new Portion(this, Ingredient.Salt, pot, 790, -290)
            { Gives = static shaker => { Alongside(shaker.Plunge(90, 0.15f)); return Task.CompletedTask; } };       // the spoon comes meanwhile
        var ladle = new Spoon(this, Vessels.Ladle, Vessels.LadleSoup, 770, -330, 170) { Liquid = Liquid.Thick(Palette.Orange) };
        var steam = new Particles(Game.Bowl.Inside, Sprays.Steam, y: 110, order: Layers.Falling);       // as long as there is soup
        var snack = new Item(this, Vessels.PlateTeal, -700, -330, 430);
        Image[] bread = [.. harvest.Select((_, i) => new Image(snack, Mains.BreadSliceToasted, 75 * i - 112, 62 - 12 * (i % 2), 135, order: i + 1) { Turn = 24 - 16 * i })];
        ComeLater([stove, snack, salt, ladle, .. vegetables]);
        Stand(pipkin: -700);
        Alongside(snack.Enter());
        Alongside(Game.Guest.Wave());
        await stove.Enter();
        await stove.TurnOn();
        pot.IsHot = true;
        Game.Window.SteamUp();
        Game.Window.Hang(vegetables);
        for (var i = 0; i < vegetables.Length; i++)
        {
            var vegetable = await Game.Window.Wiped();
            Draw(i);
            Alongside(Game.Pipkin.Swallow(bread[i]));                // he can't wait
            Alongside(Dive(vegetable));
        }
        snack.Leave();
        await Portion.OneByOne(salt);
        Alongside(Game.Pipkin.Jump());
        Alongside(Game.ComeIn());
        Alongside(ladle.Enter());
        Alongside(Fetch(-640, -330, scale: 0.95f));
        mixing.Tool.IsVisible = true;                // down it comes from the ceiling
        await mixing.Mix(words: Voices.StirIt);
        Cheer(pot);
        mixing.Tool.Leave();
        await Until(() => Game.Tongue is not null);
        Game.Guest.Likes = thing => thing == ladle;
        await Any(ladle.DroppedOn(pot), ladle.DroppedOn(OneOf<Thing>([Game.Guest, Game.Bowl])).TakesBack(),
            OneOf<Thing>([Game.Guest, Game.Bowl]).Pressed().TakesBack()).Saying(Voices.FillIt);
        Game.Tongue!.Hold(ladle);                    // he has no hand as quick as that
        await ladle.Dip(pot);
        steam.Flows = true;
        var isServed = false;
        Alongside(ladle.Empty(Game.Bowl, () =>
        {
            isServed = true;
            duck.IsOnTop = true;                     // where there is soup it wants to be, too
            Alongside(duck.JumpTo(duck.Parent!.ToLocal(Game.Bowl.Place), 200, 0.4f).AndGone());
            Alongside(Game.Garnish.Float());
            return Game.Soup.Rise(0.5f);
        }));
        await Until(() => isServed);
        Game.Tongue.LetGo();
        stove.Leave();
        Game.Guest.Cheer();
        Cheer(Dish);
        Game.Treat = Game.Bowl;

        // It is seen before it jumps, and the soup takes its colour. Each makes a higher wave.
        async Task Dive(Choppable vegetable)
        {
            await vegetable.Punch(0.4f, 0.15f);
            var colour = broths[dived++].Base;
            if (dived > 1) broth.TintTo(colour, 0.6f);
            else
            {
                broth.Tint = colour;
                broth.Stand(0.05f);
                broth.FadeTo(1, 0.4f);
            }
            await vegetable.FallApart(isFlying: true);
            wave.Burst(7 * ++waves);
            Game.Window.Pour(waves / (float)vegetables.Length);
            pot.SquashDown(0.03f * waves, 0.5f);
            Surface(waves / (float)vegetables.Length);
            if (waves == vegetables.Length) await Soak(vegetable);
        }

        // Somebody was in there before: first one sees a red hat.
        void Surface(float part)
        {
            if (duck.Opacity == 0)
            {
                duck.Stand();
                (duck.Order, duck.FillFrom, duck.Fill) = (700, FillFrom.Top, 0);
                duck.Position -= new Vector2(0, duck.Height);
            }
            duck.MoveTo(duck.Rest + new Vector2(0, duck.Height / vegetables.Length), 0.3f);
            duck.FillTo(part, 0.3f);
            duck.Play(Effects.Squeak, speed: 0.8f + 0.4f * part);
        }

        // The last wave is for Pipkin, and what it brings is for him, too.
        async Task Soak(Choppable vegetable)
        {
            var slice = Passing(new Image(Game.Pipkin, harvest[Array.IndexOf(vegetables, vegetable)].Slice, width: 150, order: 3) { LetsPressesThrough = true });
            slice.Position = Game.Pipkin.ToLocal(pot.Place);
            await slice.JumpTo(new(0, 240), 200, 0.4f, turn: 360);
            Play(Effects.Splash);
            new Particles(Game.Pipkin, Sprays.Spatter(Interface.WaterDrop), y: 200, order: 4).Burst(24);
            await Game.Pipkin.Squash(0.2f);
            await Game.Pipkin.Swallow(slice);
        }
    }

    /// <summary>The more is in the pot, the more is seen of Pipkin's portrait.</summary>
    void Draw(int vegetables)
    {
        Game.Pipkin.Cheer();
        Game.Window.Draw(-290, -25, looks[vegetables]);
    }
}
