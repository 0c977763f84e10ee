namespace Pipkin.Games.Meals.Salmon;

/// <summary>The town from near, where the water is the street. The waiter rows past with the salmon, and out of each window a line goes down to him.</summary>
sealed class Canal : Thing
{
    const float Resident = 0.78f, Lower = 0.69f, Ferryman = 0.86f, Boat = 1320;
    static readonly Vector2 middle = new(-40, -385);
    // Who lives higher up has room for a hat.
    static readonly (float X, float Y)[] windows = [(0, 278), (-660, -78), (-660, 244), (660, -86), (660, 230)];
    const float Quay = 300;                          // so far it can go to either side
    readonly Image[] lights;
    readonly Image oar;
    float goal, rowed;                               // how far from the middle of the canal it is to be, and is

    public Canal(SalmonGame game, Character[] residents) : base(game)
    {
        (IsFixed, Eaters) = (true, [.. residents, game.Guest]);
        lights = [.. windows.Select(window => new Image(this, Pictures.LitWindow, window.X, window.Y, 620, order: -3) { LetsPressesThrough = true })];
        foreach (var (friend, (x, y)) in residents.Zip(windows))
        {
            friend.PutOn(this, x, y + (y > 0 ? 15 : -8));
            friend.Order = y > 0 ? -1 : -2;
            friend.Scale = new((y > 0 ? Resident : Lower) * 330 / (2 * friend.Extent.X));
            (friend.Turn, friend.IsVisible) = (0, true);
            _ = new Image(this, Pictures.WindowBox, x, y - 158, 420, friend.Order) { LetsPressesThrough = true };
        }
        Moon = new(this, Pictures.Moon, 335, 470, 150, order: -4) { Turn = -38, LetsPressesThrough = true };
        Ferry = new(this, middle.X, middle.Y);
        _ = new Image(Ferry, Pictures.Boat, width: Boat, order: 5);
        game.Guest.PutOn(Ferry, 430, 215);
        (game.Guest.Order, game.Guest.Turn, game.Guest.Scale) = (1, 0, new(Ferryman));
        oar = new(Ferry, Pictures.Oar, 560, 80, 105, order: 6) { LetsPressesThrough = true };
        game.Dish.PutOn(Ferry, -105, 145);
        (game.Dish.Order, game.Dish.Scale) = (2, new(0.82f));
    }

    public Thing Ferry { get; }
    public Image Moon { get; }
    public Character[] Eaters { get; }

    /// <summary>Pushed so far to the right, or to the left. It tells how far it could go.</summary>
    public float Row(float way)
    {
        var before = goal;
        goal = Math.Clamp(goal + way, -Quay, Quay);
        if (MathF.Abs(goal) == Quay && goal != before) Bump();
        return MathF.Abs(goal - before);
    }

    void Bump()
    {
        Play(Effects.KnockOnce, speed: 0.6f);
        Play(Effects.Splash, volume: 0.6f);
        Ferry.Hop(50, 0.4f);
        foreach (var friend in Eaters) friend.Hop(40, 0.4f);
    }

    /// <summary>Good night!</summary>
    public void PutOut(int window)
    {
        if (window >= lights.Length) return;
        Play(Effects.Click);
        lights[window].FadeTo(0, 0.3f);
    }

    /// <summary>Window after window lights up again, and in each somebody is hungry.</summary>
    public Task Wake() => InARow(Eaters.Index(), 0.12f, one =>
    {
        Play(Effects.Sniff, speed: 0.9f + 0.1f * one.Index);
        if (one.Index < lights.Length) lights[one.Index].FadeTo(1, 0.2f);
        one.Item.Cheer();
        one.Item.Hop(40);
    });

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        var way = (goal - rowed) * Ease.Follow(7 * seconds);
        rowed += way;
        (Ferry.Position, Ferry.Turn) = (middle + new Vector2(rowed + 22 * MathF.Sin(0.7f * now), 8 * MathF.Sin(1.7f * now)), 1.3f * MathF.Sin(1.2f * now) - 0.2f * way);
        oar.Turn = 16 + 14 * MathF.Sin(2.4f * now + 0.03f * rowed);
    }
}
