namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A mountain of chips. What falls on it hops down from chip to chip, like a marble on stairs.</summary>
sealed class Mountain : Item
{
    const float Wide = 602, Stair = 62;
    static readonly int[] scale = [0, 2, 4, 7, 9, 12, 14, 16];

    public Mountain(Thing plate) : base(plate, Pictures.Mountain, 0, 165, Wide, order: 5) =>
        Cheese = new(this, Pictures.CheeseStrewn, width: Wide) { IsVisible = false, LetsPressesThrough = true };

    public Image Cheese { get; }
    public Vector2 Summit => new(-5, 0.345f * Height);

    /// <summary>Plink, plonk, each chip a note lower.</summary>
    public async Task HopDown(Image piece, Vector2 to)
    {
        var from = piece.Position;
        var stairs = Math.Max(1, (int)((from.Y - to.Y) / Stair));
        var side = MathF.Sign(to.X - from.X);
        for (var i = 1; i <= stairs && !piece.IsGone; i++)
        {
            piece.TurnTo(piece.Turn - side * 90, 0.22f, ease: Ease.Linear);
            var wide = i < stairs ? i % 2 * 26 * side : 0;
            await piece.JumpTo(Vector2.Lerp(from, to, i / (float)stairs) + new Vector2(wide, 0), 42, 0.24f);
            Play(Effects.Knock, speed: 1.2f * MathF.Pow(2, scale[Math.Min(stairs - i, scale.Length - 1)] / 12f));
            piece.Squash(0.2f, 0.2f);
        }
    }
}
