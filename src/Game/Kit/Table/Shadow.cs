namespace Pipkin.Kit;

/// <summary>Lies on the table or plate under a thing as long as that stands there, and not while it is carried or flies.</summary>
public sealed class Shadow : Image
{
    const float Steep = 30, Fading = 0.15f;
    readonly Thing thing;
    float strength = 1;

    public Shadow(Thing thing) : base(thing.Parent!, Interface.Shadow, order: thing.Order - 1) =>
        (this.thing, LetsPressesThrough) = (thing, true);

    /// <summary>The middle of the thing's foot, from its own middle, and how wide it is.</summary>
    public (float X, float Y, float Width) Foot { get; set; }
    /// <summary>How a long, thin thing lies there: by how many degrees its line rises, and how thick it is, as a part of its length.</summary>
    public (float Turn, float Thick)? Line { get; set; }
    /// <summary>The thing stands or lies on something that nobody moves: not in the hand, in the air or in a pan.</summary>
    public bool IsNeeded => !thing.IsOnTop && !thing.IsJumping && IsTable(thing.Parent);

    protected override void Advance(float seconds)
    {
        if (thing.IsGone) { Remove(); return; }
        strength = Math.Clamp(strength + (IsNeeded ? seconds : -seconds) / Fading, 0, 1);
        if (IsNeeded) Follow();
        IsVisible = strength > 0 && thing.IsVisible && MathF.Abs(Parent!.TurnInScene) < Steep      // not on a turner in the air
            && (Parent is not Panel || Position.Y < Tabletop.Back);
        Opacity = strength * thing.Opacity * Math.Min(1, thing.Scale.X);
    }

    void Follow()
    {
        if (thing.Parent != Parent) PutOn(thing.Parent!);
        (Order, Position, Width) = (thing.Order - 1, thing.Position + new Vector2(Foot.X, Foot.Y) * thing.Scale, Foot.Width * thing.Scale.X);
        if (Line is var (turn, thick)) (Turn, Scale) = (turn, new(1, thick * Picture.Size.X / Picture.Size.Y));
        else (Turn, Scale) = (0, new(1, 0.75f));
    }

    // In a pan or on a stove it would float, and on somebody's face it would be dirt. On other layers it would be a stain.
    bool IsTable(Thing? on) => on is null || on is not (Vessel or Machine or Character)
        && !(on is Stack { Layers: [var lowest, ..] } && lowest != thing) && IsTable(on.Parent);
}
