namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>The thickest sandwich in the world, a toaster that won't shut, and somebody very small who has an idea.</summary>
public sealed class SandwichGame : Game
{
    /// <summary>Under which the last choice is kept.</summary>
    internal const string BreadKey = "Sprite";

    /// <summary>None of it was ever meant to be toasted.</summary>
    static readonly Picture[] toasts = [Sweets.Watermelon, Sweets.CupcakeCreamPink, Sweets.Pineapple, Sweets.CakeTwoTierPink];
    readonly Press press;
    int toasted;

    public SandwichGame(App app) : base(app, Backgrounds.LadybirdMeadow, Faces.Customer, Pictures.DaisyPlate, 640)
    {
        (Sandwich, Top, Ladybird) = (new(Dish, 0, 5, 380), new(this) { IsVisible = false }, new(Pipkin, 30, 205));
        Treat = press = new(this, 0, -80) { IsVisible = false, Scale = new(0.92f) };
        _ = new Onlooker(Wall!, Pictures.Caterpillar, 10, 378, 190, Effects.Giggle);
    }

    /// <summary>Whatever there is to choose from is brought by air.</summary>
    internal static TrayLook Carriers(int count) =>
        TrayLook.Held(Pictures.Ladybird, 215, count, y: -95, size: 165, open: new(0, 420)) with { Noise = Effects.Hum, Sway = 1 };

    internal Stack Sandwich { get; }
    /// <summary>Closes it.</summary>
    internal UpperSlice Top { get; }
    internal Ladybird Ladybird { get; }
    internal Bread Bread => Bread.Kinds[Stored.Choice(BreadKey, Bread.Kinds.Length)];

    protected override View PartyView => View.Closer;
    public override string EventName => "Sandwich";
    protected override Panel[] LayTables() =>
    [
        new Slicing(this), new Heaping(this) { IsFollowedByBreak = false }, new Salting(this), new Saucing(this),
        new Buttering(this) { IsFollowedByBreak = false }, new Toasting(this), new Eating(this) { IsFollowedByBreak = false },
        new Payment(this, Faces.Cashier, Sweets.MarshmallowPink)
            { Money = Pictures.LeafNote, Till = (Pictures.LadybirdTill, Pictures.LadybirdTillOpen), Taking = (cashier, taken) => Ladybird.Roll(cashier.Parent!, taken) },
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

    /// <summary>The press is still hot, and one more came out of it. It stands on somebody who is red, has dots, and is as large as a hill.</summary>
    protected override async Task Finale()
    {
        const float wide = 1.25f, thin = 0.5f;
        Sandwich.ServeOn(press, 0);
        Sandwich.Scale = new(wide, thin);
        _ = new Image(Sandwich, Mains.LayerCheese, 0, 0.62f * Sandwich.High, 1.04f * Sandwich.Width, order: 20) { Scale = new(1, 1.6f) };
        foreach (var x in (int[])[-610, 500])        // for whoever comes later
        {
            _ = new Image(this, Vessels.PlateBlue, x, -445, 400, Layers.Friends + 1) { LetsPressesThrough = true };
            _ = new Image(this, Ladybird.Lunch, x, -395, 250, Layers.Friends + 1) { LetsPressesThrough = true };
        }
        _ = new Image(Wall!, Pictures.LadybirdBack, 0, -280, 1920, order: 3) { IsFixed = true };
        Alongside(new Onlooker(this, Pictures.LadybirdFace, 0, -440, 420, Effects.Sneeze) { Order = Layers.Friends + 3 }.PopUp());
        Alongside(press.Offer(Sandwich));
        await press.Enter();
        Alongside(press.Follow());
    }

    /// <summary>The child pushes the lid down, and out flies a sandwich.</summary>
    protected override Tasting Taste(Thing treat) => new Encore(toasts.Length + 1, friend =>
        press.Serve(friend, friend == Pipkin ? Guest : Pipkin, toasted < toasts.Length ? toasts[toasted++] : null)) { IsInTurn = true, Shows = press.ShowLid };

    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Whee);
        mouthful.TurnTo(friend == Pipkin ? 360 : -360, 0.7f);
        return mouthful.JumpTo(friend.ToLocal(friend.Mouth), 130, 0.7f);
    }

    protected internal override Picture[] Refills => [Ladybird.Lunch];
    protected internal override async Task LastBite()
    {
        Alongside(press.Shut());
        await Ladybird.SleepOn(press.Lid);
    }

    /// <summary>By ladybird, which flies below everybody's chin, and no two layers lie quite alike.</summary>
    protected internal override Task Pile(Image layer, Vector2 place, float size)
    {
        Play(Effects.Hum, speed: 1.8f);
        layer.TurnTo(0, 0.25f);
        layer.ScaleTo(size * (1 + 0.04f * MathF.Cos(2 * place.Y)), 0.25f);
        return layer.RideTo(place + new Vector2(16 * MathF.Sin(place.Y), 0), Pictures.Ladybird, 120, above: 50, high: 25, seconds: 0.4f);
    }
}
