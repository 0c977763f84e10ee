namespace Pipkin.Games.Meals.Salmon;

/// <summary>Fish and hot rice on a jetty, late in the evening. The waiter is a penguin, and the town was asleep.</summary>
public sealed class SalmonGame : Game
{
    /// <summary>Under which the last choice is kept.</summary>
    internal const string PlateKey = "Plate";
    /// <summary>All of them are salmon, and no two have swum in the same sea.</summary>
    internal static readonly Palette[] Fishes = [Palette.Orange, Palette.Coral, Palette.Honey, Palette.Rose, Palette.Butter];
    internal static readonly Picture[] Plates =
        [Vessels.PlateBlue, Vessels.PlateCoral, Vessels.PlateGreen, Vessels.PlateWhite, Vessels.PlatePink, Vessels.PlateYellow];
    // A large fish on a bed of rice, and all else beside it.
    static readonly (float X, float Y, float Size, int Order)[] places =
        [(0, 95, 1.12f, 10), (-300, 8, 0.42f, 12), (300, 8, 0.42f, 11), (0, 8, 1, 3), (-190, 26, 1, 2), (190, 26, 1, 1)];

    // Slices at the party are the petals of a rose, the outer ones first.
    static readonly (float Angle, float Reach)[] petals =
        [(-78, 255), (78, 255), (-52, 255), (52, 255), (-26, 255), (26, 255), (0, 255), (-60, 130), (60, 130), (-20, 140), (20, 140)];
    // Before them lies what the child has chosen, the latest in the middle.
    static readonly (float X, float Y, float Room)[] heart = [(0, 40, 165), (-115, 22, 130), (115, 22, 130)];
    static readonly Picture[] afters = [Pictures.SalmonCake, Pictures.FishPie, Pictures.GreatHat];

    static readonly Picture[] bouquet =
        [Sweets.SugarFlowerPink, Sweets.SugarFlowerWhite, Sweets.SugarFlowerBlue, Sweets.SugarFlowerPurple, Sweets.SugarFlowerPink, Sweets.SugarFlowerWhite];
    readonly Hideout hideout;                        // he bows down into it
    Canal? canal;                                    // where the party is
    int asleep, served;

    public SalmonGame(App app) : base(app, Backgrounds.HarbourNight, Faces.Penguin with { Fur = Palette.Steel, Cloth = Palette.Iron }, Plates[0], 900)
    {
        _ = new Onlooker(Wall!, Pictures.Seal, -480, 12, 150, Effects.Squeak);
        (Town, hideout) = (new(this), new(this));
        Pipkin.Position = new(-735, 150);
        (Guest.Position, Guest.IsVisible) = (new(640, 150), true);
        _ = new Image(Guest, Pictures.Tailcoat, width: 330) { LetsPressesThrough = true };
        Hat = new(Guest, Pictures.TopHat, width: 330) { LetsPressesThrough = true };
        foreach (var arm in new[] { Guest.Left, Guest.Right })
        {
            (arm.Order, arm.Bend) = (1, 0.3f);       // on the coat
            _ = new Image(arm.Paw, Pictures.Glove, 0, 8, 135, order: 1) { LetsPressesThrough = true };
        }
        Fish = new(Dish, Mains.SalmonFillet, Pictures.SalmonSlice);
        OtherFish = new(Dish, Mains.SalmonFillet, Pictures.SalmonSlice);
        Crab = new(Dish, Pictures.CrabRoll, Pictures.CrabSlice) { Called = Voices.Crab };
        Rice = [.. Enumerable.Range(0, 3).Select(_ => new Item(Dish, Pantry.RiceHeapCooked, 0, 0, 350))];
        Steam = new(Rice[^1], Sprays.Steam, y: 40, order: -1);
        Helpings = [Fish, OtherFish, Crab, .. Rice];
        Dish.Picture = Plates[Stored.Choice(PlateKey, Plates.Length)];
        Fish.Colour(Fishes[Stored.Choice("Fish", Fishes.Length)]);
        OtherFish.Colour(Palette.Shell);
        foreach (var (helping, (x, y, size, order)) in Helpings.Zip(places))
            (helping.Position, helping.Scale, helping.Order, helping.IsVisible) = (new(x, y), new(size), order, false);
        Dome = new(Dish, Vessels.Cloche, 0, 210, 1000, order: 40) { IsVisible = false };
        Treat = Dish;
    }

