namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Six painted cups are a goods train. Into the oven tunnel it goes, and out come muffins.</summary>
public sealed class MuffinCupcakeGame : Game
{
    const float High = 128;                          // it covers the one that she wears in the shop
    readonly Image cap;

    public MuffinCupcakeGame(App app) : base(app, Backgrounds.ToyStation, Faces.Cashier, MuffinCupcake.Pictures.Flatcar, 640)
    {
        Train = new(this);
        cap = new(Guest, Pictures.Cap, 0, High, 219, order: 3) { LetsPressesThrough = true };
    }

    internal Train Train { get; }
    public override string EventName => "CupCake";
    protected override Tasting Taste(Thing treat) => new CreamFirst(treat, mouthful: 78);
    protected override Panel[] LayTables() => [new Stirring(this), new Loading(this), new Tunnelling(this) { IsFollowedByBreak = false }, new Decorating(this)];

    /// <summary>A single wagon brings it and bumps against the bowl. The stationmaster nods, and her cap slips over both eyes.</summary>
    protected override async Task Bring(Thing thing)
    {
        await (thing == Dish ? thing.SlideIn() : thing.RideIn(MuffinCupcake.Pictures.Wagon, width: 260));
        Play(Effects.GlassRing);
        Alongside(SlipCap());
    }

    /// <summary>The springs of the wagon.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    internal async Task SlipCap()
    {
        Slip(94, new(1.22f, 1.45f));
        await After(0.9f);
        Slip(High, Vector2.One);
    }

    void Slip(float y, Vector2 size)
    {
        cap.MoveTo(0, y, 0.25f, ease: Ease.Back);
        cap.ScaleTo(size, 0.25f, ease: Ease.Back);
    }
}
