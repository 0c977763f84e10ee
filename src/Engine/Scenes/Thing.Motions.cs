namespace Pipkin.Engine;

// How a thing is set in motion. Each motion can be awaited, or left to itself.
public partial class Thing
{
    internal readonly Motion?[] Motions = new Motion?[9];

    public Motion MoveTo(Vector2 to, float seconds = 0.5f, float delay = 0, Func<float, float>? ease = null) =>
        new(this, Trait.Position, new(to, 0, 0), seconds, delay, ease);
    /// <param name="scale">How large it is there, if that changes.</param>
    public Motion MoveTo(float x, float y, float seconds = 0.5f, float delay = 0, Func<float, float>? ease = null, float? scale = null)
    {
        if (scale is { } size) ScaleTo(size);
        return MoveTo(new Vector2(x, y), seconds, delay, ease);
    }
    public Motion SlideTo(float x, float seconds = 0.5f, float delay = 0, Func<float, float>? ease = null) =>
        MoveTo(new Vector2(x, Rest.Y), seconds, delay, ease);
    /// <summary>Moves so that its middle comes to lie at this place of the scene.</summary>
    public Motion MoveToPlace(Vector2 place, float seconds, Func<float, float>? ease = null) =>
        MoveTo(Parent!.ToLocal(place), seconds, ease: ease);
    /// <param name="turn">How it is turned when it lands, if it turns on its way.</param>
    public Motion JumpTo(Vector2 to, float height, float seconds, float delay = 0, float? turn = null)
    {
        if (turn is { } degrees) TurnTo(degrees, seconds, delay);
        return new Jump(this, to, height, seconds, delay);
    }
    public Motion MoveAlong(Vector2[] points, float seconds, Func<float, float>? ease = null) =>
        new Walk(this, points, seconds, ease);
    /// <summary>Comes its own way.</summary>
    /// <param name="beside">How far beside its goal it is, from the beginning (0) to the end (1).</param>
    /// <param name="isCarried">High above its way, as in a jump.</param>
    public Motion ApproachTo(Vector2 to, Func<float, Vector2> beside, float seconds = 0.5f, bool isCarried = false)
    {
        Position = to + beside(0);                   // or it would be seen at its goal before the next frame
        return new Approach(this, to, beside, seconds) { IsCarried = isCarried };
    }
    public Motion TurnTo(float degrees, float seconds = 0.4f, float delay = 0, Func<float, float>? ease = null) =>
        new(this, Trait.Turn, new(degrees, 0, 0, 0), seconds, delay, ease);
    public Motion ScaleTo(float scale, float seconds = 0.4f, float delay = 0, Func<float, float>? ease = null) =>
        ScaleTo(new Vector2(scale), seconds, delay, ease);
    public Motion ScaleTo(Vector2 scale, float seconds = 0.4f, float delay = 0, Func<float, float>? ease = null) =>
        new(this, Trait.Scale, new(scale, 0, 0), seconds, delay, ease);
    public Motion FadeTo(float opacity, float seconds = 0.4f, float delay = 0, Func<float, float>? ease = null) =>
        new(this, Trait.Opacity, new(opacity, 0, 0, 0), seconds, delay, ease);

    /// <summary>A friendly wag: "take me", or "not now".</summary>
    public Motion Wobble(float degrees = 9, float seconds = 0.6f) => new Swing(this, Trait.Sway, new(degrees, 0, 0, 0), seconds, 2.5f);
    /// <summary>Swells for a moment, as what is pressed or filled does.</summary>
    public Motion Punch(float by = 0.12f, float seconds = 0.35f) => new Swing(this, Trait.Stretch, new(by, by, 0, 0), seconds, 1);
    /// <summary>Flattens as it lands and springs up again.</summary>
    public Motion Squash(float by = 0.12f, float seconds = 0.4f) => new Swing(this, Trait.Stretch, new(by, -by, 0, 0), seconds, 1.5f);
    /// <summary>The same on its foot: somebody heavy sits down on it.</summary>
    public Motion SquashDown(float by, float seconds)
    {
        Squash(by, seconds);
        return new Swing(this, Trait.Shift, new(0, -by * Extent.Y * Scale.Y, 0, 0), seconds, 1.5f);
    }
    /// <summary>Makes itself taller for a moment and narrower, or ducks.</summary>
    public Motion Grow(float by, float seconds = 0.5f) => new Swing(this, Trait.Stretch, new(-0.9f * by, 1.8f * by, 0, 0), seconds, 0.5f);
    /// <summary>Out of the way, and back.</summary>
    public Motion Dodge(float by, float seconds = 1.2f) => new Swing(this, Trait.Shift, new(by, 0, 0, 0), seconds, 0.5f);
    /// <summary>"Here I am."</summary>
    public Motion Hop(float height = 70, float seconds = 0.5f) => new Swing(this, Trait.Shift, new(0, height, 0, 0), seconds, 0.5f);
    public Motion Shake(float by = 12, float seconds = 0.4f) => new Swing(this, Trait.Shift, new(by, by / 2, 0, 0), seconds, 6);

    /// <summary>Where it will lie once its motion is over, or the child lets it go.</summary>
    public Vector2 Rest => Way is { } way ? new(way.To.X, way.To.Y)
        : Home is { } home && Scene.Loop?.Pointer.IsAway(this) == true ? home.Position
        : Position;
    /// <summary>How large it will be once it has grown or shrunk.</summary>
    public Vector2 FullScale => Motions[(int)Trait.Scale] is { IsOver: false } motion ? new(motion.To.X, motion.To.Y) : Scale;
    /// <summary>Flies through the air, high above its way.</summary>
    public bool IsJumping => Way is Jump or Approach { IsCarried: true };
    internal bool IsMoving => Way is not null;
    /// <summary>The move that it is on.</summary>
    internal Motion? Way => Motions[(int)Trait.Position] is { IsOver: false } way ? way : null;

    internal virtual Vector4 Read(Trait trait) => trait switch
    {
        Trait.Position => new(Position, 0, 0),
        Trait.Turn => new(Turn, 0, 0, 0),
        Trait.Scale => new(Scale, 0, 0),
        Trait.Opacity => new(Opacity, 0, 0, 0),
        _ => Vector4.Zero,
    };

    internal virtual void Write(Trait trait, Vector4 value)
    {
        switch (trait)
        {
            case Trait.Position: Position = new(value.X, value.Y); break;
            case Trait.Turn: Turn = value.X; break;
            case Trait.Scale: Scale = new(value.X, value.Y); break;
            case Trait.Opacity: Opacity = value.X; break;
            case Trait.Shift: Shift = new(value.X, value.Y); break;
            case Trait.Sway: Sway = value.X; break;
            case Trait.Stretch: Stretch = new(value.X, value.Y); break;
        }
    }
}
