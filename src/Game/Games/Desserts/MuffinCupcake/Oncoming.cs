namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>
/// The engine comes straight at the child: a friend looks out of each of its tanks, and between them the muffin rides on a buffer. What they have passed gets smaller
/// behind them.
/// </summary>
sealed class Oncoming : Thing
{
    const float Slow = 0.1f, Fast = 1.3f;            // of all that there is to be seen, in a second
    const float Seat = 550, Big = 1.15f, High = 60;
    /// <summary>Where the rails meet.</summary>
    public static readonly Vector2 Far = new(0, 110);
    static readonly Picture[] loads = [Pictures.Mountain, Pictures.BiscuitEngine, Pictures.LogRolls];
    readonly MuffinCupcakeGame game;
    readonly Image room;
    readonly Image[] gates;
    readonly Thing engine;
    readonly Dictionary<Character, Image> furs = [];
    float way, pace = Slow;
    Flyer[] muffins = [];
    Bites? shared;                                   // the muffin between them
    int bites;
    float steered, wheel;                            // how far to the right, from -1 to 1
    int washed;
    bool isWashing;

    public Oncoming(Panel panel, MuffinCupcakeGame game) : base(panel, order: 1)
    {
        (this.game, IsFixed, IsVisible) = (game, true, false);
        room = new(this, Pictures.WashHall, width: 1920) { IsFixed = true };
        gates = [.. Enumerable.Range(0, 4).Select(_ => new Image(this, Pictures.Gate, width: 1960, order: 1) { LetsPressesThrough = true })];
        engine = new(this, order: 3);
        _ = new Image(engine, Pictures.EngineFrontBack, 0, -140, 1760);
        _ = new Image(engine, Pictures.EngineFront, 0, -140, 1760, order: 2);
    }

    /// <summary>Out of the depth of the hall, and nearly into the child's face.</summary>
    public async Task Come()
    {
        IsVisible = true;
        TakeIn();
        game.Dish.PutOn(engine);
        game.Dish.Order = 4;
        (engine.Position, engine.Scale) = (Far, new(0.04f));
        Play(Effects.Whistle);
        engine.MoveTo(Vector2.Zero, 0.8f, ease: Ease.In);
        await engine.ScaleTo(1, 0.8f, ease: Ease.In);
        engine.Squash(0.06f);
        Play(Effects.Squeak, speed: 0.6f);
    }

    /// <summary>Everybody has a tank of his own.</summary>
    public void TakeIn()
    {
        game.Pipkin.Sit(engine, new(-Seat, High), Big, order: 1);
        game.Guest.Sit(engine, new(Seat, High), Big, order: 1);
    }

    /// <summary>The next gate: brushes come down on both heads, and each time the fur is blown up a little more.</summary>
    public async Task Wash()
    {
        const float first = 0.86f, more = 0.16f, most = 1.4f;
        pace = Fast;
        var size = MathF.Min(most, first + more * washed++);
        if (isWashing) return;
        isWashing = true;
        Play(Effects.Splash);
        var brushes = new[] { -Seat, Seat }.Select(x => new Image(engine, Pictures.Roller, x, 900, 330, order: 5) { LetsPressesThrough = true }).ToArray();
        foreach (var brush in brushes) brush.MoveTo(brush.Position with { Y = 560 }, 0.2f, ease: Ease.In);        // faces stay to be seen
        await After(0.2f);
        Play(Effects.Spray);
        foreach (var brush in brushes) brush.Wobble(12, 0.3f);
        await After(0.25f);
        foreach (var friend in new[] { game.Pipkin, game.Guest })
        {
            if (!furs.TryGetValue(friend, out var fur))
                furs[friend] = fur = new(friend, Pictures.Fluff.Recoloured(Palette.Crust, friend == game.Guest ? Palette.Mist : Palette.Crust), 0, -10, 430, order: -3)
                    { LetsPressesThrough = true, Scale = Vector2.Zero };
            fur.ScaleTo(size, 0.5f, ease: Ease.Back);
            friend.Squash(0.12f);
        }
        Play(Effects.ToasterPop);
        foreach (var brush in brushes) Alongside(brush.MoveTo(brush.Position with { Y = 900 }, 0.25f).AndGone());
        isWashing = false;
    }

    /// <summary>Somebody has a hand on the wheel.</summary>
    public bool IsSteered { get; private set; }
    /// <summary>Whoever is on that side just needs to open his mouth.</summary>
    public Flyer? Caught => Array.Find(muffins, muffin => muffin.IsHere && muffin.Side * steered > 0.2f);

