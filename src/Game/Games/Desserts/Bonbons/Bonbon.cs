namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>A cat cast in chocolate, and her make-up: sauce on her lips and eyelids, cream on her cheeks, and a crown of fruit.</summary>
public sealed class Bonbon : Thing
{
    static readonly (float X, float Y, float Size)[] cheeks = [(-112, -50, 84), (112, -50, 84)], crown = [(-64, 74, 66), (64, 74, 66), (0, 88, 90)];
    readonly Image body;
    readonly float size;                             // that it has in the box

    public Bonbon(Thing on, float x, float y, int order, float size = 1, float wide = 200) : base(on, x, y, order)
    {
        (this.size, Scale) = (size, new(size));
        body = new(this, Pictures.Bonbon, width: wide) { IsVisible = false };
        MakeUp = [.. Enumerable.Range(1, 3).Select(layer => new Layer(body, 0, 0, wide, layer) { LetsPressesThrough = true })];
    }

    public override Vector2 Extent => body.Extent;
    float Frame => 1.3f * body.Width;                // with its crown
    /// <summary>Whether it is there, and not only about to come.</summary>
    public bool IsWhole => Scale.X == size;
    internal Layer[] MakeUp { get; }

    internal static Picture Powdered(Picture cream) => Worn(cream, cheeks);
    internal static Picture Crowned(Picture fruit) => Worn(fruit, crown);
    // In register with all the rest.
    static Collage Worn(Picture one, (float X, float Y, float Size)[] places) =>
        new($"{one.Name} worn", Pictures.Bonbon.Size, [.. places.Select(place => (one, place.X, place.Y, one.WidthIn(place.Size)))]);

    public void CastIn(Chocolate chocolate) => (body.Picture, body.IsVisible) = (chocolate.Of(Pictures.Bonbon), true);

    /// <summary>Whatever the other one wears.</summary>
    public void MakeUpLike(Bonbon other)
    {
        foreach (var (own, worn) in MakeUp.Zip(other.MakeUp))
            if (worn.IsVisible) own.Keep(worn.Picture);
    }

    /// <summary>All of it goes to somebody's mouth, and below the velvet there is one more, of another chocolate.</summary>
    public Image GiveAway(Chocolate next)
    {
        var gone = new Image(Scene, this.Portrait(Frame), Place.X, Place.Y, Frame * ScaleInScene.X, Layers.Controls - 4) { LetsPressesThrough = true };
        CastIn(next);
        Scale = Vector2.Zero;
        ScaleTo(size, 0.3f, delay: 0.35f, ease: Ease.Back);
        return gone;
    }

    /// <summary>Out of its mould, and larger and larger.</summary>
    public async Task JumpOutOf(Mould mould, Chocolate chocolate)
    {
        var home = Position;
        CastIn(chocolate);
        (Position, Scale) = (Parent!.ToLocal(mould.Place), new(0.15f));
        mould.Filling!.IsVisible = false;
        mould.Play(Effects.Pop);
        ScaleTo(size, 0.7f, ease: Ease.Back);
        await JumpTo(home, 160, 0.6f);
        mould.Play(Effects.DropSoft);
        await Squash(0.1f);
    }
}
