namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>It stands behind the sink, and its gondolas hang upright, however it is turned.</summary>
sealed class FerrisWheel : Image
{
    const float Wide = 500, Rim = Wide * 262 / 600;
    static readonly Palette[] colours = [Palette.Coral, Palette.Butter, Palette.Teal, Palette.Plum, Palette.Leaf, Palette.Sky];
    readonly Image[] gondolas;

    public FerrisWheel(Sink sink) : base(sink, Pictures.FerrisWheel, 0, 67 + Rim, Wide, order: -5)
    {
        _ = new Image(sink, Pictures.FerrisStand, 0, 130, 360, order: -6) { LetsPressesThrough = true };
        gondolas = [.. colours.Select((colour, i) => new Image(this, Pictures.Gondola.Recoloured(Palette.Coral, colour), width: 165) { LetsPressesThrough = true })];
        Advance(0);
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < gondolas.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / gondolas.Length);
            (gondolas[i].Turn, gondolas[i].Position) = (-Turn, Rim * new Vector2(sin, -cos));
        }
    }
}
