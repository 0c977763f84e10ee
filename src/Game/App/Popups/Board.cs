using SkiaSharp;
namespace Pipkin;

/// <summary>A board that pops up over a screen. Its own button closes it, a touch beside it, and the key that leads back.</summary>
public abstract class Board : Popup
{
    bool isClosed;

    protected Board(Picture picture, float width)
    {
        Panel = new Image(this, picture, width: width) { IsFixed = true, Scale = Vector2.Zero };
        var corner = Panel.Extent - new Vector2(30, 30);
        CloseButton = new Image(Panel, Interface.ButtonClose, corner.X, corner.Y, 120, Layers.Controls);
    }

    protected Thing Panel { get; }
    Thing CloseButton { get; }

    protected sealed override IEnumerable<Func<Task>> Stages => [Show];

    protected void Head(string title, Picture ribbon, SKColor line)
    {
        var banner = new Image(Panel, ribbon, 0, Panel.Extent.Y - 18, 840);
        _ = new Label(banner, title, 0, 14, 52, SKColors.White, line);
    }

    /// <summary>What can be done on it while it is open.</summary>
    protected abstract Task Steps();

    public sealed override void Back() => Close();
    protected void Close() => isClosed = true;

    async Task Show()
    {
        Play(Effects.WhooshIn);
        Panel.ScaleTo(1, 0.4f, ease: Ease.Back);
        Alongside(CloseBesideIt());
        Allow(CloseButton.Pressed(), Close);
        Alongside(Steps());
        await Until(() => isClosed);
        Play(Effects.WhooshOut);
        Shade.FadeTo(0, 0.2f);
        await Panel.ScaleTo(0, 0.2f, ease: Ease.In);
    }

    // A touch beside it closes it, too, but not the second of two quick ones that opened it.
    async Task CloseBesideIt()
    {
        await After(0.4f);
        Allow(Shade.Pressed().TakesBack(), Close);
    }
}
