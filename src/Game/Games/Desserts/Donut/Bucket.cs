/*
 * Draws a bucket as two pictures, back and front, with room for a donut between them. Dip takes
 * the donut in over the rim, has its caller change it while it is down in the icing, and lifts it
 * out. Afterwards the donut still belongs to the bucket, so whoever calls takes it off again.
 */
namespace Pipkin.Games.Desserts.Donut;

/// <summary>A sand bucket full of icing, in which a donut takes a dip.</summary>
sealed class Bucket : Thing
{
    const float Wide = 430, Surface = 114, Deep = -50;
    readonly Image back, front;
    Particles? drops;

    public Bucket(Thing parent, float x, float y) : base(parent, x, y, order: 6)
    {
        (back, front) = (new(this, Pictures.BucketBack, width: Wide), new(this, Pictures.BucketFront, width: Wide, order: 2));
        IsLoose = true;
        _ = new Shadow(this, front);
    }

    public Palette Colour
    {
        get;
        set
        {
            // The initial pink goes straight to the field and does not run this, so there are no
            // drops until a colour is first assigned.
            field = value;
            (back.Picture, front.Picture) = (Full(Pictures.BucketBack, value), Full(Pictures.BucketFront, value));
            drops?.Remove();
            drops = new(this, Sprays.Spatter(Interface.WaterDrop.Recoloured(Palette.Sky, value)) with { Width = (60, 30), Spread = 150 }, y: Surface, order: 3);
        }
    } = Palette.Pink;

    public override Vector2 Extent => front.Extent;

    /// <summary>What it looks like with this in it.</summary>
    public static Picture Of(Palette colour) =>
        new Collage($"bucket {Array.IndexOf(DonutShape.Colours, colour)}", Full(Pictures.BucketBack, colour), Full(Pictures.BucketFront, colour));

    /// <summary>Feet first. It comes up again over there.</summary>
    /// <param name="coat">Nobody sees it happen.</param>
    public async Task Dip(Thing donut, Action coat)
    {
        // From here on places are the bucket's own: 228 is above the icing at 114, and -50 well
        // below it. Order 1 keeps the donut behind the front, which has 2.
        donut.PutOn(this);
        (donut.Order, donut.IsOnTop) = (1, false);
        Play(Effects.Whee);
        donut.ScaleTo(0.66f, 0.35f);
        await donut.JumpTo(new(0, 2 * Surface), 160, 0.35f);
        await donut.MoveTo(0, Deep, 0.15f, ease: Ease.In);
        Splash();
        coat();
        await After(0.25f);
        Splash();
        await donut.MoveTo(0, 2 * Surface, 0.15f);
    }

    void Splash()
    {
        Play(Effects.Splash);
        drops?.Burst(14);
        Squash(0.15f);
    }

    static Picture Full(Drawing bucket, Palette colour) => bucket.Recoloured(Palette.Pink, colour);
}
