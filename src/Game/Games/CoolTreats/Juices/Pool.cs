namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>All the screen is a glass, and friends drift in it on slices of fruit. As it gets empty, they come down to its bottom.</summary>
sealed class Pool : Thing
{
    const float Wide = 2160, Full = -90, Dry = -345, Bottom = -500, Draught = 190, Least = 0.15f;
    readonly Image back;                             // of the surface, behind everybody
    readonly Raft[] rafts;
    readonly Image straw;
    readonly Thing floating;
    readonly List<Image> stripes = [];               // the lowest first: it hides the foot of those above it
    float level = -0.5f;                             // from 0 to 1, and it rises from far below
    float ferry;                                     // how far aside the ice cube is
    float lift;                                      // what is eaten swims higher

    /// <param name="slice">Everybody sits on one.</param>
    /// <param name="straw">As long as the glass.</param>
    /// <param name="shade">Over an ice cube.</param>
    public Pool(Game game, Picture slice, Picture straw, Picture shade, params Character[] friends) : base(game, order: 1)
    {
        IsFixed = true;
        this.straw = new(game, straw, 330, 40, straw.WidthIn(1300), Layers.Friends - 2) { Turn = -8, LetsPressesThrough = true };
        back = new(game, Pictures.Wave, width: Wide, order: Layers.Friends - 1) { IsFixed = true, LetsPressesThrough = true };
        rafts = [.. friends.Select(friend => new Raft(friend, slice, -255, 470, steep: 0.45f))];
        floating = new(game, -20, 0, Layers.Friends);
        _ = new Image(floating, shade, 20, 235, shade.WidthIn(430), order: -1) { LetsPressesThrough = true };
        _ = new Image(floating, Pantry.IceCube, 0, 0, 260) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Tumbler, width: 1920, order: Stripes.Most + 1) { IsFixed = true, LetsPressesThrough = true };
    }

    /// <summary>How full it is, from 0 to 1. With the last gulp goes what swims in it.</summary>
    public float Level
    {
        private get;
        set
        {
            field = value;
            if (value > 0) return;
            foreach (var piece in stripes.SelectMany(static stripe => stripe.Children).ToArray()) Alongside(piece.FadeTo(0, 0.3f).AndGone());
        }
    } = 1;

    /// <summary>Somebody sucks at the straw, and has no juice in it. Up goes whoever sits here, and comes down again from above.</summary>
    public async Task Suck(Character friend, Vector2 home)
    {
        const float thin = 0.42f, above = 950, aside = -105;      // its bend reaches to the right
        var size = friend.FullScale.X;
        Play(Effects.Slurp, speed: 0.7f);
        friend.OpenMouth(1.2f);
        friend.IsOnItsFeet = false;
        friend.ScaleTo(thin * size, 0.35f, ease: Ease.In);
        await friend.JumpTo(straw.ToScene(aside, -0.3f * straw.Height), 90, 0.35f, turn: 360);
        Play(Effects.Whee, speed: 1.5f);
        straw.Squash(0.1f, 0.5f);
        await friend.MoveTo(straw.ToScene(aside, 0.7f * straw.Height), 0.4f, ease: Ease.In);
        Play(Effects.Pop);
        (friend.Position, friend.Turn, friend.IsOnItsFeet) = (home with { Y = above }, 0, true);
        friend.ScaleTo(size, 0);
        await friend.MoveTo(home, 0.4f, ease: Ease.In);
        Play(Effects.ButterPlop);
        friend.Squash(0.3f, 0.6f);
        friend.Cheer();
    }

    /// <summary>How far aside the ice cube goes.</summary>
    public float Ferry { get; set => field = Math.Clamp(value, -240, 240); }

    /// <summary>All this swims here instead of the ice cube, and its juice runs into the glass.</summary>
    /// <param name="somebody">Who is found in there.</param>
    public Thing Serve(Picture food, float width, Picture somebody, Picture fruit, params IEnumerable<Palette> colours)
    {
        foreach (var thing in (Thing[])[.. floating.Children, .. stripes]) thing.Remove();
        stripes.Clear();
        Fill(fruit, colours);
        (Level, Ferry, lift) = (Least, 0, 0);
        Play(Effects.Splash);
        var dish = new Thing(floating, 20, 0);
        var high = width * food.Size.Y / food.Size.X;
        _ = new Image(new Crop(dish, 0, 15, 0.6f * width, 260, order: -1), somebody, 0, 0, 0.42f * width);
        _ = new Image(dish, food, 0, high / 2 - Draught, width);
        return dish;
    }

    /// <summary>A mouthful is gone, and so much more juice is here.</summary>
    public void Drip()
    {
        const float more = 0.12f, lighter = 4;
        (Level, lift) = (MathF.Min(1, Level + more), lift + lighter);
        Play(Effects.Bubble);
    }

    /// <param name="slice">Swims in it.</param>
    public void Fill(Picture slice, params IEnumerable<Palette> colours)
    {
        foreach (var colour in colours)
        {
            var stripe = new Image(this, Pictures.Wave.Recoloured(Palette.Sky, colour), width: Wide, order: Stripes.Most - stripes.Count);
            stripes.Add(stripe);
            for (var i = 0; i < 5; i++) Sink(stripe, 430 * (i - 2) + 170 * (stripes.Count % 2), isLarge: i % 2 == stripes.Count % 2);
        }

        // Fruit and bubbles, to and fro with it.
        void Sink(Image stripe, float x, bool isLarge)
        {
            var y = stripe.Height / 2 - (isLarge ? 135 : 110);
            _ = new Image(stripe, slice, x, y, slice.WidthIn(isLarge ? 150 : 90)) { Opacity = 0.85f, Turn = x / 9, IsFixed = true, LetsPressesThrough = true };
            _ = new Image(stripe, Interface.JuiceBubble, x + 190, y + 20, isLarge ? 40 : 62) { Opacity = 0.7f, IsFixed = true, LetsPressesThrough = true };
        }
    }

    protected override void Advance(float seconds)
    {
        level = float.Lerp(level, Level, Ease.Follow(2.5f * seconds));
        var (surface, now) = (float.Lerp(Dry, Full, level), Scene.Clock.Now);
        var isOut = false;                           // of the juice
        foreach (var (i, stripe) in stripes.Index())
        {
            var top = float.Lerp(Bottom, Full, (i + 1f) / stripes.Count);
            stripe.IsVisible = !isOut;
            stripe.Position = new(90 * MathF.Sin(0.9f * now + 2 * i), MathF.Min(surface, top) - stripe.Height / 2 + 8 * MathF.Sin(1.7f * now + i));
            if (isOut || top < surface - 1) continue;
            (back.Picture, isOut) = (stripe.Picture, true);
        }
        back.Position = new(-90 * MathF.Sin(0.7f * now), surface + 55 - back.Height / 2);
        ferry = float.Lerp(ferry, Ferry, Ease.Follow(5 * seconds));
        floating.Position = new(ferry - 20, surface + 70 + lift + 12 * MathF.Sin(1.5f * now));
        floating.Turn = 4 * MathF.Sin(1.1f * now) + 0.06f * (ferry - Ferry);
        foreach (var raft in rafts) raft.Level = surface - Dry;
    }
}

