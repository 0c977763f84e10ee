namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>A freezer as large as a room, and we are in it: friends look in at its door, and a fan blows until everything is stiff.</summary>
sealed class ColdRoom : Machine
{
    static readonly Spray blizzard = new(Appliances.IceFlower, Interface.SteamPuff)
    {
        Width = (30, 80), Life = (0.9f, 1.5f), Speed = (700, 1200), Direction = -12, Spread = 34, Gravity = 60, Spin = 120, Rate = 60,
    };
    static readonly Vector2 closed = new(330, 180);
    readonly Image walls;
    readonly Wheel fan;
    readonly Particles snow;

    /// <param name="walls">Before the friends, and behind all that stands here.</param>
    public ColdRoom(Panel panel, Image walls) : base(panel, 0, 0, Loops.FreezerHum, order: -1)
    {
        this.walls = walls;
        Door = new(this, Pictures.ColdDoor, closed.X, closed.Y, 1076);
        Lamp = new(this, Pictures.ColdLamp, -250, 425, 190, order: 3);
        Block = new(this, Pictures.ColdBlock, -479, -407, 762);
        Switch = fan = new(this, Pictures.Fan, -520, 205, 290);
        snow = new(this, blizzard, fan.Position.X, fan.Position.Y, order: 4);
        (Starts, CountsFrom) = (_ => fan.Turned(way: 300).ShownAtOnce(), 10);
    }

    /// <summary>What is pressed for another light.</summary>
    public Image Lamp { get; }
    public Image Door { get; }
    /// <summary>Of ice: here it is coldest.</summary>
    public Image Block { get; }
    protected override float BarHeight => 470;

    public void Shine(Palette colour)
    {
        walls.Picture = Pictures.ColdRoom.Recoloured(Palette.Sky, colour);
        Door.Picture = Pictures.ColdDoor.Recoloured(Palette.Sky, colour);
        Lamp.Picture = Pictures.ColdLamp.Recoloured(Palette.Sky, colour);
        Block.Picture = Pictures.ColdBlock.Recoloured(Palette.Sky, colour);
    }

    /// <summary>It slides away: there they are!</summary>
    public async Task Open()
    {
        Play(Effects.FreezerDoor);
        await Door.MoveTo(closed.X + 1300, closed.Y, 0.45f, ease: Ease.In).AndGone();
    }

    protected override Task Show(bool isOn)
    {
        fan.IsDriven = snow.Flows = isOn;
        return Task.CompletedTask;
    }
}
