namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Chicken on ham, cut so thin that it floats.</summary>
public sealed class ChickenProsciuttoGame : Game
{
    static readonly Vector2 onNose = new(0, 10);

    public ChickenProsciuttoGame(App app) : base(app, Backgrounds.Pantry, Faces.Fox, Vessels.PlateLongTeal.Recoloured(Palette.Teal, Palette.Sky), 900)
    {
        Chicken = [.. new[] { -150, 170 }.Select(x => new Food(Dish, Mains.ChickenBreast, x, 90, 330, order: 6))];
        Veil = new(this, Pictures.Silk, 0, 0, 300, order: 1);
        (Veil.IsVisible, Veil.Opacity) = (false, 0.5f);      // his eyes are seen through it
    }

    public Food[] Chicken { get; }
    /// <summary>The slice that always ends on the fox.</summary>
    internal Silk Veil { get; }
    protected override Palette Crumb => Palette.White;
    public override string EventName => "Chicken Prosciutto";
    protected override Panel[] LayTables() => [new Slicing(this) { IsFollowedByBreak = false }, new Dipping(this), new Cooking(this), new Topping(this)];

    /// <summary>It flies in on a little carpet.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.WhooshIn);
        await thing.RideIn(Pictures.Carpet, width: 330);
    }

    /// <summary>It weighs nothing.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Sigh);

    /// <summary>A slice sails down onto the fox, who blinks through it, all pink. The game goes on while he blows it off.</summary>
    /// <param name="pace">How much quicker than the first time.</param>
    internal async Task Settle(Vector2 from, float pace = 1)
    {
        Veil.PutOn(this);
        (Veil.IsVisible, Veil.Position, Veil.Order) = (true, ToLocal(from), 1);
        Speaker.Play(Effects.WhooshIn, speed: 0.4f);
        var nose = Guest.ToScene(onNose);
        await Veil.MoveAlong([new(from.X + 160, 330), new(nose.X - 140, nose.Y + 190), new(nose.X + 90, nose.Y + 90), nose], 1.6f / pace);
        Veil.PutOn(Guest);
        await Guest.Duck();
        Alongside(BlowOff());
    }

    /// <summary>Unless the child pulls it off before.</summary>
    async Task BlowOff()
    {
        var (isPulled, patience) = (false, Clock.Now + 1.2f);
        using (Allow(Veil.Pressed().TakesBack(), () => isPulled = true)) await Until(() => isPulled || Clock.Now >= patience);
        Play(Effects.Sigh);
        Alongside(Guest.Squash(-0.08f, 0.5f));
        Veil.PutOn(this);
        var nose = Veil.Position;
        await Veil.MoveAlong([nose + new Vector2(60, 190), nose + new Vector2(-160, 300), nose + new Vector2(-500, 700)], 0.8f);
        Veil.IsVisible = false;
        Guest.Cheer();
        Pipkin.Cheer();
    }

    protected override Task Finale() => Settle(Dish.Place, pace: 1.4f);
}
