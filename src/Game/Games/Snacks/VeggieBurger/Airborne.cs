namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A slice that a butterfly holds in the air, until a burger is held under it.</summary>
sealed class Airborne : Image
{
    readonly Panel panel;
    readonly Stack burger;
    readonly Vector2 sky;

    /// <param name="sky">Where it flutters.</param>
    public Airborne(Panel panel, Vessel pot, Picture slice, Stack burger, Vector2 sky) : base(pot.Inside, slice, 0, Flower.High, 130, order: 1)
    {
        (this.panel, this.burger, this.sky, WhenTouched) = (panel, burger, sky, () => Hop(60));
        _ = new Butterfly(this, 0, 70);
    }

    public bool IsOverBurger => Vector2.LessThanAll(Vector2.Abs(Place - burger.ToScene(0, burger.High)), new(115, 90));

    public void TakeOff()
    {
        PutOn(panel);
        Play(Effects.Sparkle, speed: 1.3f);
        JumpTo(sky, 120, 0.4f);
    }

    protected override void Advance(float seconds) => Turn = 9 * MathF.Sin(2.2f * Scene.Clock.Now + sky.X);

    // The whole burger catches it, wherever the finger holds that.
    protected override bool Shows(Vector2 local, float margin) => base.Shows(local, margin) || IsOverBurger && Scene.Loop.Pointer.Held is { } held && burger.IsPartOf(held);
}
