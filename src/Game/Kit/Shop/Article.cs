namespace Pipkin.Kit;

/// <summary>A piece of goods: it stands on the shelf, goes into the trolley, on the scale, and across the scanner.</summary>
public sealed class Article : Item
{
    const float Large = 210;                         // the largest of them, on a table
    readonly Image barcode;

    /// <param name="foot">How high it stands.</param>
    /// <param name="room">How large the largest of them is there.</param>
    public Article(Thing parent, Goods goods, float x, float foot, float room, int order = 1)
        : base(parent, goods.Picture, x, 0, Large * goods.Size * MathF.Min(1, goods.Picture.Size.X / goods.Picture.Size.Y), order)
    {
        (Goods, Scale) = (goods, new(room / Large));
        Position = new(x, foot + Scale.Y * Height / 2);
        barcode = new(this, Interface.Barcode, 0, -0.2f * Height, 0.4f * MathF.Min(Large, Width + 40), order: 1)
            { LetsPressesThrough = true, Turn = -6, IsVisible = goods.Weight == 0 };
    }

    public Goods Goods { get; }

    /// <summary>Jumps there, and stands with its foot so high.</summary>
    public Task StandOn(Thing on, float x, float foot) => this.JumpOnto(on, x, foot + Height / 2);

    /// <summary>Its barcode is slapped on.</summary>
    public async Task GetBarcode()
    {
        barcode.IsVisible = true;
        barcode.Scale = new(2.2f);
        await barcode.ScaleTo(1, 0.2f, ease: Ease.In);
        Scene.Speaker.Play(Effects.Thwip);
        await this.Squash();
    }
}
