namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>The surface of melted chocolate: somebody who leans over it from behind sees herself in it.</summary>
sealed class Mirror : Thing
{
    const float Flat = 0.47f, Edge = 0.25f;          // how far behind its middle the surface begins, as a part of the bowl's width
    readonly Vessel bowl;
    readonly Character somebody;
    readonly Mask surface;
    readonly Image reflection;

    public Mirror(Vessel bowl, Character somebody) : base(bowl.Inside, order: Layers.Above)
    {
        (this.bowl, this.somebody, Opacity, LetsPressesThrough) = (bowl, somebody, 0, true);
        surface = new(this, Pictures.Mirror, width: bowl.Width);
        reflection = new(surface, Pictures.Reflection, width: 2 * somebody.Extent.X);
        _ = new Image(surface, Pictures.Shine, width: bowl.Width, order: 2);
    }

    /// <summary>Ears are seen in it, in its own colour.</summary>
    public Motion Shine(Chocolate chocolate)
    {
        reflection.Picture = chocolate.Of(Pictures.Reflection);
        return FadeTo(1, 1);
    }

    /// <summary>Rings run over it from where it was touched.</summary>
    public Task Ripple(Picture ring) => InARow(Enumerable.Range(0, 3), 0.25f, _ =>
        Spread(new(surface, ring, 0, 0.2f * bowl.Width, 0.3f * bowl.Width, order: 1) { Scale = new(0.2f) }));

    static async Task Spread(Image ring)
    {
        ring.FadeTo(0, 1.2f, ease: Ease.In);
        await ring.ScaleTo(4, 1.2f).AndGone();
    }

    protected override void Advance(float seconds)
    {
        var edge = new Vector2(0, Edge * bowl.Width);
        reflection.Position = edge + (ToLocal(somebody.Place) - edge) * new Vector2(1, -Flat);
        reflection.Scale = somebody.ScaleInScene / ScaleInScene * new Vector2(1, -Flat);
    }
}
