namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>A hollow in the tray: chocolate folds into it like a ribbon, and smooths itself.</summary>
public sealed class Mould(Thing tray, float x, float y, float width) : Image(tray, Pictures.Mould, x, y, width, order: 1)
{
    const int Folds = 6;

    /// <summary>The chocolate in it, once it is filled.</summary>
    public Food? Filling { get; private set; }

    public async Task FillUp(Chocolate chocolate)
    {
        var ribbon = new Thing(this, order: 1);
        for (var i = 0; i < Folds; i++)
        {
            var side = i % 2 * 2 - 1;
            var fold = new Image(ribbon, chocolate.Of(Pictures.RibbonFold), -side * 40, 2 + 9 * i, (0.78f - 0.07f * i) * Width) { Scale = new(0.3f, 0.8f) };
            Scene.Speaker.Play(Effects.DropSoft, speed: 0.7f + 0.05f * i);
            Alongside(fold.ScaleTo(1, 0.16f));
            await fold.MoveTo(side * 7, fold.Position.Y, 0.16f, ease: Ease.InOut);
        }
        Filling = new(this, chocolate.Of(Pictures.Filling), 0, 4, 0.93f * Width) { Looks = [chocolate.Of(Pictures.FillingSet)], Scale = new(0.6f) };
        Alongside(Filling.ScaleTo(1, 0.7f));
        Alongside(Smooth(ribbon));
    }

    static async Task Smooth(Thing ribbon)
    {
        Alongside(ribbon.FadeTo(0, 0.7f, ease: Ease.In));
        await ribbon.ScaleTo(new Vector2(1.3f, 0.1f), 0.7f);
        ribbon.Remove();
    }
}
