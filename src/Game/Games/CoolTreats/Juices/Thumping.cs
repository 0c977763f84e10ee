namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Nobody with such muscles needs a straw: a thump on the table, the jug jumps, and out flies a gulp. Whoever has had that is larger than before.</summary>
sealed class Thumping(VegetableJuiceGame game) : Tasting
{
    readonly Sipping rest = new(game.Glass);
    const float Growth = 0.12f, Largest = 1.4f;      // then his hat is out in the sun
    int thumps;

    public override bool IsOver => rest.IsOver;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (!rest.IsDry) await game.Thump(friend);
        if (rest.IsDry) { await rest.Give(friend, near); return; }
        game.Glass.Hop(30 * ++thumps, 0.5f);
        var rim = game.Glass.ToScene(0, game.Glass.Extent.Y);
        var gulp = new Image(game, game.Stripes.Drop, rim.X, rim.Y, 130, Layers.Controls - 2) { LetsPressesThrough = true };
        rest.Sink();
        await friend.Swallow(gulp, 260, 0.5f);
        game.Play(Effects.Boing, speed: 0.7f);
        await friend.GrowTo(MathF.Min(Largest, friend.Scale.X + Growth));
        friend.Thank();
    }
}
