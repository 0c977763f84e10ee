namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>One of the jewels in the box: a cat cast in chocolate, and what it wears on its head.</summary>
public sealed class Bonbon : Thing
{
    const float Wide = 235;
    readonly Image body;

    public Bonbon(Item box, float x, float y, int order) : base(box, x, y, order)
    {
        body = new(this, Pictures.Bonbon, width: Wide) { IsVisible = false };
        Icing = new(body, 0, 0, Wide);
        Cream = new(body, 0, 68, 88, order: 2);
        Fruit = new(body, 0, 98, 64, order: 3);
    }

    public override Vector2 Extent => new(Wide / 2);
    public Layer Icing { get; }
    public Layer Cream { get; }
    public Layer Fruit { get; }

    /// <summary>Another one like it, cast in this.</summary>
    public Picture PortraitIn(Chocolate chocolate, float size)
    {
        var own = body.Picture;
        body.Picture = chocolate.Of(Pictures.Bonbon);
        var portrait = this.Portrait(size);
        body.Picture = own;
        return portrait;
    }

    /// <summary>Out of its mould and onto the velvet.</summary>
    public async Task JumpOutOf(Mould mould, Chocolate chocolate)
    {
        var home = body.Position;
        (body.Picture, body.IsVisible, body.Position, body.Scale) = (chocolate.Of(Pictures.Bonbon), true, body.Parent!.ToLocal(mould.Place), new(0.5f));
        mould.Filling!.IsVisible = false;
        mould.Play(Effects.Pop);
        body.ScaleTo(1, 0.5f);
        await body.JumpTo(home, 220, 0.5f);
        mould.Play(Effects.DropSoft);
        await body.Squash(0.2f);
    }
}
