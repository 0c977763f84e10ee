namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>In liquid chocolate everybody stands on the head, and whoever does that stands on the feet.</summary>
sealed class Likeness : Mask
{
    readonly Character somebody;
    readonly Image face;

    public Likeness(Mould mould, Character somebody) : base(mould, Pictures.Filling, 0, 4, 0.9f * mould.Width, order: 2)
    {
        this.somebody = somebody;
        LetsPressesThrough = true;
        face = new(new Thing(this, 0, -4) { Scale = new(1, 0.42f) }, Faces.Cat.Happy, width: 0.56f * mould.Width) { LetsPressesThrough = true };
        Opacity = 0;
        FadeTo(0.85f, 0.4f, delay: 0.3f);
    }

    protected override void Advance(float seconds) => face.Turn = 180 - somebody.Turn;
}
