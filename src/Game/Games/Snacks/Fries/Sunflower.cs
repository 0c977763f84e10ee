namespace Pipkin.Games.Snacks.Fries;

/// <summary>It grows behind the table, and whoever bends it down gets its oil.</summary>
sealed class Sunflower : Item
{
    static readonly Vector2 bed = new(425, -35);
    readonly Band stalk;

    public Sunflower(Panel panel) : base(panel, Pictures.Sunflower, bed.X, 190, 235, order: 5)
    {
        HasShadow = false;
        stalk = new(panel, Palette.Leaf, 36) { LetsPressesThrough = true };
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        stalk.Lie(bed, bed + new Vector2(0, 190), stalk.ToLocal(Place));
    }
}
