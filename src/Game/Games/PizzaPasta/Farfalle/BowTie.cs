namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>
/// The last butterfly has settled under the cat's chin, on a rubber band. It loves steam, and pulls her along; whatever goes into the pan winds it up, until it is
/// a propeller. At the party it finds somebody else's chin.
/// </summary>
sealed class BowTie : Thing
{
    const float Wide = 120, Step = 105, Lean = -5, Notch = 45, Whirling = 1100;
    static readonly Vector2 collar = new(0, -150);
    readonly FarfalleGame game;
    readonly Image bow, face;
    readonly Band band;
    float home;                                      // of the cat, while it pulls her
    int steam;
    bool whirls;

    public BowTie(FarfalleGame game) : base(game.Guest, collar.X, collar.Y, order: 3)
    {
        this.game = game;
        (IsVisible, LetsPressesThrough) = (false, true);
        band = new(this, Palette.Red, 14);
        bow = new(this, Mains.PastaBow, width: Wide, order: 1) { LetsPressesThrough = true };
        face = new(bow, Pictures.Face, 0, 8, 62) { LetsPressesThrough = true, Opacity = 0 };
    }

    /// <summary>It is a butterfly after all: it beats its wings harder, and pulls her towards the pot, though she leans back and brakes with both paws.</summary>
    public void SmellSteam()
    {
        if (steam++ == 0) home = game.Guest.Rest.X;
        game.Play(Effects.Squeak);
        game.Guest.OpenMouth(0.8f);
        face.FadeTo(1, 0.2f);
        bow.MoveTo(-190 - 20 * steam, 60 + 30 * steam, 0.3f);
        game.Guest.TurnTo(Lean * steam, 0.3f);
        game.Guest.SlideTo(home - Step * steam);
    }

    /// <summary>The pot has gone, and she shoots back to her place.</summary>
    public void LetGo()
    {
        steam = 0;
        face.FadeTo(0, 0.2f);
        game.Play(Effects.Boing);
        bow.MoveTo(Vector2.Zero, 0.4f, ease: Ease.Back);
        game.Guest.TurnTo(0, 0.4f, ease: Ease.Back);
        game.Guest.SlideTo(home);
    }

    /// <summary>One notch further, and it pulls her up, higher each time.</summary>
    public void WindUp()
    {
        game.Play(Effects.Tick);
        bow.Turn += Notch;
        bow.Squash(0.3f);
        game.Guest.Hop(0.5f * bow.Turn);
    }

    /// <summary>It whirls to grate the cheese, and she flies. When that stops it is wound up, and goes back, and her head with it.</summary>
    public void Whirl(bool isOn)
    {
        if (whirls == isOn) return;
        whirls = isOn;
        if (isOn) return;
        game.Play(Effects.Whistle);
        bow.TurnTo(0, 1.2f);
        game.Guest.Wobble(9, 1.2f);
    }

    protected override void Advance(float seconds)
    {
        var beat = 6 * steam;
        var size = float.Lerp(bow.Scale.Y, steam > 0 ? 1.6f : 1, Ease.Follow(6 * seconds));
        bow.Scale = new(size * (beat == 0 ? 1 : 0.6f + 0.4f * MathF.Abs(MathF.Cos(beat * Scene.Clock.Now))), size);
        band.Lie(Vector2.Zero, new(0.6f * bow.Position.X, 0.1f * bow.Position.Y), bow.Position);
        if (whirls) bow.Turn += Whirling * seconds;
        game.Guest.Aloft = float.Lerp(game.Guest.Aloft, whirls ? 110 : 0, Ease.Follow(5 * seconds));
    }
}
