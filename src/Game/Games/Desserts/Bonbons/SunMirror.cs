namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Wiped clear, the cat's dressing mirror throws the sun below the pot. She needs no other stove.</summary>
sealed class SunMirror : Item
{
    const float Wide = 380;
    readonly Image mist, beam;

    public SunMirror(Panel table, float x, float y) : base(table, Pictures.SunMirror, x, y, Wide, order: 2)
    {
        mist = new(this, Pictures.MirrorMist, width: Wide, order: 1) { LetsPressesThrough = true };
        beam = new(this, Pictures.Sunbeam, -470, -25, 860, order: -1) { Opacity = 0, Scale = new(1, 0.55f), LetsPressesThrough = true };
    }

    /// <summary>This stove burns as long as the sun falls on it.</summary>
    public Hearth Lights(Hearth stove) => stove with
    {
        Fire = Palette.Butter,
        Lit = _ => this.RubbedOn(this, 240, filling: Clear).OrPressed(this).ShownAtOnce(),
        PutOut = _ => Pressed(),
    };

    /// <summary>Whoever only taps has wiped it, too.</summary>
    public void Shine()
    {
        mist.FadeTo(0, 0.3f);
        beam.FadeTo(1, 0.3f);
    }

    /// <summary>It turns its back on the sun.</summary>
    public async Task TurnAway()
    {
        Play(Effects.Squeak);
        await ScaleTo(new Vector2(0.1f, 1), 0.12f);
        Clear(0);
        await ScaleTo(1, 0.2f, ease: Ease.Back);
    }

    void Clear(float part) => (mist.Opacity, beam.Opacity) = (1 - part, part);
}
