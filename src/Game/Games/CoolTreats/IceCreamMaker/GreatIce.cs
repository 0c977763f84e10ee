namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>
/// Soft ice as high as a house, with doors in every round. After it comes a van that is all waffle and cream, and then a rocket. Whoever eats his way
/// in meets those who live there.
/// </summary>
sealed class GreatIce : Thing
{
    const float Ground = -440, Wide = 640, Bowl = 105;
    static readonly (float Y, float Width)[] rounds = [(0, 1), (0.246f, 0.88f), (0.47f, 0.74f), (0.664f, 0.58f), (0.828f, 0.42f)];       // as in a cone, parts of the lowest
    static readonly (Palette One, Palette Other)[] twists = [(Palette.Pink, Palette.Vanilla), (Palette.Teal, Palette.White), (Palette.Lilac, Palette.Pistachio)];

    /// <param name="number">The next one is another thing, and then of other flavours.</param>
    public GreatIce(Game game, int number) : base(game, 0, Ground)
    {
        var (one, other) = twists.InTurn(number / 3);
        switch (number % 3)
        {
            case 0: Wind(one, other); break;
            case 1: Build(Pictures.GreatVan, one, 790, (-190, 300, 170), (20, 270, 160), (200, 230, 150)); break;
            default: Build(Pictures.GreatRocket, one, 950, (-20, 640, 150), (30, 480, 170), (-20, 320, 170)); break;
        }
    }

    void Wind(Palette one, Palette other)
    {
        House((-110, 230, 190), (100, 250, 180), (0, 430, 170));
        foreach (var (i, (y, width)) in rounds.Index())
        {
            var round = new Image(this, Pictures.Storey.Recoloured(Palette.Pink, i % 2 == 0 ? one : other), width: width * Wide, order: i);
            round.Position = new(0, Bowl + y * Wide + round.Height / 2);
        }
        _ = new Image(this, Pictures.Curl.Recoloured(Palette.Pink, other), 6, Bowl + 1.14f * Wide, 210, order: rounds.Length);
        _ = new Image(this, Pictures.WaferBowl, 0, 100, 1.08f * Wide, order: rounds.Length);
    }

    void Build(Drawing look, Palette colour, float high, params (float X, float Y, float Width)[] snails)
    {
        House(snails);
        _ = new Image(this, look.Recoloured(Palette.Pink, colour), 0, high / 2, high * look.Size.X / look.Size.Y);
    }

    void House(params (float X, float Y, float Width)[] snails)
    {
        const float middle = 400;
        var inside = new Crop(this, 0, middle, 700, 700, order: -1);
        foreach (var (x, y, width) in snails) _ = new Image(inside, Pictures.Snail, x, y - middle, width);
    }
}
