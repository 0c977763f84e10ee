namespace Pipkin.Kit;

/// <summary>Takes back what is no longer wanted: its lid opens, it swallows, and is glad.</summary>
public sealed class Bin : Thing
{
    readonly Image body;
    readonly Particles breath;

    public Bin(Thing parent, float x, float y, float width = 190) : base(parent, x, y, order: Layers.Controls - 2)
    {
        body = new(this, Appliances.DustbinClosed, width: width);
        _ = new Shadow(this, body);
        breath = new(this, Sprays.Suds with { Speed = (150, 400), Area = new(0.25f * width, 10) }, 0, 0.3f * width, order: 1);
    }

    /// <summary>While its mouth is shut, and while it isn't.</summary>
    public (Picture Shut, Picture Open) Looks
    {
        get;
        init => (field, body.Picture) = (value, value.Shut);
    } = (Appliances.DustbinClosed, Appliances.DustbinOpen);

    public override Vector2 Extent => body.Extent;

    /// <summary>Touched, it burps, and shows what it is for.</summary>
    public async Task Snap()
    {
        body.Picture = Looks.Open;
        Play(Effects.Burp);
        breath.Burst(9);
        await Hop(45, 0.5f);
        body.Picture = Looks.Shut;
        Play(Effects.Switch);
        await Squash(0.15f);
    }

    public async Task Swallow(Thing thing)
    {
        body.Picture = Looks.Open;
        Play(Effects.Switch);
        thing.ScaleTo(0.1f, 0.25f);
        await thing.MoveToPlace(ToScene(0, body.Height * 0.2f), 0.25f, ease: Ease.In).AndGone();
        body.Picture = Looks.Shut;
        Play(Effects.Gulp);
        await Squash(0.15f);
    }
}
