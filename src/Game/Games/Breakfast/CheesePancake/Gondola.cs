namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>A small balloon for one. Whoever sits in it sways in the air, with nothing below.</summary>
sealed class Gondola : Thing
{
    const float Wide = 400;
    static readonly Vector2 basket = new(0, -225), canopy = new(0, 205);
    readonly Character friend;
    readonly Image[] parts;

    public Gondola(Character friend, Palette colour) : base(friend)
    {
        this.friend = friend;
        parts =
        [
            new(friend, Pictures.Canopy.Recoloured(Palette.Red, colour), canopy.X, canopy.Y, Wide, order: -6) { LetsPressesThrough = true },
            new(friend, Pictures.BalloonBasketFront, basket.X, basket.Y, Wide, order: 4) { LetsPressesThrough = true },
        ];
    }

    /// <summary>So much higher than behind a table.</summary>
    public void Fly(float height) => friend.Aloft = High = height;

    float High { get; set; }

    protected override void Advance(float seconds)
    {
        friend.Aloft = High + 13 * MathF.Sin(1.7f * Scene.Clock.Now + 0.01f * friend.Rest.X);
    }
}
