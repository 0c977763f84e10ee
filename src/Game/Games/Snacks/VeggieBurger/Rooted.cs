namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Holds on where it grows, stretches, and comes off with a plop.</summary>
class Rooted : Thing
{
    readonly float high, root;
    readonly Particles torn;
    bool isOut;

    /// <param name="high">From its root to its other end.</param>
    /// <param name="root">How high it holds on, seen from its middle.</param>
    /// <param name="torn">What flies when it comes off.</param>
    public Rooted(Thing bed, float x, float y, float high, float root, Particles torn, int order = 0) : base(bed, x, y, order) =>
        (this.high, this.root, this.torn, Body) = (high, root, torn, new(this));

    public Thing Body { get; }
    public override string Name => Body.Children[^1].Name;
    public override Vector2 Extent => new(0.36f * high, high / 2);

    /// <summary>Off it comes, if it isn't off yet, and earth or leaves fly.</summary>
    public void ComeOut()
    {
        if (isOut) return;
        isOut = true;
        torn.Burst(18);
        Play(Effects.ToasterPop);
        Body.MoveTo(0, 0, 0.3f, ease: Ease.Back);
        Body.TurnTo(0, 0.3f);
        Body.ScaleTo(1, 0.5f, ease: Ease.Bounce);
    }

    // Its root stays where it is, and its other end follows the finger.
    protected override void Advance(float seconds)
    {
        if (isOut) return;
        var way = Home is var (_, place) ? Position - place : Vector2.Zero;
        if (way.Length() > 0.76f * high) { ComeOut(); return; }
        var span = (way - new Vector2(0, 2 * root)) * -MathF.Sign(root);
        var stretch = span.Length() / high;
        (Body.Position, Body.Scale, Body.Turn) = (-way / 2, new(1 / MathF.Sqrt(stretch), stretch), float.RadiansToDegrees(MathF.Atan2(-span.X, span.Y)));
    }
}
