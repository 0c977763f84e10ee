namespace Pipkin.Games.Snacks.Fries;

/// <summary>A garden swing on a rope, and somebody on it. Pulled back and let go, he throws what lies in his lap.</summary>
sealed class Swing : Item
{
    const float Long = 760;
    static readonly Vector2 ring = new(0, 227);
    readonly Character rider;
    readonly Band rope;
    readonly Vector2 rest, branch;
    int throws;

    public Swing(Panel panel, float x, float y, Character rider) : base(panel, Pictures.Swing, x, y, 520)
    {
        this.rider = rider;
        rider.Sit(this, new(0, 30), 1.05f, order: 1);
        (rest, branch) = (new(x, y), new(x, y + Long));
        rope = new(panel, Palette.Cream, 20) { Rings = Palette.Crust, LetsPressesThrough = true };
    }

    /// <summary>The child pulls it back as far as it likes, and lets go. Whee, each time higher! It may still swing when the next one lies there.</summary>
    public async Task Throws(Food potato)
    {
        await potato.JumpOnto(this, 0, -118);
        potato.Order = 2;
        await Any(Flung(new(-230, 90)), Pressed()).Saying(Voices.PullIt);
        rider.Cheer();
        var high = 1 + 0.35f * throws++;
        await MoveTo(rest + high * new Vector2(-200, 70), 0.15f);
        Play(Effects.Whee, speed: 1.2f);
        await MoveAlong([rest, rest + high * new Vector2(130, 35)], 0.3f, ease: Ease.In);
        StayHere();
        ApproachTo(rest, part => MathF.Pow(1 - part, 2) * MathF.Cos(4 * MathF.PI * part) * high * new Vector2(130, 35), 1.2f);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        Turn = float.RadiansToDegrees(MathF.Atan2(Position.X - branch.X, branch.Y - Position.Y));
        var end = rope.Parent!.ToLocal(ToScene(ring));
        rope.Lie(branch, (branch + end) / 2, end);
        rope.IsVisible = IsVisible;
    }
}
