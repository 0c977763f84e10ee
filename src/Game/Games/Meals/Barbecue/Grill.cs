namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Seen from among the embers, up through the grate: what is grilled lies over the child's head. Embers want air, and too much of it blows them out.</summary>
public sealed class Grill : Machine
{
    const float Wide = 1920;
    // Where the flames stand, from behind to the front.
    static readonly (float X, float Y, float Width)[] places =
        [(-820, -470, 190), (-480, -480, 220), (-160, -480, 200), (170, -480, 210), (490, -480, 220), (830, -470, 190),
         (-650, -560, 240), (-310, -570, 230), (330, -570, 240), (660, -560, 230)];

    readonly Thing[] flames;
    readonly Image glow;
    readonly Noise sizzle;
    readonly Particles steam;
    float wind;

    public Grill(Thing parent) : base(parent, 0, 0, Loops.StoveFire, order: 0)
    {
        Grate = new(this, 0, -45, order: 2);
        Opening = Grate.Position;
        _ = new Image(this, Pictures.PitGrate, width: Wide, order: 1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Pit, width: Wide, order: 3);
        glow = new(this, Interface.Glow, 0, -420, 2600, order: 0) { Opacity = 0, LetsPressesThrough = true };
        flames = [.. places.Select(Flame)];
        sizzle = new(Grate, Loops.Sizzle);
        steam = new(this, Sprays.Steam with { Area = new(420, 20), Opacity = 0.5f, Rate = 6 }, 0, 60, order: 0);
        Switch = new Image(this, Pictures.Bulb, 0, -405, 230, order: 6);
        Starts = _ => OneOf([Switch, this]).HeldFor(0.6f, filling: Squeeze, doing: Puff, round: new(0.01f)).OrPressed(OneOf([Switch, this]));
    }

    /// <summary>What is grilled lies on it.</summary>
    public Thing Grate { get; }
    public override Vector2 Extent => new(Wide / 2, 540);
    protected override float BarHeight => 425;

    protected override async Task Show(bool isOn)
    {
        Play(isOn ? Effects.StoveOn : Effects.StoveOff);
        glow.FadeTo(isOn ? 0.25f : 0, 0.8f);
        sizzle.IsOn = steam.Flows = isOn && Grate.Children.OfType<Food>().Any();
        for (var i = 0; i < flames.Length; i++)
        {
            flames[i].ScaleTo(isOn ? 1 : 0, 0.35f, ease: isOn ? Ease.Back : Ease.In);
            if (isOn && i % 3 == 0) Play(Effects.WhooshIn, speed: 0.8f + 0.08f * i);
            await After(0.09f);
        }
    }

    /// <summary>Somebody blows at them: they duck, and what is left of them is smoke.</summary>
    public void Blow(float part)
    {
        wind = part;
        foreach (var flame in flames) flame.Scale = new(1 - 0.75f * part);
        if (part < 1) return;
        foreach (var flame in flames) new Particles(this, Sprays.Steam with { Width = (60, 130), Area = new(10, 4) }, flame.Position.X, flame.Position.Y + 60, order: 5).Burst(4);
    }

    /// <summary>Done! The coals cough, and up it flies.</summary>
    public async Task SpitOut(Food done)
    {
        Play(Effects.FlourPuff);
        steam.Burst(10);
        foreach (var flame in flames) flame.ScaleTo(1.3f, 0.15f);
        Grate.Squash();
        await After(0.15f);
        foreach (var flame in flames) flame.ScaleTo(0, 0.3f);
        done.TurnTo(360, 0.4f);
    }

    /// <summary>With the first air they are red, and with more of it small flames look out.</summary>
    void Squeeze(float part)
    {
        (Switch.Scale, glow.Opacity) = (new(1 + 0.15f * part, 1 - 0.5f * part), 0.25f * part);
        foreach (var flame in flames) flame.Scale = new(0.5f * part);
    }

    void Puff(bool isSqueezed)
    {
        Play(isSqueezed ? Effects.Sigh : Effects.Squeak);
        if (!isSqueezed) Switch.ScaleTo(1, 0.4f, ease: Ease.Bounce);
    }

    Thing Flame((float X, float Y, float Width) place)
    {
        var flame = new Thing(this, place.X, place.Y, order: 5) { Scale = Vector2.Zero, LetsPressesThrough = true };
        var picture = new Image(flame, Interface.Flame, width: place.Width);
        picture.Position = new(0, picture.Height / 2);
        return flame;
    }

    // Each flame licks up in its own time.
    protected override void Advance(float seconds)
    {
        for (var i = 0; i < flames.Length; i++)
        {
            var now = Scene.Clock.Now * (9 + i % 4) + i;
            flames[i].Children[0].Scale = new(1 + 0.06f * MathF.Cos(now), 1 + 0.14f * MathF.Sin(now));
            flames[i].Turn = 5 * MathF.Sin(0.6f * now) + 55 * wind;
        }
    }
}
