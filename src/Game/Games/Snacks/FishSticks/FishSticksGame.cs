namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Fish fingers at the harbour, where a cat isn't hungry at all.</summary>
public sealed class FishSticksGame : Game
{
    public FishSticksGame(App app) : base(app, Backgrounds.HarbourQuay, Faces.Cat, Vessels.PlateLongTeal, 900) =>
        Sticks = [.. Enumerable.Range(0, 3).Select(i => new Food(Dish, Mains.FishFinger, Places[i].X, Places[i].Y, 250, order: 5))];

    /// <summary>Where they lie on their plate.</summary>
    public static readonly (float X, float Y)[] Places = [(-235, 50), (0, 50), (235, 50)];
    /// <summary>What the batter is made in.</summary>
    public static readonly Ware Boat = new(Pictures.BoatBack, Pictures.BoatFront, Vessels.BowlFill);
    public Food[] Sticks { get; }
    protected override Palette Crumb => Palette.White;
    public override string EventName => "Fish Sticks";
    protected override string EndEvent => "N Fish Stick Mode End";      // the log has always called it so
    protected override Panel[] LayTables() => [new Batter(this), new Cutting(this) { IsFollowedByBreak = false }, new Dipping(this), new Frying(this), new Topping(this)];

    /// <summary>A bite! But it is never a fish.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Splash);
        await thing.SwingIn(new Rope(this, Palette.White, 4) { Hook = Pictures.Hook });
        Guest.ShakeHead();
    }

    /// <summary>It drips.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Bubble);
}
