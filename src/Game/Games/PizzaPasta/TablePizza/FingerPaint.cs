namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Sauce that runs wherever the spoon is held, wet and shining.</summary>
sealed class FingerPaint : Thing
{
    const float Widest = 150;
    readonly PizzaPie pie;
    readonly Spoon spoon;
    readonly Smear paint;
    Vector2 last;
    float angle, reach;

    public FingerPaint(Panel panel, PizzaPie pie, Spoon spoon) : base(panel)
    {
        (this.pie, this.spoon) = (pie, spoon);
        paint = new(pie, thickness: 150, order: 2) { LetsPressesThrough = true };
        _ = new Image(paint, pie.Sauce.Picture, width: PizzaPie.Wide);
    }

    public bool Runs { get; set; }

    /// <summary>What is still bare gets its sauce too.</summary>
    public async Task Fill()
    {
        (pie.Sauce.IsVisible, pie.Sauce.Opacity) = (true, 0);
        await pie.Sauce.FadeTo(1, 0.5f);
        paint.Remove();
    }

    // Under a spoon that rests the puddle grows.
    protected override void Advance(float seconds)
    {
        if (!Runs) return;
        var tip = paint.ToLocal(spoon.ToScene(0, -0.4f * spoon.Height));
        reach = Vector2.Distance(tip, last) > 4 ? 0 : MathF.Min(Widest, reach + 90 * seconds);
        (last, angle) = (tip, angle + 14 * seconds);
        paint.Touch(paint.ToScene(tip + reach * new Vector2(MathF.Cos(angle), MathF.Sin(angle))));
    }
}
