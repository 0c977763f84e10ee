namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Thirteen flavours, and a panda who shows his tongue, and can't tell the sun from a lemon ice.</summary>
public sealed class IceCreamMerge : MergeGame
{
    const float ConeRoom = 400, Sun = 205;
    /// <summary>Once it is licked, it is night: half-way.</summary>
    internal const int Lemon = 6;
    static readonly Palette[] flavours =
    [
        Palette.Cream, Palette.Pink, Palette.Chocolate, Palette.Teal, Palette.Plum, Palette.Butter, Palette.Orange,
        Palette.Lettuce, Palette.Crust, Palette.Leaf, Palette.Red, Palette.Sky, Palette.Berry,
    ];
    static readonly Picture[] scoops =
    [
        Sweets.IceCreamScoopVanilla, Sweets.IceCreamScoopStrawberry, Sweets.IceCreamScoopChocolate, Sweets.IceCreamScoopMint, Sweets.IceCreamScoopBlueberry,
        Sweets.IceCreamScoopLemon, Sweets.IceCreamScoopOrange, Sweets.IceCreamScoopPistachio, Sweets.IceCreamScoopCookie,
    ];
    static readonly MergeSet ices = new(
    [
        .. scoops.Select(Cup), Cup(Sweets.PopsicleGreen), Cup(Sweets.PopsicleRed),
        Cone("one", Sweets.IceCreamScoopVanilla), Cone("two", Sweets.IceCreamScoopMint, Sweets.IceCreamScoopStrawberry),
    ], (185, 320))
    {
        Dish = new Collage("cone-three", new(ConeRoom, 540 + 130 * 3), (Sweets.ConeWaffle, 0, FootOf(3) - 20, 330)),
    };
    /// <summary>What the last two have become: both of their scoops, and in each game another one on top.</summary>
    readonly Picture[] cone = [Sweets.IceCreamScoopMint, Sweets.IceCreamScoopStrawberry, Sweets.IceCreamScoopLemon];
    readonly SoftTongue tongue;
    readonly Image night, light;                     // the sun shines inside the panda
    readonly Particles drips;
    Image? cup;                                      // of the finished cone
    float nextDrip;

