namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Has a fire in its belly and somebody in its cab. It goes with the finger. Who only taps it sends it off, there and back.</summary>
sealed class Steamroller : Item
{
    const float Wide = 700, Near = -560, Far = -165, Pace = 900, Degrees = 180 / MathF.PI;
    readonly Character driver;
    readonly (Image Wheel, float Round)[] wheels;
    readonly Image fire;
    readonly Particles steam;
    float? finger;
    bool isLit, isOff;

    public Steamroller(Panel panel, Character driver) : base(panel, Pictures.Roller, Near, -145, Wide, order: 3)
    {
        (this.driver, IsLoose, HasShadow) = (driver, false, false);
        wheels = [(Wheel(212, -116, 270), 135), (Wheel(-198, -141, 220), 110)];
        fire = new(this, Interface.Flame, 5, 0, 84, order: 2) { Opacity = 0, LetsPressesThrough = true };
        steam = new(this, Sprays.Steam, 145, 245, order: -2);

        Image Wheel(float x, float y, float width) => new(this, Pictures.Drum, x, y, width, order: -1);
    }

    /// <summary>A push, a tap, or a finger that stays.</summary>
    public Invitation<Thing> Pushed => Any(RubbedOn(this, 90), Pressed().TakesBack(), HeldFor(0.2f).TakesBack());

    public void Light()
    {
        isLit = steam.Flows = true;
        Play(Effects.StoveOn);
        fire.FadeTo(1);
        Toot(1);
    }

    public void PutOut()
    {
        isLit = steam.Flows = false;
        this.Leave();
    }

    /// <summary>Over it, and nobody sees what has become of it before it has gone back again.</summary>
    public async Task Flatten(Food lump, float tone)
    {
        isOff = true;
        Toot(tone);
        await Until(() => Position.X > float.Lerp(Near, Far, 0.3f));
        lump.ScaleTo(1, 0.25f);
        Alongside(lump.Become(0.25f));
        await Until(() => !isOff);
        Play(Effects.ButterPlop);
        await Until(() => Position.X < float.Lerp(Near, Far, 0.4f));
    }

    void Toot(float tone)
    {
        Play(Effects.Kettle, speed: tone);
        steam.Burst(8);
        driver.Hop(25);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (!isLit) return;
        var (pointer, before) = (Scene.Loop.Pointer, finger);
        finger = pointer.Held == this ? pointer.Place.X : null;
        var x = Math.Clamp(Position.X + (isOff ? Pace : -Pace) * seconds + (finger - before ?? 0), Near, Far);
        foreach (var (wheel, round) in wheels) wheel.Turn -= (x - Position.X) / round * Degrees;
        driver.Position += new Vector2(x - Position.X, 0);
        Position = new(x, Position.Y);
        if (x == Far) isOff = false;
    }
}
