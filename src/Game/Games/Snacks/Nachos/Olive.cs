namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A ring of olive: it rolls down a dry mountain, and surfs down a wet one.</summary>
sealed class Olive : Image
{
    public Olive(Mountain mountain, Vector2 place) : base(mountain, Pictures.Olive, place.X, place.Y, 62, order: 6) =>
        LetsPressesThrough = true;

    /// <summary>Up with the blast, and down the lava in wide curves.</summary>
    public async Task Surf(Vector2 summit)
    {
        var shore = Position;
        var side = MathF.Sign(shore.X - summit.X);
        await JumpTo(summit + new Vector2(0, 20), 260, 0.7f);
        Play(Effects.Whistle, speed: 1 + 0.4f * Scene.Loop.Random.NextSingle());
        Wobble(25, 1.2f);
        await MoveAlong([.. Enumerable.Range(1, 5).Select(Curve)], 1.1f, ease: Ease.In);
        Play(Effects.ButterPlop);
        await Squash(0.25f);

        Vector2 Curve(int i) => Vector2.Lerp(summit, shore, i / 5f) + new Vector2(i < 5 ? (i % 2 * 2 - 1) * 24 * side : 0, 0);
    }
}
