namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Thin noodles between a pair of hands and where they come from. They hang down, each a little lower than the other.</summary>
sealed class Skein : Thing
{
    const float Small = 0.5f, Thick = 26, Sag = 190, Apart = 280, Rollers = 210;      // a noodle's outline is as thin as itself
    readonly Thing held;
    readonly List<Band> noodles = [];
    Thing source;
    float wide;

    public Skein(Thing panel, Thing held, Thing source) : base(panel, order: 3)
    {
        (this.held, this.source, Scale, LetsPressesThrough) = (held, source, new(Small), true);
        Fold();
    }

    /// <summary>From now on they come out beside each other.</summary>
    public void ComesFrom(Thing rollers) => (source, wide) = (rollers, Rollers);

    public void Fold()
    {
        for (var i = 0; i < 2; i++) noodles.Add(new(this, Palette.Cream, Thick));
    }

    protected override void Advance(float seconds)
    {
        if (!IsShown) return;
        for (var i = 0; i < noodles.Count; i++)
        {
            var beside = i / (noodles.Count - 1f) - 0.5f;
            var (from, to) = (held.Place, source.Place + new Vector2(wide * beside, 0));
            var sway = 12 * MathF.Sin(3 * Scene.Clock.Now + 2 * i);
            noodles[i].Lie(ToLocal(from), ToLocal((from + to) / 2 + new Vector2(sway, Apart * beside - Sag)), ToLocal(to));
        }
    }
}
