namespace Pipkin.Kit;

/// <summary>A wheel that rolls across something flat, from one end of a cut to the other.</summary>
public sealed class CutterWheel : Item
{
    const float Stroke = 150;
    bool hasCut;

    public CutterWheel(Thing parent, float x, float y) : base(parent, Vessels.PizzaWheel, x, y, 170, order: 6) => Lies = Lying;

    /// <param name="cut">An upright line on the dish, in register with it, that opens behind the wheel. Turned, it lies across. A touch of the dish calls the wheel.</param>
    public async Task Cuts(Thing dish, Image cut)
    {
        var (end, blade) = (0.44f * cut.Height, new Vector2(0, -0.42f * Height));
        // What lies flat makes the one across thin.
        var guide = new Image(cut.Parent!, Vegetables.CutGuide, width: 2 * end * 81 / 416, order: cut.Order) { Turn = cut.Turn, Scale = new(cut.Turn == 0 ? 0.8f : 2, 1),
            LetsPressesThrough = true };
        (cut.IsVisible, cut.Fill, cut.FillFrom) = (true, 0, FillFrom.Top);
        var home = Home ?? (Parent!, Rest);          // it may still be on its way there
        if (!hasCut || !await DrawsOn())
        {
            if (hasCut) GoHome();
            await this.ComesTo(dish, [dish], Voices.CutIt);
        }
        await this.Reach(cut.ToScene(0, end), blade, turn: 0, seconds: 0.15f);
        Play(Effects.Slice);
        cut.FillTo(1, 0.35f, ease: Ease.Linear);
        guide.FadeTo(0, 0.35f);
        await MoveToPlace(cut.ToScene(0, -end) - blade, 0.35f, ease: Ease.Linear);
        guide.Remove();
        dish.Squash(0.05f);
        (Home, hasCut) = (home, true);
    }

    /// <summary>Whose finger is still down, and goes on, means the next cut, too.</summary>
    async Task<bool> DrawsOn()
    {
        var (finger, from) = (Scene.Loop.Pointer, Scene.Loop.Pointer.Place);
        await Until(() => !finger.IsDown || Vector2.Distance(from, finger.Place) > Stroke);
        return finger.IsDown;
    }
}
