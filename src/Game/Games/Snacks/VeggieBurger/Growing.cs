namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Somebody in a flower: each bite lets it grow, until it tickles the sun.</summary>
sealed class Growing
{
    const float Foot = -520, Seed = 265, Step = 82, Leans = 1.3f, Beside = 610;
    const int Most = 7;
    readonly Character friend;
    readonly int side;
    int grown;

    public Growing(Game game, Character friend, int side)
    {
        (this.friend, this.side, friend.IsOnItsFeet) = (friend, side, false);       // it turns with its stalk
        _ = new Image(friend, Pictures.LongStalk, 0, -200 - 560, 270, order: -7) { LetsPressesThrough = true };
        _ = new Image(friend, Pictures.Petals, 0, 10, 590, order: -6) { LetsPressesThrough = true };
        _ = new Image(friend, Pictures.Calyx, 0, -205, 420, order: 3) { LetsPressesThrough = true };
        foreach (var (half, order) in new[] { (VeggieBurgerGame.FlowerPot.Back, Layers.Friends - 1), (VeggieBurgerGame.FlowerPot.Front, Layers.Friends + 1) })
            Alongside(new Image(game, half, side * Beside, -450, 330, order) { IsVisible = false, LetsPressesThrough = true }.PopUp());
    }

    public bool IsTall => grown == Most;

    /// <summary>So high, and leaning over to the middle. Its foot stays in the pot.</summary>
    public static Spot Place(int side, int grown)
    {
        var angle = grown * Leans;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new(side * (Beside - (Seed + Step * grown) * sin), Foot + (Seed + Step * grown) * cos, Turn: side * angle);
    }

    public void Grow()
    {
        if (IsTall) return;
        const float seconds = 0.5f;
        var (x, y, _, turn) = Place(side, ++grown);
        friend.Play(Effects.Whistle, speed: 0.7f + 0.1f * grown);
        friend.TurnTo(turn, seconds, ease: Ease.Back);
        friend.MoveTo(new Vector2(x, y!.Value), seconds, ease: Ease.Back);
    }
}
