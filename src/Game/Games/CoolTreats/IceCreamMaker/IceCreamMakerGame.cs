using SkiaSharp;
namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>A machine winds soft ice into a cone. The fox looks at it, and licks what he has in his own.</summary>
public sealed class IceCreamMakerGame : Game
{
    static readonly Spray tuft = new(IceCreamMaker.Pictures.Fluff) { Width = (66, 84), Life = (1.1f, 1.3f), Speed = (90, 320), Spread = 160, Gravity = 60, Spin = 60 };
    static readonly SKColor cold = new(0xFFA9D4FF);
    static readonly (float X, float Y, float Width)[] flowers =
        [(-830, 60, 330), (-170, 400, 230), (260, 470, 300), (945, 470, 300), (600, -300, 300), (-850, -350, 340), (900, -200, 300)];
    readonly Image[] frost;
    readonly Particles hair;
    Lifts? lifts;
    OwnMouth? mouth;
    int slid;

    public IceCreamMakerGame(App app) : base(app, Backgrounds.IceCreamParlour, Faces.Fox)
    {
        for (var i = 0; i < 5; i++) _ = new Sample(Wall!, IceCreamMaker.Pictures.Sundae, 130 * i - 270, 176, 128, i);
        Tail = new(this, Guest);
        hair = new(this, tuft, order: Layers.Friends);
        frost = [.. flowers.Select(one => new Image(this, Appliances.IceFlower, one.X, one.Y, one.Width) { IsVisible = false, LetsPressesThrough = true })];
        Treat = Cone = new(this);
    }

    internal Tail Tail { get; }
    internal Cone Cone { get; }
    internal FruitIce Flavour { get; set; } = FruitIce.All[0];

    protected override Outfit Outfit { get; } = new(IceCreamMaker.Pictures.PipkinClothes, IceCreamMaker.Pictures.PipkinHat, Palette.White, Palette.Berry);
    protected internal override Picture Herald => IceCreamMaker.Pictures.Snail;
    protected override bool HasBreaks => false;
    protected override string WayOut => MakersStreet.SceneName;
    protected override Panel[] LayTables()
    {
        var stirring = new Stirring(this);
        return [stirring, new Freezing(this, stirring), new Winding(this, stirring), new Topping(this)];
    }

    /// <summary>Something bushy with a white tip flicks it over the counter. The fox knows nothing about it.</summary>
    protected override Task Bring(Thing thing)
    {
        Play(Effects.WhooshIn);
        Tail.Flick();
        return thing.JumpOut(Tail.Tip, height: 110);
    }

    /// <summary>A tuft of orange hair floats off.</summary>
    protected override void Taken(Thing thing) => LoseHair(thing.Place + new Vector2(0, thing.Extent.Y));
    internal void LoseHair(Vector2 place, int tufts = 1) => hair.Burst(tufts, place);

    /// <summary>All the shop freezes over, or thaws again.</summary>
    internal void Freeze(bool isCold)
    {
        foreach (var part in Wall!.AllVisible().OfType<Image>()) part.TintTo(isCold ? cold : SKColors.White, 1);
        if (!isCold) { foreach (var one in frost) one.FadeTo(0, 0.6f); return; }
        Play(Effects.Sparkle);
        Alongside(InARow(frost, 0.08f, static one => one.PopUp()));
    }

    /// <summary>Soft ice is a helter-skelter: up to its tip, and round and round down to its place. Who looks on gets dizzy.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const float up = 0.2f, down = 0.4f, rounds = 1.5f, steep = 0.42f;
        var (order, tip) = (piece.Order, new Vector2(0, Cone.Tip));
        this.PlayNote(Effects.Whistle, slid++ % 8);
        Tail.Copy(piece.Picture, isLarge: piece.Width > 150);
        await piece.JumpTo(tip, 60, up);
        piece.IsOnTop = false;
        await piece.ApproachTo(place, Round, down);
        piece.Order = order;
        if (slid % 3 == 0) Guest.Wobble(12, 0.9f);

        Vector2 Round(float part)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * rounds * (1 - part));
            piece.Order = cos < 0 ? Cone.Ice.Order - 1 : order;
            var way = (1 - part) * (tip - place);
            return way + new Vector2(steep * (tip.Y - place.Y - way.Y) * sin, 0);
        }
    }

    /// <summary>Out into the street with it: there is no room for such a cone in the house.</summary>
    protected override Task Finale()
    {
        Cone.Heal();
        Tail.Remove();
        lifts = new(this, Cone, Friends);
        Treat = lifts.House;
        return Treat.DropIn();
    }

    protected override Picture PartyPlace => IceCreamMaker.Pictures.House;
    protected override Tasting Taste(Thing treat) => lifts!;

    /// <summary>Everybody has had his ice cream, and is one. Who hasn't had any yet is the child: here comes its mouth.</summary>
    protected internal override async Task LastBite()
    {
        await lifts!.Finish();
        mouth = new(this);
        await mouth.Gobble(Cone);
        Play(Effects.Burp);
        Guest.Cheer(2);
        Pipkin.Cheer(2);
    }

    /// <summary>The street has one more house, and then whatever else drives and flies here. The child licks at it, too.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var dish = new GreatIce(this, time);
        if (time % 3 > 0) Play(time % 3 == 1 ? Effects.Whee : Effects.Whistle);
        dish.WhenTouched = () => Alongside(mouth!.Lick(Insides.At(dish, Loop.Pointer.Place) ?? Palette.Pink));
        return dish;
    }
}
