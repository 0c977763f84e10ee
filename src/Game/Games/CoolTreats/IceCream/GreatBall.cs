namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>A ball of all flavours, as high as the valley. Under its coat it has layers, and in the middle of them sits somebody who has waited for a visitor.</summary>
sealed class GreatBall : Thing
{
    const float Radius = 400;

    /// <param name="number">The next one has another coat.</param>
    public GreatBall(Thing parent, int number) : base(parent, order: 1)
    {
        Position = Valley;
        var inside = new Crop(this, 0, 0, 2 * Radius, 2 * Radius, order: -1);
        _ = new Image(inside, Pictures.BallLayers, width: 1.72f * Radius);
        _ = new Image(inside, Pictures.Marmot, 0, 0, 160);
        _ = new Image(inside, Pictures.SnowyHill, 0, -92, 170);
        _ = new Image(this, number % 2 == 0 ? Pictures.GreatBall : Pictures.GreatBall.Recoloured(Palette.Pink, Palette.Lilac).Recoloured(Palette.Cream, Palette.Pink),
            width: 2 * Radius);
        _ = new Image(this, Sweets.Cherry, 0, Radius + 40, 150, order: 1);
    }

    /// <summary>Where it comes to rest.</summary>
    public static Vector2 Valley => new(20, -120);
}
