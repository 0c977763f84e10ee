using SkiaSharp;
namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Little wrestlers in nine sizes, and a panda with a gong.</summary>
public sealed class BurgerPizzaMerge : MergeGame
{
    static readonly Palette[] colours =
        [Palette.White, Palette.Butter, Palette.Orange, Palette.Leaf, Palette.Sky, Palette.Plum, Palette.Chocolate, Palette.Red, Palette.Iron];
    /// <summary>One large thing sticks out of each burger, of the belt's colour.</summary>
    static readonly (Picture, float, float, float)[][] fillings =
    [
        [(Mains.LayerEgg, 0, 10, 530)], [(Mains.LayerCheese, 0, 5, 510)], [(Mains.ShrimpCooked, -175, 10, 190), (Mains.ShrimpCooked, 175, 10, 190)],
        [(Vegetables.LettuceLeaf, -160, 10, 230), (Vegetables.LettuceLeaf, 160, 10, 230)], [(Mains.Salmon, 0, 10, 540)],
        [(Vegetables.RedOnionSlice, -155, 10, 220), (Vegetables.RedOnionSlice, 155, 10, 220)], [(Mains.HotdogSausageBrown, 0, 0, 540)],
        [(Vegetables.TomatoSlice, -155, 10, 220), (Vegetables.TomatoSlice, 155, 10, 220)], [(Mains.LayerPatty, 0, 20, 500), (Mains.LayerLettuce, 0, 60, 500)],
    ];
    static readonly MergeSet burgers = new([.. fillings.Select(static (filling, i) => Wrestler("burger", new(540, 427), i, (Pictures.Belt, -105, 450), (190, 105),
        [(Mains.Burger, 0, 0, Mains.Burger.Size.X), .. filling, (Mains.BunTop, 0, 108, 415)]))], (180, 350));
    /// <summary>Each pizza has a shape, and one large thing on its forehead.</summary>
    static readonly Picture[] toppings =
    [
        Vegetables.MushroomSlice, Vegetables.CornSlice, Mains.ShrimpCooked, Vegetables.LettuceLeaf, Mains.Salmon, Vegetables.RedOnionSlice, Mains.HotdogSausageBrown,
        Vegetables.TomatoSlice, Vegetables.OliveBlackRing,
    ];
    static readonly MergeSet pizzas = new([.. toppings.Select(Pizza)], (195, 270));
    /// <summary>What the two champions make.</summary>
    static readonly Picture both = new Collage("champion", new(700, 860), (Mains.BunBottom, 0, -300, 640), (pizzas.Looks[^1], 0, 0, 600), (Mains.BunTop, 0, 290, 640),
        (Pictures.Belt.Recoloured(Palette.Plum, Palette.Butter), 0, -270, 600));
    /// <summary>What he treats them to is both, too.</summary>
    static readonly Picture small = new Collage("pizza-burger", new(420, 470), (Mains.BunBottom, 0, -110, 400), (Mains.PizzaSlice, 0, -25, 330), (Mains.BunTop, 0, 75, 400));
    const float Middle = 20;                         // of the ring on the tray
    const float Grown = 1.3f;                        // champions, at the party
    const int HalfWay = 5;
    const int Most = 3;                              // losers on a head
    const int Storey = 22;                           // of a tower on somebody's head
    readonly Image mat;                              // in the middle of the ring
    readonly Hideout counter;
    readonly Thing gong;                             // it swings from the top of its stand
    readonly Particles flour;
    readonly List<Image> trophies = [];              // burgers who have lost: on friends' heads, and in the crowd
    float nextStep;

    public BurgerPizzaMerge(App app) : base(app, Backgrounds.Arena, Faces.Panda, Pictures.RingTray)
    {
        mat = new(Wall!, Pictures.RingMat, 0, -262, 620) { IsFixed = true };
        counter = new(this);
        _ = new Image(Guest, Pictures.GongStand, 205, -105, 190, order: 3) { WhenTouched = () => Strike(0.4f) };
        gong = new(Guest, 205, 0, order: 3) { WhenTouched = () => Strike(0.4f) };
        _ = new Image(gong, Pictures.Gong, 0, -100, 120);
        flour = new(this, Sprays.Cloud(Interface.FlourDust), order: Layers.Friends);
    }

