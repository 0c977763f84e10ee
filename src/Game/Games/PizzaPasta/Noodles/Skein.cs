namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Noodles between two pairs of hands: the further they are apart, the thinner they are.</summary>
sealed class Skein : Thing
{
    const float Thick = 84, Least = 25, Long = 420, Sag = 130, Wide = 370, Wider = 17;
    readonly Thing held, pulled;
    readonly List<Band> noodles = [];

    public Skein(Thing panel, Thing held, Thing pulled) : base(panel, order: 3)
    {
        (this.held, this.pulled, LetsPressesThrough) = (held, pulled, true);
        Add(2);
    }

    /// <summary>Twice as many, and half as thick.</summary>
    public void Fold() => Add(noodles.Count);

    void Add(int more)
    {
        for (; more > 0; more--) noodles.Add(new(this, Palette.Cream, Thick) { IsRibbon = true });
    }

    protected override void Advance(float seconds)
    {
        var (from, to) = (ToLocal(held.Place), ToLocal(pulled.Place));
        var stretch = Vector2.Distance(from, to) / Long;
        var thickness = MathF.Max(Least, Thick / MathF.Sqrt(noodles.Count * MathF.Max(0.7f, stretch)));
        for (var i = 0; i < noodles.Count; i++)
        {
            var beside = i / (noodles.Count - 1f) - 0.5f;
            noodles[i].Thickness = thickness;
            noodles[i].Lie(from, (from + to) / 2 + new Vector2(0, (Wide + Wider * noodles.Count) * beside - Sag / MathF.Max(1, 2 * stretch)), to);
        }
    }
}
