namespace Pipkin.Games.Snacks.Tacos;

/// <summary>No party without one: it hangs over the pan, and all that there is to cook is in there. With each swing something falls out, and then it is beaten.</summary>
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
    bool isSitting;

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

    /// <summary>It sits down on the pan, and is as large as that.</summary>
    public async Task Cover(Vector2 place)
    {
        isSitting = true;
        Alongside(rope.LetGo());
        StayHere();
        TurnTo(0, 0.3f);
        ScaleTo(1.4f, 0.3f);
        await MoveTo(place, 0.3f, ease: Ease.In);
        Play(Effects.DropPlate);
        await Squash(0.2f, 0.25f);
    }

    /// <summary>It rattles, and more with each blow.</summary>
    public void Suffer(int blow, int side)
    {
        Play(Effects.Drum, speed: 0.8f + 0.15f * blow);
        Play(Effects.ShakeSalt, speed: 0.7f + 0.15f * blow);
        Turn = -7 * blow * side;
        TurnTo(0, 0.24f, ease: Ease.Back);
        ScaleTo(1.4f + 0.09f * blow, 0.2f, ease: Ease.Back);
        paper.Burst(6 * blow);
    }

    /// <summary>Now it is empty, and as good as new: somebody gets it for a hat.</summary>
    public async Task Burst(Character friend)
    {
        Play(Effects.StarBurst);
        paper.PutOn(Parent!);
        paper.Burst(50);
        PutOn(friend);
        Order = 7;
        ScaleTo(0.56f, 0.5f);
        await JumpTo(new(0, 168), 200, 0.5f, turn: 360);
        Turn = 0;
        Play(Effects.DropSoft);
        friend.Squash(0.12f);
        friend.Cheer();
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (isSitting) return;
        Turn = 0.08f * (Position.X - rest.X);
        foreach (var portion in full) portion.Position = Position + below;
    }
}
