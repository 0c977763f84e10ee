namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>On Pipkin's cap. Whatever pleases him starts it, and it lifts him off the ground: each time a little higher.</summary>
sealed class Propeller(Character pipkin) : Image(pipkin, Pictures.Propeller, 0, 196, 180, order: 7)
{
    const float Fastest = 40;
    float pace, angle;
    int flights;

    public void Whirl()
    {
        pace = Fastest;
        Play(Effects.WhooshOut, speed: 1.3f, volume: 0.6f);
        if (pipkin.Parent is Screen) pipkin.Hop(MathF.Min(30 + 14 * flights++, 170), 0.9f);
    }

    protected override void Advance(float seconds)
    {
        pace = float.Lerp(pace, 0, Ease.Follow(1.4f * seconds));
        angle += pace * seconds;
        Scale = new(MathF.Cos(angle), 1);
    }
}
