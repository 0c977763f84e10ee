namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A tongue as a springboard: what is flung flies in a high arc, and all others hop.</summary>
sealed class Springboard(Thing treat, Item tongue) : Springy(treat)
{
    const float Steepest = 13;
    int flung;

    protected override Vector2 Low => tongue.Place - new Vector2(360, 60);

    protected override void Spring()
    {
        Play(Effects.Boing, speed: 0.8f + 0.1f * (flung++ % 6));
        tongue.Squash(0.12f);
        foreach (var other in tongue.Children) if (other is not Shadow) other.Hop(70, 0.4f);
    }

    protected override void Advance(float seconds) =>
        tongue.Turn = float.Lerp(tongue.Turn, Math.Clamp(-0.04f * (Pulled?.X ?? 0), -Steepest, Steepest), Ease.Follow(14 * seconds));
}
