namespace Pipkin.Games.Meals.Barbecue;

/// <summary>A ring of stones in the wood, and a grate on it: embers want air. Whoosh, flame after flame stands up between them, until a hand waves them out.</summary>
public sealed class Grill : Machine
{
    const float Wide = 700, Unit = Wide / 880;
    // Where the flames stand, from behind to the front.
    static readonly (float X, float Y, float Width)[] places =
        [(-250, 160, 150), (-130, 180, 190), (0, 185, 215), (130, 180, 190), (250, 160, 150), (-190, 112, 110), (-70, 102, 120), (70, 102, 120), (190, 112, 110)];

    readonly Thing[] flames;
    readonly Image glow;
    readonly Noise sizzle;
    readonly Particles steam;

    public Grill(Thing parent, float x, float y) : base(parent, x, y, Loops.StoveFire)
    {
        _ = new Image(this, Interface.Shadow, 0, -330 * Unit, 0.95f * Wide, order: -4) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Fireplace, width: Wide, order: -3);
        glow = new(this, Appliances.GrillCoals, width: Wide, order: -2) { Opacity = 0, LetsPressesThrough = true };
        flames = [.. places.Select(Flame)];
        _ = new Image(this, Appliances.GrillGrate, width: Wide) { LetsPressesThrough = true };
        Grate = new(this, 0, 138 * Unit, order: 1);
        Opening = Grate.Position;
        sizzle = new(Grate, Loops.Sizzle);
        steam = new(this, Sprays.Steam with { Area = new(190, 20), Opacity = 0.5f, Rate = 6 }, 0, 230 * Unit, order: 2);
        Switch = new Image(this, Pictures.Bulb, 0, -105 * Unit, 190 * Unit, order: 2);
        Starts = _ => OneOf([Switch, this]).HeldFor(0.6f, filling: Squeeze, doing: Puff, round: new(0.01f));
        Stops = _ => this.RubbedOn(this, 500, part => Array.ForEach(flames, flame => flame.Scale = new(1 - 0.7f * part))).ShownAtOnce();
    }

    /// <summary>What is grilled lies on it.</summary>
    public Thing Grate { get; }
    public override Vector2 Extent => new(400 * Unit, 390 * Unit);
    protected override float BarHeight => 540 * Unit;

    protected override async Task Show(bool isOn)
    {
        Play(isOn ? Effects.StoveOn : Effects.StoveOff);
        glow.FadeTo(isOn ? 1 : 0, 0.8f);
        sizzle.IsOn = steam.Flows = isOn && Grate.Children.OfType<Food>().Any();
        for (var i = 0; i < flames.Length; i++)
        {
            flames[i].ScaleTo(isOn ? 1 : 0, 0.35f, ease: isOn ? Ease.Back : Ease.In);
            if (isOn && i % 3 == 0) Play(Effects.WhooshIn, speed: 0.8f + 0.08f * i);
            await After(0.09f);
        }
    }

    /// <summary>Done! The coals cough, and up it flies.</summary>
    public async Task SpitOut(Food done)
    {
        Play(Effects.FlourPuff);
        steam.Burst(10);
        foreach (var flame in flames) flame.ScaleTo(1.3f, 0.15f);
        this.Squash();
        await After(0.15f);
        foreach (var flame in flames) flame.ScaleTo(0, 0.3f);
        done.TurnTo(360, 0.4f);
    }

    /// <summary>With the first air they are red, and with more of it small flames look out.</summary>
    void Squeeze(float part)
    {
        (Switch.Scale, glow.Opacity) = (new(1 + 0.15f * part, 1 - 0.5f * part), MathF.Sqrt(part));
        foreach (var flame in flames) flame.Scale = new(0.5f * part);
    }

    void Puff(bool isSqueezed)
    {
        Play(isSqueezed ? Effects.Sigh : Effects.Squeak);
        if (!isSqueezed) Switch.ScaleTo(1, 0.4f, ease: Ease.Bounce);
    }

    Thing Flame((float X, float Y, float Width) place)
    {
        var flame = new Thing(this, place.X * Unit, place.Y * Unit, order: -1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        var picture = new Image(flame, Interface.Flame, width: place.Width * Unit);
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
            flames[i].Turn = 5 * MathF.Sin(0.6f * now);
        }
    }
}
