namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Winds cream onto the cupcake, coil by coil: each is smaller than the one below.</summary>
sealed class PipingBag(Panel panel) : Piper(panel, Vessels.PipingBagPink, 190)
{
    const int Coils = 3;

    /// <summary>What it looks like with this in it: on a tray, say.</summary>
    public static Picture Look(Palette colour) => Vessels.PipingBagPink.Recoloured(Palette.Pink, colour);

    protected override Vector2 Mouth => new(0, -0.48f * Height);

    public override bool Pipe(Image layer, float part)
    {
        var (y, x) = MathF.SinCos(part * Coils * MathF.Tau);
        Position = Parent!.ToLocal(layer.ToScene(0.36f * layer.Width * (1 - part) * x, layer.Height * (part - 0.5f + 0.1f * (1 - part) * y))) - Mouth;
        var isNew = layer.Fill == 0 || (int)(Coils * part) > (int)(Coils * layer.Fill);
        layer.Fill = part;
        if (isNew) Play(Effects.SqueezeBottle, speed: 1 + 0.4f * part);
        return isNew;
    }
}
