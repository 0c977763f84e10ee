namespace Pipkin.Games.Puzzles.Merges;

/// <summary>One of each that has melted stands along the railing: the emptier the counter, the fuller that is.</summary>
sealed class Keepsakes(Game game) : Thing(game, order: Layers.Friends - 1)
{
    const float First = -400, Step = 74, Room = 112;

    public async Task Keep(Picture ice, Vector2 from)
    {
        var place = Children.Count;
        var kept = new Image(this, ice, width: ice.WidthIn(Room)) { Position = ToLocal(from), IsOnTop = true, LetsPressesThrough = true };
        await kept.JumpTo(new(First + Step * place, kept.Height / 2), 200, 0.6f);
        kept.IsOnTop = false;
        Play(Effects.GlassRing, 0.4f, speed: 0.8f + 0.06f * place);
    }

    protected override void Advance(float seconds) => Position = new(0, float.Lerp(Position.Y, game.View.Back - 6, Ease.Follow(6 * seconds)));
}
