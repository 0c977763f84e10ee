namespace Pipkin.Games.Meals.Barbecue;

/// <summary>A piece of chicken in herbs. There are two, and where one goes the other one follows.</summary>
sealed class Breast : Food
{
    Image? oil;

    public Breast(Thing plate) : base(plate, Raw(Mains.ChickenBreast), 0, 0, 330, order: 5)
    {
        _ = new Image(this, Mains.Bone, 0.45f * Width, 0.035f * Width, 0.4f * Width, order: -1) { LetsPressesThrough = true };
        foreach (var (x, y) in ((float, float)[])[(-70, 25), (45, 5), (-25, -35)]) _ = new Image(this, Pantry.HerbsStrewn, x, y, 105, order: 2) { LetsPressesThrough = true };
    }

    /// <summary>Golden with spices, until it has been in the marinade.</summary>
    public static Picture Raw(Drawing meat) => meat.Recoloured(Palette.Shell, Palette.Crust);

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
