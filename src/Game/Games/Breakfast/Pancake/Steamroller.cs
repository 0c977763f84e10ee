namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Has a fire in its belly and somebody in its cab. It goes with the finger. Who only taps it sends it off, there and back.</summary>
sealed class Steamroller : Item
{
    const float Near = -560, Far = 40, Pace = 900;
    readonly Character driver;
    readonly Image[] wheels;
    readonly Particles steam;
    float? finger;
    bool isOff;

    public Steamroller(Panel panel, Character driver) : base(panel, Pictures.Roller, Near, -156, width: 700, order: 3)
    {
        (this.driver, IsLoose, HasShadow) = (driver, false, false);
        wheels = [new(this, Pictures.Drum, 212, -116, 270, order: -1), new(this, Pictures.Drum, -198, -141, 220, order: -1)];
        steam = new(this, Sprays.Steam, 145, 245, order: -2);
    }

    /// <summary>A push, a tap, or a finger that stays.</summary>
    public Invitation<Thing> Pushed => Any(RubbedOn(this, 90), Pressed().TakesBack(), HeldFor(0.2f).TakesBack());

    public void Light()
    {
        steam.Flows = true;
        Play(Effects.StoveOn);
        _ = new Image(this, Interface.Flame, 5, 0, 84, order: 2) { LetsPressesThrough = true };
        driver.Cheer();
    }

    /// <summary>Over it, and nobody sees what has become of it before it has gone back again.</summary>
    public async Task Flatten(Food lump, float tone = 1)
    {
        isOff = true;
        Play(Effects.Kettle, speed: tone);
        steam.Burst(8);
        await Until(() => Position.X > float.Lerp(Near, Far, 0.6f));
        lump.ScaleTo(1, 0.25f);
        Alongside(lump.Become(0.25f));
        await Until(() => !isOff);
        Play(Effects.ButterPlop);
        await Until(() => Position.X < float.Lerp(Near, Far, 0.5f));
    }

    protected override void Advance(float seconds)
    {
        if (!steam.Flows) return;
        var (pointer, before) = (Scene.Loop.Pointer, finger);
        finger = pointer.Held == this ? pointer.Place.X : null;
        var x = Math.Clamp(Position.X + (isOff ? Pace : -Pace) * seconds + (finger - before ?? 0), Near, Far);
        var way = new Vector2(x - Position.X, 0);
        foreach (var wheel in wheels) wheel.Turn -= float.RadiansToDegrees(2 * way.X / wheel.Width);
        driver.Position += way;
        Position += way;
        if (x == Far) isOff = false;
    }
}
