namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Three pancakes from the first egg to the last crumb, and the bill, all in the dining car of a train.</summary>
public sealed class PancakeGame : Game
{
    static readonly Picture[] freight = [Pictures.Crepe, Pictures.PancakeMountains, Pictures.ThreeTowers];
    readonly Journey journey;
    readonly Image[] seats;                          // for the first class

    /// <summary>Whatever hops into it is tossed.</summary>
    internal static Ware Trampoline { get; } = Ware.Bowl(Palette.Butter, Pictures.TrampolineFront);
    public PancakeGame(App app) : base(app, Backgrounds.DiningCar, Faces.Piglet)
    {
        (Pancakes, Beggar) = (new(Dish), new(this));
        seats = [.. new[] { Pipkin, Guest }.Select(static friend => new Image(friend, Pictures.Seat, 0, 4, 420, order: -8) { LetsPressesThrough = true })];
        journey = new(Wall!);
    }

    /// <summary>Fried in one panel, decorated in the next, and eaten as they are then.</summary>
    public PancakeStack Pancakes { get; }
    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White);
    protected internal override Picture? Herald => Pictures.Stoker;
    protected override Tasting Taste(Thing treat) => new Express.Ride((Express)treat);
    internal Beggar Beggar { get; }
    public override string EventName => "PanCake";
    /// <summary>One more of the child's own stands at the till, to tempt everybody.</summary>
    internal Item? Offer { get; private set; }
    protected override Panel[] LayTables()
    {
        const float wide = 440, thick = 56;
        var payment = new Payment(this, Faces.Rabbit, Sweets.Strawberry)
        {
            Money = Pictures.Ticket,
            IsStillHungry = true,
            Till = (Pictures.Punch, Pictures.PunchOpen),
            Keys = [(Pictures.BufferStar, -125, -155), (Pictures.BufferSquare, 0, -175), (Pictures.BufferCircle, 125, -155)],
        };
        var stack = new Collage("three pancakes", new(wide, 340), [.. new[] { -1, 0, 1 }.Select(static i => (Sweets.PancakeBaked, 0f, thick * i, wide))]);
        Offer = new(payment, stack, -10, -106, wide, order: 0) { IsLoose = false, Scale = new(0.95f) };            // above the buttons
        return journey.Tables =
            [new Balancing(this), new Frying(this) { IsFollowedByBreak = false }, new Decorating(this), new Eating(this) { IsFollowedByBreak = false }, payment];
    }

    /// <summary>Pipkin has been practising, and everything is still up in the air. It turns over once, and lands on its feet.</summary>
    protected override async Task Bring(Thing thing)
    {
        Pipkin.Glance(new(thing.Place.X, 900), 0.4f);
        thing.TurnTo(thing.Turn + 360, 0.35f);
        await thing.DropIn();
    }

    /// <summary>The last wagon has neither roof nor windows.</summary>
    internal void Open()
    {
        Wall!.Picture = Pictures.OpenWagon;
        journey.HideSheep();
    }

    internal void Shut()
    {
        Wall!.Picture = Backgrounds.DiningCar;
        journey.HideSheep(false);
    }

    /// <summary>Out of the dining car, and up onto the engine.</summary>
    protected override async Task Finale()
    {
        var train = (Express)Treat!;
        foreach (var seat in seats) seat.Remove();
        Wall!.Picture = Pictures.Track;
        journey.HideSheep();                         // it has jumped onto the roof
        Alongside(train.DropIn());
        await Task.WhenAll(Friends.Index().Select(friend => train.TakeOn(friend.Item, friend.Index)));
    }

    /// <summary>On its belly it doesn't run at all. It needs wheels, and who has eaten them?</summary>
    protected internal override async Task LastBite()
    {
        Play(Effects.DropPlate);
        foreach (var friend in Friends) friend.OpenMouth(0.8f);
        await After(0.5f);                           // not a sound
        await ((Express)Treat!).RunOn(Friends);
        Invite(Pictures.Racer, 260, Effects.Whee, (0, -420), (-800, -410), (560, -440));
    }

    protected internal override Thing ServeAfters(int time) => ((Express)Treat!).Load(freight.InTurn(time));

    protected internal override void ShareAfters(Bites rest, int mouthful)
    {
        if (mouthful % 2 == 0) ((Express)Treat!).Graze(rest);
    }
}
