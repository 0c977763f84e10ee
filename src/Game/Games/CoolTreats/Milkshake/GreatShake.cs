namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// The record has whirled so long that it has made one more milkshake, as high as the diner and so thick that it is bitten into, cup and all. Then the shake runs out of a
/// gramophone of cake, and at last over the jukebox. Mice have moved in everywhere.
/// </summary>
sealed class GreatShake : Thing
{
    /// <summary>Among those who ride round it.</summary>
    public const int Among = 6;
    const float Foot = -272, Wide = 500, Rim = 305, Size = 1.13f;
    static readonly Picture[] sticks = [Sweets.WaferRoll, Sweets.CandyCane, Sweets.CandyLollipop], fruits = [Sweets.Strawberry, Sweets.OrangeSlice, Sweets.Raspberry];

    /// <param name="number">The next one is another thing, and then of another flavour.</param>
    public GreatShake(Game game, Palette colour, int number) : base(game, 0, Foot, Among)
    {
        Scale = new(Size);
        switch (number % 3)
        {
            case 0: FillCup(colour, number / 3); break;
            case 1:
                Bake(Pictures.GreatGramophone, colour, 690, new(-76, 470));
                House((-80, 150, 170), (-90, -205, 120), (90, -205, 120));
                break;
            default:
                Bake(Pictures.GreatJukebox, colour, 625, new(0, 636));
                House((-90, -160, 160), (80, -30, 150), (-20, 120, 170));
                break;
        }
    }

    void FillCup(Palette colour, int number)
    {
        House((-75, -130, 170), (80, -60, 150), (0, 120, 180));
        var (stick, fruit) = (sticks.InTurn(number), fruits.InTurn(number));
        _ = new Image(this, stick, 168, 520, stick.WidthIn(150, 300), order: -1) { Turn = -24 };
        var cup = new Image(this, Pictures.GreatCup, width: Wide);
        cup.Position = new(0, cup.Height / 2);
        _ = new Image(this, Pictures.GreatFolds.Recoloured(Palette.Pink, colour), 0, Rim + 70, 1.16f * Wide, order: 1);
        _ = new Image(this, fruit, -150, 470, fruit.WidthIn(130), order: 2) { Turn = 20 };
        _ = new Image(this, Sweets.Cherry, 34, 672, 110, order: 2);
    }

    void Bake(Drawing look, Palette colour, float high, Vector2 cherry)
    {
        _ = new Image(this, look.Recoloured(Palette.Pink, colour), 0, high / 2, high * look.Size.X / look.Size.Y);
        _ = new Image(this, Sweets.Cherry, cherry.X, cherry.Y, 120, order: 2);
    }

    /// <summary>Who lives in there is seen as soon as somebody has bitten a hole into the wall.</summary>
    void House(params (float X, float Y, float Width)[] mice)
    {
        var inside = new Crop(this, 0, 290, 360, 520, order: -2);
        foreach (var (x, y, width) in mice) _ = new Image(inside, Pictures.Mouse, x, y, width);
    }
}