    /// <param name="sign">Of his colour.</param>
    /// <param name="face">How wide, and how high up.</param>
    static Picture Wrestler(
        string name, Vector2 size, int number, (Drawing Picture, float Y, float Width) sign, (float Width, float Y) face, (Picture, float, float, float)[] body) =>
        new Collage($"{name}-{number + 1}", size,
            [.. body, (sign.Picture.Recoloured(Palette.Plum, colours[number]), 0, sign.Y, sign.Width), (Pictures.Face, 0, face.Y, face.Width)]);

    static Picture Pizza(Picture topping, int number)
    {
        var shape = PizzaPasta.PizzaShape.All[number % 4].Done;
        return Wrestler("pizza", shape.Size, number, (Pictures.Mask, 0, 380), (365, -36), [(shape, 0, 0, shape.Size.X), (topping, 0, 140, topping.WidthIn(210, 150))]);
    }

    /// <summary>The champions in their corners, and the prize between them.</summary>
    protected override (float, float, float)[] Places => [(-185, -5, 310), (185, -5, 310)];
    protected override (Picture, float, float, float)[] Snacks =>
    [
        (Mains.Burger, 0, -130, 220), (Mains.PizzaSlice, -155, -125, 200), (Mains.PizzaSlice, 155, -125, 200), (Mains.Burger, -310, -120, 185), (Mains.Burger, 310, -120, 185),
    ];
    protected internal override Picture[] Refills => [small];
    protected override float Aside => 85;            // there is his gong

    /// <summary>What Pipkin has on his head is beside the way home.</summary>
    protected internal override Task Come(int set, bool isFirst)
    {
        var coming = base.Come(set, isFirst);
        Pipkin.Position = Pipkin.Position with { X = -540 };
        return coming;
    }

    protected override bool HaveFaces => true;
    protected override int Spare => 3;
    public override string EventName => "Burger Pizza Merge";
    protected override Picture Joy => Pictures.Belt.Recoloured(Palette.Plum, Palette.Butter);
    protected internal override MergeSet[] Sets => [burgers, pizzas];
    protected override string Key => "SelectedMergingLevel2";
    internal override MergePuzzle Lay(int set, bool isFirst) => set == 0 ? new Ring(this, set, isFirst) : new Whirl(this, set, isFirst);

