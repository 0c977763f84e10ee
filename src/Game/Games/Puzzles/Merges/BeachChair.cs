/*
 * Keeps a seat of two pictures, back and front, midway between Pipkin and the guest, at Pipkin's
 * scale.
 */
namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Of wicker, and for two: whoever sits in it looks out over its rim.</summary>
sealed class BeachChair : Image
{
    const float Rim = -190;
    readonly Game game;
    readonly Image front;

    public BeachChair(Game game) : base(game, Pictures.BeachChairBack, width: 740, order: Layers.Friends - 1)
    {
        this.game = game;
        front = new(game, Pictures.BeachChairFront, width: 756, order: Layers.Friends);
    }

    public void Leave()
    {
        // The front hangs on the game, not on this picture, so it needs its own fade.
        foreach (var part in (Image[])[this, front]) Alongside(part.FadeTo(0, 0.3f).AndGone());
    }

    protected override void Advance(float seconds)
    {
        // The front's offset follows the scale: at 0.5 it sits 95 below the back, not 190.
        var (one, other) = (game.Pipkin, game.Guest);
        (Scale, Position) = (one.Scale, (one.Rest + other.Rest) / 2);
        (front.Scale, front.Position) = (Scale, Position + new Vector2(0, Scale.Y * Rim));
    }
}
