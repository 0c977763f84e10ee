namespace Pipkin.Kit;

/// <summary>Takes back what is no longer wanted: its lid opens, it swallows, and is glad.</summary>
public sealed class Bin : Thing
{
    readonly Image body;

    public Bin(Thing parent, float x, float y, float width = 190) : base(parent, x, y, order: Layers.Controls - 2)
    {
        _ = new Image(this, Interface.Shadow, 0, -width * 0.55f, width) { LetsPressesThrough = true };
        body = new(this, Appliances.DustbinClosed, width: width);
    }

    public override Vector2 Extent => body.Extent;

    public async Task Swallow(Thing thing)
    {
        body.Picture = Appliances.DustbinOpen;
        Scene.Speaker.Play(Effects.Switch);
        Alongside(thing.ScaleTo(0.1f, 0.25f));
        await thing.MoveToPlace(ToScene(0, body.Height * 0.2f), 0.25f, ease: Ease.In);
        thing.Remove();
        body.Picture = Appliances.DustbinClosed;
        Scene.Speaker.Play(Effects.Gulp);
        await this.Squash(0.15f);
    }
}
