namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Sauce that runs wherever the spoon is held, thick and shining.</summary>
sealed class FingerPaint
{
    const float Widest = 210, Turns = 7;
    readonly PizzaPie pie;
    readonly Spoon spoon;
    readonly Smear[] layers;

    public FingerPaint(PizzaPie pie, Spoon spoon)
    {
        (this.pie, this.spoon, layers) = (pie, spoon, [Layer(176, Palette.Red.Shade), Layer(150, Palette.White.Light)]);

        // The dark rim of the lower one lets the upper one look thick.
        Smear Layer(float thickness, SkiaSharp.SKColor tint)
        {
            var layer = new Smear(pie, thickness: thickness, order: 2) { LetsPressesThrough = true };
            _ = new Image(layer, pie.Sauce.Picture, width: PizzaPie.Wide) { Tint = tint };
            return layer;
        }
    }

    /// <summary>The puddle under the spoon grows, round and round, and runs to the middle.</summary>
    /// <param name="part">How much of the spoonful has run out.</param>
    public void Run(float part)
    {
        var angle = part * Turns * 2 * MathF.PI;
        var tip = pie.ToLocal(spoon.ToScene(0, -0.4f * spoon.Height));
        foreach (var layer in layers) layer.Touch(pie.ToScene((1 - 0.6f * part) * tip + Widest * part * new Vector2(MathF.Cos(angle), MathF.Sin(angle))));
    }

    /// <summary>What is still bare gets its sauce too.</summary>
    public async Task Fill()
    {
        (pie.Sauce.IsVisible, pie.Sauce.Opacity) = (true, 0);
        await pie.Sauce.FadeTo(1, 0.5f);
        foreach (var layer in layers) layer.Remove();
    }
}
