namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>A cake of two tiers. The candles on it get married, and the elephant cries for joy.</summary>
public sealed class WeddingCakeGame : Game
{
    /// <summary>Whoever is just married goes off in it. It holds as much as a bowl.</summary>
    internal static readonly Ware Coach = new(Pictures.CoachBack, Pictures.CoachFront, Vessels.BowlFill);
    internal const float Near = 1.55f;               // of the cake while it is dressed
    internal const float Whole = 1000;               // wide and high enough for all of it
    internal const float Around = 1.5f;              // so much wider is a picture of one tier than that
    static readonly Picture[] sights = [Pictures.Castle, Pictures.Swans, Pictures.CustardIsland];
    readonly Particles petals;
    Summit? summit;

    public WeddingCakeGame(App app) : base(app, Pictures.Tent, Faces.Elephant, Pictures.GoldenStand, 560)
    {
        Witness = new(Guest);
        Rain = new(this);
        petals = new(this, new(Pictures.Petal) { Width = (34, 34), Life = (0.9f, 1.3f), Speed = (60, 180), Direction = -90, Spread = 60, Gravity = 200, Area = new(130, 30) },
            order: Layers.Friends - 1);
        Lower = new(Dish, 0, 130, 420);
        Bride = new(Dish, -77, Pictures.Bride, Pictures.BrideGlad);
        Groom = new(Dish, 77, Pictures.Groom, Pictures.GroomGlad);
    }

    public Witness Witness { get; }
    internal PetalRain Rain { get; }
    public Tier Lower { get; }
    /// <summary>It comes later than the lower one.</summary>
    internal Tier? Upper { get; set; }
    public Candle Bride { get; }
    public Candle Groom { get; }
    /// <summary>The flame that the couple shares.</summary>
    internal Image? Heart { get; set; }
    /// <summary>Who wears a veil since the first table. The others wear top hats.</summary>
    internal HashSet<Ingredient> Brides { get; } = [];
    IEnumerable<Thing> Cake => Dish.Children.Where(static part => part is not (Candle or Shadow or Particles));
    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Steel);
    protected internal override Picture? Herald => Pictures.Dove;
    protected override Tasting Taste(Thing treat) => summit!;
    protected override Picture Joy => Pictures.Petal;
    public override string EventName => "Wedding Cake";
    protected override Sound Music => Sounds.Music.Bakery;
    protected override Panel[] LayTables() =>
        [new Pairing(this), new Baking(this), new Creaming(this), new Adorning(this) { IsFollowedByBreak = false }, new Marrying(this)];

    internal Hat Dress(Portion guest) =>
        Brides.Contains(guest.Kind) ? new(guest, Pictures.Veil, 60 + 0.65f * guest.Width, above: -0.28f) : new(guest, Pictures.TopHat, 60 + 0.3f * guest.Width, above: 0.08f);

    /// <summary>It comes up the aisle in small, solemn steps, and petals fall.</summary>
    protected override async Task Bring(Thing thing)
    {
        Strew(thing);
        await thing.HopIn(hops: 4, height: 24, each: step => this.PlayNote(Effects.Chime, step - 1));
    }

    /// <summary>By dove.</summary>
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds) => piece.RideTo(place, Pictures.Dove, 190, above: 0.5f * piece.Height + 60);

    /// <summary>Petals fall on it.</summary>
    internal void Strew(Thing thing) => petals.Burst(8, thing.Place + new Vector2(0, 320));

    /// <summary>A cake like theirs, but as high as the tent, and who is on top of it?</summary>
    protected override Task Finale()
    {
        summit = new(this, Dish.Portrait(Whole, Cake), [Portrait(Lower), Portrait(Upper!)]);
        summit.Bring(Bride);
        Treat = summit.Tower;
        Dish.IsVisible = false;
        summit.Tower.Position = new(0, -1000);
        summit.Tower.MoveTo(0, 0, 0.6f, ease: Ease.Back);
        foreach (var (number, friend) in Friends.Index()) Alongside(summit.Climb(friend, number));
        return Task.CompletedTask;

        static Picture Portrait(Tier tier) => tier.Portrait(Around * tier.Width);
    }

    /// <summary>A kiss, and nothing keeps the couple any longer.</summary>
    protected internal override async Task LastBite()
    {
        var coach = await summit!.DriveOff(Bride, Upper!.Position + Upper.Top);
        Play(Effects.Organ);
        var fall = Rain.Begin(reach: 900);
        Alongside(Travel(coach));
        await After(0.4f);
        fall.Flows = false;
    }

    /// <summary>Where do they drive? To a castle of cake, where others dance, past two swans of meringue who are in love, too, and to an island of custard.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float wide = 1660;
        var sight = sights.InTurn(time);
        var dish = Serve(sight, 0, 22, wide);
        if (sight == Pictures.Castle) _ = new Ballroom(dish, wide);
        return dish;
    }

    /// <summary>Whenever the child touches them, their coach waltzes to the other side. They never leave the picture: everybody wants to look at them.</summary>
    async Task Travel(Thing coach)
    {
        const float aside = 150;
        var isWanted = false;
        coach.WhenTouched = () => isWanted = true;
        for (var side = 1; ; side = -side)
        {
            await Until(() => isWanted);
            isWanted = false;
            Play(Effects.Whee);
            Strew(coach);
            coach.TurnTo(-6 * side, 0.2f);
            await coach.JumpTo(coach.Position with { X = aside * side }, 130, 0.5f);
            Play(Effects.Squeak);
            await coach.TurnTo(0, 0.2f);
        }
    }

    /// <summary>The elephant has something in her eye already.</summary>
    protected override void Taken(Thing thing) => Witness.Sob();
}
