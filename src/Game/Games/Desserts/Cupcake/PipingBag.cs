namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Hangs over the cupcake and winds cream onto it, coil by coil: each is smaller than the one below.</summary>
sealed class PipingBag : Image
{
    const int Coils = 3;
    const float Wide = 190, Away = 900;

    public PipingBag(Panel panel) : base(panel, Look(Palette.Pink), width: Wide, order: Layers.Controls) => IsVisible = false;

    /// <summary>Of its cream.</summary>
    public Palette Colour { get; private set; } = Palette.Pink;

    /// <summary>What it looks like with this in it: on a tray, say.</summary>
    public static Picture Look(Palette colour) => Vessels.PipingBagPink.Recoloured(Palette.Pink, colour);

    /// <summary>Full of this, it comes down to where a swirl begins.</summary>
    /// <param name="foot">A place of the scene.</param>
    public async Task Come(Palette colour, Vector2 foot)
    {
        var place = Above(foot);
        (Colour, Picture) = (colour, Look(colour));
        if (!IsVisible) (IsVisible, Position) = (true, place + new Vector2(0, Away));
        Play(Effects.WhooshIn);
        await MoveTo(place, 0.35f, ease: Ease.Back);
    }

    public async Task Go()
    {
        Play(Effects.WhooshOut);
        await MoveTo(Position + new Vector2(0, Away), 0.3f, ease: Ease.In);
        IsVisible = false;
    }

    /// <summary>So much of the swirl is there now, from 0 to 1. Whether that is one more coil.</summary>
    public bool Wind(Image swirl, float part)
    {
        var (y, x) = MathF.SinCos(part * Coils * MathF.Tau);
        Position = Above(swirl.ToScene(0.36f * swirl.Width * (1 - part) * x, swirl.Height * (part - 0.5f + 0.1f * (1 - part) * y)));
        var isNew = swirl.Fill == 0 || (int)(Coils * part) > (int)(Coils * swirl.Fill);
        swirl.Fill = part;
        if (isNew) Play(Effects.SqueezeBottle, speed: 1 + 0.4f * part);
        return isNew;
    }

    Vector2 Above(Vector2 place) => Parent!.ToLocal(place) + new Vector2(0, 0.48f * Height);
}
