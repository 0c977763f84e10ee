namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Sauce that runs wherever the spoon is held, thick and shining.</summary>
sealed class FingerPaint
{
    const float Puddle = 0.22f, Round = 110, Turns = 5, Reach = 270, Near = 0.25f;
    readonly PizzaPie pie;
    readonly Item spoon;
    readonly Smear[] layers;
    Vector2 tip;                                     // of the spoon, from the middle of the pizza
    int spoonfuls;

    // The dark rim of the lower one lets the upper one look thick.
    public FingerPaint(PizzaPie pie, Item spoon) =>
        (this.pie, this.spoon, layers) = (pie, spoon, [pie.Stroke(176, Palette.Red.Shade, order: 2), pie.Stroke(150, Palette.White.Light, order: 2)]);

    /// <summary>One more spoonful makes the puddle in the middle larger.</summary>
    public async Task Fall()
    {
        if (spoonfuls++ == 0) (pie.Sauce.IsVisible, pie.Sauce.Scale) = (true, new(0.05f));
        await pie.Sauce.ScaleTo(Puddle * spoonfuls, 0.4f, ease: Ease.Back);
    }

    /// <summary>The spoon goes round and round where the finger is, and from the puddle on all gets its sauce.</summary>
    /// <param name="part">How much of the dough is covered.</param>
    public void Spread(float part)
    {
        var (sin, cos) = MathF.SinCos(part * Turns * 2 * MathF.PI);
        var goal = pie.ToLocal(pie.Scene.Loop.Pointer.Place) + Round * new Vector2(cos, sin);
        tip = Vector2.Lerp(tip, goal * MathF.Min(1, Reach / MathF.Max(1, goal.Length())), Near);
        foreach (var layer in layers) layer.Touch(pie.ToScene(tip));
        spoon.Position = spoon.Parent!.ToLocal(pie.ToScene(tip)) + new Vector2(0, 0.4f * spoon.Height);
        pie.Sauce.Scale = new(float.Lerp(spoonfuls * Puddle, 1, part));
    }

    /// <summary>It lies smoothly everywhere.</summary>
    public void Dry()
    {
        foreach (var layer in layers) layer.Remove();
    }
}
