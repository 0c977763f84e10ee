namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Ketchup that runs out of a bottle as long as the child holds it over the pizza.</summary>
sealed class KetchupPen : Thing
{
    const float Enough = 700;                        // shorter than that, it was only carried there
    readonly Item bottle;
    readonly PizzaPie pie;
    readonly Smear[] lines;
    readonly Noise noise;
    Vector2? last;
    float drawn;

    public KetchupPen(PizzaPie pie, Item bottle) : base(bottle)
    {
        (this.pie, this.bottle, noise) = (pie, bottle, new(bottle, Loops.Stir));
        lines = [pie.Stroke(50, Palette.Red.Shade, order: 30), pie.Stroke(34, Palette.White.Light, order: 30)];
    }

    /// <summary>The child has let go. A line that was only begun is wiped off.</summary>
    /// <returns>Whether there is a drawing.</returns>
    public bool Finish()
    {
        noise.IsOn = false;
        Remove();
        if (drawn >= Enough) return true;
        foreach (var line in lines) line.Remove();
        return false;
    }

    protected override void Advance(float seconds)
    {
        var place = Scene.Loop.Pointer.Place;
        var isDrawing = Scene.Loop.Pointer.Hand == bottle && pie.Base.Covers(place);
        noise.IsOn = isDrawing;
        if (!isDrawing) return;
        foreach (var line in lines) line.Touch(place);
        drawn += Vector2.Distance(last ?? place, place);
        last = place;
    }
}
