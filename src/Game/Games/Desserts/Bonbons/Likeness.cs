namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>In liquid chocolate everybody stands on the head, and whoever does that stands on the feet.</summary>
sealed class Likeness : Mask
{
    readonly Character somebody;
    readonly Image face;

    /// <param name="surface">Its shape, in register with what the chocolate is in.</param>
    public Likeness(Thing on, Picture surface, float width, Vector2 middle, Character somebody) : base(on, surface, width: width, order: Layers.Above)
    {
        (this.somebody, LetsPressesThrough, Opacity) = (somebody, true, 0);
        face = new(new Thing(this, middle.X, middle.Y) { Scale = new(1, 0.42f) }, Faces.Cat.Happy, width: 0.55f * width) { LetsPressesThrough = true };
        FadeTo(0.85f, 0.4f, delay: 0.3f);
    }

    /// <summary>Rings run over it from where it was touched.</summary>
    public Task Ripple(Picture ring) => InARow(Enumerable.Range(0, 3), 0.25f, async _ =>
    {
        var wave = new Image(this, ring, 0, 0.2f * Width, 0.3f * Width, order: 1) { Scale = new(0.2f) };
        wave.FadeTo(0, 1.2f, ease: Ease.In);
        await wave.ScaleTo(4, 1.2f).AndGone();
    });

    protected override void Advance(float seconds) => face.Turn = 180 - somebody.Turn;
}
