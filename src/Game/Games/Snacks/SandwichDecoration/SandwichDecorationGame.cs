namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>A vain sandwich dresses up for the beach and gets a tan, and so does a crocodile, who weeps for everything he eats.</summary>
public sealed class SandwichDecorationGame : Game
{
    public SandwichDecorationGame(App app) : base(app, Backgrounds.SunnyBeach, Faces.Crocodile, Vessels.PlateBlue, 620)
    {
        Sandwich = new(Dish);
        tears = new(Guest, Sprays.Spatter(Interface.WaterDrop) with { Width = (44, 26), Speed = (250, 520) }, y: 60, order: 6);
        _ = new Onlooker(Wall!, Pictures.Seal, -205, 345, 120, Effects.NoseTrumpet);
    }

    internal Beauty Sandwich { get; }

    readonly Particles tears;
    readonly Dictionary<Character, Item> tails = [];         // of sand, in which somebody is buried

    protected override Picture PartyPlace => Pictures.WideBeach;
    protected internal override Spot PlaceAtParty(int friend) => new(friend == 0 ? -520 : 490, -90, 1.05f);

    /// <summary>It lies in a deck chair, and friends are buried in the sand up to their necks, as mermaids are.</summary>
    protected override async Task Finale()
    {
        Play(Effects.Boing);
        (Dish.Picture, Dish.Width) = (Pictures.DeckChair, 1000);
        Hold(new(0, 130), 0.86f);
        foreach (var (i, friend) in Friends.Index())
        {
            var (x, y, _, _) = PlaceAtParty(i);
            friend.Order = 2;
            friend.MoveTo(x, y!.Value, 0.4f);
            tails[friend] = new(this, Pictures.SandTail, x, -900, 830, order: 3) { HasShadow = false, IsLoose = false, Scale = new(i == 0 ? 1 : -1, 1) };
            tails[friend].MoveTo(x, -345, 0.4f, ease: Ease.Back);
        }
        await Sandwich.JumpTo(new(0, 70), 120, 0.4f);
        Alongside(Sandwich.PutGlassesOn());
    }

    /// <summary>Who is hungry wants to see what there is.</summary>
    protected internal override async Task FirstBite() => await Sandwich.Sunglasses.MoveTo(0, 150, 0.4f, ease: Ease.Back);

    protected override Tasting Taste(Thing treat) => new Buffet(Dish, Sandwich);
    protected internal override int AtOnce => 2;

    /// <summary>Who is buried has no hands: it drops right into his mouth, and he wags his tail. The crocodile is so sorry for it! One more, please.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        if (tails.TryGetValue(friend, out var tail)) tail.Wobble(5, 0.8f);
        if (friend == Guest) Weep();
        return mouthful.JumpTo(friend.ToLocal(friend.Mouth), 170, 0.5f, turn: 360);
    }

    /// <summary>Crocodiles are like that.</summary>
    internal void Weep()
    {
        foreach (var eye in (float[])[-62, 62]) tears.Burst(4, new(eye, 0));
    }

    /// <summary>The tide comes in, and digs them out. All aboard!</summary>
    protected internal override async Task LastBite()
    {
        foreach (var tail in tails.Values) Alongside(tail.MoveTo(tail.Position - new Vector2(0, 600), 0.5f).AndGone());
        tails.Clear();
        (Dish.Picture, Dish.Width) = (Pictures.Surfboard, 1500);
        Dish.ScaleTo(1.12f);
        Dish.MoveTo(0, -450);
        Sandwich.JumpTo(new(-100, 250), 200, 0.5f);
        foreach (var (friend, x) in new[] { (Pipkin, -610f), (Guest, 415) })
        {
            Alongside(friend.GetOn(Dish, new(x, x < 0 ? 285 : 215), 0.95f, order: 2));
            friend.Cheer(3);
        }
        await Sandwich.Surf(Dish);
    }

    /// <summary>What would a beach be without a castle? Its owner leaves the board to it, and rides on the crest.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Play(Effects.Splash);
        if (time == 0) Sandwich.RideOnCrest();
        var wide = time == 0 ? 580 : 680;
        var castle = new Thing(Dish, -95, 15 + 0.56f * wide, order: 10);
        _ = new Image(castle, Castles.All.InTurn(time), width: wide);
        return castle;
    }

    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Plum);
    protected internal override Picture? Herald => Pictures.Plover;
    public override string EventName => "Sandwich Decor";
    protected override Panel[] LayTables() => [new Dressing(this), new Sunbathing(this)];

    /// <summary>A small wave leaves it behind and runs back. The crocodile is startled each time: he can't swim.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Splash);
        Guest.Hop(30);
        await thing.RideIn(Pictures.Wave, width: 420);
    }
}
