namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Chopsticks follow the finger, and noodles hang from them down into the bowl, as long as the way is. Whoever they come near to sucks them in.</summary>
sealed class Hoisting : Leading
{
    const int Strands = 6;
    const float Near = 330, Thick = 26, Apart = 30, Sag = 70;
    readonly NoodlesGame game;
    readonly Tasting slurping;
    readonly Vector2 bowl;                           // where they come out of it, on the dish
    readonly Image chopsticks;
    readonly Band[] strands;
    Character hungry;

    public Hoisting(NoodlesGame game, Tasting slurping, Vector2 bowl)
    {
        (this.game, this.slurping, this.bowl, hungry) = (game, slurping, bowl, game.Guest);
        strands = [.. Enumerable.Range(0, Strands).Select(_ => new Band(game, Palette.Honey, Thick, Layers.Controls - 4) { LetsPressesThrough = true })];
        chopsticks = new(game, Vessels.Chopsticks, width: 130, order: Layers.Controls - 3) { LetsPressesThrough = true };
        Rest();
    }

    public override bool IsOver => slurping.IsOver;
    public override bool ComesInPieces => true;
    protected override float Pause => 0.7f;
    protected override Vector2[] Way => [game.Dish.ToScene(bowl), new(0, 330), game.Guest.Mouth, new(0, 330), game.Pipkin.Mouth];
    protected override Character Next(Game party) => hungry;

    protected override bool Lead(Vector2 finger)
    {
        var (root, swing) = (game.Dish.ToScene(bowl), MathF.Sin(9 * game.Clock.Now));
        Show(finger.Y > root.Y);
        chopsticks.Position = finger + new Vector2(0, 0.85f * chopsticks.Extent.Y);
        foreach (var (i, strand) in strands.Index())
        {
            var aside = i - (Strands - 1) / 2f;
            var bend = (root + finger) / 2 + new Vector2(Apart * aside + 20 * swing, -Sag);
            strand.Lie(root + new Vector2(2.4f * Apart * aside, 0), bend, finger + new Vector2(0.5f * Apart * aside, 0));
        }
        hungry = new[] { game.Pipkin, game.Guest }.MinBy(friend => Vector2.Distance(friend.Mouth, finger))!;
        if (Vector2.Distance(hungry.Mouth, finger) > Near) return false;
        hungry.OpenMouth(0.2f);
        return !IsTooSoon;
    }

    protected override void Rest() => Show(false);

    void Show(bool isHeld)
    {
        chopsticks.IsVisible = isHeld;
        foreach (var strand in strands) strand.IsVisible = isHeld;
    }

    public override Task Give(Character friend, Vector2? near) => slurping.Give(friend, near);
}
