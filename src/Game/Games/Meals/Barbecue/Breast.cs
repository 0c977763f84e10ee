namespace Pipkin.Games.Meals.Barbecue;

/// <summary>A piece of chicken in herbs. There are two, and where one goes the other one follows.</summary>
sealed class Breast : Food
{
    Image? oil;

    public Breast(Thing plate) : base(plate, Rubbed(Mains.ChickenBreast), 0, 0, 330, order: 5)
    {
        foreach (var (x, y) in ((float, float)[])[(-70, 25), (45, 5), (-25, -35)]) _ = new Image(this, Pantry.HerbsStrewn, x, y, 105, order: 2) { LetsPressesThrough = true };
    }

    /// <summary>Spices have made it golden before any fire does.</summary>
    public static Picture Rubbed(Drawing raw) => raw.Recoloured(Palette.Shell, Palette.Vanilla);

    /// <summary>So much of it shines.</summary>
    public void Oil(float part) => (oil ??= new(this, Pictures.Gloss, width: Width, order: 1) { LetsPressesThrough = true }).Fill = part;

    /// <summary>Golden all over, while dark stripes creep up from the fire.</summary>
    public async Task Brown()
    {
        oil!.FadeTo(0, Machine.Seconds);
        var stripes = new Image(this, Pictures.GrillStripes, width: Width, order: 1) { Fill = 0, FillFrom = FillFrom.Bottom, LetsPressesThrough = true };
        await stripes.FillTo(1, Machine.Seconds, ease: Ease.Linear);
    }
}
