/*
 * Stretches and tilts a sticker while it is pulled from its home, until it snaps off at 150 units.
 */
namespace Pipkin.Games.Desserts.Cake;

/// <summary>What sticks to its page stretches as it is pulled, and snaps off.</summary>
sealed class Glue(Image sticker) : Thing(sticker)
{
    bool holds = true;

    protected override void Advance(float seconds)
    {
        const float gives = 150;
        // Let go or without a home, it is ready to stick again.
        if (!sticker.IsOnTop || sticker.Home is not var (page, place)) { holds = true; return; }
        if (!holds) return;
        var way = sticker.Place - page.ToScene(place);
        // At 75 units the pull is 0.5, and the scale 0.85 by 1.3.
        var pull = MathF.Min(1, way.Length() / gives);
        (sticker.Scale, sticker.Turn) = (new(1 - 0.3f * pull, 1 + 0.6f * pull), pull * float.RadiansToDegrees(MathF.Atan2(-way.X, MathF.Abs(way.Y)) * MathF.Sign(way.Y)));
        if (pull < 1) return;
        holds = false;
        Play(Effects.Twang);
        sticker.ScaleTo(1, 0.4f, ease: Ease.Bounce);
        sticker.TurnTo(0, 0.2f);
    }
}
