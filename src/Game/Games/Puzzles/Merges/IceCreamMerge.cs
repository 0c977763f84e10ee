namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Thirteen flavours, and a panda who shows his tongue, and can't tell the sun from a lemon ice.</summary>
public sealed class IceCreamMerge : MergeGame
{
    const float ConeRoom = 400, Stroke = 250, Giant = 2.2f;
    const int Storeys = 10, Storey = 68, Foot = -Storey * Storeys / 2;         // of what the child has built
    /// <summary>Once the first is licked, it is night, and once the other is, there isn't even a moon.</summary>
    internal const int Lemon = 4, Banana = 9;
    static readonly Palette[] flavours =
    [
        Palette.Cream, Palette.Pink, Palette.Chocolate, Palette.Butter, Palette.Plum, Palette.Teal, Palette.Orange,
        Palette.Lettuce, Palette.White, Palette.Leaf, Palette.Red, Palette.Cream, Palette.Pink,
    ];
    static readonly Picture[] scoops =
    [
        Sweets.IceCreamScoopVanilla, Sweets.IceCreamScoopStrawberry, Sweets.IceCreamScoopChocolate, Sweets.IceCreamScoopLemon, Sweets.IceCreamScoopBlueberry,
        Sweets.IceCreamScoopMint, Sweets.IceCreamScoopOrange, Sweets.IceCreamScoopPistachio, Sweets.IceCreamScoopCookie,
    ];
    /// <summary>Where they lie on each other at last, from below: side by side, so that each is seen.</summary>
    static readonly Vector2[] pile =
        [new(0, 70), new(-65, 130), new(65, 130), new(-130, 190), new(0, 190), new(130, 190), new(-65, 250), new(65, 250), new(0, 310)];
    static readonly MergeSet ices = new(
    [
        .. scoops.Select(Cup), Cup(Sweets.PopsicleGreen), Cup(Sweets.PopsicleRed),
        Cone("one", Sweets.IceCreamScoopVanilla), Cone("two", Sweets.IceCreamScoopMint, Sweets.IceCreamScoopStrawberry),
    ], (185, 320))
    {
        Dish = new Collage("cone-tower", new(ConeRoom, 540 + Storey * Storeys), (Sweets.ConeWaffle, 0, Foot - 20, 330)),
    };
    /// <summary>Where more ice sticks to the great tongue.</summary>
    static readonly (float X, float Y)[] stuck = [(-400, -150), (-260, -215), (110, -315), (255, -330)];
    /// <summary>What all of it becomes, one after the other, and what is in that.</summary>
    static readonly (Picture Look, Picture Inside, float Width)[] wonders =
        [(Pictures.GreatSundae, Pictures.Ripple, 680), (Pictures.IceMan, Pictures.IceManInside, 720), (Pictures.PandaLolly, Pictures.PandaLollyInside, 780)];
    static readonly Vector2 rolledOut = new(-120, -240);
    /// <summary>What the last two have become: the whole tower, and in each game another one on top.</summary>
    readonly Picture[] cone = [.. scoops, Sweets.IceCreamScoopLemon];
    readonly SoftTongue tongue;
    readonly NightSky sky;
    readonly BeachChair chair;
    readonly Particles drips;
    Image? cup;                                      // of the finished cone
    Thing? heap;                                     // of all scoops
    Image[] licked = [];                             // on it, from below
    float nextDrip;
    Licking? licking;
    (Vector2 Last, float Way) rub;                   // of a finger

