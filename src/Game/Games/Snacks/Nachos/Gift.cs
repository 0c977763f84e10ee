namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Hurled out of the crater, it hangs in the sky under a paper umbrella until somebody calls it. Then the next thing comes.</summary>
sealed class Gift : Thing
{
    const float Wide = 320, Room = 262;
    readonly Picture[][] looks;                      // one row for each kind
    readonly Vector2 crater, place;
    readonly Image load;
    int number;

    /// <param name="number">Of what hangs there: one kind after the other, and then the next of each.</param>
    public Gift(Panel panel, int number, Picture[][] looks, Vector2 crater, Vector2 place) : base(panel, crater.X, crater.Y, order: 8)
    {
        (this.looks, this.crater, this.place) = (looks, crater, place);
        _ = new Image(this, Pictures.Parachute, 0, 110, Wide);
        load = new(this, looks[0][0], order: 1);
        Take(number);
        IsVisible = false;
    }

    public int Kind => number % looks.Length;
    /// <summary>Which of its kind.</summary>
    public int Index => number / looks.Length % looks[Kind].Length;
    /// <summary>Where the child can call it.</summary>
    public bool IsThere { get; private set; }

    /// <summary>Out of the volcano, high up, and open goes the umbrella.</summary>
    public async Task Come()
    {
        (IsVisible, Position, Scale) = (true, crater, new(0.3f));
        Play(Effects.ToasterPop, speed: 0.8f + 0.1f * Kind);
        ScaleTo(1, 0.4f);
        await JumpTo(place, 160, 0.4f);
        IsThere = true;
    }

    /// <summary>Without its umbrella it falls onto this dish.</summary>
    /// <param name="next">The number of what comes in its place.</param>
    public Image LetGo(Thing dish, int order, int next)
    {
        (IsThere, IsVisible) = (false, false);
        var look = load.Picture;
        var falling = new Image(dish, look, width: look.WidthIn(222) / dish.Scale.X, order: order) { Position = dish.ToLocal(load.Place), LetsPressesThrough = true };
        Take(next);
        return falling;
    }

    void Take(int number)
    {
        this.number = number;
        var look = looks[Kind][Index];
        (load.Picture, load.Width) = (look, look.WidthIn(Room));
        load.Position = new(0, 12 - load.Height / 2);
    }

    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), new(Wide / 2 + margin, 235 + margin));

    protected override void Advance(float seconds) => Turn = 7 * MathF.Sin(1.7f * Scene.Clock.Now + place.X);
}