    /// <summary>Belly to belly, boing! The referee strikes his gong, and the heavier they are, the more joins in: his belly, all others, and at last Pipkin.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        Play(Effects.Boing, speed: 1.5f - 0.8f * piece.Part);
        piece.Squash(0.35f);
        twin.Squash(0.35f);
        await After(0.1f);
        Strike(piece.Part);
        Guest.Squash(0.05f + 0.1f * piece.Part, 0.8f);
        Quake(piece, 160 * piece.Part - 40);
        if (piece.Level == HalfWay && !IsPizza(piece)) Alongside(RollGong(piece.Parent!));
        Alongside(IsPizza(twin) ? RollAway(twin) : Comfort(twin));
    }

    /// <summary>That was too much for the gong: it leaps off its stand and rolls through the ring, and all jump over it.</summary>
    async Task RollGong(Thing ring)
    {
        const float seconds = 1.5f;
        var runaway = new Image(ring, Pictures.Gong, width: 210, order: -60) { Position = ring.ToLocal(gong.Place), LetsPressesThrough = true };
        gong.IsVisible = false;
        Play(Effects.Gong);
        runaway.TurnTo(1080, seconds + 0.4f);
        await runaway.JumpTo(new(760, -90), 120, 0.4f);
        var wrestlers = ring.Children.OfType<MergePiece>().OrderByDescending(static wrestler => wrestler.Position.X).ToArray();
        Alongside(InARow(wrestlers, 0.12f, static wrestler => wrestler.Hop(230, 0.6f)));
        await runaway.SlideTo(-1200, seconds, ease: Ease.Linear).AndGone();
        await gong.PopUp();
    }

    void Quake(MergePiece wrestler, float high)
    {
        if (high < 0) return;
        Play(Effects.Drum, speed: 0.7f);
        flour.Burst((int)(high / 25), wrestler.Place - new Vector2(0, wrestler.Height / 2));
        foreach (var other in wrestler.Parent!.Children.OfType<MergePiece>()) if (other != wrestler) other.Hop(high / 2);
        if (high > 80) Pipkin.Hop(high);
    }

    static bool IsPizza(MergePiece piece) => pizzas.Looks.Contains(piece.Picture);

    /// <summary>A burger who has lost sits down on the referee's head, then on Pipkin's, who sinks a little deeper. The crowd catches the rest.</summary>
    async Task Comfort(MergePiece loser)
    {
        var (number, friend) = (trophies.Count % Most, trophies.Count < Most ? Guest : Pipkin);
        var trophy = new Image(friend, loser.Picture, width: 165, order: 3 + trophies.Count) { Position = friend.ToLocal(loser.Place), IsOnTop = true };
        trophies.Add(trophy);
        if (trophies.Count >= 2 * Most)              // a cook wears a hat already
        {
            trophy.PutOn(this);
            await trophy.JumpTo(new(170 * (trophies.Count - 2 * Most - 1), 235), 150, 0.5f, turn: 720);
            (trophy.IsOnTop, trophy.Order) = (false, Layers.Friends - 1);
            Play(Effects.Pop);
            await trophy.Hop(60);
            return;
        }
        await trophy.JumpTo(new(5 * number * number, (friend == Pipkin ? 232 : 195) + Storey * number), 150, 0.4f, turn: 360);
        trophy.IsOnTop = false;
        Play(Effects.Pop);
        if (number > 0) Flatten(trophies[trophies.IndexOf(trophy) - 1]);
        if (friend == Guest) return;
        if (number == 0) counter.Take(Pipkin, Pipkin.Position.X, 0);
        Pipkin.MoveTo(Pipkin.Position.X, counter.Height(54 + 14 * number), 0.3f, ease: Ease.Back);
    }

    /// <summary>A pizza who has lost is round enough to roll home, and there is room for the others.</summary>
    async Task RollAway(MergePiece loser)
    {
        var side = loser.Level % 2 == 0 ? 1 : -1;
        var pizza = new Image(loser.Parent!, loser.Picture, loser.Position.X, loser.Position.Y, loser.Width, order: -60) { LetsPressesThrough = true };
        Play(Effects.Whee, speed: 1.5f - 0.08f * loser.Level);
        await pizza.JumpTo(new(1250 * side, -200), 160, 0.9f, turn: -720 * side).AndGone();
    }

    /// <summary>Under the next one only his belt is seen.</summary>
    static void Flatten(Image burger)
    {
        const float flat = 0.55f;
        burger.ScaleTo(new Vector2(1, flat), 0.2f);
        burger.MoveTo(burger.Position - new Vector2(0, (1 - flat) * burger.Height / 2), 0.2f);
    }

    /// <summary>Now all would like to see who has won.</summary>
    protected internal override async Task Unveil()
    {
        foreach (var trophy in trophies) Alongside(trophy.HopOff());
        trophies.Clear();
        Guest.Cheer(3);
        if (Pipkin.Parent != counter) return;
        await Pipkin.MoveTo(Pipkin.Position.X, counter.Height(0), 0.4f, ease: Ease.Back);
        Pipkin.PutOn(this);
    }

    /// <summary>The heavier they are, the further it swings, and at last all the way round.</summary>
    void Strike(float strength)
    {
        Play(Effects.Gong, speed: 1.2f - 0.4f * strength);
        if (strength < 0.5f) gong.Wobble(25 + 100 * strength, 1.5f);
        else
        {
            gong.Turn = 0;
            gong.TurnTo(360 * MathF.Round(3 * strength), 1.4f);
        }
    }

    // His belly wobbles, the bigger the slower, and he pushes aside whoever is in his way.
    protected internal override void Carry(MergePiece piece)
    {
        if (Clock.Now < nextStep) return;
        nextStep = Clock.Now + 0.35f + 0.4f * piece.Part;
        piece.Squash(0.1f + 0.1f * piece.Part, nextStep - Clock.Now);
        foreach (var other in piece.Parent!.Children.OfType<MergePiece>())
        {
            var way = other.Place - piece.Place;
            if (other.Level == piece.Level || way.Length() > 0.5f * (piece.Width + other.Width)) continue;
            Play(Effects.Boing, 0.4f, speed: 1.6f);
            other.Dodge(MathF.Sign(way.X) * (30 + 60 * piece.Part), 0.5f);
        }
    }

    protected internal override void Take(MergePiece piece) => piece.Heaviness = piece.Part;

    /// <summary>A burger bows, and a pizza whirls. The ring wears the winner's colour, and so do all lamps.</summary>
    protected internal override void Rise(MergePiece piece)
    {
        var colour = colours[piece.Level - 1];
        piece.Turn = 0;
        mat.Picture = Pictures.RingMat.Recoloured(Palette.Plum, colour);
        mat.ScaleTo(1 + 0.07f * piece.Level, 0.4f, ease: Ease.Back);
        Wall!.TintTo(piece.Part < 1 ? colour.Light : SKColors.White);
        if (IsPizza(piece)) piece.TurnTo(360, 0.5f);
        else piece.Squash(0.35f, 0.6f);
    }

    /// <summary>Each champion carries a friend on his shoulders.</summary>
    protected override async Task Finale()
    {
        Wall!.TintTo(SKColors.White);
        await base.Finale();
        foreach (var (host, friend) in Hosts.Zip(Friends))
        {
            host.Position = new(1.2f * host.Position.X, host.Position.Y + (Grown - 1) / 2 * host.Height);
            host.Width *= Grown;
            Carry(friend, host, new(0, host.Height / 2 + 88), 0.8f);
        }
    }

    static void Carry(Character friend, Thing on, Vector2 place, float size)
    {
        friend.PutOn(on, place.X, place.Y);
        (friend.IsVisible, friend.Order, friend.Scale) = (true, -1, new(size));
    }

    /// <summary>It runs into the ropes on the far side, and they fling it.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        mouthful.IsOnTop = true;
        await mouthful.MoveToPlace(Dish.ToScene(MathF.CopySign(365, -friend.Place.X), 0), 0.25f, ease: Ease.In);
        Play(Effects.Twang);
        Dish.Dodge(MathF.CopySign(25, -friend.Place.X), 0.3f);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 120, 0.35f, turn: 360);
    }

    /// <summary>The ring is free: the champions bump bellies. Strangers bounce back. But on the second try one steps out of the cloud, and he is both. It is his treat.</summary>
    protected internal override async Task LastBite()
    {
        await Bump();
        foreach (var host in Hosts) host.SlideTo(MathF.CopySign(230, host.Position.X), 0.4f, ease: Ease.Back);
        await After(0.5f);
        await Bump();
        flour.Burst(40, Dish.ToScene(0, Middle));
        foreach (var host in Hosts) host.IsVisible = false;
        var champion = new Item(Dish, both, 0, Middle + 285, 500, order: 9) { HasShadow = false, WhenTouched = () => Strike(1) };
        foreach (var (i, friend) in Friends.Index())
        {
            var side = 2 * i - 1;
            Carry(friend, champion, new(side * 430, 130), 0.9f);
            _ = new Image(friend, Mains.BunBottom, 0, -230, 390, order: -1) { LetsPressesThrough = true };       // on which he sits
            new Band(champion, Palette.Crust, 54, order: -2).Lie(new(side * 170, -70), new(side * 400, -190), new(side * 430, 0));
        }
        Guest.Cheer(3);
        await champion.Squash(0.4f, 0.8f);
        await Serve(Enumerable.Repeat(small, Snacks.Length), 1.25f);
    }

    async Task Bump()
    {
        foreach (var host in Hosts) host.SlideTo(MathF.CopySign(85, host.Position.X), 0.25f, ease: Ease.In);
        await After(0.25f);
        Play(Effects.Boing, speed: 0.6f);
        foreach (var host in Hosts) host.Squash(0.4f, 0.5f);
        Strike(1);
        foreach (var thing in (Thing[])[Pipkin, Guest, Dish]) thing.Hop(100);
    }
}
