namespace Pipkin.Kit;

/// <summary>Lies on the table or plate under a thing as long as that stands there, and not while it is carried or flies.</summary>
public sealed class Shadow : Image
{
    internal const float Flat = 0.75f;
    const float Steep = 30, Fading = 0.15f;
    readonly Thing thing;
    readonly Image? drawn;
    float strength = 1;

    /// <param name="drawn">The picture whose foot stands there, in register with the thing.</param>
    public Shadow(Thing thing, Image? drawn = null) : base(thing.Parent!, Interface.Shadow, order: thing.Order - 1) =>
        (this.thing, this.drawn, LetsPressesThrough, IsVisible) = (thing, drawn, true, false);      // until it knows its place

    /// <summary>The middle of the thing's foot, from its own middle, and how wide it is, if no picture tells it.</summary>
    public (float X, float Y, float Width) Foot { get; set; }
    /// <summary>Whether there is one at all.</summary>
    public bool Casts { get; set; } = true;
    /// <summary>The thing stands or lies on something that nobody moves: not in the hand, in the air or in a pan.</summary>
    public bool IsNeeded => !thing.IsOnTop && !thing.IsJumping && IsTable(thing.Parent);

    protected override void Advance(float seconds)
    {
        if (thing.IsGone) { Remove(); return; }
        strength = !thing.IsVisible ? 0 : Math.Clamp(strength + (IsNeeded ? seconds : -seconds) / Fading, 0, 1);
        if (IsNeeded && thing.Scale.X != 0) Follow();        // who has shrunk to nothing has no foot
        IsVisible = Casts && thing is not Stack { Layers: [] } && strength > 0 && thing.IsVisible && MathF.Abs(Parent!.TurnInScene) < Steep      // not on a turner in the air
            && (Parent is not (Panel or Game) || Position.Y < Tabletop.BackOf(this));
        Opacity = strength * thing.Opacity * Math.Min(1, thing.Scale.X);
    }

    void Follow()
    {
        var (on, order) = thing.Parent is Bites eaten ? (eaten.Parent!, eaten.Order) : (thing.Parent!, thing.Order);
        if (on != Parent) PutOn(on);
        Order = order - 1;
        if (thing is Item { IsLying: true } tool) LieUnder(tool);
        else StandUnder(drawn is null ? Foot : FootOf(drawn));
        if (thing.Parent is Bites food) KeepUnder(food);
        if (Parent is Panel && Position.Y > Tabletop.Edge) EndAtEdge();
    }

    void EndAtEdge()
    {
        var half = Extent.Y * Scale.Y;
        var (top, bottom) = (Position.Y + half, MathF.Max(Position.Y - half, Tabletop.Edge));
        (Position, Scale) = (Position with { Y = (top + bottom) / 2 }, Scale with { Y = Scale.Y * (top - bottom) / (2 * half) });
    }

    /// <summary>Only the widest piece that is left has one.</summary>
    void KeepUnder(Bites food)
    {
        const int steps = 12;
        const float above = 0.12f;                   // of its width: there the food is, if it is left
        var (middle, step) = (Position, Width / steps);
        var (from, longest) = (0, 0);
        for (int i = 0, run = 0; i <= steps; i++)
        {
            run = food.Covers(food.ToScene(middle + new Vector2((i - steps / 2) * step, above * Width))) ? run + 1 : 0;
            if (run > longest) (from, longest) = (i + 1 - run, run);
        }
        (Position, Width) = (food.Position + middle + new Vector2((from + (longest - 1 - steps) / 2f) * step, 0), longest == 0 ? 1 : (longest + 1) * step);
    }

    // What is laid flat touches the ground further back than at its lower edge.
    void StandUnder((float X, float Y, float Width) foot) => (Position, Width, Scale, Turn) =
        (thing.Position + new Vector2(foot.X, foot.Y) * thing.Scale + new Vector2(0, 0.13f * foot.Width * MathF.Max(0, thing.Scale.X - thing.Scale.Y)),
        foot.Width * thing.Scale.X, new(1, Flat * Math.Clamp(thing.Scale.Y / thing.Scale.X, 1, 2)), 0);

    // Long and thin, and in line with it.
    void LieUnder(Item tool) => (Position, Width, Scale, Turn) =
        (tool.Position - new Vector2(0, 0.3f * tool.Width), tool.Height, new(1, MathF.Min(0.8f, 2 * tool.Width / tool.Height)), tool.Lies - 90 * MathF.Sign(tool.Lies));

    internal static (float X, float Y, float Width) FootOf(Image thing)
    {
        var (middle, width) = thing.Picture.Foot;
        return (middle.X * thing.Width, (middle.Y + 0.04f * width) * thing.Width, 1.05f * width * thing.Width);
    }

    // In a pan or on a stove it would float, and on somebody's face it would be dirt. On other layers it would be a stain.
    bool IsTable(Thing? on) => on is null || on is not (Vessel or Machine or Character)
        && !(on is Stack { Layers: [var lowest, ..] } && lowest != thing) && IsTable(on.Parent);
}
