namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A nightcap, as long as the finger likes: it is drawn from one window to the other, and whoever belongs to him slides over on it.</summary>
sealed class LongCap : Thing
{
    const float Thick = 42, Sag = 0.22f, Bow = 0.75f;
    readonly MemoryCard owner;
    readonly Band band;
    Vector2 tip;
    Vector2? end;                                    // where it is tied

    public LongCap(Thing table, MemoryCard owner) : base(table, order: 3)
    {
        LetsPressesThrough = true;
        this.owner = owner;
        band = new(this, owner.Colour, Thick) { Rings = Palette.White, Taper = (0.8f, 1.5f), LetsPressesThrough = true };
        tip = Root;
    }

    /// <summary>It stays at this window.</summary>
    public void TieTo(MemoryCard other) => end = ToLocal(other.Cap.Place);

    Vector2 Root => ToLocal(owner.Cap.Place);
    /// <summary>From floor to floor it goes round the window above, and nobody's face is behind it.</summary>
    Vector2 Bend
    {
        get
        {
            var (low, high) = Root.Y < tip.Y ? (Root, tip) : (tip, Root);
            var (way, far) = (high - low, Vector2.Distance(low, high));
            var corner = new Vector2(low.X - MathF.CopySign(MathF.Max(0, Bow * way.Y - MathF.Abs(way.X)), way.X), high.Y);
            return Vector2.Lerp((low + high) / 2 - new Vector2(0, Sag * far), corner, way.Y / MathF.Max(1, far));
        }
    }

    /// <summary>From where it is tied (0) to its owner (1).</summary>
    public Vector2 PlaceAt(float part) => ToScene(Vector2.Lerp(Vector2.Lerp(tip, Bend, part), Vector2.Lerp(Bend, Root, part), part));

    protected override void Advance(float seconds)
    {
        var goal = end ?? (Scene.Loop.Pointer.Leads is { } finger ? ToLocal(finger)
            : Root + new Vector2(150, 14 * MathF.Sin(5 * Scene.Clock.Now) - 30));         // it waves
        tip = Vector2.Lerp(tip, goal, Ease.Follow(18 * seconds));
        band.Lie(Root, Bend, tip);
    }
}