    public IceCreamMerge(App app) : base(app, Backgrounds.Promenade, Faces.Panda, Pictures.IceBlock)
    {
        Dish.Width = 680;
        cone[2] = app.Loop.Random.GetItems([Sweets.IceCreamScoopChocolate, Sweets.IceCreamScoopLemon, Sweets.IceCreamScoopOrange, Sweets.IceCreamScoopPistachio], 1)[0];
        tongue = new(Guest);
        night = new(this, Pictures.PromenadeNight, width: 1920, order: Layers.Backdrop + 1) { IsFixed = true, Opacity = 0 };
        light = new(Guest, Interface.Glow, 0, -40, 900, order: -5) { LetsPressesThrough = true, Opacity = 0 };
        drips = new(this, Sprays.Dripping(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Pink)), order: Layers.Controls - 3);
    }

    /// <summary>A scoop sits on a small cup, a lolly has a stand for its stick.</summary>
    static Collage Cup(Picture ice)
    {
        var isScoop = ice.Size.X > ice.Size.Y;
        var width = isScoop ? 300 : 210;
        var high = width * ice.Size.Y / ice.Size.X;
        var foot = 25 - high / 2;
        return new($"cup-{ice.Name}", new(340, 180 + high), isScoop
            ? [(Vessels.EggCupBack, 0, foot, 230), (Vessels.EggCupFront, 0, foot, 230), (ice, 0, foot + 26 + high / 2, width)]
            : [(ice, 0, foot - 20 + high / 2, width), (Pictures.LollyStand, 0, foot - 52, 126)]);
    }

    /// <summary>Scoops on a cone, the last one on top. A cup keeps it upright.</summary>
    static Collage Cone(string name, params Picture[] scoops)
    {
        var foot = FootOf(scoops.Length);
        return new($"cone-{name}", new(ConeRoom, 540 + 130 * scoops.Length),
        [
            (Vessels.EggCupBack, 0, foot - 150, 230), (Sweets.ConeWaffle, 0, foot - 20, 330), (Vessels.EggCupFront, 0, foot - 150, 230),
            .. scoops.Select((scoop, i) => (scoop, 0f, 130f * i + foot + 190, 330f)),
        ]);
    }

    static int FootOf(int scoops) => -65 * scoops;

    /// <summary>The cup is no part of the picture: nobody eats it. And each scoop is bitten as what it is.</summary>
    protected override void Support(Item dish)
    {
        var size = dish.Width / ConeRoom;
        cup = new(dish, Vessels.EggCupBack, 0, size * (FootOf(3) - 150), size * 230, -1);
        _ = new Image(dish, Vessels.EggCupFront, 0, cup.Position.Y, cup.Width, 1);
        foreach (var (i, scoop) in cone.Index())
            _ = new Image(dish, scoop, 0, size * (130 * i + FootOf(3) + 190), size * 330);
    }

    protected override (Picture, float, float, float)[] Snacks =>
        [(Sweets.Strawberry, -200, -60, 135), (Sweets.KiwiSlice, -70, -75, 130), (Sweets.BananaSlice, 70, -75, 130), (Sweets.Raspberry, 200, -60, 135)];
    public override string EventName => "Ice Cream Merge";
    protected internal override MergeSet[] Sets => [ices];
    internal override MergePuzzle Lay(int set, bool isFirst) => new Tower(this, isFirst);

    /// <summary>Beside the counter.</summary>
    protected internal override Task Come(int set, bool isFirst)
    {
        (Pipkin.Position, Guest.Position) = (Pipkin.Position with { X = -720 }, Guest.Position with { X = 790 });
        return Guest.Enter();
    }

    /// <summary>Slurp, two are one, and the panda has licked up the rest: his tongue shows what it was. The large ones are colder than he thought.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        Play(Effects.Slurp, speed: 1.3f - 0.5f * piece.Part);
        await twin.ScaleTo(new Vector2(1.4f, 0), 0.2f, ease: Ease.In);
        if (piece.Level == Lemon) Alongside(EatSun());
        tongue.Taste(flavours[piece.Level - 1]);
        tongue.Reach(0.8f);
        tongue.Reach(0, 0.2f, delay: 0.75f);
        if (piece.Level < 8) return;
        Play(Effects.Shudder);
        Guest.Shake(6 + 16 * piece.Part, 1);
    }

    /// <summary>Yellow and round? That must be a lemon ice, too! Gulp, and it is night.</summary>
    async Task EatSun()
    {
        var sun = new Image(this, Art.Garden.Sun, 520, 350, Sun, order: Layers.Backdrop + 2) { IsVisible = false };
        await sun.PopUp();
        Guest.Glance(sun.Place, 1);
        await Guest.Swallow(sun, 150, 0.7f);
        Play(Effects.Switch);
        light.FadeTo(1, 0.5f);
        await night.FadeTo(1, 0.5f);
    }

    /// <summary>He has licked them all!</summary>
    protected internal override async Task Unveil()
    {
        Guest.SlideTo(480);                          // between the tray and the buttons
        await After(1);                              // the last lick is over
        tongue.TasteAll();
        Play(Effects.WhooshOut);
        await tongue.Reach(1, 0.5f);
        Pipkin.Cheer(3);
    }

    protected internal override Task FirstBite()
    {
        Play(Effects.Slurp);
        return tongue.Reach(0, 0.4f).Yields();
    }

    /// <summary>The empty cup gets every scoop there is. What is still missing on top? The panda has a hiccup, and gives the sun back.</summary>
    protected internal override async Task LastBite()
    {
        var all = new Thing(Dish, order: 9) { Position = Dish.ToLocal(cup!.Place) };
        await InARow(scoops.Index(), 0.16f, async ice =>
        {
            var scoop = new Image(all, ice.Item, 0, 900, 230, order: ice.Index);
            await scoop.MoveTo(0, 85 + 37 * ice.Index, 0.35f, ease: Ease.In);
            Play(Effects.DropSoft, speed: 0.8f + 0.1f * ice.Index);
            scoop.Squash(0.2f);
        });
        Play(Effects.Hiccup);
        Guest.OpenMouth(1);
        Guest.Hop(80);
        light.FadeTo(0, 0.7f);
        night.FadeTo(0, 0.7f);
        var sun = new Image(all, Art.Garden.SunLaughing, width: Sun, order: scoops.Length) { Position = all.ToLocal(Guest.Mouth), IsOnTop = true };
        sun.WhenTouched = () => sun.Play(Effects.Giggle);
        await sun.JumpTo(new(0, 118 + 37 * scoops.Length), 200, 0.7f);
        sun.IsOnTop = false;
        await all.Wobble(8, 1.5f);
    }

    // Held long, it melts and drips: the larger it is, the more.
    protected internal override void Carry(MergePiece piece)
    {
        if (Clock.Now < nextDrip) return;
        nextDrip = Clock.Now + 0.5f - 0.3f * piece.Part;
        drips.Burst(1 + (int)(3 * piece.Part), piece.Place - new Vector2(0, 0.4f * piece.Height), Interface.OilDrop.Recoloured(Palette.Honey, flavours[piece.Level - 1]));
        piece.Squash(0.05f + 0.08f * piece.Part, 0.5f);
        Play(Effects.Tick, 0.5f, speed: 1.6f - 0.8f * piece.Part);
    }
}
