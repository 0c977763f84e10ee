using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Where a sum stands, and how.</summary>
/// <param name="Display">How high above its middle the sum stands, and all else too as a part of its width.</param>
public sealed record TillLook(Picture Picture, float Display, float Letters, SKColor Ink, float Foot)
{
    public static readonly TillLook Register = new(Appliances.TillClosed, 0.412f, 0.056f, Palette.Leaf.Line, -0.335f);
}

/// <summary>Adds up prices: each of them hops into the sum.</summary>
public sealed class Till : Thing
{
    readonly Image body;
    readonly Label display;
    Task last = Task.CompletedTask;
    int waiting;

    public Till(Thing parent, float x, float y, float width, TillLook? look = null) : base(parent, x, y)
    {
        look ??= TillLook.Register;
        body = new(this, look.Picture, width: width);
        _ = new Shadow(this) { Foot = (0, look.Foot * width, 0.9f * width) };
        display = new(this, Sum(0), 0, look.Display * width, look.Letters * width, look.Ink, SKColors.Transparent, order: 1);
    }

    public override Vector2 Extent => body.Extent;
    public int Total { get; private set; }

    /// <summary>The price flies from there into the display, one after the other.</summary>
    public Task Add(int price, Vector2 from)
    {
        Total += price;
        return last = Hop(price, Total, from, after: last);
    }

    async Task Hop(int price, int total, Vector2 from, Task after)
    {
        waiting++;
        await after;
        var seconds = --waiting > 0 ? 0.12f : 0.35f;                 // in a hurry, when the next one has beeped
        var label = new Label(this, $"{price}$", 0, 0, 60, Palette.Butter.Base, Palette.Red.Line, order: 2) { Position = ToLocal(from), Scale = Vector2.Zero, IsOnTop = true };
        await label.ScaleTo(1, 0.4f * seconds, ease: Ease.Back);
        label.ScaleTo(0.4f, seconds);
        await label.JumpTo(display.Position, 130, seconds).AndGone();
        display.Text = Sum(total);
        Play(Effects.Coin);
        Squash(0.06f);
    }

    static string Sum(int total) => $"Total :{total}$";
}
