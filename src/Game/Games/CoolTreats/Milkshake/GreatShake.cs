namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// The record has whirled so long that it has made one more milkshake, as high as the diner and so thick that it is bitten into, cup and all. Mice have moved in.
/// </summary>
sealed class GreatShake : Thing
{
    /// <summary>Among those who ride round it.</summary>
    public const int Among = 6;
    const float Foot = -272, Wide = 500, Rim = 305, Size = 1.13f;
    static readonly Picture[] sticks = [Sweets.WaferRoll, Sweets.CandyCane, Sweets.CandyLollipop], fruits = [Sweets.Strawberry, Sweets.OrangeSlice, Sweets.Raspberry];

    /// <param name="number">The next one is of another flavour, and has other things stuck in it.</param>
    public GreatShake(Game game, Palette colour, int number) : base(game, 0, Foot, Among)
    {
        Scale = new(Size);
        var inside = new Crop(this, 0, 290, 360, 520, order: -2);
        foreach (var (x, y, width) in ((float, float, float)[])[(-75, -130, 170), (80, -60, 150), (0, 120, 180)]) _ = new Image(inside, Pictures.Mouse, x, y, width);
        var (stick, fruit) = (sticks.InTurn(number), fruits.InTurn(number));
        _ = new Image(this, stick, 168, 520, stick.WidthIn(150, 300), order: -1) { Turn = -24 };
        var cup = new Image(this, Pictures.GreatCup, width: Wide);
        cup.Position = new(0, cup.Height / 2);
        _ = new Image(this, Pictures.GreatFolds.Recoloured(Palette.Pink, colour), 0, Rim + 70, 1.16f * Wide, order: 1);
        _ = new Image(this, fruit, -150, 470, fruit.WidthIn(130), order: 2) { Turn = 20 };
        _ = new Image(this, Sweets.Cherry, 34, 672, 110, order: 2);
    }
}
