namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>A porcelain spoon, as full as can be: the soup sways up to its brim, and never over.</summary>
sealed class SoupSpoon : Vessel
{
    const float Wide = 330, Most = 10, Far = 520;
    static readonly Ware porcelain = new(Pictures.SpoonBack, Pictures.SpoonFront) { Surface = (0.125f, -0.03f, 0.59f), Spout = (0.9f, -0.05f) };
    readonly Content soup;
    float last, tilt, swing;

    public SoupSpoon(Panel panel, float x, float y) : base(panel, porcelain, x, y, Wide, order: 5) =>
        soup = Piece(Pictures.SpoonSoup, 0.58f * Wide, default(Vector2));

    /// <summary>Who waits for it with bated breath.</summary>
    public required Character Eater { get; init; }

    /// <summary>Dips in by itself.</summary>
    /// <param name="left">How full the bowl is then.</param>
    public async Task Dip(Vessel bowl, float left)
    {
        var over = bowl.ToScene(bowl.Middle) - Middle;
        await MoveToPlace(over + new Vector2(0, 20), 0.25f);
        Play(Effects.Splash);
        bowl.SinkTo(left, 0.3f);
        Alongside(soup.Rise(0.3f));
        await MoveToPlace(over + new Vector2(0, 45), 0.3f);
    }

    protected override void Advance(float seconds)
    {
        var (x, isFull) = (Place.X, soup.Opacity > 0.5f);
        var pull = Math.Clamp((last - x) / MathF.Max(seconds, 0.001f) / 60, -Most, Most);
        last = x;
        swing += (90 * (pull - tilt) - 5 * swing) * seconds;
        tilt = Math.Clamp(tilt + swing * seconds, -Most, Most);
        soup.Turn = tilt;
        if (isFull && Scene.Loop.Pointer.Held == this && Vector2.Distance(Place, Eater.Mouth) > Far) Eater.HoldBreath(0.1f);
    }
}
