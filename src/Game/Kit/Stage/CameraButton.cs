using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Takes pictures of a finished dish, without buttons and trays, for the album.</summary>
sealed class CameraButton : Image
{
    const int HighestSeen = Layers.Controls - 2;     // trays lie just beneath the buttons
    const float Zoom = 1.22f;                        // the dish, and who looks at it, hat and all
    static readonly Vector2 middle = new(0, -30);
    static readonly Vector2 house = new(-875, 455);  // the button that leads home, where the album is
    readonly Panel panel;

    public CameraButton(Panel panel, float x, float y) : base(panel, Interface.ButtonCamera, x, y, 150, Layers.Controls) =>
        (this.panel, IsVisible) = (panel, false);

    public void Open()
    {
        Alongside(this.PopUp());
        Allow(Pressed().TakesBack(), Take);
    }

    async Task Take()
    {
        const float shown = 3;                       // seconds, together with the pose
        Scene.Loop.Hints?.Wait(shown);
        Scene.Speaker.Say(Voices.SayCheese);
        foreach (var friend in Scene.Children.OfType<Character>().Where(static friend => friend.IsVisible)) friend.Cheer();
        await After(0.9f);
        var picture = new Snapshot(Scene, HighestSeen, middle, Zoom);
        var saving = ((Game)Scene).App.Backstage.Photos.Add(picture);
        Scene.Speaker.Play(Effects.Camera);
        Alongside(Flash());
        Alongside(Show(picture, saving));
    }

    async Task Flash()
    {
        var light = new Veil(Scene, SKColors.White, Layers.Celebration) { LetsPressesThrough = true };
        await light.FadeTo(0, 0.5f, ease: Ease.In);
        light.Remove();
    }

    /// <summary>The print is admired, and flies home; one that couldn't be saved falls down.</summary>
    async Task Show(Snapshot picture, Task<bool> saving)
    {
        var print = new Print(panel, 0, 0, 1150, Layers.Controls + 1) { LetsPressesThrough = true };
        _ = new Image(print, picture, 0, print.Middle, print.Inside);
        Alongside(print.TurnTo(-6, 0.6f));
        await print.ScaleTo(0.75f, 0.6f, ease: Ease.Back);
        await After(0.9f);
        await Until(() => saving.IsCompleted);
        if (saving.Result)
        {
            Scene.Speaker.Play(Effects.WhooshOut);
            Alongside(print.ScaleTo(0.05f, 0.6f));
            await print.MoveTo(house, 0.6f, ease: Ease.In);
            ((Game)Scene).Celebration.Burst(house, 8);
        }
        else
        {
            Scene.Speaker.Say(Voices.OopsTryAgain);
            Alongside(print.TurnTo(-70, 0.7f));
            await print.MoveTo(0, -1100, 0.7f, ease: Ease.In);
        }
        print.Remove();
    }
}
