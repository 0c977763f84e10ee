namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>The thickest sandwich in the world, a toaster that won't shut, and somebody very small who has an idea.</summary>
public sealed class SandwichGame : Game
{
    /// <summary>Under which the last choice is kept.</summary>
    internal const string BreadKey = "Sprite";
    internal const float Foot = 5;                   // of the sandwich, on its plate

    public SandwichGame(App app) : base(app, Backgrounds.Kitchen, Faces.Customer, Vessels.PlateBlue, 620) =>
        (Sandwich, Top, Ladybird) = (new(Dish, 0, Foot, 380), new(this) { IsVisible = false }, new(Pipkin, 30, 205));

    internal Stack Sandwich { get; }
    /// <summary>Closes it.</summary>
    internal UpperSlice Top { get; }
    internal Ladybird Ladybird { get; }
    internal Bread Bread => Bread.Kinds[Stored.Choice(BreadKey, Bread.Kinds.Length)];

    protected internal override int PartySide => 1;
    public override string EventName => "Sandwich";
    protected override Panel[] LayTables() =>
    [
        new Slicing(this), new Heaping(this) { IsFollowedByBreak = false }, new Salting(this), new Saucing(this),
        new Buttering(this) { IsFollowedByBreak = false }, new Toasting(this), new Eating(this) { IsFollowedByBreak = false },
        new Payment(this, Faces.Cashier, Sweets.MarshmallowPink) { Taking = (cashier, taken) => Ladybird.Roll(cashier.Parent!, taken) },
    ];

    /// <summary>It rolls in all by itself. No: behind it a ladybird is pushing, and she turns a somersault when it stands.</summary>
    protected override async Task Bring(Thing thing)
    {
        var side = thing.Place.X < 0 ? -1 : 1;
        var behind = thing.Place + new Vector2(side * (thing.Extent.X + 30), 30 - thing.Extent.Y);
        var pusher = new Image(this, Pictures.Ladybird, behind.X, behind.Y, 84) { IsVisible = false, LetsPressesThrough = true };
        Alongside(Push());
        await thing.RollIn(turns: 1);
        Play(Effects.DropSoft);

        async Task Push()
        {
            await pusher.SlideIn(0.6f);
            pusher.TurnTo(-360 * side, 0.5f);
            await pusher.JumpTo(behind + new Vector2(60 * side, 0), 90, 0.5f);
            await pusher.FadeTo(0, 0.2f).AndGone();
        }
    }

    protected override bool IsSecondHelping => true;
    protected override IEnumerable<Thing> Food => [Sandwich];

    /// <summary>However large the mouthful is, a ladybird carries it there.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Hum, speed: 1.6f);
        return mouthful.RideTo(friend, Pictures.Ladybird, 100, above: 70);
    }

    protected internal override Picture[] Refills => [Ladybird.Lunch];
    protected internal override Task LastBite() => Ladybird.SleepOn(Dish);

    /// <summary>No two layers lie quite alike.</summary>
    protected internal override Task Pile(Image layer, Vector2 place, float size) =>
        base.Pile(layer, place + new Vector2(16 * MathF.Sin(place.Y), 0), size * (1 + 0.04f * MathF.Cos(2 * place.Y)));
}
