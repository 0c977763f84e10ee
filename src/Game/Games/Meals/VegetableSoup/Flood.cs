namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>So much soup that the tub swims on it.</summary>
sealed class Flood : Image
{
    const float Level = -550, Lift = 120;
    readonly Vessel tub;

    public Flood(VegetableSoupGame game) : base(game, Pictures.SoupSea, 0, Level - 300, 2100, order: 6)
    {
        (tub, LetsPressesThrough) = (game.Bowl, true);
        Play(Effects.Splash);
        tub.ScaleTo(0.86f * tub.Scale, 1);
        tub.MoveTo(tub.Position + new Vector2(0, Lift), 1, ease: Ease.Back);
        MoveTo(0, Level, 1);
        var behind = new Image(game, Pictures.SoupSea, 60, Level - 300, 2100, order: 4) { LetsPressesThrough = true };      // in which the tub dips its feet
        behind.MoveTo(60, Level + 260, 1);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        Turn = 0.4f * MathF.Sin(1.1f * now);
        tub.Turn = 2.5f * MathF.Sin(1.3f * now);
    }
}
