namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Melted cheese between the tin and what is taken off it: the further it is pulled, the thinner it gets, and the higher it hums.</summary>
sealed class CheeseThread : Thing
{
    const float Interval = 48, Thick = 80, Sag = 130;
    static readonly Vector2[] edge = [new(0.9f, 0.12f), new(0.5f, 0.06f), new(0.12f, 0.9f)];
    readonly Func<Vector2>[] ends;                   // where it sticks to that, in the scene
    readonly Thing[] roots;
    readonly Band[] strands;
    int note;

    public CheeseThread(Thing parent, Quarter slice) : this(parent, 3, [.. edge.Select(place => (Func<Vector2>)(() => slice.PlaceOn(place)))]) { }

    public CheeseThread(Thing parent, int order, params Func<Vector2>[] ends) : base(parent, order: order)
    {
        (this.ends, Scale, LetsPressesThrough) = (ends, new(0.5f), true);            // so is its outline
        roots = [.. ends.Select(end => new Thing(this) { Position = ToLocal(end()) })];
        strands = [.. ends.Select(_ => new Band(this, Palette.Butter, Thick) { Taper = (0.45f, 0.9f) })];
    }

    /// <summary>It lets go of the tin and flies into a face.</summary>
    public async Task Snap(Vector2 place)
    {
        Play(Effects.Twang);
        foreach (var root in roots) root.MoveToPlace(place, 0.16f, ease: Ease.In);
        await After(0.16f);
        Remove();
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < ends.Length; i++) Span(strands[i], roots[i].Position, ToLocal(ends[i]()));
        Hum((int)(Vector2.Distance(roots[0].Place, ends[0]()) / Interval));
    }

    static void Span(Band strand, Vector2 from, Vector2 to)
    {
        var length = Vector2.Distance(from, to);
        strand.IsVisible = length > 24;
        strand.Thickness = Thick / (1 + length / 1500);
        strand.Lie(from, new(float.Lerp(from.X, to.X, 0.7f), float.Lerp(from.Y, to.Y, 0.15f) - MathF.Min(Sag, length / 4)), to);
    }

    void Hum(int reached)
    {
        if (reached == note) return;
        if (reached == 0) Play(Effects.Twang, speed: 1.3f);
        else Play(Effects.Hum, speed: 0.8f * MathF.Pow(2, reached / 6f));
        note = reached;
    }
}
