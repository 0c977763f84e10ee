namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>A cake of two tiers. The candles on it get married, and the piglet cries for joy.</summary>
public sealed class WeddingCakeGame : Game
{
    public WeddingCakeGame(App app) : base(app, Pictures.Tent, Faces.Piglet, Pictures.GoldenStand, 560)
    {
        Witness = new(Guest);
        Lower = new(Dish, 0, 130, 420);
        Bride = new(Dish, -62, Pictures.Bride, Pictures.BrideGlad);
        Groom = new(Dish, 62, Pictures.Groom, Pictures.GroomGlad);
    }

    public Witness Witness { get; }
    public Tier Lower { get; }
    public Candle Bride { get; }
    public Candle Groom { get; }
    protected override IEnumerable<Thing> Food => Dish.Children.OfType<Tier>();
    public override string Title => "Wedding Cake";
    protected override Sound Music => Sounds.Music.Bakery;
    protected override Panel[] Panels =>
        [new Stirring(this), new Baking(this), new Creaming(this), new Adorning(this), new Marrying(this)];
}
