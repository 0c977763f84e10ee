using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>A piece of goods: it stands on the shelf, goes into the trolley, on the scale, and across the scanner.</summary>
public sealed class Article : Item
{
    const float Large = 210;                         // the largest of them, on a table
    readonly Image barcode;
    readonly Image? tag;

    /// <param name="foot">How high it stands.</param>
    /// <param name="room">How large the largest of them is there.</param>
    public Article(Thing parent, Goods goods, float x, float foot, float room)
        : base(parent, goods.Picture, x, 0, goods.Picture.WidthIn(Large * goods.Size))
    {
        (Goods, Scale) = (goods, new(room / Large));
        Position = new(x, foot + Scale.Y * Height / 2);
        barcode = new(this, Interface.Barcode, 0.28f * Width, -0.38f * Height, 62, order: 1) { LetsPressesThrough = true, Turn = -6, IsVisible = !goods.IsWeighed };
        if (!goods.IsWeighed) return;
        // It looks like a scale: a price never does.
        tag = new(this, Shop.Pictures.WeightTag, -0.4f * Width - 26, -0.3f * Height, 100, order: 2) { LetsPressesThrough = true, IsVisible = false };
        _ = new Label(tag, $"{goods.Weight}g", 0, -13, 22, Palette.Leaf.Line, SKColors.Transparent, order: 1);
    }

    public Goods Goods { get; }

    /// <summary>How high it stands now.</summary>
    public float Foot => Position.Y - Scale.Y * Height / 2;

    /// <summary>Jumps there, and stands with its foot so high.</summary>
    public Task StandOn(Thing on, float x, float foot, float size = 1) => this.JumpOnto(on, x, foot + size * Height / 2, size);

    protected override void Advance(float seconds) => Slant = Parent is Shopping && !IsOnTop && !LetsPressesThrough ? this.Rocking : 0;

    /// <summary>Its barcode is slapped on, and the tag with its weight.</summary>
    public async Task GetBarcode()
    {
        barcode.IsVisible = true;
        tag?.IsVisible = Parent?.Parent is not Trolley;      // who is quick has it in there already
        barcode.Scale = new(2.2f);
        await barcode.ScaleTo(1, 0.2f, ease: Ease.In);
        Play(Effects.Thwip);
        await Squash();
    }

    /// <summary>From now on its barcode is enough.</summary>
    public void LoseTag() => tag?.IsVisible = false;
}
