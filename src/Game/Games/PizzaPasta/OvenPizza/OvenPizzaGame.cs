namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The oven is a rocket, and the pizza is its crew.</summary>
public sealed class OvenPizzaGame : Game
{
    internal static readonly Spray Exhaust = Sprays.Steam with
    {
        Width = (70, 220), Speed = (40, 150), Life = (0.5f, 0.8f), Direction = -90, Spread = 170, Gravity = -60, Rate = 40,
    };
    internal static readonly Spray Splash = Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Red)) with
    {
        Width = (60, 30), Speed = (400, 900), Life = (0.6f, 1),
    };
    static readonly Spray hiss = Sprays.Cloud(Interface.SteamPuff) with { Width = (50, 110), Speed = (80, 260), Life = (0.3f, 0.7f), Gravity = 300 };
    static readonly (Picture Slice, float X, float Y, float Width)[] garnish =
    [
        (Vegetables.TomatoSlice, 0, 134, 92), (Vegetables.OliveBlackRing, 143, 30, 70), (Vegetables.MushroomSlice, 96, -112, 92),
        (Vegetables.TomatoSlice, -84, -122, 92), (Vegetables.OliveBlackRing, -143, 34, 70),
    ];
    readonly Particles steam;
    readonly Image helmet;                           // mission control wears a colander
    Label? digit;
    Tasting? tasting;
    Image? star;

    public OvenPizzaGame(App app) : base(app, Backgrounds.NightBakery, Faces.Frog, Vessels.BakingTray, 820)
    {
        steam = new(this, hiss, order: 2);
        Pie = new(Dish);
        Guest.Position = new(780, 150);
        helmet = new(Guest, Ware.Colander.Front, 0, 150, 300, order: 1) { Turn = 180, LetsPressesThrough = true };
    }

    internal Pie Pie { get; }
    public override string EventName => "Pizza";
    protected override Palette? Crumb => Palette.Butter;
    protected override Picture PartyPlace => Pictures.OnTheMoon;
    protected internal override bool IsFedByHand => true;
    protected override Panel[] LayTables() =>
        [new Kneading(this), new Simmering(this), new Slicing(this), new Shaping(this), new Covering(this), new Launching(this)];

    /// <summary>A hatch hisses open in the table, and up it comes in a white cloud, as high as it likes. The frog salutes.</summary>
    protected override async Task Bring(Thing thing)
    {
        const float back = -200, front = -395;       // of the table, where a hatch has room
        var foot = new Vector2(thing.Position.X, Math.Clamp(thing.Position.Y - 0.8f * thing.Extent.Y, front, back));
        var hatch = new Image(thing.Parent!, Pictures.HatchOpen, foot.X, foot.Y, 250) { LetsPressesThrough = true };
        steam.Burst(7, hatch.Place);
        Play(Effects.Sigh);
        Guest.Hop(30);
        await thing.JumpOut(hatch.Place, height: 190);
        Play(Effects.Switch);
        Alongside(hatch.ScaleTo(0, 0.15f).AndGone());
    }

    protected override Task Finale() => Treat!.DropIn();

    protected override Tasting? Taste(Thing treat)
    {
        Pie.FallApart();
        return tasting = base.Taste(treat);
    }

    protected override IEnumerable<Thing> Food => Treat!.Children.Where(static part => part is ISlice);

    /// <summary>Weightless, it turns over and over on its way.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        if (tasting is { IsOver: true }) Refill();
        mouthful.TurnTo(mouthful.Turn + 360, 0.7f, ease: Ease.Linear);
        return mouthful.JumpTo(friend.ToLocal(friend.Mouth), 60, 0.7f);
    }

    /// <summary>Another flying saucer: it has had an eye on the frog's helmet. Now Pipkin has two.</summary>
    protected internal override async Task LastBite()
    {
        const float high = 465, leg = 0.5f;
        Refill();
        var saucer = new Image(this, Simmering.Saucer.Whole, 1200, 300, 320, Layers.Controls - 1) { LetsPressesThrough = true };
        var light = new Image(saucer, Pictures.Beam, 0, -230, 250, order: -1) { Turn = 180, Opacity = 0 };
        Play(Effects.WhooshIn);
        Guest.OpenMouth(3);
        await saucer.MoveTo(Guest.Position.X, high, leg);
        light.FadeTo(1, 0.1f);
        Play(Effects.Whistle);
        helmet.PutOn(saucer);
        helmet.Wobble(20, 3 * leg);
        await saucer.MoveTo(0, 330, leg, ease: Ease.InOut);
        await saucer.MoveTo(Pipkin.Position.X, high, leg, ease: Ease.InOut);
        helmet.PutOn(Pipkin);
        helmet.Order = 2;
        light.FadeTo(0, 0.1f);
        helmet.ScaleTo(0.8f, 0.3f);
        await helmet.MoveTo(0, 190, 0.3f, ease: Ease.In);
        Play(Effects.DropPlate);
        Pipkin.Squash();
        Play(Effects.WhooshOut);
        await saucer.MoveTo(-300, 800, leg, ease: Ease.In).AndGone();
    }

    /// <summary>A star has fallen before the last piece is in a mouth. There is something on each of its points, and it jumps.</summary>
    void Refill()
    {
        if (star is not null) return;
        star = new(Treat!, PizzaShape.All[^1].Done, 0, 0, 520, order: 3) { IsVisible = false };
        _ = new Image(star, Interface.Smile, 0, -8, 220);
        foreach (var (slice, x, y, width) in garnish) _ = new Image(star, slice, x, y, width) { LetsPressesThrough = true };
        star.WhenTouched = () =>
        {
            Play(Effects.Whee);
            star.JumpTo(Vector2.Zero, 330, 0.8f, turn: 360);
        };
        Alongside(star.PopUp());
    }

    /// <summary>Whatever flies, both look after it.</summary>
    internal void Watch(Vector2 place)
    {
        Pipkin.Glance(place);
        Guest.Glance(place);
    }

    /// <summary>Large, red, and louder than anybody.</summary>
    internal async Task Count(int number, float x = 340, float y = -270, float size = 1)
    {
        digit?.Remove();
        var mine = digit = new(this, number.ToString(), x, y, 260, new(0xFFFFD447), new(0xFF7D1730), Layers.Controls) { Scale = Vector2.Zero };
        Guest.OpenMouth(0.4f);
        this.PlayNote(Effects.La, Math.Max(0, 5 - number));
        await mine.ScaleTo(1.2f * size, 0.2f, ease: Ease.Back);
        await After(0.15f);
        await mine.ScaleTo(0, 0.15f).AndGone();
    }
}
