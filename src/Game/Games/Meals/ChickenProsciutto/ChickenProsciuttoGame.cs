namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Chicken on ham, cut so thin that it floats.</summary>
public sealed class ChickenProsciuttoGame : Game
{
    readonly Silk moustache;                         // the slice that always ends on the fox

    public ChickenProsciuttoGame(App app) : base(app, Backgrounds.Pantry, Faces.Fox, Vessels.PlateLongTeal.Recoloured(Palette.Teal, Palette.Sky), 900)
    {
        Chicken = [.. new[] { -150, 170 }.Select(x => new Food(Dish, Mains.ChickenBreast, x, 90, 330, order: 6))];
        moustache = new(this, Pictures.Moustache, 0, 0, 210) { IsVisible = false };
    }

    public Food[] Chicken { get; }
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

    /// <summary>A slice sails down onto the fox, and suits him. The game goes on while he blows it off.</summary>
    /// <param name="pace">How much quicker than the first time.</param>
    internal async Task Settle(Vector2 from, float pace = 1)
    {
        moustache.PutOn(this);
        (moustache.IsVisible, moustache.Position, moustache.Order) = (true, ToLocal(from), 1);
        Speaker.Play(Effects.WhooshIn, speed: 0.4f);
        var nose = Guest.ToScene(0, -48);
        await moustache.MoveAlong([new(from.X + 160, 330), new(nose.X - 280, nose.Y + 190), new(nose.X - 200, nose.Y - 20), nose], 1.6f / pace);
        moustache.PutOn(Guest);
        await Guest.Duck();
        Alongside(BlowOff());
    }

    /// <summary>Unless the child pulls it off before.</summary>
    async Task BlowOff()
    {
        try
        {
            var (isPulled, patience) = (false, Clock.Now + 1.2f);
            using (Allow(moustache.Pressed().TakesBack(), () => isPulled = true)) await Until(() => isPulled || Clock.Now >= patience);
            Play(Effects.Sigh);
            Alongside(Guest.Squash(-0.08f, 0.5f));
            moustache.PutOn(this);
            var nose = moustache.Position;
            await moustache.MoveAlong([nose + new Vector2(-220, -20), nose + new Vector2(-300, 300), nose + new Vector2(-500, 700)], 0.8f);
        }
        finally { moustache.IsVisible = false; }     // who is quick leaves it on the fox
        Guest.Cheer();
        Pipkin.Cheer();
    }

    protected override Task Finale() => Settle(Dish.Place, pace: 1.4f);
}
