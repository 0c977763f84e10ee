namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A cloud with a round door of ice, which rolls aside. It snows as long as that is open.</summary>
sealed class SnowCloud : Thing
{
    const float Wide = 880, Unit = Wide / 780, Sill = -54 * Unit, Aside = 310 * Unit;
    static readonly Spray snowfall = new(Appliances.IceFlower, Interface.SteamPuff)
    {
        Width = (40, 70), Life = (0.9f, 1.1f), Speed = (160, 240), Direction = -90, Spread = 20, Gravity = 100, Spin = 90, Area = new(130, 8), Rate = 40,
    };
    readonly Image door;
    readonly Particles snow;

    public SnowCloud(Panel panel, float x, float y) : base(panel, x, y)
    {
        _ = new Image(this, Interface.Shadow, 0, -272 * Unit, 620 * Unit, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.SnowCloud, width: Wide);
        snow = new(this, snowfall, 0, 120 * Unit, order: 4);
        door = new(this, Pictures.IceDoor, 0, Sill, 420 * Unit, order: 5) { IsFixed = true };
    }

    public override Vector2 Extent => new(0.47f * Wide, 0.32f * Wide);
    /// <summary>It has been opened, whether or not it still is.</summary>
    public bool HasSnowed { get; private set; }
    public bool Snows => snow.Flows;

    /// <summary>The child rolls its door aside, or comes with the dish at once.</summary>
    public async Task Takes(Thing dish)
    {
        var touched = await Any(Rolled(isOpen: true), Pressed().TakesBack(), dish.DroppedOn(this).TakesBack()).Saying(Voices.OpenIt).ShownAtOnce();
        await Roll(isOpen: true);
        if (touched != dish) await dish.DroppedOn(this).Saying(Voices.PutItIn);
        await dish.JumpOnto(this, 0, -100 * Unit, scale: 0.75f);
    }

    public async Task Closed()
    {
        await Any(Rolled(isOpen: false), Pressed().TakesBack()).Saying(Voices.CloseIt);
        await Roll(isOpen: false);
    }

    public async Task Roll(bool isOpen)
    {
        Play(Effects.FreezerDoor);
        Stand(isOpen ? 1 : 0);
        await this.Squash(0.04f, 0.25f);
    }

    // A push is enough, whichever way.
    Invitation<Thing> Rolled(bool isOpen) => RubbedOn(this, 240, filling: part => Stand(isOpen ? part : 1 - part));

    void Stand(float part) => (door.Position, door.Turn) = (new(Aside * part, Sill), -110 * part);

    protected override void Advance(float seconds)
    {
        snow.Flows = door.Position.X > 0.2f * Aside;
        HasSnowed |= snow.Flows;
    }
}
