namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>The window steams up, and the frog out there has four vegetables. What is wiped dives into the pot. At last he serves the soup himself.</summary>
sealed class Cooking(VegetableSoupGame game) : Panel<VegetableSoupGame>(game)
{
    const float Middle = 20;
    static readonly Vector2[][][] looks = [[], Sketch.Smile, Sketch.Ears, Sketch.Hat];

    static readonly (Picture Whole, Picture Slice, Palette Broth)[] harvest =
    [
        (Vegetables.Tomato, Vegetables.TomatoSlice, Palette.Coral), (Vegetables.Carrot, Vegetables.CarrotSlice, Palette.Orange),
        (Vegetables.Onion, Vegetables.OnionSlice, Palette.Butter), (Vegetables.CapsicumGreen, Vegetables.CapsicumGreenSlice, Palette.Lettuce),
    ];

    protected override async Task Steps()
    {
        // So near that there is little but pot. It burns already.
        var stove = new Stove(this, Middle, -500) { Scale = new(1.5f) };
        var pot = new Pot(stove, 118, 570, Ware.BowlGlass);          // one sees them dive
        pot.Fill(Palette.Sky).StandAt(1);
        var broth = pot.Fill(Palette.White);
        Choppable[] vegetables = [.. harvest.Select((one, i) => new Choppable(this, one.Whole, one.Slice, pot, (i, harvest.Length), 0, 0, one.Whole.WidthIn(180), slices: 80)
            { Drops = Interface.WaterDrop })];
        var mixing = new Mixing(this, MixingTool.Spoon, pot, Middle, 750, pot.Fill(Palette.Butter), pot.Fill(Palette.Honey)) { Splash = Interface.OilDrop };
        var salt = new Portion(this, Ingredient.Salt, pot, 790, -290)
            { Gives = static shaker => { Alongside(shaker.Plunge(90, 0.15f)); return Task.CompletedTask; } };       // the spoon comes meanwhile
        var ladle = new Spoon(this, Vessels.Ladle, Vessels.LadleSoup, 770, -330, 170) { Liquid = Liquid.Thick(Palette.Honey) };
        var steam = new Particles(Game.Bowl.Inside, Sprays.Steam, y: 110, order: Layers.Falling);       // as long as there is soup
        var snack = new Item(this, Vessels.PlateTeal, -700, -330, 430);
        Image[] bread = [.. harvest.Select((_, i) => new Image(snack, Mains.BreadSlice, 75 * i - 112, 62 - 12 * (i % 2), 135, order: i + 1) { Turn = 24 - 16 * i })];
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
            Alongside(Game.Garnish.Float());
            return Game.Soup.Rise(0.5f);
        }));
        await Until(() => isServed);
        Game.Tongue.LetGo();
        stove.Leave();
        Game.Guest.Cheer();
        Cheer(Dish);
        Game.Treat = Game.Bowl;

        // It is seen before it jumps, and the soup takes its colour.
        async Task Dive(Choppable vegetable)
        {
            await vegetable.Punch(0.4f, 0.15f);
            Alongside(vegetable.FallApart(isFlying: true));
            var colour = harvest[Array.IndexOf(vegetables, vegetable)].Broth.Base;
            if (broth.Opacity > 0) broth.TintTo(colour, 1);
            else
            {
                broth.Tint = colour;
                broth.Stand(0.05f);
                broth.FadeTo(1, 1);
            }
        }
    }

    /// <summary>The more is in the pot, the more is seen of Pipkin's portrait.</summary>
    void Draw(int vegetables)
    {
        Game.Pipkin.Cheer();
        Game.Window.Draw(-290, -25, looks[vegetables]);
    }
}
