namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Soup by a misty river: its steam is a dragon, and the panda only wants a little something while he waits.</summary>
public sealed class ChineseSoupGame : Game
{
    public ChineseSoupGame(App app) : base(app, Backgrounds.MistyRiver, Faces.Panda, Vessels.PlateDots, 800)
    {
        Guest.Position = new(500, 150);
        Guest.IsVisible = true;
        Bamboo = new(this);
        Dragon = new(this);
        Bowl = new(Dish, Ware.BowlRed, 0, 120, 430);
        Soup = Bowl.Holds(Palette.Coral);
        Garnish = new(Bowl);
    }

    internal Bamboo Bamboo { get; }
    internal Dragon Dragon { get; }
    internal Vessel Bowl { get; }
    internal Content Soup { get; }
    internal Garnish Garnish { get; }
    public override string EventName => "Chinese Soup";
    protected override bool HasBreaks => false;
    protected override Panel[] LayTables() => [new Slicing(this), new Blending(this), new Cooking(this), new Eating(this)];

    /// <summary>A raft lands with it. As soon as that is unloaded, the panda eats it.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Splash);
        await thing.RideIn(Pictures.Raft, width: 360);
        Alongside(Guest.Munch());
    }

    protected override void Taken(Thing thing) => Play(Effects.Bubble);
}
