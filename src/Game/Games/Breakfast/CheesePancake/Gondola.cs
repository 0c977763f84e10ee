namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>A small balloon for one. Whoever sits in it sways in the air, with nothing below, and flies wherever the child steers it.</summary>
sealed class Gondola : Thing
{
    const float Wide = 400;
    readonly Character friend;
    Vector2 away;                                    // from where it hangs
    float height;

    public Gondola(Character friend, Palette colour) : base(friend)
    {
        this.friend = friend;
        _ = new Image(friend, Pictures.Canopy.Recoloured(Palette.Red, colour), 0, 205, Wide, order: -6) { LetsPressesThrough = true };
        _ = new Image(friend, Pictures.BalloonBasketFront, 0, -225, Wide, order: 4) { LetsPressesThrough = true };
    }

    /// <summary>To which place of the scene its passenger's mouth is steered, if anybody steers it.</summary>
    public Vector2? Goal { private get; set; }

    /// <summary>So much higher than behind a table.</summary>
    public void Fly(float height) => friend.Aloft = this.height = height;

    protected override void Advance(float seconds)
    {
        friend.Aloft = height + 13 * MathF.Sin(1.7f * Scene.Clock.Now + 0.01f * friend.Rest.X);
        var way = (Goal is { } goal ? goal - friend.Mouth : -away) * Ease.Follow((Goal is null ? 2 : 7) * seconds);
        (away, friend.Position) = (away + way, friend.Position + way);
    }
}
