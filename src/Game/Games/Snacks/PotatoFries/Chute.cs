/*
 * Carries loose sticks into a net, and a friend through the air and back to his place, both along
 * the same track of points. Flows waits for a press, then starts the sound and shows the water.
 * The ride for the sticks stops that sound at its end, so Flows belongs before it. Both rides may
 * overlap, as each moves its own pictures.
 */
namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>A water slide. Whatever is tipped onto it shoots down, and on through the air.</summary>
sealed class Chute : Item
{
    const int Count = 16;
    /// <summary>
    /// In the chute's own coordinates, from the upper left end down to a dip at (125, -168) and up
    /// again to the lip; whatever moves in the scene needs ToScene first.
    /// </summary>
    static readonly Vector2[] track = [new(-400, 239), new(-279, 190), new(-191, 93), new(-111, -22), new(-14, -119), new(125, -168), new(286, -151), new(417, -74)];
    readonly Image water, tap;
    readonly Noise rushing;

    public Chute(Panel panel, float x, float y) : base(panel, Pictures.Chute, x, y, 1000)
    {
        water = new(this, Pictures.ChuteWater, width: 1000, order: 1) { Opacity = 0, LetsPressesThrough = true };
        tap = new(this, Appliances.SinkTap, track[0].X - 65, track[0].Y - 15, 150, order: 3);
        rushing = new(this, Loops.TapWater);
    }

    /// <summary>The child opens its tap.</summary>
    public async Task Flows()
    {
        await OneOf<Thing>([tap, this]).Pressed().Saying(Voices.Water);
        Play(Effects.Switch);
        rushing.IsOn = true;
        tap.TurnTo(180, 0.5f);
        await water.FadeTo(1, 0.4f);
    }

    /// <summary>Whoever sees that wants to slide, too.</summary>
    public async Task Carries(Character friend)
    {
        const float small = 0.62f, seconds = 0.5f;
        var (home, size, lift) = (friend.Rest, friend.FullScale, new Vector2(0, 175));
        Image[] car = [.. new[] { (Pictures.RideBack, -3), (Pictures.RideFront, 4) }.Select(half => new Image(friend, half.Item1, 0, -178, 430, half.Item2))];
        (friend.IsOnItsFeet, friend.IsOnTop) = (false, true);
        friend.ScaleTo(small * size, 0.3f);
        await friend.JumpTo(ToScene(track[0]) + lift, 130, 0.3f);
        Play(Effects.Whee);
        friend.OpenMouth(seconds);
        friend.TurnTo(-20, 0.2f);
        // The jump has already ended at the first point, so just the other seven follow, with the
        // same lift to keep the friend above the track.
        await friend.MoveAlong([.. track.Skip(1).Select(place => ToScene(place) + lift)], seconds);
        friend.ScaleTo(size, 0.6f);
        await friend.JumpTo(home, 330, 0.6f, turn: 360);
        foreach (var half in car) half.Remove();
        (friend.Turn, friend.IsOnItsFeet, friend.IsOnTop) = (0, true, false);
        friend.Cheer();
    }

    /// <summary>One after the other, and into the net.</summary>
    public async Task Carries(Vessel tub, Picture stick, Vessel net, Content heap)
    {
        const float pause = 0.05f;
        await tub.MoveToPlace(ToScene(track[0] + new Vector2(-45, 165)), 0.25f);
        tub.TurnTo(-70, 0.25f);
        tub.RunOut(1, Count * pause);
        Play(Effects.Whee);
        Alongside(heap.Rise(Count * pause + 0.6f));
        // Alongside keeps the row from waiting for a landing: sticks start 0.05 seconds apart,
        // though each is under way for 1.1.
        await InARow(Enumerable.Range(0, Count), pause, i => Alongside(Shoot(i)));
        tub.Leave();
        // The last stick needs 0.6 seconds on the slide, so the water is heard until it has left.
        await After(1);
        rushing.IsOn = false;

        async Task Shoot(int i)
        {
            var chip = new Image(this, stick, width: 200, order: 2) { Position = track[0], Turn = 40 * i, LetsPressesThrough = true };
            await chip.MoveAlong(track, 0.6f, ease: Ease.In);
            Play(Effects.Splash, speed: 1.2f + 0.05f * i);
            await chip.JumpTo(ToLocal(net.ToScene(net.Middle)), 190 + i % 4 * 40, 0.5f, turn: 360);
            chip.Remove();
            net.Squash(0.05f, 0.2f);
        }
    }
}
