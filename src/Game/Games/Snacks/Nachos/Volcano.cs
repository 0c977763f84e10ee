namespace Pipkin.Games.Snacks.Nachos;

/// <summary>What becomes of a mountain with too much cheese on it.</summary>
sealed class Volcano : Thing
{
    static readonly Spray drops = new(Pictures.CheeseDrop)
        { Width = (46, 26), Life = (0.9f, 1.5f), Speed = (500, 1000), Spread = 70, Gravity = 1300, Area = new(30, 10), Rate = 50 };

    // Of the mountain: corners of chips that no lava covers.
    static readonly (float X, float Y, float Turn)[] corners =
        [(-105, 95, 20), (92, 108, -24), (-160, 22, 34), (158, 26, -30), (-205, -50, 12), (214, -44, -18), (-250, -125, 40), (258, -120, -36)];

    readonly Mountain mountain;
    readonly Thing lava;
    readonly Image dome, top;
    bool hasErupted;
    Thing? coat;
    readonly Particles fountain, steam;

    public Volcano(Mountain mountain) : base(mountain, mountain.Summit.X, mountain.Summit.Y, order: 2)
    {
        this.mountain = mountain;
        LetsPressesThrough = true;
        lava = new(this) { Scale = Vector2.Zero };
        _ = new Image(lava, Pictures.Lava, -Position.X, -Position.Y, mountain.Width);
        foreach (var (x, y, turn) in corners) _ = new Image(lava, Pictures.Chip, x - Position.X, y - Position.Y, 112, order: -1) { Turn = turn };
        top = new(this, Pictures.Chip, 0, 10, 122);
        dome = new(this, Pictures.Dome, 0, 0, 250, order: 2) { Scale = Vector2.Zero };
        fountain = new(this, drops, order: 3);
        steam = new(this, Sprays.Steam, y: 40, order: 3);
    }

    /// <summary>The cheese melts, throbs, and swells until nothing else is seen behind the glass, which can hardly hold it.</summary>
    public async Task Swell(float seconds, Thing bell)
    {
        const int breaths = 10;
        mountain.Cheese.FadeTo(0, seconds / 2);
        lava.ScaleTo(0.4f, seconds);
        dome.MoveTo(0, -230, seconds, ease: Ease.In);
        for (var i = 1; i <= breaths && !hasErupted; i++)             // who pushes the stove is quicker than that
        {
            Play(Effects.Bubble, speed: 1.2f - 0.06f * i);
            bell.Shake(1.2f * i, 0.3f);
            await dome.ScaleTo(0.24f * i, 0.35f * seconds / breaths, ease: Ease.Back).Yields();
            if (!hasErupted) await dome.ScaleTo(0.21f * i, 0.5f * seconds / breaths, ease: Ease.InOut).Yields();
        }
    }

    /// <summary>Something is going to happen.</summary>
    public async Task Rumble()
    {
        steam.Flows = true;
        for (var i = 0; i < 3; i++)
        {
            Play(Effects.Bubble, speed: 0.7f - 0.08f * i);
            mountain.Shake(5 + 4 * i, 0.3f);
            await After(0.2f);
        }
        steam.Flows = false;
    }

    /// <summary>Golden lava runs down, olives surf on it, and somebody gets the top of the mountain.</summary>
    public async Task Erupt(Character friend)
    {
        foreach (var sound in new[] { Effects.ToasterPop, Effects.Splash, Effects.StarBurst }) Play(sound);
        hasErupted = fountain.Flows = true;
        fountain.Burst(30);
        mountain.Squash(0.15f, 0.6f);
        dome.ScaleTo(0, 0.3f);
        dome.MoveTo(0, 0, 0.3f);
        Alongside(friend.Taste(top));
        Play(Effects.PourThick, delay: 0.3f);
        lava.ScaleTo(1, 1.8f);
        await InARow(mountain.Children.OfType<Olive>().ToArray(), 0.16f, olive => Alongside(olive.Surf(mountain.Summit)));
        fountain.Flows = false;
    }

    /// <summary>Whatever it has swallowed runs down everywhere, and replaces what ran down before.</summary>
    public async Task Erupt(Palette colour)
    {
        var before = coat;
        coat = new(this, order: 1) { Scale = Vector2.Zero };
        _ = new Image(coat, Pictures.Lava.Recoloured(Palette.Butter, colour), -Position.X, -Position.Y, mountain.Width);
        foreach (var sound in new[] { Effects.ToasterPop, Effects.PourThick }) Play(sound);
        fountain.Burst(28, look: Pictures.CheeseDrop.Recoloured(Palette.Butter, colour));
        mountain.Squash(0.15f, 0.6f);
        await coat.ScaleTo(0.55f, 0.8f);             // cheese looks out below
        before?.Remove();
    }

    /// <summary>Poked, it spits a little more.</summary>
    public async Task Spit()
    {
        Play(Effects.Burp, speed: 1.3f);
        fountain.Burst(8);
        foreach (var olive in mountain.Children.OfType<Olive>()) olive.Hop(40);
        await mountain.Squash(0.08f);
    }
}
