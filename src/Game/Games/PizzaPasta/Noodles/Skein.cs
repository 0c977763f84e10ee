namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Dough between two pairs of hands. The more strings there are, the thinner they are; they hang down, each a little lower than the other, or are swung.</summary>
sealed class Skein : Thing
{
    const float Small = 0.5f, Thick = 76, Apart = 2.2f;         // a band's outline is as thin as itself
    const float Slack = -170, Low = -590, High = 480, Round = 0.8f;       // seconds
    readonly List<(Band Band, Thing From, Thing To)> noodles = [];
    float turned;                                    // 0 is at the bottom, and 1 again

    public Skein(Thing panel) : base(panel, order: 3) => (Scale, LetsPressesThrough) = (new(Small), true);

    public bool IsSwinging { get; set; }
    /// <summary>Whoever stands below should be in the air by now.</summary>
    public bool ComesDown => turned > 0.68f;

    public void Add(int count, Thing from, Thing to)
    {
        for (var i = 0; i < count; i++) noodles.Add((new(this, Palette.Cream, Thick), from, to));
        foreach (var (band, _, _) in noodles) band.Thickness = Thick / Small / MathF.Pow(noodles.Count, 0.8f);
    }

    /// <summary>What led to the one now leads to the other.</summary>
    public void Join(Thing old, Thing paw)
    {
        for (var i = 0; i < noodles.Count; i++) if (noodles[i].To == old) noodles[i] = noodles[i] with { To = paw };
    }

    protected override void Advance(float seconds)
    {
        if (!IsShown) return;
        turned = IsSwinging ? (turned + seconds / Round) % 1 : 0;
        var way = float.Lerp(High, Low, 0.5f + 0.5f * MathF.Cos(MathF.Tau * turned));
        for (var i = 0; i < noodles.Count; i++)
        {
            var (band, start, end) = noodles[i];
            var (from, to) = (start.Place, end.Place);
            var beside = (i - (noodles.Count - 1) / 2f) * Apart * Small * band.Thickness;
            var tight = MathF.Min(1, Vector2.Distance(from, to) / 600);
            band.Lie(ToLocal(from), ToLocal((from + to) / 2 + new Vector2(0, tight * ((IsSwinging ? way : Slack) + beside))), ToLocal(to));
        }
    }
}
