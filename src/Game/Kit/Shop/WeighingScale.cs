/*
 * Draws the scales and plays their part in weighing one article. Receive lets it jump onto the
 * pan, Offer pops up a button with its picture, and Print shrinks that button and slides out the
 * weight tag. Offer and Print share the one button, while Weighing also calls Receive alone for
 * articles that the child skips.
 */
using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Stands on the table. A button with the picture of what lies on it lights up, and a tag comes out.</summary>
public sealed class WeighingScale : Scales
{
    readonly Image body, button, symbol;
    readonly Label display;

    public WeighingScale(Thing parent, float x, float y, float width) : base(parent, x, y)
    {
        body = new(this, Appliances.Scale, width: width);
        display = new(this, "0", 0, -0.117f * width, 0.075f * width, Palette.Leaf.Line, SKColors.Transparent, order: 1);
        button = new(this, Interface.ButtonBlankYellow, 0.36f * width, -0.2f * width, 0.28f * width, order: 2) { IsVisible = false };
        // Lets presses through, so that a touch on the picture reaches the button beneath.
        symbol = new(button, Appliances.Scale, 0, 0.015f * width, order: 1) { LetsPressesThrough = true };
        _ = new Shadow(this) { Foot = (0, -0.35f * width, 0.9f * width) };
        // Needs body, since Pan is measured from its width. The extent holds half sizes: at width
        // 500 the plate reaches 200 to either side and 30 up and down.
        Plate = new Area(this, Pan, new(0.4f * width, 0.06f * width));
    }

    public override Vector2 Extent => body.Extent;

    public override int Weight
    {
        get;
        set
        {
            // The label already reads 0 from the constructor, so an unchanged value needs no new
            // text.
            if (field == value) return;
            field = value;
            display.Text = $"{value}";
        }
    }

    /// <summary>How high things stand on it.</summary>
    public float Pan => 0.17f * body.Width;
    public override Thing Plate { get; }

    /// <summary>Hears what thumps down on it.</summary>
    public Action<Article>? Thumped { get; init; }

    /// <summary>The heavier the deeper.</summary>
    public override async Task Receive(Article article)
    {
        article.PutOn(this);
        article.Order = 3;
        // Half the height is added because the position is the article's middle: its lower edge
        // lands on the pan.
        await article.JumpTo(new(0, Pan + article.Height / 2), 200, 0.4f);
        Thumped?.Invoke(article);
        // A weight of 50 plays at speed 0.85 and squashes the scales by 0.15.
        Play(Effects.DropPlate, speed: 1.2f - 0.007f * article.Goods.Weight);
        article.Squash();
        Squash(0.003f * article.Goods.Weight);
    }

    protected override Thing Offer(Article article)
    {
        symbol.Picture = article.Picture;
        symbol.Width = article.Picture.WidthIn(0.55f * button.Width);
        (button.IsVisible, button.Scale) = (true, Vector2.Zero);
        // Grows from the zero set above, as Print leaves the button shrunk after the article
        // before.
        button.ScaleTo(1, 0.3f, ease: Ease.Back);
        return button;
    }

    protected override async Task<Image> Print(Article article)
    {
        button.ScaleTo(0, 0.2f);
        Play(Effects.Receipt);
        var slot = -0.2f * body.Width;
        var tag = Article.WeightTag(this, article.Goods.Weight, 0, slot, 0.24f * body.Width);
        (tag.Order, tag.Scale) = (4, new(1, 0));
        tag.ScaleTo(1, 0.3f);
        // The tag unrolls from no height while its middle sinks by half its height, so its top
        // edge ends at the slot.
        await tag.MoveTo(0, slot - tag.Height / 2, 0.3f);
        return tag;
    }

    sealed class Area(Thing parent, float y, Vector2 extent) : Thing(parent, y: y, order: -1)
    {
        public override Vector2 Extent => extent;
        protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < extent.X + margin && MathF.Abs(local.Y) < extent.Y + margin;
    }
}
