namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Carries a paper cup in the colour that the child gives it.</summary>
sealed class Wagon : Thing
{
    public const float Wide = 178;
    readonly Image back, front, batter, muffin, bed;

    public Wagon(Thing train, float x) : base(train, x, order: 1)
    {
        back = Part(Sweets.CupcakeCaseWhiteBack, 0);
        batter = Part(Sweets.CupcakeSpongeRaw, 1);
        muffin = Part(Sweets.CupcakeSpongeBaked, 1);
        front = Part(Sweets.CupcakeCaseWhiteFront, 2);
        (batter.Opacity, muffin.Opacity) = (0, 0);
        Wear(Colour);
        bed = new(this, Pictures.Wagon, 0, -66, Wide, order: 3);

        Image Part(Picture picture, int order) => new(this, picture, 0, 56, 205, order);
    }

    public override Vector2 Extent => new(Wide / 2, 110);
    public bool IsPainted { get; private set; }
    public bool IsFull => batter.Opacity > 0;
    public Palette Colour { get; private set; } = Palette.Steel;      // tin foil

    public void Paint(Palette colour)
    {
        IsPainted = true;
        Wear(colour);
        Scene.Speaker.Play(Effects.Squeak);
        this.Squash();
    }

    void Wear(Palette colour)
    {
        Colour = colour;
        (back.Picture, front.Picture) = (Sweets.CupcakeCaseWhiteBack.Recoloured(Palette.White, colour), Sweets.CupcakeCaseWhiteFront.Recoloured(Palette.White, colour));
    }

    public async Task Fill()
    {
        await batter.FadeTo(1, 0.3f);
        await bed.Squash(0.15f);
    }

    /// <summary>Whether its cup is on it.</summary>
    public bool IsLoaded
    {
        get => back.IsVisible;
        set => back.IsVisible = muffin.IsVisible = front.IsVisible = value;
    }

    /// <summary>What is in it rises.</summary>
    public async Task Bake(float seconds)
    {
        Alongside(batter.FadeTo(0, seconds));
        await muffin.FadeTo(1, seconds);
    }
}