    internal Town Town { get; }
    /// <summary>The waiter's.</summary>
    internal Image Hat { get; }
    internal Fillet Fish { get; }
    internal Fillet OtherFish { get; }
    internal Fillet Crab { get; }
    internal Item[] Rice { get; }
    internal Particles Steam { get; }
    /// <summary>What the child has laid on it.</summary>
    internal List<Picture> Trimmings { get; } = [];
    /// <summary>Over what comes last.</summary>
    internal Image Dome { get; }
    /// <summary>All that is on the dish, one for each guest.</summary>
    internal Item[] Helpings { get; }
    public override string EventName => "Salmon";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Berry);
    protected internal override Picture? Herald => Pictures.Mouse;
    protected override int Beginning => 2;           // when the rice is cooked
    protected override bool HasBreaks => false;
    protected override Palette? Crumb => Palette.Cream;
    /// <summary>At the party those in the boat eat, too.</summary>
    protected override Character[] Friends => canal is not null ? [Pipkin, .. Town.Neighbours, Guest] : [Pipkin, Guest];
    protected override Picture PartyPlace => Pictures.Canal;
    protected override Tasting Taste(Thing treat) => new Rowing(this, canal!, Tasting.Of(Dish, Crumb));
    protected override Panel[] LayTables() =>
    [
        new FishChoice(this), new Cutting(this), new Cooking(this), new Decorating(this),
        new Eating(this),
        new Payment(this, Faces.Frog, Mains.ShrimpCooked)
        {
            Money = Pictures.Shell,
            Taking = Bow,
            Till = (Pictures.Conjurer, Pictures.Conjurer),
            Keys = [(Pictures.BalloonStar, -100, 165), (Pictures.BalloonSquare, 0, 225), (Pictures.BalloonCircle, 100, 165)],
        },
    ];

    /// <summary>He sends it down the whole table like a barman, without looking, and it stops exactly where it should.</summary>
    protected override async Task Bring(Thing thing)
    {
        Guest.Glance(new(0, 600), 0.6f);
        await thing.SlideIn();
        Play(Effects.KnockOnce);
    }

    /// <summary>It rings, as glasses do in fine houses.</summary>
    protected override void Taken(Thing thing) => Play(Effects.GlassRing);

    /// <summary>There it is.</summary>
    internal void Lay(Fillet helping)
    {
        var (x, y, size, order) = places[Array.IndexOf(Helpings, helping)];
        helping.PutOn(Dish, x, y);
        (helping.Scale, helping.Order, helping.HasShadow) = (new(size), order, false);       // rice under it stays white
    }

    /// <summary>A waiter holds his salver up high, by one end.</summary>
    internal void Carry()
    {
        var end = Guest.ToLocal(new(430, 400));
        Alongside(Guest.Left.Raise(end.X, end.Y, 0.4f));
    }

    /// <summary>So low that his beak hits the counter.</summary>
    /// <param name="below">What happens to him down there.</param>
    internal async Task Bow(Func<Task>? below = null)
    {
        const float low = 144, seconds = 0.3f;
        var x = Guest.Rest.X;
        hideout.Take(Guest, x, 0);
        await Guest.MoveTo(x, hideout.Height(low), seconds, ease: Ease.In);
        Play(Effects.KnockOnce);
        Celebration.Burst(new(x, -50), 7);
        Dish.Hop(25, 0.45f);
        if (below is not null) await below();
        await Guest.MoveTo(x, hideout.Height(0), seconds, ease: Ease.Back);
        Guest.PutOn(this);
    }

    /// <summary>The whole town throws flowers from its windows, and he catches them on his hat.</summary>
    Task Applaud(int before) => InARow(bouquet.Skip(2 * before).Take(2).Index(), 0.12f, async one =>
    {
        var flower = new Image(Hat, one.Item, 47 * (2 * before + one.Index) - 118, 172, 84, order: 1) { LetsPressesThrough = true };
        var place = flower.Position;
        flower.Position = Hat.ToLocal(new(500 * one.Index - 350, 330));
        await flower.JumpTo(place, 260, 0.6f, turn: 360);
        Play(Effects.Pop);
    });

    /// <summary>Out of a conjurer's things flies a dove: out of the hat that is his till, whatever is paid, and from under his dome.</summary>
    internal async Task Conjure(Vector2 from, int before)
    {
        var dove = new Image(this, Pictures.Dove, from.X, from.Y, 190, order: Layers.Controls - 1) { LetsPressesThrough = true, Scale = new(-1, 1) };
        Play(Effects.Whee, volume: 0.5f, speed: 1.3f + 0.1f * before);
        dove.Wobble(14, 1.1f);
        await dove.MoveAlong([from + new Vector2(-85, 270), from + new Vector2(-475 - 120 * before, 330), new(-500 - 200 * before, 700)], 1.1f).AndGone();
    }

    /// <summary>He bows to the cashier, who bows to him. Each time they are lower and nearer, until their heads meet: bonk!</summary>
    async Task Bow(Character cashier, int before)
    {
        const float seconds = 0.25f, nearer = 30, lower = 7;
        Alongside(Applaud(before));
        Alongside(Conjure(new(725, 60), before));
        Lean(nearer, lower * (before + 1), Ease.In);
        await After(seconds);
        Play(Effects.KnockOnce, speed: 1 + 0.2f * before);
        if (before < 2 || canal is not null) return;
        Celebration.Burst((Guest.Place + cashier.Place) / 2 + new Vector2(0, 80), 24);
        Lean(-3 * nearer, 0, Ease.Back);

        void Lean(float way, float turn, Func<float, float> ease)
        {
            foreach (var (friend, side) in new[] { (Guest, 1), (cashier, -1) })
            {
                friend.MoveTo(friend.Rest + new Vector2(side * way, 0), seconds, ease: ease);
                friend.TurnTo(-side * turn, seconds, ease: ease);
            }
        }
    }

    /// <summary>What lies on a fine plate comes under a silver dome. Ta-da!</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        if (served++ % 3 == 0) await piece.RideTo(place, Vessels.Cloche, 1.7f * piece.Width, above: 0.2f * piece.Width, high: 40, seconds);
        else await piece.JumpTo(place, 200 * seconds, seconds);      // so many domes would hide the dish
        Play(Effects.GlassRing, volume: 0.5f);
    }

    /// <summary>One after the other they yawn, put out their lights, and fall asleep where they are.</summary>
    async Task GoToBed(Character friend)
    {
        Play(Effects.Yawn, speed: 0.8f + 0.1f * asleep++);
        friend.OpenMouth(0.5f);
        await After(0.5f);
        friend.Sleep();
        canal!.PutOut(Array.IndexOf(Friends, friend));
    }

    /// <summary>Nobody in town has gone to bed. Past their windows comes a rose of salmon, and behind it a cheese rises like the full moon.</summary>
    protected override Task Finale()
    {
        foreach (var part in Dish.Children) part.IsVisible = part == Dome;
        _ = new Image(Dish, Pictures.FullMoon, 0, 345, 380, order: 20);
        Arrange();
        (Dome.IsVisible, Dome.Position, Dome.Scale) = (true, new(0, 210), Vector2.One);
        Town.IsVisible = false;
        Treat = canal = new(this, [Pipkin, .. Town.Neighbours]);
        Play(Effects.GlassRing);
        Alongside(Dome.JumpTo(Dome.Position + new Vector2(-300, 1300), 0, 0.7f, delay: 0.4f, turn: 200).AndGone());
        return Task.CompletedTask;
    }

    /// <summary>Out of a window nobody reaches so far, but everybody can fish.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var line = new Rope(this, Palette.Cream, 4) { Top = friend.Mouth.Y, Glide = 0 };
        line.Hold(mouthful);
        Play(Effects.Thwip);
        await mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.5f, ease: Ease.InOut);
        line.Remove();
    }

    void Arrange()
    {
        foreach (var (i, (angle, reach)) in petals.Index())
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            _ = new Image(Dish, Fish.Sliced, reach * sin, 45 + reach * cos, 185, order: 21 + i) { Turn = -angle };
        }
        Picture[] laid = [.. Enumerable.Reverse(Trimmings).Distinct()];
        foreach (var (i, (x, y, room)) in heart.Index()) _ = new Image(Dish, laid[i % laid.Length], x, y, laid[i % laid.Length].WidthIn(room), order: 42 - i);
    }

    /// <summary>So late! An empty plate is a good bed for rice, with salmon for a blanket, the moon is tired, too, and the boat rocks them. Only Pipkin could eat on.</summary>
    protected internal override async Task LastBite()
    {
        var moon = canal!.Moon;
        Dish.ScaleTo(0.78f, 0.5f);
        Alongside(new Image(Dish, Pictures.Pillow, 0, 90, 1150, order: 3).PopUp());
        var sleeping = InARow(Friends[1..], 0.25f, friend => Alongside(GoToBed(friend)));
        Alongside(Pipkin.Munch());
        moon.PutOn(Dish);
        (moon.Order, moon.IsOnTop) = (60, true);
        moon.TurnTo(0, 0.8f);
        moon.ScaleTo(1.7f, 0.8f);
        Alongside(new Image(Dish, Pictures.SleepingRice, 0, 190, 880, order: 21).PopUp());
        await moon.JumpTo(new(190, 345), 120, 0.8f);
        Play(Effects.DropSoft);
        Alongside(moon.Squash());
        Play(Effects.Snore);
        Alongside(new Image(Dish, Pictures.SalmonBlanket, 175, 127, 550, order: 50).DropIn());
        await sleeping;
        await After(0.7f);                           // all is still, but what smells so good?
    }

    /// <summary>It wakes the whole town: up the canal comes a cake of salmon, then a pie that can nearly swim, and a chocolate hat full of ice cream, with ears.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        if (time == 0) Alongside(canal!.Wake());
        Dish.ScaleTo(0, 0.3f);
        return ServeHot(afters.InTurn(time), -140, ground: -545, high: 580, order: 1);
    }
}
