namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>A small balloon for one. Whoever sits in it sways in the air, with nothing below, until the balloon bursts.</summary>
sealed class Gondola : Thing
{
    const float Wide = 400;
    readonly Character friend;
    readonly Image[] parts;
    float? height;                                   // none before it flies

    public Gondola(Character friend, Palette colour) : base(friend)
    {
        this.friend = friend;
        parts = [new(friend, Pictures.Canopy.Recoloured(Palette.Red, colour), 0, 205, Wide, order: -6) { LetsPressesThrough = true },
            new(friend, Pictures.BalloonBasketFront, 0, -225, Wide, order: 4) { LetsPressesThrough = true }];
        foreach (var part in parts) part.IsVisible = false;
    }

    /// <summary>So much higher than behind a table.</summary>
    public void Fly(float height)
    {
        friend.Aloft = height;
        this.height = height;
        foreach (var part in parts) part.IsVisible = true;
    }

    /// <summary>Down again, and without a balloon.</summary>
    public void Land()
    {
        height = null;
        friend.Aloft = 0;
        foreach (var part in parts) part.IsVisible = false;
    }

    /// <summary>Pop! The basket stays: nobody ends in mid-air.</summary>
    public void Burst()
    {
        Play(Effects.Pop);
        parts[0].Remove();
        parts[1].IsVisible = true;
        friend.Aloft = 0;
        Remove();
    }

    protected override void Advance(float seconds)
    {
        if (height is { } level) friend.Aloft = level + 13 * MathF.Sin(1.7f * Scene.Clock.Now + 0.01f * friend.Rest.X);
    }
}
