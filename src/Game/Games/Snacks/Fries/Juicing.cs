namespace Pipkin.Games.Snacks.Fries;

/// <summary>Tanks of juice on a rail, pushed along until the right one hangs over the glass.</summary>
sealed class Juicing : Panel<FriesGame>
{
    const float Step = 620;
    static readonly (Picture Fruit, Palette Colour)[] juices =
        [(Sweets.Strawberry, Palette.Berry), (Sweets.Orange, Palette.Orange), (Sweets.AppleGreen, Palette.Lettuce), (Sweets.Lemon, Palette.Butter),
            (Sweets.GrapesPurple, Palette.Plum)];

    readonly ScrollPanel rail;
    readonly JuiceTank[] tanks;

    public Juicing(FriesGame game) : base(game)
    {
        rail = new(this, 0, 155, 1920, 560) { Length = 1920 + (juices.Length - 1) * Step, Page = Step };
        _ = new Image(this, Pictures.Rail, 0, 410, 1920, order: 1) { IsFixed = true, LetsPressesThrough = true };
        tanks = [.. juices.Select((juice, i) => new JuiceTank(rail.Content, 960 + i * Step, juice.Fruit, juice.Colour))];
        foreach (var tank in tanks[^2..]) tank.Lock();
        rail.Show(Step);
    }

    JuiceTank OverGlass => tanks.MinBy(tank => MathF.Abs(tank.Place.X - Game.Glass.Place.X))!;

    protected override async Task Steps()
    {
        Game.Glass.PutOn(this, 0, -255);
        Game.Glass.Scale = new(1.85f);
        Stand(pipkin: -265, guest: 355);
        await Game.Glass.PopUp();
        Allow(OneOf(tanks.SelectMany(static tank => new Thing[] { tank.Lever, tank }), OverGlass.Lever).Pressed().Saying(Voices.Juice),
            pressed => Pour(tanks.First(tank => pressed == tank || pressed == tank.Lever)));
        await Until(() => Game.Juice is not null);
        await Next();
    }

    async Task Pour(JuiceTank tank)
    {
        var kind = Array.IndexOf(tanks, tank);
        Alongside(Game.PigletsMud.Hit(tank.Place, Pictures.SauceSplat.Recoloured(Palette.Honey, juices[kind].Colour)));       // pink mud! Orange mud!
        Game.Pipkin.Glance(Game.Guest.Place);
        if (tank != OverGlass) rail.Push(tank.Place.X);      // it comes
        rail.LetsPressesThrough = true;
        Game.Juice = await tank.Pour(Game.Glass);
        rail.LetsPressesThrough = false;
        Game.Stored.Set("Juice", kind);
        Cheer(Game.Glass);
    }
}
