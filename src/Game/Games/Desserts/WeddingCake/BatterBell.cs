namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>A great bell full of batter. Whoever pulls its rope rings it, and some falls out.</summary>
sealed class BatterBell : Thing
{
    const float Wide = 400, Mouth = -440;
    readonly Image bell;
    readonly Tassel tassel;
    readonly Vector2 rest;
    int strokes;

    public BatterBell(Panel panel, float x) : base(panel, x, 560, order: 2)
    {
        bell = new(this, Pictures.Bell, 0, -225, Wide);
        tassel = new(panel, x + 290, 60);
        rest = tassel.Position;
        new Rope(panel, Palette.Butter, 13).Hold(tassel);
    }

    public Invitation<Thing> Pulled => tassel.Flung(new(0, -150)).OrPressed(tassel, bell);

    /// <summary>Ding, dong! Each stroke is louder.</summary>
    public async Task RingOver(Vessel tin)
    {
        Play(Effects.Gong, speed: 1.3f - 0.12f * strokes++);
        Wobble(12 + 8 * strokes, 1.4f);
        tassel.MoveTo(rest, 0.3f, ease: Ease.Back);
        var batter = new Trickle(tin, Liquid.Thick(Palette.Cream), () => ToScene(0, Mouth), static () => 0) { Width = 70 };
        await Until(() => batter.HasLanded);
        Play(Effects.ButterPlop);
        Alongside(batter.RunDry());
    }

    /// <summary>Up into the roof.</summary>
    public async Task GoUp()
    {
        tassel.MoveTo(rest + new Vector2(0, 800), 0.5f, ease: Ease.In);
        await MoveTo(Position + new Vector2(0, 600), 0.5f, ease: Ease.In);
        IsVisible = tassel.IsVisible = false;
    }

    /// <summary>With all of its cord: wherever that is pulled, the bell rings.</summary>
    sealed class Tassel : Item
    {
        const float Beside = 25;                     // the cord is thin

        public Tassel(Panel panel, float x, float y) : base(panel, Pictures.Tassel, x, y, 130, order: 3) => HasShadow = false;

        protected override bool Shows(Vector2 local, float margin) => base.Shows(local, margin) || local.Y > Height / 2 && MathF.Abs(local.X) < Beside + margin;
    }
}
