namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Carries a paper cup in the colour that the child gives it.</summary>
sealed class Wagon : Thing
{
    public const float Wide = 178;
    const float High = 56, Size = 205;               // of its cup

    public Wagon(Thing train, float x) : base(train, x, order: 1)
    {
        Cup = new(this, 0, High, Size) { Colour = Palette.Steel, Baked = Pictures.MuffinTop };         // tin foil
        _ = new Image(this, Pictures.Wagon, 0, -66, Wide, order: 3);
    }

    public override Vector2 Extent => new(Wide / 2, 110);
    public PaperCup Cup { get; }
    public bool IsPainted => Cup.Colour != Palette.Steel;
    /// <summary>How many drops have fallen on it, or are on their way.</summary>
    public int Drops { get; set; }

    /// <summary>Fresh from the oven.</summary>
    public void Steam() => _ = new Particles(this, Sprays.Steam, 0, 130, order: -1) { Flows = true };

    public void Paint(Palette colour)
    {
        Cup.Colour = colour;
        Play(Effects.Squeak);
        Squash();
    }
}
