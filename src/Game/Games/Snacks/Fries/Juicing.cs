namespace Pipkin.Games.Snacks.Fries;

/// <summary>Tanks of juice on a rail, pushed along until the right one hangs over the glass.</summary>
sealed class Juicing : Panel
{
    const float Step = 580;
    static readonly (Picture Fruit, Palette Colour)[] juices =
        [(Sweets.Strawberry, Palette.Berry), (Sweets.Orange, Palette.Orange), (Sweets.AppleGreen, Palette.Lettuce), (Sweets.Lemon, Palette.Butter),
            (Sweets.GrapesPurple, Palette.Plum)];

    readonly FriesGame Fries;
    readonly Vessel Glass;
    readonly ScrollPanel Rail;
    readonly JuiceTank[] Tanks;
    JuiceTank? pouring;
    bool isFull;

    public Juicing(FriesGame game) : base(game)
    {
        (Fries, Glass) = (game, game.Glass);
        Rail = new(this, 0, 120, 1920, 560) { Length = 1920 + (juices.Length - 1) * Step };
        _ = new Image(this, Pictures.Rail, 0, 375, 1920, order: 1) { IsFixed = true, LetsPressesThrough = true };
        Tanks = [.. juices.Select((juice, i) => new JuiceTank(Rail.Content, 960 + i * Step, juice.Fruit, juice.Colour))];
        foreach (var tank in Tanks[^2..]) tank.Lock();
        Rail.Offset = Step;
    }

    JuiceTank OverGlass
    {
        get
        {
            var nearest = Tanks[0];
            foreach (var tank in Tanks) if (Away(tank) < Away(nearest)) nearest = tank;
            return nearest;
        }
    }

    float Away(JuiceTank tank) => MathF.Abs(tank.Place.X - Glass.Place.X);

    protected override async Task Steps()
    {
        Glass.PutOn(this, 0, -240);
        Glass.Scale = new(1.5f);
        Glass.IsVisible = false;
        Alongside(Game.Pipkin.MoveTo(-325, 150));
        Alongside(Game.Guest.MoveTo(325, 150));
        await Glass.PopUp();
        Allow(OneOf(Tanks.SelectMany(static tank => new Thing[] { tank.Lever, tank }), OverGlass.Lever).Pressed().Saying(Voices.Juice),
            pressed => Pour(Tanks.First(tank => pressed == tank || pressed == tank.Lever)));
        await Until(() => isFull);
        await Next();
    }

    async Task Pour(JuiceTank tank)
    {
        tank.Unwrap();
        (pouring, Rail.LetsPressesThrough) = (tank, true);
        Fries.Juice = await tank.Pour(Glass);
        (pouring, Rail.LetsPressesThrough, isFull) = (null, false, true);
        Game.Stored.Set("Juice", Array.IndexOf(Tanks, tank));
        Cheer(Glass);
    }

    // The nearer to the glass, the larger. What pours, or is nearest when nobody pulls, comes to hang right over it.
    protected override void Advance(float seconds)
    {
        if (pouring is not null || Glass.Parent == this && !Scene.Loop.Pointer.IsDown)
            Rail.Offset += ((pouring ?? OverGlass).Place.X - Glass.Place.X) * (1 - MathF.Exp(-8 * seconds));
        foreach (var tank in Tanks)
            tank.Scale = new(float.Lerp(0.85f, 0.7f, MathF.Min(1, Away(tank) / Step)));
    }
}
