namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A table that turns for as long as somebody pushes it, to the tune of its music box. What stands on its rim rides round the middle.</summary>
sealed class Roundabout : Thing
{
    public const float Flat = 0.25f;
    const float Pace = 170;                          // in the child's hand, in degrees a second
    /// <summary>In what order things ride past the middle: before it or behind.</summary>
    public const int Middle = 100;
    readonly Dictionary<Thing, (float Angle, float Reach)> riders = [];
    readonly float flat;
    readonly Turntable top;
    readonly MusicBox music;
    float speed;
    int direction = 1;
    bool isHeld;
    float? front;                                    // the place of its rim that is to be there
    float? start;                                    // where the finger took hold, until it has said which way to go

    /// <param name="steep">How much rounder than usual it is seen.</param>
    public Roundabout(Panel panel, float x, float y, float width = 1420, float steep = 1) : base(panel, x, y, order: 1)
    {
        (top, flat) = (new(this, width, steep), steep * Flat);
        (Extent, music) = (new(width / 2, 0.157f * steep * width), new(this));
    }

    public override Vector2 Extent { get; }

    /// <summary>How much smaller things are at the back, and how much larger before us.</summary>
    public float Depth { private get; init; } = 0.1f;
    /// <summary>How fast it goes without any hand: backwards, if it was wound up.</summary>
    public float Run { get; set; }
    /// <summary>How far it has turned, in degrees.</summary>
    public float Angle => top.Angle;
    /// <summary>How giddy it makes, from 0 to 1.</summary>
    public float Whirl => MathF.Min(1, MathF.Abs(speed) / 300);

    /// <summary>The child gives it a push. Even a tap is one.</summary>
    public Invitation<Thing> Pushed() => RubbedOn(this, 120).OrPressed(this).Saying(Voices.TurnIt).ShownAtOnce();

    /// <summary>Faster, for a moment.</summary>
    public void Push()
    {
        speed += direction * Pace;
        music.Wind();
    }

    /// <summary>Turns until this rider is in front, where it stays.</summary>
    public async Task Brings(Thing rider)
    {
        var place = riders[rider].Angle;
        front = place;
        await Until(() => front != place || MathF.Abs(Missing(place)) < 3);
    }

    float Missing(float place) => MathF.IEEERemainder(270 - place - top.Angle, 360);

    /// <summary>Stands in the middle.</summary>
    public Vessel Centre(Ware ware, float width) => new(this, ware, 0, 78, width, Middle);

    /// <summary>Rides round the middle from now on.</summary>
    /// <param name="reach">How far it is from there: on the rim, or nearer.</param>
    public T Seat<T>(T rider, float angle, float reach = 575) where T : Thing
    {
        riders.Add(rider, (angle, reach));
        return rider;
    }

    /// <summary>Has to go its own way from now on.</summary>
    public void Release(Thing rider)
    {
        riders.Remove(rider);
        rider.ScaleTo(1, 0.3f);
    }

    protected override void Advance(float seconds)
    {
        Feel();
        var (goal, grip) = isHeld && start is null ? (direction * Pace, 8f) : Run != 0 ? (Run, 4) : (0, 1.3f);
        if (goal != 0) front = null;
        speed = front is { } place ? 5 * Missing(place) : float.Lerp(speed, goal, Ease.Follow(grip * seconds));
        top.Angle += speed * seconds;
        foreach (var (rider, (angle, reach)) in riders) Carry(rider, float.DegreesToRadians(angle + top.Angle), reach);
        music.Plays = MathF.Abs(speed) > 25;
    }

    /// <summary>The way the finger goes is the way it turns.</summary>
    void Feel()
    {
        var (finger, wasHeld) = (Scene.Loop.Pointer.Place.X, isHeld);
        isHeld = Scene.Loop.Pointer.Held == this;
        if (!isHeld) return;
        if (!wasHeld) { start = finger; music.Wind(); }
        if (start is { } from && MathF.Abs(finger - from) > 30) (direction, start) = (MathF.Sign(finger - from), null);
    }

    void Carry(Thing rider, float angle, float reach)
    {
        if (rider.Home is not null) return;          // in the child's hand, or on its way back
        var (far, side) = MathF.SinCos(angle);
        rider.Scale = new(0.92f - Depth * far);
        rider.Position = new(reach * side, flat * reach * far + rider.Scale.Y * (rider.Extent.Y - 0.35f * rider.Extent.X));      // on the middle of its foot
        rider.Order = Middle - (int)(50 * far + MathF.CopySign(10, far));
    }
}