    public IceCreamMerge(App app) : base(app, Backgrounds.IceCreamPier, Faces.Panda, Pictures.IceBlock)
    {
        Dish.Width = 680;
        cone[^1] = app.Loop.Random.GetItems([Sweets.IceCreamScoopChocolate, Sweets.IceCreamScoopLemon, Sweets.IceCreamScoopOrange, Sweets.IceCreamScoopPistachio], 1)[0];
        _ = new Onlooker(Wall!, Pictures.Gull, 150, 135, 120, Effects.Squeak) { Elsewhere = new(-330, 135) };         // on the railing
        tongue = new(Guest);
        sky = new(this);
        chair = new(this);
        drips = new(this, Sprays.Dripping(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Pink)), order: Layers.Controls - 3);
    }

    /// <summary>What is left on the tower of two that have met. Lollies melt.</summary>
    internal static Picture ScoopOf(int level) => level <= scoops.Length ? scoops[level - 1] : Sweets.IceCreamScoopStrawberry.Recoloured(Palette.Pink, flavours[level - 1]);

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
        cup = new(dish, Vessels.EggCupBack, 0, size * (Foot - 150), size * 230, -1);
        _ = new Image(dish, Vessels.EggCupFront, 0, cup.Position.Y, cup.Width, 1);
        licked = [.. cone.Select((scoop, i) => new Image(dish, scoop, 0, size * (Storey * i + Foot + 190), size * 330, i))];
    }

    protected override (Picture, float, float, float)[] Snacks =>
        [(Sweets.Strawberry, -275, -45, 140), (Sweets.KiwiSlice, -165, -75, 120), (Sweets.BananaSlice, 165, -75, 120), (Sweets.Raspberry, 275, -45, 140)];
    /// <summary>Two of them stay until there is more: no dish is ever empty.</summary>
    protected override IEnumerable<Thing> Food => Dish.Children.OfType<Item>().SkipLast(2);
    public override string EventName => "Ice Cream Merge";
    protected override Outfit? Outfit => new(Pictures.KeeperClothes, Pictures.KeeperHat, Palette.Plumage);
    protected internal override Picture? Herald => Pictures.Gull;
    protected internal override MergeSet[] Sets => [ices];
    internal override MergePuzzle Lay(int set, bool isFirst) => new Tower(this, isFirst);

    /// <summary>There is ice!</summary>
    internal void GetUp() => chair.Leave();

    /// <summary>By night, too, it is seen from there.</summary>
    internal void ComeNearer(View view) => sky.SeenFrom(view, 0.5f);

    /// <summary>Side by side in one beach chair.</summary>
    protected internal override Task Come(int set, bool isFirst)
    {
        (Pipkin.Position, Guest.Position) = (Pipkin.Position with { X = 430 }, Guest.Position with { X = 735 });
        return Guest.Enter();
    }

    /// <summary>Slurp, two are one, and the panda has licked up the rest: his tongue shows what it was, and his fur, too. The large ones are colder than he thought.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        Play(Effects.Slurp, speed: 1.3f - 0.5f * piece.Part);
        await twin.ScaleTo(new Vector2(1.4f, 0), 0.2f, ease: Ease.In);
        if (piece.Level > Lemon) Alongside(sky.Light(twin.Place, flavours[piece.Level - 1]));
        if (piece.Level == Lemon) Alongside(sky.LoseSun());
        if (piece.Level == Banana) Alongside(sky.LoseMoon());
        tongue.Taste(flavours[piece.Level - 1]);
        Guest.Faces = Faces.Panda.Dyed(Palette.White, flavours[piece.Level - 1]);
        tongue.Reach(0.8f);
        tongue.Reach(0, 0.2f, delay: 0.75f);
        if (piece.Level < 8) return;
        Play(Effects.Shudder);
        Guest.Shake(6 + 16 * piece.Part, 1);
    }

    /// <summary>One more of its scoops.</summary>
    protected override Picture Sample(Item dish, int number) => cone[^(1 + number % cone.Length)];

    /// <summary>He has licked them all!</summary>
    protected internal override async Task Unveil()
    {
        await After(1);                              // the last lick is over
        tongue.TasteAll();
        Guest.Faces = WithTongue(Faces.Panda);
        Play(Effects.WhooshOut);
        await tongue.Reach(1, 0.5f);
        Pipkin.Cheer(3);
    }

    /// <summary>Whatever he feels or eats, his mouth stays open as long as his tongue hangs out of it.</summary>
    internal static Faces WithTongue(Faces faces) => faces with
    {
        Idle = faces.Hungry, IdleGaze = faces.HungryGaze, Blink = faces.Hungry, Happy = faces.Hungry, Chewing = faces.Hungry, Chewing2 = faces.Hungry,
    };

    protected internal override Task FirstBite()
    {
        Play(Effects.Slurp);
        return tongue.Reach(0, 0.4f).Yields();
    }

    /// <summary>The panda fills half of the room, and his tongue all of it.</summary>
    protected internal override Spot PlaceAtParty(int friend) => friend == 0 ? new(-668, 186) : new(600, -30, Giant);

    /// <summary>He rolls it out, and what is for eating sticks to it.</summary>
    protected override async Task Finale()
    {
        tongue.Reach(0, 0.1f);
        var (ice, food) = (Dish.Children.OfType<Item>().First(), Dish.Children.OfType<Item>().Skip(1).ToArray());
        Dish.PutOn(Treat = new Thing(this, order: 3) { IsFixed = true });
        (Dish.HasShadow, Dish.Picture, Dish.Scale, Dish.Turn) = (false, Pictures.RainbowTongue, Vector2.One, 0);
        (Dish.Width, Dish.Position) = (1760, rolledOut);
        (ice.Scale, ice.Position) = (new(1.25f), Dish.ToLocal(new(-75, 15)));
        foreach (var (i, (one, (x, y))) in food.Zip(stuck).Index())
        {
            one.Picture = scoops[i + 3];
            (one.Width, one.Position) = (215, Dish.ToLocal(new(x, y)));
        }
        sky.SeenFrom(PartyView, 0.6f, Giant);
        Play(Effects.WhooshOut);
        (Dish.Scale, Dish.Position) = (new(0.05f, 0.3f), new(590, -230));
        Dish.ScaleTo(1, 0.5f, ease: Ease.Back);
        await Dish.MoveTo(rolledOut, 0.5f);
        await base.Finale();
    }

    /// <summary>Nobody bites into ice.</summary>
    protected override Tasting Taste(Thing treat) =>
        licking = new Licking(licked, new() { [Pipkin] = new(Pipkin) }, static ice => flavours[Array.IndexOf(scoops, ice)], () => base.Taste(treat)!);

    /// <summary>The empty cup gets every scoop there is, each with its star. What is still missing on top? The panda has a hiccup, and gives back the moon, and the sun.</summary>
    protected internal override async Task LastBite()
    {
        var all = heap = new Thing(Dish, order: 9) { Position = Dish.ToLocal(cup!.Place) - new Vector2(0, 30), Scale = new(1.4f) };
        await InARow(scoops.Zip(pile).Index(), 0.05f, async ice =>
        {
            var (look, place) = ice.Item;
            var scoop = new Image(all, look, place.X, place.Y, 165, order: ice.Index) { IsVisible = false };
            await scoop.PlumpIn(Effects.DropSoft, speed: 0.8f + 0.1f * ice.Index);
            Alongside(sky.Fall(scoop));
        });
        await sky.GiveBack(all, pile[^1].Y + 60);
        all.Wobble(8, 1.5f);
    }

    /// <summary>
    /// All of it melts into one, and that grows until it is as large as he is. The sun sits on it. Then comes somebody of ice, and at last the panda himself, on a stick.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        var (look, inside, width) = wonders.InTurn(time);
        if (time == 0)
        {
            foreach (var scoop in heap!.Children.OfType<Image>().Where(static part => scoops.Contains(part.Picture)).ToArray()) scoop.Remove();
            heap.MoveTo(heap.Position + new Vector2(0, 135), 0.5f, ease: Ease.Back);
            foreach (var part in Dish.AllVisible().OfType<Image>().Where(static part => part.Picture == Vessels.EggCupBack || part.Picture == Vessels.EggCupFront)) part.FadeTo(0);
        }
        Play(Effects.ButterPlop, speed: 0.7f);
        return Serve(Treat!, look, inside, -100, -350, width, order: 5);
    }

    /// <summary>At the party, who rubs the ice has it licked on and on.</summary>
    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var (finger, before) = (Loop.Pointer, rub.Last);
        rub.Last = finger.Place;
        if (!finger.IsDown || licking is null || !Dish.Frames(finger.Place)) return;
        rub.Way += Vector2.Distance(before, finger.Place);
        if (rub.Way < Stroke) return;
        rub.Way = 0;
        Touched(finger.Place.X < Dish.Position.X ? Pipkin : Guest, finger.Place);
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
