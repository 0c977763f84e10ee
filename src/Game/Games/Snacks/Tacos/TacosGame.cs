namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Three tacos with three tempers, who eat from the child's spoon.</summary>
public sealed class TacosGame : Game
{
    public TacosGame(App app) : base(app, Backgrounds.PartyRoom, Faces.Frog, Vessels.PlateLongTeal, 1000)
    {
        Tacos = [new(Dish, Temper.Slow, -300), new(Dish, Temper.Shy, 0), new(Dish, Temper.Greedy, 300)];      // the greedy one sits next to the pan
        Guest.Position = new(430, 150);              // behind the tacos, and beside the pan
    }

    internal static readonly Ware Pan = Ware.FryingPan with { Back = Pictures.PartyPanBack, Front = Pictures.PartyPanFront, Surface = (0, 0.03f, 0.5f) };

    static readonly Collage last = new("taco", new(440, 330), (Pictures.JawUpper, 0, 25, 400), (Mains.MincedMeatCooked, 0, 15, 330),
        (Vegetables.LettuceShredded, 0, 45, 260), (Pictures.JawLower, 0, 0, 400));

    // From where they peep over the table's back edge.
    static readonly Vector2[] edge = [new(-230, 318), new(0, 322), new(230, 318)];

    Tongue? tongue;

    internal Taco[] Tacos { get; }
    /// <summary>On a birthday one cooks on candles.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.CakeStove, Pictures.CakeStove.Recoloured(Palette.Iron, Palette.Orange))
        { Flames = (Pictures.CandleFlames, Pictures.CandleFlames), Knob = Sweets.Strawberry, On = 15 };
    public override string EventName => "Tacos";
    protected override Panel[] LayTables() => [new Cooking(this), new Feeding(this), new Topping(this)];

    /// <summary>The frog's cheeks were very full.</summary>
    protected override async Task Bring(Thing thing)
    {
        Guest.OpenMouth(0.6f);
        Play(Effects.Pop);
        await thing.JumpOut(Guest.Mouth, height: 120);
    }

    /// <summary>His mouth opens for it, and shuts on nothing.</summary>
    protected override void Taken(Thing thing)
    {
        Guest.OpenMouth(0.4f);
        Play(Effects.Clap);
    }

    /// <summary>Out of a party horn it whirls up, and comes down like confetti.</summary>
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        piece.Turn = -720;
        return piece.JumpTo(place, 330, 0.55f, turn: 0);
    }

    protected override View PartyView => View.Down;

    /// <summary>At last! He has been waiting with his mouth open for so long that now his tongue is quicker than anybody. Pipkin's bites hop by themselves.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        mouthful.IsOnTop = true;                     // it hops over the rim of the plate, and not behind it
        return friend == Guest ? (tongue ??= new(Guest)).Fetch(mouthful) : mouthful.BounceTo(friend, times: 2, low: 0);
    }

    protected internal override Picture[] Refills => [last];

    /// <summary>And then two of them hop back, onto the empty plate. So that was hungry, too! There is one more taco.</summary>
    protected internal override async Task LastBite()
    {
        Alongside(Tacos[1].LookOn(Dish.ToScene(0, 150), isNear: true));
        await After(0.7f);
        var mouth = new Image(Dish, Pictures.Grin, 0, 8, 620, order: 9) { Scale = Vector2.Zero };
        await mouth.ScaleTo(1, 0.25f, ease: Ease.Back);
        await new Item(Dish, last, 0, 25, 330, order: 10) { IsVisible = false }.DropIn();
        Play(Effects.Burp, speed: 0.8f);
        new Particles(Dish, Sprays.Cloud(Pantry.FlourPuff.Recoloured(Palette.White, Palette.Lettuce)), y: 20, order: 10).Burst(14);
        await Dish.Squash(0.15f, 0.6f);
        foreach (var friend in Friends) friend.Cheer();
    }

    /// <summary>Their eyes hop behind the table, and look on from there when the tacos are eaten.</summary>
    protected override async Task Finale()
    {
        await InARow(Tacos.Zip(edge), 0.25f, pair => Alongside(pair.First.LookOn(pair.Second, isNear: false)));
        await After(0.7f);
    }
}
