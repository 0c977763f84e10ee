namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Little wrestlers in nine sizes, and a panda with a gong.</summary>
public sealed class BurgerPizzaMerge : MergeGame
{
    static readonly Palette[] colours =
        [Palette.White, Palette.Butter, Palette.Orange, Palette.Leaf, Palette.Sky, Palette.Plum, Palette.Chocolate, Palette.Red, Palette.Iron];
    static readonly Picture[] fillings =
    [
        Mains.LayerCheese, Mains.LayerCucumber, Mains.LayerHam, Mains.LayerEgg, Mains.LayerOnion, Mains.LayerMushroom, Mains.LayerTomato, Mains.LayerMustard, Mains.LayerPepper,
    ];
    static readonly MergeSet burgers = new(Wrestlers(Mains.Burger, 190, 105, (Pictures.Belt, -85, 450),
        static i => [(fillings[i], 0, 8, 455), (Mains.BunTop, 0, 108, 415)]), (185, 265));
    /// <summary>The heavier a pizza, the more lies on it.</summary>
    static readonly (Picture, float, float, float)[] toppings =
    [
        (Mains.SalamiSlice, 0, 180, 125), (Vegetables.TomatoSlice, -130, -120, 115), (Vegetables.TomatoSlice, 130, -120, 115), (Vegetables.OliveBlackRing, -120, 150, 85),
        (Vegetables.OliveBlackRing, 120, 150, 85), (Mains.SalamiSlice, 0, -180, 115), (Vegetables.BasilLeaf, -65, 205, 70), (Vegetables.BasilLeaf, 65, 205, 70),
    ];
    static readonly MergeSet pizzas = new(Wrestlers(PizzaPasta.PizzaShape.All[0].Done, 300, -20, (Pictures.Mask, 10, 310), static i => toppings.Take(i)), (180, 255));
    /// <summary>What the two champions make.</summary>
    static readonly Picture both = new Collage("champion", new(700, 860), (Mains.BunBottom, 0, -300, 640), (pizzas.Looks[^1], 0, 0, 600), (Mains.BunTop, 0, 290, 640),
        (Pictures.Belt.Recoloured(Palette.Plum, Palette.Butter), 0, -270, 600));
    const float Near = -110;                         // in the ring of the tray
    readonly Thing gong;                             // it swings from the top of its stand
    readonly Image lane;                             // the pizzas' place
    readonly Particles flour;
    readonly List<Image> masks = [];                 // on the panda's face
    float nextStep;

    public BurgerPizzaMerge(App app) : base(app, Pictures.Arena, Faces.Panda, Pictures.RingTray)
    {
        lane = new(this, Pictures.Lane, width: 1920, order: Layers.Backdrop) { IsFixed = true, IsVisible = false };
        _ = new Image(Guest, Pictures.GongStand, 205, -105, 190, order: 3) { WhenTouched = Strike };
        gong = new(Guest, 205, 0, order: 3) { WhenTouched = Strike };
        _ = new Image(gong, Pictures.Gong, 0, -100, 120);
        flour = new(this, Sprays.Cloud(Interface.FlourDust), order: Layers.Controls - 3);
    }

    /// <param name="sign">What tells their size by its colour.</param>
    static Picture[] Wrestlers(Picture food, float face, float faceY, (Drawing Picture, float Y, float Width) sign,
        Func<int, IEnumerable<(Picture, float, float, float)>> toppings) =>
        [.. colours.Select((colour, i) => new Collage($"{food.Name}-{i + 1}", food.Size,
            [(food, 0, 0, food.Size.X), .. toppings(i), (sign.Picture.Recoloured(Palette.Plum, colour), 0, sign.Y, sign.Width), (Pictures.Face, 0, faceY, face)]))];

    protected override Picture[] Snacks => [Vegetables.CherryTomato, Mains.SalamiSlice, Vegetables.CucumberSlice, Mains.SalamiSlice, Vegetables.CherryTomato];
    protected override Picture[] Meals => [Pictures.PizzaSlice, Mains.Burger, Pictures.PizzaSlice];
    public override string EventName => "Burger Pizza Merge";
    protected override Sound Music => Sounds.Music.Feast;
    protected internal override MergeSet[] Sets => [burgers, pizzas];
    protected override string Key => "SelectedMergingLevel2";
    internal override MergePuzzle Lay(int set, bool isFirst) => set == 0 ? new Ring(this, set, isFirst) : new Alley(this, set, isFirst);

