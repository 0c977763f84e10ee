namespace Pipkin.Games.Puzzles.Merges;

/// <summary>One of each that has found its twin stands behind the table: the emptier that is, the fuller is this.</summary>
sealed class Keepsakes(Game game, float[] places, float room) : Thing(game, order: Layers.Friends - 1)
{
    public async Task Keep(Picture look, Vector2 from)
    {
        var place = Children.Count;
        if (place == places.Length) return;
        var kept = new Image(this, look, width: look.WidthIn(room)) { Position = ToLocal(from), IsOnTop = true, LetsPressesThrough = true };
        await kept.JumpTo(new(places[place], kept.Height / 2), 200, 0.6f);
        kept.IsOnTop = false;
        Play(Effects.GlassRing, 0.4f, speed: 0.8f + 0.06f * place);
    }

    protected override void Advance(float seconds) => Position = new(0, float.Lerp(Position.Y, game.View.Back - 6, Ease.Follow(6 * seconds)));
}
