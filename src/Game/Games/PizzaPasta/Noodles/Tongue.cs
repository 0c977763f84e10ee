namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Soft and flat, it hangs in a deep curve. It is where its tip is.</summary>
sealed class Tongue : Thing
{
    const float Sag = 160;
    readonly Character frog;
    readonly Band band;

    public Tongue(Panel panel, Character frog) : base(panel, order: 7)
    {
        (this.frog, IsVisible, LetsPressesThrough) = (frog, false, true);
        band = new(this, Palette.Pink, 70) { IsRibbon = true, Taper = (0.57f, 1), HasGroove = true };
    }

    /// <summary>Shoots out and comes back with the bottle. What is left in it is sucked out, and something has to come out again.</summary>
    public async Task Lick(Item bottle, (Spray Spray, Sound Noise) back)
    {
        while (IsVisible) await Until(() => !IsVisible);
        (IsVisible, Position) = (true, Parent!.ToLocal(frog.Mouth));
        Scene.Speaker.Play(Effects.Thwip);
        frog.OpenMouth(1);
        await this.MoveToPlace(bottle.Place, 0.2f);
        bottle.IsOnTop = true;
        Alongside(this.MoveToPlace(frog.Mouth, 0.35f, ease: Ease.In));
        await bottle.MoveToPlace(frog.Mouth - new Vector2(0, 70), 0.35f, ease: Ease.In);
        IsVisible = false;
        Scene.Speaker.Play(Effects.Slurp);
        await bottle.Squash(-0.2f, 0.3f);
        Alongside(bottle.Leave());
        Scene.Speaker.Play(Effects.Gulp);
        await frog.GiveBack(Parent!, back);
    }

    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        var mouth = ToLocal(frog.Mouth);
        band.Lie(mouth, mouth / 2 - new Vector2(0, MathF.Min(Sag, mouth.Length())), Vector2.Zero);
    }
}
