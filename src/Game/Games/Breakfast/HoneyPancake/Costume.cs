/*
 * Hangs two wings and a striped tummy on a character, then with each Advance flaps the wings and
 * lifts the wearer by the scene clock, so once built it runs by itself.
 */
namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>Wings, and a tummy with stripes. Whoever wears it hums, and can fly.</summary>
sealed class Costume : Thing
{
    readonly Character friend;
    readonly Image[] wings;

    public Costume(Character friend) : base(friend)
    {
        (this.friend, LetsPressesThrough) = (friend, true);
        wings = [.. new[] { -1, 1 }.Select(side => new Image(friend, Pictures.Wing, width: 210, order: -6) { Turn = -58 * side, LetsPressesThrough = true })];
        _ = new Image(this, Pictures.Tummy, 0, -242, 312, order: 6) { LetsPressesThrough = true };
    }

    protected override void Advance(float seconds)
    {
        // Where the wearer rests shifts the phase, so two who rest apart don't bob in step.
        var time = Scene.Clock.Now + friend.Rest.X;
        friend.Aloft = 14 * MathF.Sin(4 * time);
        var beat = 0.75f + 0.25f * MathF.Sin(time * 50);
        for (var i = 0; i < wings.Length; i++) (wings[i].Scale, wings[i].Position) = (new(beat, 1), new(i == 0 ? -190 : 190, -60));
    }
}
