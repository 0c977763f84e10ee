namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>It comes out of a magician's hat and has no end. Something for the burger is tied into it, again and again.</summary>
sealed class Scarf : Thing
{
    const float Length = 330, Wide = 250;            // from knot to knot, and how wide what is tied in there
    static readonly Vector2 mouth = new(-70, 62), rest = new(-150, 180), up = new(330, 330);
    readonly TopHat hat;
    readonly Around stage;
    readonly Band cloth;
    readonly Item end;
    float pulled;                                    // how much of it, up to the next knot

    public Scarf(Panel panel, TopHat hat) : base(hat)
    {
        this.hat = hat;
        stage = new(panel, 0, new(1300, 880), order: -9) { IsFixed = true, Position = up };        // anywhere, but best where it hides nothing
        cloth = new(this, Palette.Teal, 46) { Rings = Palette.Butter, LetsPressesThrough = true };
        end = new(this, Pictures.Silk, rest.X, rest.Y, 125, order: 2) { HasShadow = false, Turn = -25 };
        Knot = new(this, Filling.Lettuce.Layer, width: Wide, order: 1) { IsVisible = false, LetsPressesThrough = true };
    }

    /// <summary>What comes out of the hat next.</summary>
    public Image Knot { get; }

    public void Tie(Picture food) => (Knot.Picture, Knot.Width, Knot.IsVisible, Knot.Position, Knot.Scale, pulled) = (food, Wide, true, mouth, Vector2.Zero, 0);

    public Invitation<Thing> Touched() => OneOf<Thing>([end, hat]).Pressed().TakesBack();

    /// <summary>Whoever pulls on and on gets one thing after the other, and who only touches it gets one, too.</summary>
    public Invitation<Thing> Pulled() => Any(end.RubbedOn(stage, Length, part => pulled = part), Touched());

    protected override void Advance(float seconds)
    {
        var to = ToLocal(end.Place);
        var bend = new Vector2(mouth.X - 100, MathF.Max(to.Y, rest.Y));
        cloth.Lie(mouth, bend, to);
        // It looks out of the hat before anybody pulls.
        var way = float.Lerp(0.3f, 1, pulled);
        Knot.Position = Vector2.Lerp(Knot.Position, Vector2.Lerp(Vector2.Lerp(mouth, bend, way), Vector2.Lerp(bend, to, way), way), Ease.Follow(14 * seconds));
        Knot.Scale = Vector2.Lerp(Knot.Scale, new(float.Lerp(0.6f, 1, pulled)), Ease.Follow(14 * seconds));
    }
}