/// <summary>The ice cube is a ferry: wherever a finger leads it, somebody gets a straw from it and drinks, and all sink with the juice.</summary>
sealed class Drifting(FruitJuiceGame game, Pool pool, Picture straw) : Leading
{
    const int Sips = 4;
    const float Apart = 230;
    float landed;                                    // there it was last
    int sips;

    public override bool IsOver => sips == Sips;
    protected override Vector2[] Way { get; } = [new(0, 0), new(300, 0), new(-300, 0)];
    protected override Character Next(Game game) => pool.Ferry < 0 ? game.Pipkin : game.Guest;

    protected override bool Lead(Vector2 finger)
    {
        pool.Ferry = finger.X;
        return MathF.Abs(pool.Ferry - landed) > Apart;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        pool.Ferry = landed = friend == game.Pipkin ? -240 : 240;
        game.Play(Effects.Splash);
        game.DrinkTo(1 - ++sips / (float)Sips);
        var own = new Image(friend, straw, 62, -175, straw.WidthIn(260), order: 4) { Turn = 24, LetsPressesThrough = true };
        friend.Play(Effects.Thwip);
        await own.PopUp();
        friend.Play(Effects.Slurp);
        await friend.Gulp(2);
        own.Remove();
        friend.Thank();
    }
}
