namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// Who tickles her is given an egg. Down a slide of straw it rolls, and off its end. Each is larger than the one before, and the last one surprises her most of
/// all: that is no hen's.
/// </summary>
sealed class Hen : Thing
{
    static readonly (Picture Look, float Size)[] eggs =
        [(Egg(Palette.Pink), 0.7f), (Pantry.Egg, 1), (Egg(Palette.Sky), 1.35f), (Egg(Palette.Butter), 1.75f), (Pictures.DragonEgg, 2.4f)];
    // Seen from her own place.
    static readonly Vector2[] slide = [new(165, -215), new(265, -330), new(330, -475), new(440, -480), new(525, -350)];
    readonly Image bird, straw;
    int laid, shrieks;

    public Hen(Panel panel, float x, float y) : base(panel, x, y)
    {
        bird = new(this, Pictures.Hen, width: 520);
        _ = new Image(this, Pictures.Nest, 0, -205, 580, order: 2) { LetsPressesThrough = true };
        straw = new(this, Pictures.Slide, 160, -380, 1020, order: -1);
        bird.WhenTouched = () => Alongside(Shriek());          // after the last egg, too
        _ = new Image(this, Interface.Shadow, -25, -690, 640, order: -2) { LetsPressesThrough = true };
    }

    public override Vector2 Extent => bird.Extent;

    /// <summary>Up she goes with a shriek, each time higher, and an egg flies here.</summary>
    /// <returns>How large it is.</returns>
    public async Task<float> Lay(Vector2 place)
    {
        var (egg, size) = eggs.InTurn(laid++);
        Alongside(Shriek());
        Play(Effects.Pop, delay: 0.1f);
        var rolling = new Image(Parent!, egg, Position.X + 60, Position.Y - 90, 135 * size, order: 5) { LetsPressesThrough = true };
        rolling.TurnTo(-1080, 0.48f, ease: Ease.Linear);
        straw.SquashDown(0.05f * size, 0.5f);
        await rolling.MoveAlong([.. slide.Select(point => Parent!.ToLocal(ToScene(point)))], 0.28f, Ease.In);
        await rolling.JumpTo(place, 90, 0.2f).AndGone();
        return size;
    }

    /// <summary>The longer, the larger that was.</summary>
    async Task Shriek()
    {
        var shriek = ++shrieks;
        bird.Picture = Pictures.HenLaying;
        Play(Effects.Squeak, speed: 0.7f + 0.12f * laid);
        bird.Hop(45 + 25 * laid, 0.45f);
        await After(0.3f + 0.25f * laid);
        if (shriek == shrieks) bird.Picture = Pictures.Hen;
    }

    static Picture Egg(Palette colour) => Pantry.Egg.Recoloured(Palette.Shell, colour);
}
