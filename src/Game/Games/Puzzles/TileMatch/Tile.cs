namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>What the leaves do on it.</summary>
public enum Water { Still, Waves, Current, Whirl }

/// <summary>A picture on a water lily. It rocks on its leaf until the frog fetches it.</summary>
public sealed class Tile : Image
{
    /// <summary>A small cake with cream: the fruit lies on it.</summary>
    public static readonly Picture Tart = new Collage("tart", new(400, 400),
        (Sweets.CookieRound, 0, 0, 400), (Sweets.CreamRosettePink.Recoloured(Palette.Pink, Palette.White), 0, 0, 330));
    /// <summary>Of the two whirlpools on which all of them float, one on each side of the frog.</summary>
    static readonly Vector2 middle = new(640, 0), round = new(195, 270);
    readonly Image leaf, light;
    readonly float home, phase;                      // home: once round its whirlpool from 0 to 1
    readonly int side;
    float drift;                                     // seconds that the water has carried it
    float called = float.PositiveInfinity;           // since then

    /// <param name="place">One after the other on either side, from 0.</param>
    /// <param name="many">So many there are.</param>
    public Tile(Thing pond, Picture kind, int place, int many, Random random) : base(pond, Tart, width: MathF.Min(210, 2480f / (many + 1)), order: 1)
    {
        (Kind, side, home, phase, IsVisible) = (kind, 2 * (place % 2) - 1, place / 2 / (float)((many + 1 - place % 2) / 2), 6 * random.NextSingle(), false);
        var width = Width;
        leaf = new(pond, Pictures.Pad, width: 1.2f * width) { IsFixed = true, IsVisible = false, Turn = random.Next(360) };
        light = new(this, Interface.Glow, width: 2 * width, order: -1) { LetsPressesThrough = true, Opacity = 0 };
        var food = new Image(this, kind, width: kind.WidthIn(0.66f * width)) { LetsPressesThrough = true };
        var (low, high) = food.Outline();
        food.Position = -(low + high) / 2;
    }

    public Picture Kind { get; }
    public Water Water { get; init; }
    /// <summary>It only peeps out from under its leaf.</summary>
    public bool Hides
    {
        get;
        init => (field, leaf.LetsPressesThrough) = (value, value);
    }
    public bool IsAfloat { get; set; }
    /// <summary>So long the child may look for it by itself.</summary>
    public float Patience { get; init; }
    /// <summary>While some are being collected the water is calm: none of them drifts away under a finger.</summary>
    public bool IsCalm { get; set; }

    /// <summary>It belongs to those that are being collected, and shines like a lantern until the tongue has it.</summary>
    public void Call(bool isMeant) => called = isMeant ? Scene.Clock.Now : float.PositiveInfinity;

    /// <summary>Where the water has carried it by then.</summary>
    Vector2 SpotAt(float time)
    {
        var way = MathF.Tau * (home + Water switch { Water.Whirl => 0.018f * time, Water.Current => 0.06f * MathF.Sin(0.6f * time), _ => 0 });
        var (y, x) = MathF.SinCos(way - 0.13f * MathF.Sin(2 * way));         // everywhere equally far from each other
        return middle * new Vector2(side, 1) + round * new Vector2(side * x, y) * (Water == Water.Waves ? 0.97f + 0.05f * MathF.Sin(1.6f * time + 3 * way) : 1);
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
        await JumpTo(SpotAt(drift + 0.6f), 260, 0.6f);
        Play(Effects.Bubble);
        IsAfloat = true;
        await leaf.Squash();
    }

    protected override void Advance(float seconds)
    {
        const float calm = 0.12f;
        drift += seconds * (IsCalm ? calm : 1);
        var (now, spot) = (Scene.Clock.Now, SpotAt(drift));
        leaf.Turn += seconds * 5 * MathF.Sin(now + phase);
        light.Opacity = float.Lerp(light.Opacity, now >= called + Patience && IsAfloat ? 1 : 0, Ease.Follow(8 * seconds));
        leaf.Order = !IsAfloat ? Layers.Friends - 1 : Hides ? 2 : 0;          // an empty one is no hat
        leaf.Position = spot - new Vector2(0, (Hides ? 0.27f : 0.08f) * Width);
        if (IsAfloat) Position = spot + new Vector2(0, Hides ? 0.34f * Width : 0);
    }
}
