namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Three pancakes from the first egg to the last crumb, and the bill, all in the dining car of a train.</summary>
public sealed class PancakeGame : Game
{
    const int Tosses = 6;
    readonly Journey journey;
    int tossed;

    /// <summary>Whatever hops into it is tossed.</summary>
    internal static Ware Trampoline { get; } = Ware.Bowl(Palette.Butter, Pictures.TrampolineFront);
    public PancakeGame(App app) : base(app, Backgrounds.DiningCar, Faces.Piglet)
    {
        (Pancakes, Beggar) = (new(Dish), new(this));
        journey = new(Wall!);
    }

    /// <summary>Fried in one panel, decorated in the next, and eaten as they are then.</summary>
    public PancakeStack Pancakes { get; }
    protected override Tasting Taste(Thing treat) => new Encore(Tosses, Toss);
    /// <summary>From so far that it is seen how high they fly.</summary>
    protected override View PartyView { get; } = new(60, new(1.25f), 0.74f);
    protected internal override Picture[] Refills => [Pictures.GreatPancake];
    internal Beggar Beggar { get; }
    Item? LastPlate { get; set; }
    public override string EventName => "PanCake";
    /// <summary>One more of the child's own stands at the till, to tempt everybody.</summary>
    internal Item? Offer { get; private set; }
    protected override Panel[] LayTables()
    {
        const float wide = 440, thick = 56;
        var payment = new Payment(this, Faces.Rabbit, Sweets.Strawberry) { Money = Pictures.Ticket, IsStillHungry = true };
        var stack = new Collage("three pancakes", new(wide, 340), [.. new[] { -1, 0, 1 }.Select(static i => (Sweets.PancakeBaked, 0f, thick * i, wide))]);
        Offer = new(payment, stack, -35, -120, wide, order: 0) { IsLoose = false, Scale = new(1.2f) };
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

    /// <summary>All has been tossed and eaten but for the friends themselves. They put on pancakes, and the piglet has put his plate down.</summary>
    protected override async Task Finale()
    {
        LastPlate = new Item(this, Vessels.PlateYellow, 790, -190, 210) { IsVisible = false };
        Alongside(Treat!.DropIn());
        await InARow(Friends, 0.2f, PutOnPancake);
        await LastPlate.PopUp();
    }

    /// <summary>Over the head and down to the tummy: plop.</summary>
    async Task PutOnPancake(Character friend)
    {
        var (low, wide) = (new Vector2(0, -1.12f * friend.Extent.X), 2.2f * friend.Extent.X);
        var ring = new Image(friend, Sweets.PancakeBaked, 0, 900, wide, order: -4);
        var front = new Image(friend, Pictures.PancakeRingFront, 0, 900, wide, order: 5);
        ring.MoveTo(low, 0.5f, ease: Ease.In);
        await front.MoveTo(low, 0.5f, ease: Ease.In);
        Play(Effects.ButterPlop);
        await friend.Squash(0.2f);
    }

    /// <summary>Whatever was tossed has missed his plate. Now a berry comes down right on it: plink. Gulp!</summary>
    protected internal override async Task FirstBite()
    {
        var berry = new Image(LastPlate!, Sweets.Strawberry, 0, 900, 62, order: 1);
        await berry.MoveTo(0, 34, 0.7f, ease: Ease.In);
        Play(Effects.GlassRing);
        LastPlate!.Squash();
        Guest.Glance(LastPlate.Place, 1);
        await After(0.5f);
        await Until(() => Guest.IsOnItsFeet);        // he may be in the air himself
        await Guest.Swallow(berry);
    }

    /// <summary>Whoever is touched hops into the pan, and up he goes, over and over, and each time higher.</summary>
    async Task Toss(Character friend)
    {
        const float hop = 0.3f;
        var (home, pan, turns) = (friend.Position, (Vessel)Treat!, ++tossed);
        var place = pan.Middle + new Vector2(friend == Guest ? 80 : -80, 130);
        foreach (var steam in pan.Children.OfType<Particles>()) steam.Flows = false;         // or nobody sees who is tossed
        friend.PutOn(pan.Inside);
        friend.IsOnItsFeet = false;
        await friend.JumpTo(place, 120, hop);
        Play(Effects.Boing, speed: 0.9f + 0.05f * turns);
        Play(Effects.Whee);
        pan.Squash(0.12f);
        friend.OpenMouth(1);
        await friend.JumpTo(place, 240 + 30 * turns, 0.7f + 0.05f * turns, turn: 360 * turns);
        Play(Effects.ButterPlop);
        pan.Squash(0.15f);
        friend.PutOn(this);
        friend.Order = Layers.Friends;
        await friend.JumpTo(home, 120, hop);
        friend.IsOnItsFeet = true;
        friend.Cheer();
    }

    /// <summary>The largest of all was still up there, with the same on it. It comes down on everybody, and who has been hungry all the time eats his way out first.</summary>
    protected internal override async Task LastBite()
    {
        const float wide = 1560, face = 205;
        Play(Effects.Whistle, speed: 0.7f);
        foreach (var friend in Friends) friend.Glance(new(0, 900));
        var pancake = new Bites(this, 0, 1500, face, order: 5) { Crumb = Palette.Cream };
        _ = new Image(pancake, Pictures.GreatPancake, width: wide);
        Pancakes.Dress(pancake, new(0, 60), 0.82f * wide);
        await pancake.MoveTo(0, 20, 0.9f, ease: Ease.In);
        Play(Effects.DropPlate);
        _ = new Item(this, Vessels.PlateWhite, 0, -245, 1640, order: 4) { IsLoose = false };
        foreach (var buried in new[] { Treat!, LastPlate! }) buried.FadeTo(0, 0.1f);
        await pancake.Squash(0.06f, 0.5f);
        await After(0.5f);                           // not a sound
        foreach (var friend in Friends.Reverse())
        {
            friend.ScaleTo(0.85f, 0.4f);             // large enough to be looked at
            pancake.Open(pancake.ToLocal(friend.Place + new Vector2(0, 30)), face);
            await friend.Munch();
            friend.Cheer(3);
        }
        Invite(Pictures.Racer, 260, Effects.Whee, (-790, -410), (520, -440), (-480, -455));
    }
}
