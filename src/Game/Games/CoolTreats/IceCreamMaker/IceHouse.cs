namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Soft ice as high as a house: each round is a storey of another flavour, with scoops in its windows. Whoever eats his way into it meets those who live there.</summary>
sealed class IceHouse : Thing
{
    const float Ground = -415, Wide = 880, Narrower = 0.86f, Apart = 0.66f;
    const int Storeys = 5, Most = 6;                 // the highest goes through the roof of the picture
    static readonly Palette[] flavours = [Palette.Cocoa, Palette.Teal, Palette.Pink, Palette.Vanilla, Palette.Lilac, Palette.Orange, Palette.Pistachio];

    /// <param name="number">The next one begins with another flavour, and has one storey more.</param>
    public IceHouse(Game game, int number) : base(game, 0, Ground)
    {
        var inside = new Crop(this, 0, 350, 700, 700, order: -1);
        foreach (var (x, y, width) in ((float, float, float)[])[(-190, -150, 270), (175, -175, 230), (-168, 95, 200)]) _ = new Image(inside, Pictures.Snail, x, y, width);
        var (foot, wide, storeys) = (0f, Wide, Math.Min(Storeys + number, Most));
        for (var storey = 0; storey < storeys; storey++)
        {
            var round = new Image(this, Look(Pictures.Storey, storey), width: wide, order: storey);
            round.Position = new(0, foot + round.Height / 2);
            (foot, wide) = (foot + Apart * round.Height, Narrower * wide);
        }
        _ = new Image(this, Look(Pictures.Curl, storeys - 1), 0, foot + 110, 190, order: Most);
        _ = new Image(this, Sweets.Cherry, -88, foot + 84, 100, order: Most + 1);

        Drawing Look(Drawing part, int storey) => part.Recoloured(Palette.Pink, flavours.InTurn(storey + 2 * number));
    }
}
