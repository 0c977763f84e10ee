namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A table that turns for as long as somebody pushes it, to the tune of its music box. What stands on its rim rides round the middle.</summary>
sealed class Roundabout : Thing
{
    const float Wide = 1420, Flat = 0.25f, Rim = 575;
    const int Middle = 100;                          // in what order things ride past the middle: before it or behind
    static readonly int[] tune = [0, 2, 4, 7, 4, 2, 4, 5, 3, 1, 3, 5, 4, 2, 0, 4];
    readonly Dictionary<Image, float> riders = [];
    readonly Image top;
    float speed, way, rush, note;
    int direction = 1, notes;
    bool isHeld;
    Vector2 finger;
    float? start;                                    // where the finger took hold, until it has said which way to go

    public Roundabout(Panel panel, float x, float y) : base(panel, x, y)
    {
        _ = new Image(this, Pictures.Turntable, 0, -22, Wide) { IsFixed = true };
        top = new(new Thing(this, order: 1) { Scale = new(1, 0.262f) }, Pictures.TurntableTop, width: 0.965f * Wide) { IsFixed = true };
    }

    /// <summary>How fast it goes in the child's hand, in degrees a second. Rubbed, it goes faster.</summary>
    public float Pace { get; set; } = 70;
    /// <summary>How fast it goes without any hand: backwards, if it was wound up.</summary>
    public float Run { get; set; }
    /// <summary>It stands still, with this place of its rim in front.</summary>
    public float? Front { get; set; }
    /// <summary>How far it has turned, in degrees.</summary>
    public float Angle => top.Turn;
    /// <summary>How giddy it makes, from 0 to 1.</summary>
    public float Whirl => MathF.Min(1, MathF.Abs(speed) / 300);

    /// <summary>The child may turn it as it likes.</summary>
    public Invitation<Thing> Turned() => this.RubbedOn(this, float.PositiveInfinity).Saying(Voices.TurnIt).Quietly();

    /// <summary>Until it has gone so many degrees further.</summary>
    public async Task Goes(float far, Action<float>? filling = null)
    {
        for (var from = way; way < from + far; filling?.Invoke(MathF.Min(1, (way - from) / far))) await After(0.02f);
    }

    /// <summary>Stands in the middle.</summary>
    public Vessel Centre(Ware ware, float width) => new(this, ware, 0, 78, width, Middle);

    /// <summary>Rides on the rim from now on.</summary>
    public T Seat<T>(T rider, float angle) where T : Image
    {
        riders.Add(rider, angle);
        return rider;
    }

    /// <summary>Has to go its own way from now on.</summary>
    public void Release(Image rider)
    {
        riders.Remove(rider);
        rider.ScaleTo(1, 0.3f);
    }

    protected override void Advance(float seconds)
    {
        Feel(seconds);
        var (goal, grip) = isHeld ? (direction * Pace * (1 + rush), 8f) : Run != 0 ? (Run, 4) : (0, 1.3f);
        speed = Front is null ? float.Lerp(speed, goal, 1 - MathF.Exp(-grip * seconds)) : 0;
        if (Front is { } place) top.Turn += MathF.IEEERemainder(270 - place - top.Turn, 360) * (1 - MathF.Exp(-4 * seconds));
        top.Turn += speed * seconds;
        way += MathF.Abs(speed) * seconds;
        foreach (var (rider, angle) in riders) Carry(rider, (angle + top.Turn) * (MathF.PI / 180));
        if (MathF.Abs(speed) < 25 || (note += seconds) < 0.2f) return;
        note = 0;
        Scene.PlayNote(Effects.Chime, tune[notes++ % tune.Length]);
    }

    /// <summary>Even a tap gives it a push, and the way the finger goes is the way it turns.</summary>
    void Feel(float seconds)
    {
        var (before, wasHeld) = (finger, isHeld);
        (finger, isHeld) = (Scene.Loop.Pointer.Place, Scene.Loop.Pointer.Hand == this);
        if (!isHeld) { rush = 0; return; }
        if (!wasHeld) (start, speed) = (finger.X, direction * MathF.Max(MathF.Abs(speed), Pace));
        rush = float.Lerp(rush, MathF.Min(1.5f, Vector2.Distance(finger, before) / (1500 * seconds)), 1 - MathF.Exp(-6 * seconds));
        if (start is { } from && MathF.Abs(finger.X - from) > 30) (direction, start) = (MathF.Sign(finger.X - from), null);
    }

    static void Carry(Image rider, float angle)
    {
        var (far, side) = MathF.SinCos(angle);
        rider.Scale = new(0.92f - 0.1f * far);
        rider.Position = new(Rim * side, Flat * Rim * far + rider.Scale.Y * rider.Height / 2);
        rider.Order = Middle - (int)(50 * far + MathF.CopySign(10, far));
    }
}
