namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>The mirror of the till is asleep. Whatever is blown past makes it prettier, and when it has had all of that it kisses whoever looks into it.</summary>
sealed class MirrorFace : Thing
{
    const float Smallest = 0.35f;                    // of its lips
    readonly Panel room;
    readonly int all;
    readonly Image eyes, lips;
    readonly Image[] cheeks;
    int painted;

    /// <param name="all">So many things will be blown past.</param>
    public MirrorFace(Panel room, Till till, int all) : base(till, 0, 130, order: 1)
    {
        (this.room, this.all) = (room, all);
        eyes = new(this, Pictures.MirrorAsleep, 0, 40, 165) { LetsPressesThrough = true };
        cheeks = [.. new[] { -82, 82 }.Select(x => new Image(this, Interface.Heart, x, -22, 42) { IsVisible = false, LetsPressesThrough = true })];
        lips = new(this, Pictures.Kiss.Recoloured(Palette.Pink, Palette.Sky), 0, -38, 150, order: 1) { Scale = new(Smallest), LetsPressesThrough = true };
    }

    public async Task Paint(Palette colour)
    {
        var part = (float)++painted / all;
        eyes.Picture = Pictures.MirrorAwake;
        eyes.Squash(-0.3f);
        lips.Picture = Pictures.Kiss.Recoloured(Palette.Pink, painted == all ? Palette.Red : colour);
        lips.ScaleTo(float.Lerp(Smallest, 1, part), 0.3f, ease: Ease.Back);
        if (part > 0.45f)
            foreach (var cheek in cheeks.Where(static cheek => !cheek.IsVisible)) Alongside(cheek.PopUp());
        if (painted < all) return;
        await After(0.8f);                           // after the frog
        await Kiss();
    }

    /// <summary>So near that nothing else has room.</summary>
    async Task Kiss()
    {
        var kiss = new Image(room, lips.Picture, width: 950, order: 9) { Position = room.ToLocal(lips.Place), Scale = new(0.13f), LetsPressesThrough = true };
        lips.IsVisible = false;
        Play(Effects.DeepBreath);
        kiss.MoveTo(0, 60, 0.4f, ease: Ease.In);
        await kiss.ScaleTo(1, 0.4f, ease: Ease.In);
        Play(Effects.Kiss, speed: 0.6f);
        await kiss.Squash(0.2f, 0.5f);
        lips.IsVisible = true;
        kiss.ScaleTo(0.13f, 0.3f);
        await kiss.MoveTo(room.ToLocal(lips.Place), 0.3f).AndGone();
        eyes.Wobble(6);
    }
}
