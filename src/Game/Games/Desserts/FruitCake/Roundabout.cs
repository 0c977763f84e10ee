namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A table that turns, with a music box in it: what is wanted next comes riding round the big cup.</summary>
sealed class Roundabout : Thing
{
    const float Wide = 1420, Flat = 0.25f, Ride = 0.9f, Turning = 120;
    static readonly int[] tune = [0, 2, 4, 7, 4, 2, 4, 5, 3, 1, 3, 5, 4, 2, 0, 4];
    readonly Image top;
    float speed, note, push;
    int notes;

    public Roundabout(Panel panel, float x, float y) : base(panel, x, y)
    {
        IsFixed = true;
        _ = new Image(this, Pictures.Turntable, 0, -22, Wide) { IsFixed = true };
        top = new(new Thing(this, order: 1) { Scale = new(1, 0.262f) }, Pictures.TurntableTop, width: 0.965f * Wide) { IsFixed = true };
    }

    /// <summary>Goes on for a moment.</summary>
    public void Push(float seconds = 0.3f) => push = MathF.Max(push, seconds);

    /// <summary>From behind the cup, as the table turns.</summary>
    public async Task Brings(Thing thing)
    {
        if (thing.IsVisible) return;
        var place = thing.Position;
        var way = (place - Position) / new Vector2(1, Flat);
        var (angle, reach, order) = (MathF.Atan2(way.Y, way.X), way.Length(), thing.Order);
        if (angle < 0) angle += MathF.Tau;
        thing.IsVisible = true;
        Push(Ride);
        await thing.ApproachTo(place, Beside, Ride);
        thing.Order = order;
        Alongside(thing.Squash());

        Vector2 Beside(float part)
        {
            var now = float.Lerp(MathF.PI / 2, angle, Ease.InOut(part));
            if (part < 1) thing.Order = now < MathF.PI ? 1 : order;
            return Position + reach * new Vector2(MathF.Cos(now), Flat * MathF.Sin(now)) - place;
        }
    }

    protected override void Advance(float seconds)
    {
        push -= seconds;
        speed = float.Lerp(speed, push > 0 ? Turning : 0, 1 - MathF.Exp(-6 * seconds));
        top.Turn += speed * seconds;
        if (push <= 0 || (note += seconds) < 0.2f) return;
        note = 0;
        Scene.PlayNote(Effects.Chime, tune[notes++ % tune.Length]);
    }
}
