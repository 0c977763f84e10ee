namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Thirteen flavours, and a panda who shows his tongue.</summary>
public sealed class IceCreamMerge : MergeGame
{
    const float Wide = 190, Long = 430, Lick = 130, Step = 31, Lip = -82, ConeRoom = 400;
    static readonly Palette[] flavours =
    [
        Palette.Cream, Palette.Pink, Palette.Chocolate, Palette.Teal, Palette.Plum, Palette.Butter, Palette.Orange,
        Palette.Lettuce, Palette.Crust, Palette.Leaf, Palette.Red, Palette.Sky, Palette.Berry,
    ];
    static readonly MergeSet scoops = new(
    [
        Cup(Sweets.IceCreamScoopVanilla), Cup(Sweets.IceCreamScoopStrawberry), Cup(Sweets.IceCreamScoopChocolate), Cup(Sweets.IceCreamScoopMint),
            Cup(Sweets.IceCreamScoopBlueberry),
        Cup(Sweets.IceCreamScoopLemon), Cup(Sweets.IceCreamScoopOrange), Cup(Sweets.IceCreamScoopPistachio), Cup(Sweets.IceCreamScoopCookie), Cup(Sweets.PopsicleGreen),
            Cup(Sweets.PopsicleRed),
        Cone("one", isInCup: true, Sweets.IceCreamScoopVanilla), Cone("two", isInCup: true, Sweets.IceCreamScoopMint, Sweets.IceCreamScoopStrawberry),
    ], (185, 320))
    {
        Dish = new Collage("cone-three", new(ConeRoom, 540 + 130 * 3), (Sweets.ConeWaffle, 0, FootOf(3) - 20, 330)),
    };
    readonly Band tongue;
    readonly Thing stripes;                          // on it, the latest at its tip
    readonly Particles drips;

    public IceCreamMerge(App app) : base(app, Backgrounds.Promenade, Faces.Panda)
    {
        Dish.Width = 680;
        tongue = new(new Crop(Guest, 0, Lip - Long / 2, Wide, Long, order: 3), Palette.Pink, Wide)
            { Position = new(0, Long / 2), Taper = (0.5f, 1), HasGroove = true, LetsPressesThrough = true };
        tongue.Lie(new(0, Long), new(0, Long / 2), new(0, Wide / 2));
        stripes = new(tongue);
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
            : [(ice, 0, foot - 20 + high / 2, width), (Pictures.LollyStand, 0, foot - 45, 220)]);
    }

    /// <summary>Scoops on a cone, the last one on top. A cup keeps it upright.</summary>
    static Collage Cone(string name, bool isInCup, params Picture[] scoops)
    {
        var foot = FootOf(scoops.Length);
        (Picture, float, float, float) cone = (Sweets.ConeWaffle, 0, foot - 20, 330);
        return new($"cone-{name}", new(ConeRoom, 540 + 130 * scoops.Length),
        [
            .. isInCup ? [(Vessels.EggCupBack, 0, foot - 150, 230), cone, (Vessels.EggCupFront, 0, foot - 150, 230)] : new[] { cone },
            .. scoops.Select((scoop, i) => (scoop, 0f, 130f * i + foot + 190, 330f)),
        ]);
    }

    static int FootOf(int scoops) => -65 * scoops;

    /// <summary>The cup is no part of the picture: nobody eats it. And each scoop is bitten as what it is.</summary>
    protected override void Support(Item dish)
    {
        var size = dish.Width / ConeRoom;
        foreach (var (part, order) in new[] { (Vessels.EggCupBack, -1), (Vessels.EggCupFront, 1) })
            _ = new Image(dish, part, 0, size * (FootOf(3) - 150), size * 230, order);
        foreach (var (i, scoop) in new[] { Sweets.IceCreamScoopChocolate, Sweets.IceCreamScoopLemon, Sweets.IceCreamScoopBlueberry }.Index())
            _ = new Image(dish, scoop, 0, size * (130 * i + FootOf(3) + 190), size * 330);
    }

    protected override Picture[] Snacks => [Sweets.Strawberry, Sweets.KiwiSlice, Sweets.BananaSlice, Sweets.Raspberry];
    public override string EventName => "Ice Cream Merge";
    protected internal override MergeSet[] Sets => [scoops];

    /// <summary>Slurp, two are one, and the panda has licked up the rest: his tongue gets another stripe.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        Play(Effects.Slurp);
        await twin.ScaleTo(new Vector2(1.4f, 0), 0.3f, ease: Ease.In);
        var (lower, wide) = (Step * stripes.Children.Count, (0.5f + 0.025f * stripes.Children.Count) * Wide);
        _ = new Image(stripes, Pictures.Stripe.Recoloured(Palette.Red, flavours[piece.Level - 1]), 0, -lower, wide) { LetsPressesThrough = true };
        stripes.Position = new(0, 40 + lower);
        tongue.MoveTo(0, Long / 2 - Lick, 0.25f);
        tongue.MoveTo(0, Long / 2, 0.2f, delay: 0.75f);
    }

    /// <summary>It rolls out over the counter, with all its stripes!</summary>
    protected internal override async Task Unveil()
    {
        Guest.SlideTo(480);                          // between the tray and the buttons
        await After(1);                              // the last lick is over
        Dish.PutOn(this);
        Dish.Order = Layers.Friends - 1;             // the tongue hangs before the tray, in a photo, too
        Play(Effects.WhooshOut);
        await tongue.MoveTo(0, -Long / 2, 0.8f);
        Pipkin.Cheer(3);
    }

    /// <summary>Slurp: he needs it now.</summary>
    protected internal override Task FirstBite()
    {
        Play(Effects.Slurp);
        Dish.Order = 0;
        return tongue.MoveTo(0, Long / 2, 0.4f).Yields();
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (tongue.Position.Y < Long / 2) Guest.OpenMouth(0.1f);      // whatever else he feels
    }

    // Held long, it drips.
    protected internal override void Carry(MergePiece piece)
    {
        drips.Position = piece.Place - new Vector2(0, 0.4f * piece.Height);
        if (Clock.Now % 0.5f < 0.02f) drips.Burst(1);
    }
}
