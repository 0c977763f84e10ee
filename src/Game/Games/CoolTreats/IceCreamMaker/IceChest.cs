namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>A chest full of frost in the middle of the shop. What blows over it is the fox's tail, and that snows in all the shop.</summary>
sealed class IceChest : Machine
{
    const float Wide = 780, Unit = Wide / 900, Deep = -1050, High = -212;
    static readonly Spray blizzard = new(Appliances.IceFlower, Interface.SteamPuff)
    {
        Width = (34, 84), Life = (0.9f, 1.5f), Speed = (800, 1400), Direction = 176, Spread = 44, Gravity = 60, Spin = 120, Rate = 60,
    };
    readonly Image back, front, drift;
    readonly Particles snow;

    /// <param name="drift">Before the friends, and behind all that stands here.</param>
    public IceChest(Panel panel, float x, float y, Image drift) : base(panel, x, y, Loops.FreezerHum, order: 1)
    {
        this.drift = drift;
        drift.Position = new(0, Deep);
        _ = new Image(this, Interface.Shadow, 0, -240 * Unit, 0.85f * Wide, order: -3) { LetsPressesThrough = true };
        back = new(this, Pictures.IceChestBack, width: Wide, order: -1);
        Lid = new(this, Pictures.IceChestLid, 0, 212 * Unit, Wide, order: 4);
        Switch = front = new(this, Pictures.IceChestFront, width: Wide, order: 3);
        Badge = new(this, Pictures.IceBadge, 0, -100 * Unit, 180, order: 5);
        snow = new(panel, blizzard, 480, 190, order: 6);
        CountsFrom = 10;
    }

    public Image Lid { get; }
    /// <summary>What is pressed for a chest of another colour.</summary>
    public Image Badge { get; }
    public override Vector2 Extent => new(Wide / 2, 260 * Unit);
    protected override float BarHeight => 500;

    public void Wear(Palette colour)
    {
        (back.Picture, front.Picture, Lid.Picture) = (In(Pictures.IceChestBack), In(Pictures.IceChestFront), In(Pictures.IceChestLid));

        Drawing In(Drawing part) => part.Recoloured(Palette.Sky, colour);
    }

    /// <summary>Its lid is an umbrella for whoever knows what comes now.</summary>
    public async Task Opened(Character friend)
    {
        const float small = 0.52f;
        await OneOf<Thing>([Lid, front]).Pressed().Saying(Voices.OpenIt);
        Play(Effects.FreezerDoor);
        Lid.PutOn(friend);
        Lid.Order = 6;
        Lid.ScaleTo(small, 0.4f);
        await Lid.JumpTo(new(0, 262), 120, 0.4f);
        friend.Duck();
    }

    public async Task Takes(Vessel bowl)
    {
        const float size = 1.02f;
        await bowl.DroppedOn(this).Saying(Voices.PutItIn);
        bowl.PutOn(this);
        (bowl.Order, bowl.HasShadow) = (1, false);
        bowl.ScaleTo(size, 0.35f);
        await bowl.JumpTo(new(0, 150 * Unit), 120, 0.35f);
        Play(Effects.DropSoft);
        front.Squash(0.04f);
    }

    /// <summary>Higher and higher, until only noses look out.</summary>
    public void SnowIn() => drift.MoveTo(0, High, Seconds, ease: Ease.InOut);
    public void Melt() => drift.MoveTo(0, Deep, 0.7f, ease: Ease.In);

    protected override Task Show(bool isOn)
    {
        snow.Flows = isOn;
        return Task.CompletedTask;
    }
}
