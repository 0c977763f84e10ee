namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// Three balls, one on the other: that is a snowman! Cream is his hat, and then it snows sauce, wafers and fruit. The child catches them with a finger, or with him, and he leans
/// again.
/// </summary>
sealed class Topping(IceCreamGame game) : Dressing<IceCreamGame>(game)
{
    const float Near = 150;
    static readonly Vector2[] cabins = [.. TrayLook.Row(5, 240).Select(static place => place with { Y = place.X * place.X / 9000 - 40 })];
    static readonly Palette[] colours = [Palette.Red, Palette.Honey, Palette.Teal, Palette.Red, Palette.Honey];
    /// <summary>It comes from the peaks, with something good in each of its cabins.</summary>
    static readonly TrayLook cableCar = new(new Collage("cable car", new(1440, 360), [(Pictures.Cable, 0, 120, 1440),
            .. cabins.Zip(colours, static (place, colour) => ((Picture)Pictures.Gondola.Recoloured(Palette.Red, colour), place.X, place.Y, 232f))]),
        1440, new(0, 392), new(1700, 392), 146, [.. cabins.Select(static place => place - new Vector2(0, 20))]) { Gone = new(0, 800), Noise = Effects.Squeak };
    static readonly Picture sprinkled = new Collage("sprinkled sauce", Sweets.IceCreamSauceStrawberry.Recoloured(Palette.Berry, Palette.Sky), Sweets.IceCreamSprinkles);

    Image? face;
    Image[] arms = [];

    /// <summary>From below: that tower is as high as the mountains.</summary>
    protected internal override View View { get; } = new(-300, new(1.5f), 1.05f);

    protected override async Task Steps()
    {
        var tower = Game.Tower;
        var creams = new Tray(this, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate,
            Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Sky), Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Lettuce)], cableCar) { Goal = tower };
        tower.PutOn(this, 0, 0);
        tower.Scale = new(1.12f);
        Stand(pipkin: -745, guest: 745);
        Alongside(Awake(tower));
        await tower.Squash();
        await using (await creams.TryOn(Lay, Voices.Cream)) await Next();
        Snow(tower.Sauces.Last(), Sweets.IceCreamSauceChocolate, Sweets.IceCreamSauceCaramel, Sweets.IceCreamSauceStrawberry, sprinkled);
        Snow(tower.Wafer, Sweets.WaferRoll, Sweets.WaferStick, Sweets.CandyCane, Sweets.PaperUmbrellaTeal);
        Snow(tower.Fruit, Sweets.Cherry, Sweets.Strawberry, Sweets.Raspberry, Sweets.Blueberry, Sweets.CandyStarYellow);
        Alongside(Catch());
        await Dress(tower, _ => !tower.Fruit.IsVisible);       // that is the last thing on every ice cream
    }

    /// <summary>He is somebody, as long as he is dressed.</summary>
    async Task Awake(Tower tower)
    {
        face = Passing(new Image(tower.Head, Pictures.SnowmanFace, 0, 84, 205, order: 4) { IsVisible = false, LetsPressesThrough = true });
        arms = [.. new[] { -1, 1 }.Select(side => Passing(new Image(tower.Body, Pictures.TwigArm, 268 * side, -92, 190, order: -1)
            { Scale = new(side, 1), IsVisible = false, LetsPressesThrough = true }))];
        await After(0.3f);
        Play(Effects.Giggle);
        await Task.WhenAll([face.PopUp(), .. arms.Select(static arm => arm.PopUp())]);
    }

    /// <summary>That tickles.</summary>
    void Laugh()
    {
        Play(Effects.Giggle, speed: 0.9f);
        face?.Squash(0.2f, 0.5f);
        foreach (var arm in arms) arm.Wobble(22, 0.8f);
    }

    void Snow(Layer layer, params Picture[] looks)
    {
        foreach (var look in looks) Trinkets.Add(new(new Snowflake(this, Trinkets.Count), look, 0, 0, 215, layer, () => Land(look, layer)));
    }

    /// <summary>It drifts down as snow does, to and fro.</summary>
    protected override Task Carry(Trinket trinket, Vector2 place)
    {
        var way = trinket.Position - place;
        return trinket.ApproachTo(place, part => (1 - part) * (way + new Vector2(130 * MathF.Sin(3 * MathF.PI * part), 0)), 0.55f);
    }

    /// <summary>Whoever carries the tower catches with it.</summary>
    async Task Catch()
    {
        while (true)
        {
            Trinket? caught = null;
            await Until(() => Game.Loop.Pointer.Held == Game.Tower && (caught = Trinkets.Find(IsAtTop)) is not null);
            Take(caught!);
        }

        bool IsAtTop(Trinket trinket) => trinket.IsThere && Vector2.Distance(trinket.Place, Game.Tower.Cream.Place) < Near;
    }

    async Task Land(Picture look, Layer layer)
    {
        Game.Tower.Push(0.35f);
        Laugh();
        if (Game.Tower.Sauces.Contains(layer)) await Game.Tower.Pour(look);
    }

    async Task Lay(TrayChoice cream)
    {
        await cream.FlyTo(Game.Tower.Cream);
        Game.Tower.Push(0.35f);
        Laugh();
    }
}
