namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Comes down over the cupcake with what the child has chosen, and goes up again.</summary>
abstract class Piper : Image
{
    const float Away = 900;
    readonly Drawing look;

    /// <param name="look">In pink.</param>
    protected Piper(Panel panel, Drawing look, float width) : base(panel, look, width: width, order: Layers.Controls) => (this.look, IsVisible) = (look, false);

    /// <summary>Of what it gives.</summary>
    public Palette Colour { get; private set; } = Palette.Pink;
    /// <summary>The place where that comes out, seen from its middle.</summary>
    protected abstract Vector2 Mouth { get; }

    /// <summary>Full of this, it comes down to where the child needs it.</summary>
    /// <param name="foot">A place of the scene.</param>
    public virtual async Task Come(Palette colour, Vector2 foot)
    {
        var place = Parent!.ToLocal(foot) - Mouth;
        (Colour, Picture) = (colour, look.Recoloured(Palette.Pink, colour));
        if (!IsVisible) (IsVisible, Position) = (true, place + new Vector2(0, Away));
        Play(Effects.WhooshIn);
        await MoveTo(place, 0.35f, ease: Ease.Back);
    }

    /// <summary>So much of the layer is there now, from 0 to 1. Whether that is one more note.</summary>
    public abstract bool Pipe(Image layer, float part);

    public virtual async Task Go()
    {
        Play(Effects.WhooshOut);
        await MoveTo(Position + new Vector2(0, Away), 0.3f, ease: Ease.In);
        IsVisible = false;
    }
}
