namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>Snow all over a guest, so thick that nobody knows who it is.</summary>
sealed class Snowman : Thing
{
    const float Wide = 440;
    static readonly Spray drops = new(Interface.WaterDrop)
    {
        Width = (26, 18), Life = (0.4f, 0.7f), Speed = (10, 60), Direction = -90, Spread = 60, Gravity = 900, Spin = 0, Area = new(150, 60), Rate = 7,
    };
    static readonly Spray shower = drops with
    {
        Width = (44, 20), Life = (0.5f, 1), Speed = (400, 900), Direction = 90, Spread = 200, Gravity = 1500, Spin = 200,
    };

    public static readonly Spray Flakes = new(Pictures.SnowPuff)
    {
        Width = (90, 60), Life = (0.5f, 0.7f), Speed = (200, 400), Direction = -90, Spread = 30, Gravity = 900, Area = new(110, 30),
    };

    /// <summary>Pipkin has the red one.</summary>
    public static readonly Picture Hat = Pictures.Hat.Recoloured(Palette.Red, Palette.Teal);

    readonly Character guest;
    readonly Food snow;
    readonly Image hat;
    readonly Particles drips, splashes, flakes;
    int falls;

    public Snowman(Character guest) : base(guest, order: 3)
    {
        this.guest = guest;
        snow = new(this, Pictures.Snowman, 0, 0, Wide) { HasShadow = false };
        hat = new(this, Hat, 10, 178, 250, order: 2) { Turn = -6 };
        drips = new(this, drops, order: 3);
        splashes = new(this, shower, y: 60, order: 3);
        flakes = new(this, Flakes, y: 330, order: 4);
    }

    /// <summary>His hat slips, and slips, and all at once somebody looks out.</summary>
    public async Task Thaw(float seconds)
    {
        drips.Flows = true;
        for (var splash = 1; splash <= 3; splash++)
        {
            await After(seconds / 4);
            Play(Effects.ButterPlop);
            splashes.Burst(6);
            hat.MoveTo(10, hat.Position.Y - 13, 0.4f, ease: Ease.Bounce);
            guest.Squash(0.08f);
            if (splash < 3) continue;
            Alongside(guest.Swallow(new Image(this, Vegetables.Carrot, 32, -17, 110, order: 4) { LetsPressesThrough = true }, 60));         // his nose: sheep like those
            await snow.Become(Pictures.SnowmanThawed, 0.2f);
        }
        guest.Cheer(2);
        await After(seconds / 4 - 0.4f);
        drips.Flows = false;
    }

    /// <summary>Snow that is poked splashes, and giggles.</summary>
    public void Splash()
    {
        Play(Effects.ButterPlop);
        splashes.Burst(8);
        guest.Cheer();
    }

    /// <summary>More and more falls on him: up to his chest, up to his chin, and then he is a snowman. His hat comes last.</summary>
    public async Task SnowIn()
    {
        Play(Effects.FlourPuff);
        flakes.Burst(10);
        guest.Squash(0.12f);
        if (++falls == 1) (IsVisible, hat.IsVisible, snow.Picture, snow.FillFrom, snow.IsSoft, snow.Fill) = (true, false, Pictures.Snowdrift, FillFrom.Bottom, true, 0);
        var (height, isWhole) = (0.2f + 0.1f * falls, falls > 2);
        await After(0.3f);
        if (isWhole) (snow.Picture, hat.Picture, hat.IsVisible) = (Pictures.Snowman, Pictures.Hat, falls > 3);
        snow.FillTo(isWhole ? 1 : height, 0.4f);
    }

    /// <summary>He shakes himself, and somebody else is dripping.</summary>
    public async Task ShakeOff(Character onto)
    {
        Play(Effects.Splash);
        snow.FadeTo(0, 0.3f);
        hat.FadeTo(0, 0.3f);
        guest.Shake(26, 0.9f);
        for (var i = 0; i < 5; i++)
        {
            splashes.Burst(14);
            await After(0.15f);
        }
        onto.ShakeHead();
        new Particles(onto, drops with { Area = new(130, 50) }, 0, 150, order: 3).Burst(20);
        // Beside his eyes: he isn't sad.
        foreach (var x in (int[])[-168, -140, -154, 154, 140, 168]) RunDown(new(onto, Interface.WaterDrop, x, 100 - MathF.Abs(x) / 3, 40, order: 3));
    }

    // He is dry before the curtain falls.
    static void RunDown(Image drop)
    {
        drop.LetsPressesThrough = true;
        drop.MoveTo(drop.Position - new Vector2(0, 190), 1.4f, ease: Ease.In);
        drop.FadeTo(0, 0.3f, delay: 1.1f);
    }
}
