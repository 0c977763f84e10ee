namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Hurled out of the crater, it hangs in the sky under a paper umbrella until somebody calls it. Then the next one of its kind comes.</summary>
sealed class Gift : Thing
{
    const float Wide = 275, Room = 222;
    readonly Picture[] looks;
    readonly Vector2 crater, place;
    readonly Image load;

    public Gift(Panel panel, int kind, Picture[] looks, Vector2 crater, Vector2 place) : base(panel, crater.X, crater.Y, order: 8)
    {
        (Kind, this.looks, this.crater, this.place) = (kind, looks, crater, place);
        _ = new Image(this, Pictures.Parachute, 0, 95, Wide);
        load = new(this, looks[0], width: looks[0].WidthIn(Room), order: 1);
        Hang();
        IsVisible = false;
    }

    public int Kind { get; }
    /// <summary>Which of its kind.</summary>
    public int Index { get; private set; }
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
    public Image LetGo(Thing dish, int order)
    {
        (IsThere, IsVisible) = (false, false);
        var look = looks[Index];
        Index = (Index + 1) % looks.Length;
        (load.Picture, load.Width) = (looks[Index], looks[Index].WidthIn(Room));
        var falling = new Image(dish, look, width: look.WidthIn(Room) / dish.Scale.X, order: order) { Position = dish.ToLocal(load.Place), LetsPressesThrough = true };
        Hang();
        return falling;
    }

    void Hang() => load.Position = new(0, 8 - load.Height / 2);

    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), new(Wide / 2 + margin, 205 + margin));

    protected override void Advance(float seconds) => Turn = 7 * MathF.Sin(1.7f * Scene.Clock.Now + 2 * Kind);
}
