namespace Pipkin.Games.Desserts.Cake;

/// <summary>The cake, its cream, and whatever sticks to it.</summary>
sealed class IcedCake : Thing
{
    const float Wide = 500;
    readonly Image sponge;

    public IcedCake(Thing on, float x, float y) : base(on, x, y, order: 2)
    {
        sponge = new(this, Sweets.CakeSpongePlain, width: Wide);
        Cream = new(this, Sweets.CakeIcingPink, width: Wide, order: 1) { Fill = 0, FillFrom = FillFrom.Top, IsSoft = true };
    }

    public Image Cream { get; }
    public override Vector2 Extent => sponge.Extent;
}
