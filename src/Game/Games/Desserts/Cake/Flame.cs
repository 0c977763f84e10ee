/*
 * Puts a flame on a candle; GoOut shrinks it first, then the smoke bursts from its parent, as the
 * flame has no size left.
 */
namespace Pipkin.Games.Desserts.Cake;

/// <summary>Burns on a candle, until somebody blows.</summary>
sealed class Flame(Image candle) : Image(candle, Pictures.Flame, 0, candle.Width, 0.82f * candle.Width, order: 1)
{
    static readonly Spray smoke = Sprays.Steam with { Width = (14, 46), Area = new(4, 4) };

    public async Task GoOut()
    {
        TurnTo(-50, 0.15f);
        await ScaleTo(0, 0.2f);
        new Particles(Parent!, smoke, y: Position.Y, order: 1).Burst(3);
    }
}
