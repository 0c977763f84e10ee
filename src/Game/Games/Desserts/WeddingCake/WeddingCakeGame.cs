namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>A cake of two tiers. The candles on it get married, and the piglet cries for joy.</summary>
public sealed class WeddingCakeGame : Game
{
    /// <summary>Whoever is just married goes off in it. It holds as much as a bowl.</summary>
    internal static readonly Ware Coach = new(Pictures.CoachBack, Pictures.CoachFront, Vessels.BowlFill);
    readonly Particles petals;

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
    public Candle Bride { get; }
    public Candle Groom { get; }
    /// <summary>The flame that the couple shares.</summary>
    internal Image? Heart { get; set; }
    protected override Palette Crumb => Palette.Crust;
    protected override IEnumerable<Thing> Food => Dish.Children.Where(static part => part is not (Candle or Shadow or Particles));
    public override string EventName => "Wedding Cake";
    protected override Sound Music => Sounds.Music.Bakery;
    protected override Panel[] LayTables() =>
        [new Pairing(this), new Baking(this), new Creaming(this), new Adorning(this) { IsFollowedByBreak = false }, new Marrying(this)];

    /// <summary>It comes up the aisle in small, solemn steps, and petals fall.</summary>
    protected override async Task Bring(Thing thing)
    {
        Strew(thing);
        await thing.HopIn(hops: 4, height: 24, each: step => this.PlayNote(Effects.Chime, step - 1));
    }

    /// <summary>Petals fall on it.</summary>
    internal void Strew(Thing thing) => petals.Burst(8, thing.Place + new Vector2(0, 320));

    /// <summary>Once nothing of the cake is left, the candles needn't burn on.</summary>
    protected override Task Finale()
    {
        Alongside(BlowOut());
        return Task.CompletedTask;
    }

    async Task BlowOut()
    {
        await Dish.Emptied();
        await Pipkin.Blow();
        await Heart!.ScaleTo(0, 0.2f);
        new Particles(Bride, Sprays.Steam, Heart.Position.X, Heart.Position.Y, order: 26).Burst(4);
    }

    /// <summary>The piglet has something in his eye already.</summary>
    protected override void Taken(Thing thing) => Witness.Sob();
}
