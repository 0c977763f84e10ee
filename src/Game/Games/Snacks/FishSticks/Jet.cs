namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Water or sauce out of somebody's mouth, in a bow up to its tip.</summary>
sealed class Jet : Thing
{
    const float High = 190;
    readonly Vector2 mouth;
    readonly Band water;

    public Jet(Panel panel, Vector2 mouth, Palette colour, float thickness) : base(panel, order: 9)
    {
        (this.mouth, LetsPressesThrough) = (mouth, true);
        water = new(this, colour, thickness) { Taper = (0.6f, 1.2f), LetsPressesThrough = true };
        Tip = new(this, mouth.X, mouth.Y, order: 1);
    }

    public Thing Tip { get; }

    protected override void Advance(float seconds) => water.Lie(mouth, (mouth + Tip.Position) / 2 + new Vector2(0, High), Tip.Position);
}