    protected internal override Task Come(int set, bool isFirst)
    {
        lane.IsVisible = set == 1;
        return base.Come(set, isFirst);
    }

    /// <summary>Belly to belly, boing! The referee strikes his gong, and the heavier they are, the more joins in: his belly, all others, and at last Pipkin.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        Play(Effects.Boing, speed: 1.5f - 0.8f * piece.Part);
        piece.Squash(0.35f);
        twin.Squash(0.35f);
        await After(0.1f);
        Strike();
        Guest.Squash(0.05f + 0.1f * piece.Part, 0.8f);
        Quake(piece, 160 * piece.Part - 40);
        if (IsPizza(twin)) Alongside(Unmask(twin));
        await twin.ScaleTo(0, 0.1f);
    }

    void Quake(MergePiece wrestler, float high)
    {
        if (high < 0) return;
        Play(Effects.Drum, speed: 0.7f);
        flour.Burst((int)(high / 25), wrestler.Place - new Vector2(0, wrestler.Height / 2));
        foreach (var other in wrestler.Parent!.Children.OfType<MergePiece>()) if (other != wrestler) other.Hop(high);
        if (high > 80) Pipkin.Hop(high);
    }

    static bool IsPizza(MergePiece piece) => pizzas.Looks.Contains(piece.Picture);

    /// <summary>His mask flies off, onto the referee's nose: soon that one strikes his gong blind.</summary>
    async Task Unmask(MergePiece pizza)
    {
        var mask = new Image(Guest, Pictures.Mask.Recoloured(Palette.Plum, colours[pizza.Level - 1]), width: 250, order: 3)
            { Position = Guest.ToLocal(pizza.Place), IsOnTop = true };
        masks.Add(mask);
        await mask.JumpTo(new(0, 8 + 24 * masks.IndexOf(mask)), 150, 0.4f, turn: 360);
        mask.IsOnTop = false;
        Play(Effects.Pop);
    }

    /// <summary>Now he would like to see who has won.</summary>
    protected internal override Task Unveil()
    {
        foreach (var mask in masks) Alongside(mask.HopOff());
        masks.Clear();
        Guest.Cheer(3);
        return Task.CompletedTask;
    }

    void Strike()
    {
        Play(Effects.Gong);
        gong.Wobble(18, 1.2f);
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

    /// <summary>A burger bows, and a pizza whirls.</summary>
    protected internal override void Rise(MergePiece piece)
    {
        piece.Turn = 0;
        if (IsPizza(piece)) piece.TurnTo(360, 0.5f);
        else piece.Squash(0.35f, 0.6f);
    }

    protected internal override Task HandOver(Thing mouthful, Character friend) => mouthful.BounceTo(friend);

    protected override Task Finale()
    {
        lane.FadeTo(0, 0.4f);
        return base.Finale();
    }

    /// <summary>The ring is free: the champions jump in and bump bellies. Strangers bounce back. But on the second try one steps out of the cloud, and he is both.</summary>
    protected internal override async Task LastBite()
    {
        foreach (var host in Hosts)
        {
            host.Order = Layers.Falling;
            host.JumpTo(new(1.5f * host.Position.X, Near), 200, 0.5f);
        }
        await After(0.6f);
        await Bump();
        foreach (var host in Hosts) host.SlideTo(3 * host.Position.X, 0.4f, ease: Ease.Back);
        await After(0.5f);
        await Bump();
        flour.Burst(40, ToScene(0, Near));
        foreach (var host in Hosts) host.IsVisible = false;
        var champion = new Item(this, both, 0, Near + 170, 480, Layers.Falling) { HasShadow = false };
        Guest.Cheer(3);
        await champion.Squash(0.4f, 0.8f);
        await champion.Hop(120);
    }

    async Task Bump()
    {
        foreach (var host in Hosts) host.SlideTo(MathF.CopySign(85, host.Position.X), 0.25f, ease: Ease.In);
        await After(0.25f);
        Play(Effects.Boing, speed: 0.6f);
        foreach (var host in Hosts) host.Squash(0.4f, 0.5f);
        Strike();
        foreach (var thing in (Thing[])[Pipkin, Guest, Dish]) thing.Hop(100);
    }
}
