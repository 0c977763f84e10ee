/*
 * Adds the finger's pull to the swing set by Frying, and lets a spring follow the sum; each lean
 * to a new side makes the riders hop. Mount must come before ThrowOff, which hands the riders back
 * to the game and so ends their hopping here.
 */
namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>On a playground a fryer stands on a spring. Both friends are on its back, and it leans wherever a finger pulls it.</summary>
sealed class Rocker : Thing
{
    const float Seat = 722, Apart = 190, Small = 0.8f, Steepest = 17;
    readonly Character[] riders;
    readonly Image foot;                             // stands still
    Spring lean;
    int side;                                        // to which it leant last
    float hops;

    public Rocker(Panel panel, Character[] riders) : base(panel, 0, -500, order: 1)
    {
        this.riders = riders;
        _ = new Image(this, Pictures.Spring, 0, 82, 350);
        foot = new(this, Pictures.SpringFoot, 0, 8, 350);
    }

    public override Vector2 Extent => new(420, 600);
    /// <summary>It rocks by itself, harder and harder.</summary>
    public float Swing { private get; set; }

    public void Mount()
    {
        foreach (var (number, rider) in riders.Index())
        {
            // Number 0 sits at -190 and number 1 at 190, so this fits two riders only.
            rider.PutOn(this, (2 * number - 1) * Apart, Seat);
            (rider.Order, rider.Scale, rider.IsVisible) = (0, new(Small), true);
        }
    }

    /// <summary>One last jolt, and everybody flies off.</summary>
    public async Task ThrowOff(Game game)
    {
        Play(Effects.Whee);
        await Task.WhenAll(riders.Select(async (rider, number) =>
        {
            rider.PutOn(game);
            (rider.Order, rider.Turn, rider.IsOnItsFeet) = (Layers.Friends, 0, false);
            rider.ScaleTo(1, 0.7f);
            await rider.JumpTo(new((2 * number - 1) * 740, 150), 260, 0.7f, turn: 360 * (1 - 2 * number));
            (rider.Turn, rider.IsOnItsFeet) = (0, true);
            Play(Effects.DropSoft);
            rider.Squash(0.2f);
        }));
    }

    protected override void Advance(float seconds)
    {
        var finger = Scene.Loop.Pointer;
        // A finger holding something doesn't pull. 90 to the right of the middle gives 5 degrees,
        // and from 306 on it stays at 17.
        var pull = finger is { IsDown: true, Held: null } && Covers(finger.Place) ? Math.Clamp((finger.Place.X - Position.X) / 18, -Steepest, Steepest) : 0;
        lean.Aim = pull + Swing * MathF.Sin(7 * Scene.Clock.Now);
        lean.Pull(120, 4, seconds);
        (Turn, foot.Turn) = (-lean.Value, lean.Value);
        // Below 7.65 degrees the last side still counts, so trembling about the middle sets off no
        // further hops.
        var now = MathF.Abs(lean.Value) > 0.45f * Steepest ? MathF.Sign(lean.Value) : side;
        if (now == side) return;
        side = now;
        Play(Effects.Boing, volume: 0.5f, speed: 0.8f + 0.05f * hops);
        hops = MathF.Min(hops + 1, 8);
        // The first hop is 32 high, and from the eighth on they stay at 116.
        foreach (var rider in riders.Where(rider => rider.Parent == this)) rider.Hop(20 + 12 * hops, 0.35f);
    }
}
