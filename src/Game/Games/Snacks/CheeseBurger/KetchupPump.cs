namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>At a drive-in one fills up with ketchup. There is more of it than a burger needs, and the rest hits whoever looks on: each time it is more.</summary>
sealed class KetchupPump : Item
{
    readonly Band hose;
    readonly Character[] friends;
    int splashes;

    public KetchupPump(Panel panel, float x, float y, params Character[] friends) : base(panel, Pictures.KetchupPump, x, y, 235, order: 4)
    {
        (this.friends, IsLoose, WhenTouched) = (friends, false, () => Alongside(Splash()));
        hose = new(panel, Palette.Iron, 34, order: 5) { LetsPressesThrough = true };
        Nozzle = new(panel, Pictures.PumpNozzle, x - 118, y + 15, 96, order: 6) { HasShadow = false };
    }

    /// <summary>What the child leads to the burger.</summary>
    public Item Nozzle { get; }

    /// <summary>Splat! He licks it off.</summary>
    public async Task Splash()
    {
        var friend = friends[splashes % friends.Length];
        var size = MathF.Min(1.5f, 0.5f + 0.25f * splashes++);
        Squash(0.12f);
        Play(Effects.RudeLittle, speed: 1.3f - 0.2f * size);
        var from = Nozzle.Place;
        var splash = new Image(friend, Pictures.CheeseSplat.Recoloured(Palette.Honey, Palette.Red), width: 330, order: 5)
            { Position = friend.ToLocal(from), Scale = new(0.2f), LetsPressesThrough = true };
        await splash.JumpTo(new(0, 15), 120, 0.3f);
        Play(Effects.ButterPlop);
        friend.Squash(0.1f * size);
        await splash.ScaleTo(size, 0.15f, ease: Ease.Back);
        await After(0.7f);
        Play(Effects.Slurp);
        friend.OpenMouth(0.5f);
        splash.MoveTo(friend.ToLocal(friend.Mouth), 0.3f);
        await splash.ScaleTo(0, 0.3f, ease: Ease.In).AndGone();
        friend.Cheer();
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var (from, to) = (Position + new Vector2(-100, -60), Parent!.ToLocal(Nozzle.ToScene(0, -0.45f * Nozzle.Height)));
        hose.Lie(from, new((from.X + to.X) / 2, MathF.Min(from.Y, to.Y) - 130), to);
    }
}
