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
    public PaperCup Cup { get; private set; }
    public bool IsPainted => Cup.Colour != Palette.Steel;
    /// <summary>How many drops have fallen on it, or are on their way.</summary>
    public int Drops { get; set; }
    public bool IsLoaded => Cup.Parent == this;

    public void Paint(Palette colour)
    {
        Cup.Colour = colour;
        Play(Effects.Squeak);
        Squash();
    }

    /// <summary>For a party it has cream and a cherry on, too. Instead of what was eaten another one has come.</summary>
    public void Garnish()
    {
        if (!IsLoaded) Cup = new(this, 0, High, Size) { Colour = Cup.Colour, Baked = Pictures.MuffinTop };
        Alongside(Cup.Rise(0));
        _ = new Image(Cup, Sweets.CupcakeCreamPink.Recoloured(Palette.Pink, Cup.Colour), width: Size, order: 5);
        _ = new Image(Cup, Sweets.Cherry, 0, 0.5f * Size, 0.33f * Size, order: 6);
    }

    /// <summary>Its cup comes back, however fast it is rolling.</summary>
    public Task Load()
    {
        Cup.PutOn(this);
        Cup.Order = 1;
        Cup.ScaleTo(1, 0.4f);
        return Cup.JumpTo(new(0, High), 200, 0.4f);
    }
}
