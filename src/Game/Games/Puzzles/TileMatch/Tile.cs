namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>A picture on a water lily. It rocks on its leaf until the frog fetches it.</summary>
sealed class Tile : Image
{
    readonly Image leaf;
    readonly Vector2 home;
    readonly float phase;

    public Tile(Thing pond, Picture kind, Vector2 place, float width, Random random) : base(pond, Pictures.Blossom, place.X, place.Y, width, order: 1)
    {
        (Kind, home, phase, IsVisible) = (kind, place, 6 * random.NextSingle(), false);
        leaf = new(pond, Pictures.Pad, place.X, place.Y - 0.08f * width, 1.2f * width) { IsFixed = true, IsVisible = false, Turn = random.Next(360) };
        _ = new Image(this, kind, width: kind.WidthIn(0.64f * width)) { LetsPressesThrough = true };
    }

    public Picture Kind { get; }
    /// <summary>Nobody has fetched it yet.</summary>
    public bool IsAfloat { get; set; }

    /// <summary>Opens on the water, together with its leaf.</summary>
    public void Bloom()
    {
        Alongside(leaf.PopUp());
        Alongside(this.PopUp());
        IsAfloat = true;
    }

    /// <summary>Flies back from wherever it is, and splashes down on its leaf.</summary>
    public async Task Return()
    {
        PutOn(leaf.Parent!);
        ScaleTo(1, 0.6f);
        await JumpTo(home, 260, 0.6f);
        Play(Effects.Bubble);
        IsAfloat = true;
        await leaf.Squash();
    }

    protected override void Advance(float seconds) => leaf.Turn += seconds * 5 * MathF.Sin(Scene.Clock.Now + phase);
}
