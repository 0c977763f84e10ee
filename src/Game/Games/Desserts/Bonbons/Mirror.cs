namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>The surface of melted chocolate: somebody who leans over it from behind sees herself in it.</summary>
sealed class Mirror : Thing
{
    const float Flat = 0.55f, Edge = 0.25f;          // how far behind its middle the surface begins, as a part of the bowl's width
    readonly Vessel bowl;
    readonly Character somebody;

    public Mirror(Vessel bowl, Character somebody, Faces faces) : base(bowl.Inside, order: 1000)
    {
        (this.bowl, this.somebody, Opacity, LetsPressesThrough) = (bowl, somebody, 0, true);
        Image = new(new Mask(this, Pictures.Mirror, width: bowl.Width), faces, 0, 0, 2 * somebody.Extent.X);
    }

    /// <summary>She does as the one before the mirror does.</summary>
    public Character Image { get; }

    protected override void Advance(float seconds)
    {
        var edge = new Vector2(0, Edge * bowl.Width);
        Image.Position = edge + (ToLocal(somebody.Place) - edge) * new Vector2(1, -Flat);
        Image.Scale = somebody.ScaleInScene / ScaleInScene * new Vector2(1, -Flat);
    }
}