    /// <param name="x">Towards this place of the scene, if anywhere.</param>
    public void Steer(float? x)
    {
        IsSteered = x is not null;
        wheel = Math.Clamp((x ?? 0) / 450, -1, 1);
    }

    /// <summary>Muffins that look like this fly across the line, and one is shared.</summary>
    public void Send(Picture muffin)
    {
        ClearBuffer();
        shared = new(game.Dish, 0, 0, 84, order: 9) { Crumb = Palette.Chocolate };
        _ = new Image(shared, muffin, width: muffin.Size.X);
        muffins = [.. Enumerable.Range(0, 4).Select(i => new Flyer(this, muffin, i % 2 == 0 ? -1 : 1, 0.6f - 0.2f * i))];
    }

    void ClearBuffer()
    {
        foreach (var part in game.Dish.Children.Where(static part => part is not Shadow)) part.IsVisible = false;
    }

    /// <summary>From his own side, and further down each time. When there is hardly anything left of it, it is a new one.</summary>
    public Thing BiteOff(Character friend)
    {
        const int most = 6;
        var place = shared!.ToScene(170 * MathF.Sign(friend.Place.X - engine.Place.X), 430 - 60 * (bites % most));
        var piece = shared.BiteOff(shared.Nearest(place) ?? place, isHeld: true);
        if (++bites % most == 0) Alongside(BakeAgain());
        return piece;
    }

    async Task BakeAgain()
    {
        await After(0.4f);
        shared!.Heal();
        await shared.PopUp();
    }

    /// <summary>Out of the hall, and across the country.</summary>
    public void GoOut()
    {
        room.Picture = Pictures.OpenLine;
        foreach (var gate in gates) (gate.Picture, gate.Width) = (Pictures.Verge, 2220);
        TakeIn();
    }

    /// <summary>A mountain lies across the line, and it is a muffin. They eat their way through, and whoever walks is there already.</summary>
    public async Task EatThrough()
    {
        const float inside = 5;
        pace = Fast;
        Steer(null);
        foreach (var muffin in muffins) muffin.IsVisible = false;
        muffins = [];
        Play(Effects.Whistle);
        var mountain = new Image(this, Pictures.Mountain, 0, -320 * inside, 2000, order: 9) { Scale = new(inside), Opacity = 0 };
        await mountain.FadeTo(1, 0.15f);
        for (var bite = 0; bite < 5; bite++)
        {
            Play(Effects.Chew, speed: 0.8f + 0.1f * bite);
            mountain.Shake(30, 0.2f);
            await After(0.22f);
        }
        foreach (var fur in furs.Values) fur.Scale = Vector2.Zero;
        ClearBuffer();
        _ = new Image(game.Dish, Pictures.Snail, 0, 190, 380, order: 9);
        pace = 0;
        foreach (var gate in gates) gate.IsVisible = false;
        Play(Effects.ToasterPop);
        Alongside(mountain.FadeTo(0, 0.2f).AndGone());
        engine.MoveTo(0, -140, 0.7f);
        engine.TurnTo(0);
        engine.ScaleTo(0.76f, 0.7f, ease: Ease.Back);
        Play(Effects.Burp);
    }

    /// <summary>
    /// What is left of the mountain shows who it was, and there is chocolate in it. On the same line comes an engine of biscuit that puffs cream, and behind that a load of
    /// logs, which somebody has rolled of sponge and jam.
    /// </summary>
    public Thing Serve(int time)
    {
        const float wide = 1880;
        var load = loads.InTurn(time);
        var dish = new Thing(this, 0, 20, order: 2);
        var food = new Image(dish, load, width: wide);
        if (load == Pictures.Mountain) _ = new Image(new Crop(dish, 0, 0, wide, food.Height, order: -1), Pictures.Molten, width: wide) { LetsPressesThrough = true };
        if (time > 0) Play(Effects.Whistle, speed: 0.7f);
        return dish;
    }

    protected override void Advance(float seconds)
    {
        if (IsSteered) pace = MathF.Max(pace, 0.6f * Fast);
        if (muffins.Length > 0)
        {
            const float aside = 190, lean = 5;
            steered = float.Lerp(steered, wheel, Ease.Follow(7 * seconds));
            (engine.Position, engine.Turn) = (new(aside * steered, 0), -lean * steered);
        }
        if (pace > Slow) pace = float.Lerp(pace, Slow, Ease.Follow(1.6f * seconds));
        way += pace * seconds;
        for (var i = 0; i < gates.Length; i++)
        {
            var depth = (way + (float)i / gates.Length) % 1;
            var size = 1.35f * MathF.Exp(-2.7f * depth);
            (gates[i].Scale, gates[i].Position) = (new(size), Far - new Vector2(0, 100 * size));
        }
    }
}
