namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Somebody lives in this fruit. One only has to knock.</summary>
public sealed class FruitCreaturesGame(App app) : Game(app, Pictures.TallGrass, Faces.Monkey)
{
    const int Boats = 5;
    /// <summary>Where somebody looks on, and where he is at last: below, or on their hats.</summary>
    static readonly (float Afar, Vector2 Near)[] seats = [(-395, new(-279, -228)), (395, new(279, -228)), (-880, new(-137, 56)), (880, new(137, 56))];
    Fruit? house;
    Item[] basket = [];                              // what will be on the table
    Item[] family = [];                              // all but who lives in this fruit

    /// <summary>So many have come out of their fruits so far, one kind after the other.</summary>
    internal int Freed
    {
        get => Stored.Get("fruitCreatureLevel", 0, 0, int.MaxValue - 1);
        set => Stored.Set("fruitCreatureLevel", value);
    }

    public override string EventName => "Fruit Creature";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture Joy => Garden.Butterfly;
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Chocolate);
    protected internal override Picture? Herald => Pictures.Ladybird;
    protected override Panel[] LayTables() => [new Knocking(this)];
    protected internal override bool IsFedByHand => true;
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, treat.Children.OfType<Item>().Skip(1), crumb: null, isLoose: true);        // one stays for the family

    /// <summary>So much juice has run out of the fruit that the meadow is a lake. Slices of it are boats, with friends aboard, and food goes round and round.</summary>
    protected override Task Finale()
    {
        const float level = -380;
        house = (Fruit)Treat!;
        house.WhenTouched = () => Alongside(house.Peekaboo());
        var boat = house.Shell.Boat;
        Treat = new Whirlpool(this);
        house.PutOn(Treat);
        house.ScaleTo(1.12f, 0.6f, ease: Ease.Back);
        house.MoveTo(0, 68, 0.5f);                   // whatever grows on its roof is seen, too
        new Image(Treat, Pictures.JuiceLake.Recoloured(Palette.Orange, house.Shell.Skin), 0, level - 600, 2000, order: 2) { IsFixed = true }.MoveTo(0, level, 0.6f);
        Play(Effects.PourWater);
        foreach (var food in basket) food.Remove();
        for (var i = 0; i < Boats; i++)
        {
            var place = Whirlpool.PlaceAt(i / (float)Boats);
            var cargo = house.Shell.Feast[i % basket.Length];
            var laden = new Collage($"{cargo.Name}-aboard", new(420, 440), (cargo, 0, 65, cargo.WidthIn(320, 310)), (boat, 0, -100, 420));
            Alongside(Rock(new Item(Treat, laden, place.X, place.Y, 345) { HasShadow = false }));
        }
        foreach (var one in family.Take(Freed - 1)) Alongside(one.PopUp());       // on the shore
        foreach (var (i, friend) in Friends.Index())
        {
            var seat = new Thing(this, 1410 * i - 705, -75, order: 4);
            _ = new Image(seat, boat, 0, -75, 520, order: 1) { LetsPressesThrough = true };
            friend.PutOn(seat, 0, 185);
            (friend.IsVisible, friend.Order) = (true, 0);
            friend.ScaleTo(0.95f, 0.3f);             // he may still be popping up
            Alongside(Rock(seat));
        }
        return Task.CompletedTask;
    }

    static async Task Rock(Thing boat)
    {
        while (!boat.IsGone) await boat.Wobble(5, 2.4f);
    }

    /// <summary>What is for eating, and who will look on, and is ticklish.</summary>
    internal void Invite(Shell shut)
    {
        _ = new Onlooker(Wall!, Pictures.Ladybird, -180, 375, 80, Effects.Giggle) { Elsewhere = new(225, 325) };       // on a flower
        _ = new Image(this, Vessels.Tablecloth, 0, -330, 1400, Layers.Backdrop + 1) { LetsPressesThrough = true };
        basket = [.. shut.Feast.Select((food, i) => new Item(this, food, (i % 2 * 2 - 1) * (i < 2 ? 435 : 750), i < 2 ? -375 : -345, food.WidthIn(330), order: 9 - i))];
        family = [.. Shell.All.Where(shell => shell != shut).Zip(seats).Select(one =>
            new Item(this, one.First.Baby, one.Second.Afar, 40, 150, order: 2) { IsVisible = false })];
        foreach (var one in (Item[])[.. basket, .. family]) one.WhenTouched = () => Alongside(Giggle(one));
    }

    /// <summary>So high that nobody misses it, and once more.</summary>
    static async Task Giggle(Item one)
    {
        one.Play(Effects.Giggle, speed: 1.5f);
        await one.Hop(150, 0.6f);
        await one.Hop(60, 0.4f);
    }

    /// <summary>Now the whole family comes: who looked on, and who was still at home. They climb on each other's hats, because somebody else wants to see something, too.</summary>
    protected internal override async Task LastBite()
    {
        ((Whirlpool)Treat!).IsCalm = true;
        foreach (var left in Treat.Children.OfType<Item>().ToArray()) Alongside(left.HopOff());
        new Image(this, Pictures.RaftSlice.Recoloured(Palette.Orange, house!.Shell.Skin), 0, -700, 1010, order: 4)
            { LetsPressesThrough = true }.MoveTo(0, -442, 0.5f, ease: Ease.Back);
        house.Order = 20;
        house.ScaleTo(0.64f, 0.5f);
        house.MoveTo(0, -286, 0.5f);
        await InARow(family.Zip(seats), 0.12f, async guest =>
        {
            var (baby, (_, place)) = guest;
            if (!baby.IsVisible) (baby.IsVisible, baby.Position) = (true, 2.5f * place);     // out of the grass
            if (place.Y < 0) _ = new Image(baby, house.Shell.Boat, 0, -0.36f * baby.Height, 1.1f * baby.Width, order: 2) { LetsPressesThrough = true };
            baby.PutOn(Treat);
            baby.Order = 30;
            baby.ScaleTo(1.8f, 0.4f);
            await baby.JumpTo(place, 250, 0.4f);
            baby.IsOnTop = false;
            baby.Play(Effects.Boing, speed: 1.4f);
            baby.Squash(0.1f);
        });
    }

    /// <summary>
    /// And they have got themselves a house of cake, with a window for each, then one of gingerbread, and at last a steamer of ice, for there is a lake. The more of it is
    /// eaten, the more is seen of them, until the next one is put over their heads.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        Picture[] homes = [Pictures.FruitHouse.Recoloured(Palette.Orange, house!.Shell.Skin), Pictures.GingerHouse, Pictures.IceSteamer];
        Play(Effects.ButterPlop, speed: 0.7f);
        foreach (var baby in family) Alongside(baby.Squash(0.12f, 0.6f));
        return Serve(homes.InTurn(time), 0, 4, 892, order: 3);
    }

    /// <summary>It is carried in, and the door is shut: nobody watches them eat.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var nearest = family.Where(static one => one.IsShown).MinBy(one => Vector2.Distance(one.Place, mouthful.Place));
        await base.HandOver(mouthful, friend);
        if (house is not null) Alongside(house.Peekaboo());
        if (nearest is not null) Alongside(Giggle(nearest));
    }
}
