namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>A paper case on the plate, and the bonbon that jumps into it.</summary>
public sealed class Bonbon : Thing
{
    const float Wide = 215;
    readonly Image body;

    public Bonbon(Item plate, Palette paper, float x, float y, int order) : base(plate, x, y, order)
    {
        _ = new Image(this, Pictures.PaperCaseBack.Recoloured(Palette.Pink, paper), width: Wide, order: -1) { LetsPressesThrough = true };
        body = new(this, Pictures.Bonbon, width: Wide) { IsVisible = false };
        _ = new Image(this, Pictures.PaperCase.Recoloured(Palette.Pink, paper), width: Wide, order: 1) { LetsPressesThrough = true };
        Icing = new(body, 0, 0, Wide);
        Cream = new(body, 0, 76, 120, order: 2);
        Fruit = new(body, 0, 124, 88, order: 3);
    }

    public override Vector2 Extent => new(Wide / 2);
    public Layer Icing { get; }
    public Layer Cream { get; }
    public Layer Fruit { get; }

    /// <summary>Out of its mould and into its paper case.</summary>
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
