namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>A burger in a magician's box, sawn in two. Its halves roll apart and together again, and strings of cheese don't want to let them go.</summary>
sealed class SawnBurger : Thing
{
    const float Wide = 450, Face = 0.427f, Near = 90, Far = 250;         // where each half is cut, and how far apart they roll
    static readonly float[] cheese = [-52, -30, -10];
    readonly Image[] halves;
    readonly Band[] strings;
    float way;

    public SawnBurger(Thing stage, Vector2 place) : base(stage, place.X, place.Y)
    {
        halves = [.. new[] { Pictures.SawnLeft, Pictures.SawnRight }.Select(half => new Image(this, half, width: Wide))];
        foreach (var half in halves) _ = new Image(half, Pictures.MagicCart, 0, -238, Wide, order: 1);
        strings = [.. cheese.Select(_ => new Band(this, Palette.Butter, 30, order: 2) { LetsPressesThrough = true })];
        Advance(0);
    }

    protected override void Advance(float seconds)
    {
        way += 1.6f * seconds;
        var gap = float.Lerp(Near, Far, (1 - MathF.Cos(way)) / 2) / 2;
        foreach (var (i, half) in halves.Index()) half.Position = new((2 * i - 1) * (gap + Face * Wide), 0);
        foreach (var (i, one) in strings.Index())
        {
            var end = new Vector2(gap + 12, cheese[i]);
            one.Thickness = 38 - gap / 8;            // the longer, the thinner
            one.Lie(end * new Vector2(-1, 1), new(0, cheese[i] - 150 + 0.7f * gap - 12 * i), end);
        }
    }
}
