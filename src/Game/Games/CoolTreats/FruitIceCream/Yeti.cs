namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>So cold is he that whatever he hugs freezes, and it snows as long as he does.</summary>
sealed class Yeti : Thing
{
    const float Wide = 680, Unit = Wide / 620, Asleep = 35, Welcome = -105, Hug = 38;
    static readonly Spray snowfall = new(Appliances.IceFlower, Interface.SteamPuff)
    {
        Width = (40, 70), Life = (0.9f, 1.1f), Speed = (160, 240), Direction = -90, Spread = 20, Gravity = 100, Spin = 90, Area = new(430, 8), Rate = 60,
    };
    readonly Thing[] arms;
    readonly Particles snow;

    public Yeti(Panel panel, float x, float y) : base(panel, x, y)
    {
        _ = new Image(this, Interface.Shadow, 0, -355 * Unit, 560 * Unit, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Yeti, width: Wide);
        arms = [.. new[] { 1, -1 }.Select(side => new Thing(this, -190 * side * Unit, -15 * Unit, order: 1) { Scale = new(side, 1), Turn = side * Asleep })];
        foreach (var arm in arms) _ = new Image(arm, Pictures.YetiArm, 0, -130 * Unit, 180 * Unit);
        snow = new(this, snowfall, 0, 380 * Unit, order: -2);
        WhenTouched = () => Play(Effects.Giggle, speed: 0.6f);
    }

    public override Vector2 Extent => new(0.45f * Wide, 0.55f * Wide);
    /// <summary>He has hugged something, whether or not he still does.</summary>
    public bool HasSnowed { get; private set; }
    public bool Snows => snow.Flows;

    /// <summary>A touch, and he opens his arms. The child may also come with the dish at once.</summary>
    public async Task Takes(Thing dish)
    {
        var touched = await Any(Pressed(), dish.DroppedOn(this).TakesBack()).Saying(Voices.OpenIt);
        Play(Effects.Yawn);
        Alongside(Stretch(Welcome));
        if (touched != dish) await dish.DroppedOn(this).Saying(Voices.PutItIn);
        await dish.JumpOnto(this, 0, -155 * Unit, scale: 0.75f);
    }

    public async Task Hugs()
    {
        await Pressed().Saying(Voices.CloseIt);
        Play(Effects.Hum);
        (HasSnowed, snow.Flows) = (true, true);
        await Stretch(Hug);
        Wobble(4, 2);
    }

    public Task LetsGo()
    {
        snow.Flows = false;
        return Stretch(Welcome);
    }

    Task Stretch(float degrees) => Task.WhenAll(arms.Select(async arm => await arm.TurnTo(arm.Scale.X * degrees, 0.3f, ease: Ease.Back)));
}
