namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>A cake of two tiers. The candles on it get married, and the piglet cries for joy.</summary>
public sealed class WeddingCakeGame : Game
{
    /// <summary>Whoever is just married goes off in it. It holds as much as a bowl.</summary>
    internal static readonly Ware Coach = new(Pictures.CoachBack, Pictures.CoachFront, Vessels.BowlFill);
    internal const float Near = 1.4f;                // of the cake while it is dressed
    const float Whole = 1000;                        // wide and high enough for all of it
    readonly Particles petals;
    Vector2 summit;                                  // of the cake
    Vessel? coach;                                   // it comes when the cake is gone

    public WeddingCakeGame(App app) : base(app, Pictures.Tent, Faces.Piglet, Pictures.GoldenStand, 560)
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
    protected override View PartyView => View.Closer;
    protected override Palette Crumb => Palette.Crust;
    protected override IEnumerable<Thing> Food => Dish.Children.Where(static part => part is not (Candle or Shadow or Particles));
    protected override Tasting? Taste(Thing treat)
    {
        (OneMore, summit) = (Dish.Portrait(Whole, Food), Upper!.Position + Upper.Top);
        return base.Taste(treat);
    }

    protected override Picture Joy => Pictures.Petal;
    public override string EventName => "Wedding Cake";
    protected override Sound Music => Sounds.Music.Bakery;
    protected internal override bool IsFedByHand => true;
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

    /// <summary>They eat their way towards each other, from both sides: with each bite there is less cake between them.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        const float nearer = 0.93f, nose = 300;
        petals.Burst(8, mouthful.Place);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 120, 0.5f, turn: 360);
        if (coach is null) friend.SlideTo(MathF.CopySign(MathF.Max(nose, nearer * MathF.Abs(friend.Rest.X)), friend.Rest.X), 0.4f);
    }

    /// <summary>Nothing is left between them: smack!</summary>
    async Task Kiss()
    {
        const float nose = 190;
        foreach (var friend in Friends)
        {
            var side = MathF.Sign(friend.Position.X);
            friend.SlideTo(side * nose, 0.5f);
            friend.TurnTo(-9 * side, 0.5f);
        }
        await After(0.5f);
        Play(Effects.Kiss);
        Celebration.Burst(new(0, 130), 40);
        foreach (var friend in Friends) friend.Cheer(2);
        await After(0.6f);
        foreach (var friend in Friends)
        {
            friend.TurnTo(0, 0.4f);
            friend.SlideTo(MathF.CopySign(690, friend.Position.X), 0.5f);
        }
    }

    /// <summary>A kiss, and nothing keeps the couple any longer: their coach is waiting, with a cake like theirs for the journey.</summary>
    protected internal override async Task LastBite()
    {
        await Kiss();
        coach = new(Dish, Coach, -1100, 15, 520, order: 20);
        var cake = new Image(coach.Inside, OneMore!, 0, 55, Whole) { LetsPressesThrough = true, Scale = new(0.88f) };
        await coach.SlideTo(x: 0, 0.6f);
        Bride.PutOn(cake);
        await Bride.JumpTo(summit - new Vector2(60, 8), 200, 0.5f);
        Play(Effects.Organ);
        var fall = Rain.Begin(reach: 900);
        Alongside(Travel(coach));
        await After(1);
        fall.Flows = false;
    }

    /// <summary>Off they go, round the world, and again whenever the child touches them.</summary>
    async Task Travel(Thing coach)
    {
        var isWanted = true;
        for (coach.WhenTouched = () => isWanted = true; ; isWanted = false)
        {
            await Until(() => isWanted);
            Play(Effects.Whee);
            await coach.SlideTo(x: -1100, 0.7f, ease: Ease.In);
            coach.Position = coach.Position with { X = 1300 };
            await coach.SlideTo(x: 0, 0.9f, ease: Ease.Out);
        }
    }

    /// <summary>The piglet has something in his eye already.</summary>
    protected override void Taken(Thing thing) => Witness.Sob();
}
