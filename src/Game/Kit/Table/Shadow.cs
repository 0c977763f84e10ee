namespace Pipkin.Kit;

/// <summary>Lies on the table or plate under a thing, and stays behind while the child carries it.</summary>
public sealed class Shadow : Image
{
    const float Steep = 30;
    readonly Thing thing;
    bool isOnTable;

    public Shadow(Thing thing) : base(thing.Parent!, Interface.Shadow, order: thing.Order - 1) =>
        (this.thing, isOnTable, LetsPressesThrough) = (thing, IsTable(thing.Parent), true);

    /// <summary>The middle of the thing's foot, from its own middle, and how wide it is.</summary>
    public (float X, float Y, float Width) Foot { get; set; }

    protected override void Advance(float seconds)
    {
        if (thing.IsGone) { Remove(); return; }
        if (!thing.IsOnTop)
        {
            if (thing.Parent != Parent) Follow();
            (Order, Position) = (thing.Order - 1, thing.Position + new Vector2(Foot.X, Foot.Y) * thing.Scale);
        }
        IsVisible = isOnTable && thing.IsVisible && MathF.Abs(Parent!.TurnInScene) < Steep;      // not on a turner in the air
        if (!IsVisible) return;
        (Width, Scale, Turn) = (Foot.Width * thing.Scale.X, new(1, 0.75f), 0);
        Opacity = thing.Opacity * (thing.IsOnTop ? 0.45f : 1) * Math.Min(1, thing.Scale.X);
    }

    void Follow()
    {
        PutOn(thing.Parent!);
        isOnTable = IsTable(Parent);
    }

    // In a pan or on a stove it would float.
    static bool IsTable(Thing? thing) => thing is null || thing is not (Vessel or Machine) && IsTable(thing.Parent);
}
