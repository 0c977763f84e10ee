namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Sauce that runs wherever the spoon is held, thick and shining.</summary>
sealed class FingerPaint
{
    const float Puddle = 0.3f, Round = 110, Turns = 5, Reach = 270, Near = 0.25f;
    readonly PizzaPie pie;
    readonly Item spoon;
    readonly Smear[] layers;
    readonly List<Thing> stains;
    Vector2 tip;                                     // of the spoon, from the middle of the pizza

    public FingerPaint(PizzaPie pie, Item spoon)
    {
        (this.pie, this.spoon) = (pie, spoon);
        layers = [.. ((float[])[176, 150]).Select(thick => new Smear(pie, thickness: thick, order: 2) { LetsPressesThrough = true })];
        foreach (var layer in layers) _ = new Image(layer, pie.Sauce.Picture, width: PizzaPie.Wide) { Tint = layer == layers[0] ? Palette.Red.Shade : Palette.White.Light };
        stains = [.. layers];
    }

    /// <summary>A spoonful is poured where the child has brought it.</summary>
    public Task Takes(Spoon spoon)
    {
        var finger = pie.Scene.Loop.Pointer.Place;
        tip = pie.ToLocal(pie.Base.NearestPlace(pie.Base.Covers(finger) ? finger : pie.Base.FreePlace(pie.Scene.Loop.Random), inside: 120));
        var puddle = new Image(pie, pie.Sauce.Picture, tip.X, tip.Y, Puddle * PizzaPie.Wide, order: 2) { Scale = default, LetsPressesThrough = true };
        stains.Add(puddle);
        return spoon.Empty(puddle, async () => await puddle.ScaleTo(1, 0.4f, ease: Ease.Back));
    }

    /// <summary>The spoon goes round and round where the finger is, and from the puddles on all gets its sauce.</summary>
    /// <param name="part">How much of the dough is covered.</param>
    public void Spread(float part)
    {
        var (sin, cos) = MathF.SinCos(part * Turns * 2 * MathF.PI);
        var goal = pie.ToLocal(pie.Scene.Loop.Pointer.Place) + Round * new Vector2(cos, sin);
        tip = Vector2.Lerp(tip, goal * MathF.Min(1, Reach / MathF.Max(1, goal.Length())), Near);
        foreach (var layer in layers) layer.Touch(pie.ToScene(tip));
        spoon.Position = spoon.Parent!.ToLocal(pie.ToScene(tip)) + new Vector2(0, 0.4f * spoon.Height);
        (pie.Sauce.IsVisible, pie.Sauce.Scale) = (true, new(part));
    }

    /// <summary>It lies smoothly everywhere.</summary>
    public void Dry() => stains.ForEach(static stain => stain.Remove());
}
