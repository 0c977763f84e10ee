namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Hangs from the circus roof, with somebody or something in it, and never stands still.</summary>
sealed class Swing : Thing
{
    const float Roof = 1000, Far = 2.5f, Pace = 1.7f;
    readonly float x, late;

    /// <param name="wide">What hangs on its two ropes, and how low.</param>
    /// <param name="late">By how much later than others it swings.</param>
    public Swing(Game game, float x, float wide, float low, float late = 0) : base(game, x, order: 1)
    {
        (this.x, this.late, IsFixed) = (x, late, true);
        foreach (var side in (float[])[-1, 1])
            new Band(this, Palette.Berry, 24, order: -20) { LetsPressesThrough = true }.Lie(new(0, Roof), new(side * wide / 4, (Roof + low) / 2), new(side * wide / 2, low));
    }

    /// <summary>What hangs there is meant.</summary>
    public override Vector2 Extent => new(300);
    protected override bool Shows(Vector2 local, float margin) => false;

    /// <summary>So high in the scene.</summary>
    public void Take(Thing what, float height, float size)
    {
        what.PutOn(this, 0, height);
        (what.IsVisible, what.Scale, what.Turn, what.Order) = (true, new(size), 0, 0);
    }

    protected override void Advance(float seconds)
    {
        Turn = Far * MathF.Sin(Pace * Scene.Clock.Now - late);
        var (across, down) = MathF.SinCos(float.DegreesToRadians(Turn));
        Position = new(x + Roof * across, Roof - Roof * down);
    }
}
