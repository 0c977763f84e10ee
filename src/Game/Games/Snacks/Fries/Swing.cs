namespace Pipkin.Games.Snacks.Fries;

/// <summary>A garden swing on a rope. Pulled back and let go, it throws what sits on it.</summary>
sealed class Swing : Item
{
    const float Long = 760;
    static readonly Vector2 ring = new(0, 153);
    readonly Band rope;
    readonly Vector2 branch;

    public Swing(Panel panel, float x, float y) : base(panel, Pictures.Swing, x, y, 350)
    {
        branch = new(x, y + Long);
        rope = new(panel, Palette.Cream, 20) { Rings = Palette.Crust, LetsPressesThrough = true };
    }

    /// <summary>The child pulls it back, to this friend or as far as it likes, and lets go. Whee!</summary>
    public async Task Throws(Food potato, Character friend)
    {
        var rest = Position;
        await potato.JumpOnto(this, 0, -32);
        await Any(DroppedOn(friend), PulledOut()).Saying(Voices.PullIt);
        await MoveTo(rest + new Vector2(-250, 90), 0.15f);
        Play(Effects.Whee, speed: 1.2f);
        await MoveAlong([rest, rest + new Vector2(160, 40)], 0.35f, ease: Ease.In);
        Alongside(SwingOut(rest));
    }

    async Task SwingOut(Vector2 rest)
    {
        foreach (var aside in (float[])[-110, 70, -35, 0]) await MoveTo(rest + new Vector2(aside, MathF.Abs(aside) / 5), 0.3f, ease: Ease.InOut);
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
