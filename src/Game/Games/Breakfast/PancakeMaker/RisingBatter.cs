namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>It comes out of the top of an oven, and lifts whoever leans on that.</summary>
sealed class RisingBatter : Thing
{
    const float Wide = 500, Counter = -62;           // where paws lie otherwise
    readonly Image batter;
    readonly Character dog;
    readonly float top;
    Spring height;

    public RisingBatter(Panel panel, Character dog, float x, float top) : base(panel, x, top - 30)
    {
        (this.dog, this.top) = (dog, top);
        batter = new(this, Pictures.BatterTower, width: Wide, order: -1) { LetsPressesThrough = true };
    }

    /// <summary>How far it has risen: 1 is all the way up.</summary>
    public float Part { set => height.Aim = value; }
    public bool IsDown => height.Aim == 0 && height.Value < 0.03f;

    protected override void Advance(float seconds)
    {
        if (!IsShown) return;
        height.Pull(60, 9, seconds);
        var part = MathF.Max(0, height.Value);
        (batter.Scale, batter.Position) = (new(0.7f + 0.3f * part, 0.6f * part), new(0, 0.28f * part * batter.Height));
        dog.Aloft = top - Counter + 0.42f * part * batter.Height;
    }
}
