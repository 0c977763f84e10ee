namespace Pipkin.Games.Snacks.Tacos;

/// <summary>No party without one: it hangs over the pan, and all that there is to cook is in there. With each swing something falls out.</summary>
sealed class Pinata : Item
{
    static readonly Vector2 below = new(0, -185), aside = new(-260, 50);
    // Which way it goes at each touch: it swings, bounces, and does both.
    static readonly Vector2[] ways = [aside, new(0, -120), new(330, 90), new(-190, -100)];
    readonly Particles paper;
    readonly Rope rope;
    readonly Vector2 rest;
    readonly List<Portion> full;                     // each peeps out of it below
    int swings;

    public Pinata(Panel panel, float x, float y, IEnumerable<Portion> full) : base(panel, Pictures.Pinata, x, y, 430, order: 8)
    {
        (rest, this.full) = (new(x, y), [.. full]);
        HasShadow = false;
        rope = new(panel, Palette.Crust) { Glide = 0 };
        rope.Hold(this);
        paper = new(this, Sprays.Stars, order: 1);
    }

    /// <summary>From wherever it was pulled to it swings back, and over to the other side, each time wilder. This falls out.</summary>
    public void Lose(Portion portion)
    {
        full.Remove(portion);
        StayHere();
        Play(Effects.Whee, speed: 0.9f + 0.1f * ++swings);
        paper.Burst(6 * swings);
        var pulled = Position - rest;
        var isTapped = pulled.Length() < aside.Length() / 2;
        ApproachTo(rest, Beside, 0.8f + 0.2f * swings);

        Vector2 Beside(float part)
        {
            var (sin, cos) = MathF.SinCos(5 * MathF.PI * part);
            return MathF.Pow(1 - part, 2) * (isTapped ? sin * ways[(swings - 1) % ways.Length] : cos * pulled);
        }
    }

    /// <summary>At last there is nothing but paper in it.</summary>
    public void Burst()
    {
        Play(Effects.StarBurst);
        paper.PutOn(Parent!);
        paper.Burst(50);
        Alongside(rope.LetGo());
        IsVisible = false;
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        Turn = 0.08f * (Position.X - rest.X);
        foreach (var portion in full) portion.Position = Position + below;
    }
}
