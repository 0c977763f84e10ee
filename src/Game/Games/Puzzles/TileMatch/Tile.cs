namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>What the leaves do on it.</summary>
enum Water { Still, Waves, Current, Whirl }

/// <summary>A picture on a water lily. It rocks on its leaf until the frog fetches it.</summary>
sealed class Tile : Image
{
    static readonly Vector2 middle = new(-30, -50), round = new(360, 330);
    readonly Image leaf;
    readonly Vector2 home;
    readonly float phase;

    public Tile(Thing pond, Picture kind, Vector2 place, float width, Random random) : base(pond, Pictures.Blossom, place.X, place.Y, width, order: 1)
    {
        (Kind, home, phase, IsVisible) = (kind, place, 6 * random.NextSingle(), false);
        leaf = new(pond, Pictures.Pad, place.X, place.Y - 0.08f * width, 1.2f * width) { IsFixed = true, IsVisible = false, Turn = random.Next(360) };
        var food = new Image(this, kind, width: kind.WidthIn(0.68f * width)) { LetsPressesThrough = true };
        var (low, high) = food.Outline();
        food.Position = -(low + high) / 2;
    }

    public Picture Kind { get; }
    public Water Water { get; init; }
    /// <summary>It only peeps out from under its leaf.</summary>
    public bool Hides
    {
        get;
        init => (field, leaf.Order, leaf.LetsPressesThrough) = (value, value ? 2 : 0, value);
    }
    public bool IsAfloat { get; set; }

    /// <summary>A place on a ring, once round from 0 to 1.</summary>
    public static Vector2 Whirl(float ring, float part) => middle + ring * round * new Vector2(MathF.Cos(MathF.Tau * part), MathF.Sin(MathF.Tau * part));

    /// <summary>Where the water has carried it by then. Two rings turn against each other.</summary>
    Vector2 SpotAt(float time)
    {
        if (Water == Water.Still) return home;
        if (Water == Water.Waves) return home + new Vector2(0, 45 * MathF.Sin(1.6f * time + 0.006f * home.X));
        if (Water == Water.Current) return home + new Vector2(35 + 35 * MathF.Sin(0.8f * time + 0.005f * home.Y), 0);
        var way = (home - middle) / round;
        return middle + round * Vector2.Transform(way, Matrix3x2.CreateRotation((way.Length() > 0.8f ? 0.16f : -0.25f) * time));
    }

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
        await JumpTo(SpotAt(Scene.Clock.Now + 0.6f), 260, 0.6f);
        Play(Effects.Bubble);
        IsAfloat = true;
        await leaf.Squash();
    }

    protected override void Advance(float seconds)
    {
        var (now, spot) = (Scene.Clock.Now, SpotAt(Scene.Clock.Now));
        leaf.Turn += seconds * 5 * MathF.Sin(now + phase);
        leaf.Position = spot - new Vector2(0, (Hides ? 0.27f : 0.08f) * Width);
        if (IsAfloat) Position = spot + new Vector2(0, Hides ? 0.34f * Width : 0);
    }
}
