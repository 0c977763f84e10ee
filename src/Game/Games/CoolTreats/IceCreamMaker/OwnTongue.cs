namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The child's own. It hangs out of a mouth below the picture, goes wherever the finger goes, and finds ice on everybody's head.</summary>
sealed class OwnTongue : Thing
{
    const float Thick = 250, Least = 14;             // so far it moves on a frame of a lick
    static readonly Vector2 root = new(0, -620), low = new(0, -250);
    readonly Band tongue;
    readonly Image mouth;
    readonly Lifts lifts;
    Vector2 tip = root;
    Vector2? aim;                                    // what it has to lick, whatever the finger does

    public OwnTongue(Game game, Lifts lifts) : base(game, order: Layers.Controls - 2)
    {
        (this.lifts, LetsPressesThrough) = (lifts, true);
        mouth = new(this, Pictures.OwnMouth, 0, -420, 700, order: -1) { IsVisible = false, LetsPressesThrough = true };
        tongue = new(this, Palette.Pink, Thick) { Taper = (1.35f, 0.85f), HasGroove = true, LetsPressesThrough = true };
    }

    /// <summary>All of it at once, and down with it.</summary>
    public async Task Gobble(Thing ice)
    {
        await mouth.PopUp();
        aim = ice.Place;
        Play(Effects.Whistle, speed: 0.7f);
        await After(0.55f);
        Play(Effects.Slurp, speed: 0.6f);
        ice.Squash(0.2f);
        await After(0.25f);
        aim = root;
        await ice.MoveTo(ice.Parent!.ToLocal(root - new Vector2(0, 300)), 0.45f, ease: Ease.In).AndGone();
        Play(Effects.Gulp);
        mouth.Squash(0.25f);
        aim = null;
    }

    protected override void Advance(float seconds)
    {
        var (pointer, now) = (Scene.Loop.Pointer, Scene.Clock.Now);
        var before = tip;
        tip = Vector2.Lerp(tip, aim ?? (pointer.IsDown ? pointer.Place : low + new Vector2(150 * MathF.Sin(1.9f * now), 30 * MathF.Sin(3.8f * now))), Ease.Follow(9 * seconds));
        tongue.Lie(root, new(0.3f * tip.X, (root.Y + tip.Y) / 2), tip);
        if (aim is null && Vector2.Distance(before, tip) > Least) lifts.Comb(tip, tip.X - before.X);
    }
}
