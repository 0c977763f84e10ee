namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>Lives in an apple, and looks out of it.</summary>
sealed class Worm(Thing apple, float x, float y) : Thing(apple, x, y, order: 2)
{
    const float Wide = 160;
    readonly Image worm = new(apple, Pictures.Worm, x, y + 0.43f * Wide, Wide, order: 3) { Scale = Vector2.Zero, LetsPressesThrough = true };
    Image? luggage;

    /// <summary>Where he moves to. He is green himself, so his apple isn't.</summary>
    public static Picture NextDoor { get; } = Sweets.AppleGreen.Recoloured(Palette.Lettuce, Palette.Butter);

    public override Vector2 Extent => new(Wide / 2);
    public bool IsOut { init => worm.Scale = new(value ? 1 : 0); }

    public async Task LookOut()
    {
        Play(Effects.Pop);
        await worm.ScaleTo(1, 0.35f, ease: Ease.Back).Yields();
        worm.Wobble(12, 0.9f);
    }

    public async Task GoIn()
    {
        Play(Effects.Squeak);
        await worm.ScaleTo(0, 0.2f, ease: Ease.In).Yields();
    }

    /// <summary>Dives for something out of his luggage, and shows it.</summary>
    public async Task Unpack(Picture thing)
    {
        await GoIn();
        luggage?.Remove();
        luggage = new(worm, thing, 58, -22, thing.WidthIn(84), order: 1) { LetsPressesThrough = true };
        await LookOut();
    }

    /// <summary>With one leap he is at the next apple's door.</summary>
    public async Task MoveTo(Worm home)
    {
        var mover = new Image(Scene, Pictures.Worm, width: Wide, order: 50) { Position = worm.Place };
        worm.Scale = Vector2.Zero;
        Play(Effects.Whee);
        await mover.JumpTo(home.worm.Place, 260, 0.8f).AndGone();
        Play(Effects.ButterPlop);
        (home.worm.Scale, home.worm.Turn) = (Vector2.One, 0);
        await home.worm.Squash(0.25f);
    }
}
