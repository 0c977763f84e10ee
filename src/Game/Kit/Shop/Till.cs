using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Adds up prices: each of them hops into the sum.</summary>
public sealed class Till : Thing
{
    readonly Image body;
    readonly Label display;

    public Till(Thing parent, float x, float y, float width) : base(parent, x, y)
    {
        body = new(this, Appliances.TillClosed, width: width);
        display = new(this, "0$", 0, 0.412f * width, 0.062f * width, Palette.Leaf.Line, SKColors.Transparent, order: 1);
    }

    public override Vector2 Extent => body.Extent;
    public int Total { get; private set; }

    /// <summary>The price flies from there into the display.</summary>
    public async Task Add(int price, Vector2 from)
    {
        var label = new Label(this, $"{price}$", 0, 0, 90, Palette.Butter.Base, Palette.Red.Line, order: 2) { Position = ToLocal(from), Scale = Vector2.Zero, IsOnTop = true };
        await label.ScaleTo(1, 0.25f, ease: Ease.Back);
        Alongside(label.ScaleTo(0.4f, 0.5f));
        await label.JumpTo(display.Position, 130, 0.5f);
        label.Remove();
        display.Text = $"{Total += price}$";
        Scene.Speaker.Play(Effects.Coin);
        await this.Squash(0.06f);
    }
}
