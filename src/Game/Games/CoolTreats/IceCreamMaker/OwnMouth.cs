namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The child's own. It is right before the picture, leans to wherever the finger is, and has some of all that it licks on its tongue.</summary>
sealed class OwnMouth : Thing
{
    const float Low = -420, Size = 0.62f, Farthest = 130, Inside = -42, Out = 37, Long = 1.8f;
    readonly Image tongue, taste;

    public OwnMouth(Thing parent) : base(parent, 0, Low, Layers.Controls - 2)
    {
        (IsVisible, LetsPressesThrough, Scale) = (false, true, new(Size));
        _ = new Image(this, Pictures.OwnMouth, width: 700) { LetsPressesThrough = true };
        tongue = new(this, Pictures.OwnTongue, 0, Inside, 260, order: 1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.OwnLip, width: 700, order: 3) { LetsPressesThrough = true };
        taste = new(tongue, Sweets.CreamSwirlPink, 0, 62, 150, order: 1) { IsVisible = false, LetsPressesThrough = true };
    }

    /// <summary>It tastes of this.</summary>
    public async Task Lick(Palette flavour)
    {
        (taste.Picture, taste.IsVisible) = (Sweets.CreamSwirlPink.Recoloured(Palette.Pink, flavour), true);
        taste.Squash(0.3f);
        Play(Effects.Slurp);
        tongue.ScaleTo(new Vector2(1, Long), 0.12f);
        await tongue.MoveTo(0, Out, 0.12f).Yields();
        tongue.ScaleTo(1, 0.35f, ease: Ease.Back);
        await tongue.MoveTo(0, Inside, 0.35f, ease: Ease.Back).Yields();
    }

    /// <summary>All of it at once, and down with it.</summary>
    public async Task Gobble(Thing ice)
    {
        await this.PopUp();
        Play(Effects.Whistle, speed: 0.7f);
        ice.PutOn(this);
        ice.Order = 2;
        ice.ScaleTo(0.1f * ice.Scale, 0.6f, ease: Ease.In);
        await ice.JumpTo(new(0, -40), 300, 0.6f).AndGone();
        Play(Effects.Gulp);
        this.Squash(0.25f);
    }

    protected override void Advance(float seconds)
    {
        var pointer = Scene.Loop.Pointer;
        var aim = pointer.IsDown ? Math.Clamp(0.3f * pointer.Place.X, -Farthest, Farthest) : 0;
        Position = Position with { X = float.Lerp(Position.X, aim, Ease.Follow(9 * seconds)) };
    }
}
