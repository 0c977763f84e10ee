namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Somebody lives in this fruit. One only has to knock.</summary>
public sealed class FruitCreaturesGame(App app) : Game(app, Pictures.TallGrass, Faces.Rabbit)
{
    /// <summary>On the cloth, seen from the house.</summary>
    static readonly (float X, float Y, float Size)[] plates = [(-505, 130, 350), (505, 130, 350), (-370, -70, 300), (370, -70, 300)];

    /// <summary>Where somebody looks on, and where he sits at the table.</summary>
    static readonly (float Afar, Vector2 Near)[] seats = [(-600, new(-590, -330)), (600, new(590, -330)), (-860, new(-330, -380)), (860, new(330, -380))];
    static readonly Picture[] gifts = [Sweets.Strawberry, Sweets.Pear, Sweets.Cherries, Sweets.Pineapple];
    Image? cloth;
    Item[] basket = [];                              // what will be on the table
    Item[] family = [];                              // all but who lives in this fruit
    bool isFull;                                     // everybody has come to the table

    /// <summary>So many have come out of their fruits so far, one kind after the other.</summary>
    internal int Freed
    {
        get => Stored.Get("fruitCreatureLevel", 0, 0, int.MaxValue - 1);
        set => Stored.Set("fruitCreatureLevel", value);
    }

    public override string EventName => "Fruit Creature";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture Joy => Garden.Butterfly;
    protected override Panel[] LayTables() => [new Knocking(this)];
    protected override View PartyView => View.Down;
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, treat.Children.OfType<Item>().Skip(1), crumb: null);        // one stays for the family

    /// <summary>Nobody eats who lives there: it has laid the table for its guests, in front of its house.</summary>
    protected override Task Finale()
    {
        var house = (Fruit)Treat!;
        var ground = house.Outline().Low.Y - 10;
        house.WhenTouched = () => Alongside(house.Peekaboo());
        foreach (var food in basket) food.Remove();
        foreach (var (picture, (x, y, size)) in house.Shell.Feast.Zip(plates))
        {
            var food = new Item(house, picture, x, 0, picture.WidthIn(size), order: 8 - (int)y / 10);
            food.Position += new Vector2(0, ground + y - food.Outline().Low.Y);
        }
        cloth!.ScaleTo(new Vector2(1.3f, 1.9f), 0.6f);
        var empty = Shell.All.Where(shell => shell != house.Shell).ToArray();
        foreach (var (i, friend) in Friends.Index()) Live(friend, empty[i], SideOf(i));
        return Task.CompletedTask;
    }

    static float SideOf(int friend) => 715 * (2 * friend - 1);

    /// <summary>Who sits in half a fruit can hop wherever he likes.</summary>
    void Live(Character friend, Shell shell, float x)
    {
        const float wide = 330;
        var home = new Thing(this, x, 70, order: -1) { Scale = new(1.4f) };
        _ = new Shadow(home) { Foot = (0, -0.33f * wide, 0.8f * wide) };
        _ = new Image(home, shell.Inside, width: wide, order: -1);
        _ = new Image(home, shell.Floor, width: wide, order: 1) { LetsPressesThrough = true };
        friend.PutOn(home, 0, 90);
        (friend.IsVisible, friend.Order, friend.Scale) = (true, 0, new(0.75f));
    }

    /// <summary>Whoever was freed before looks on, and is ticklish.</summary>
    internal void Invite(Shell shut)
    {
        _ = new Onlooker(Wall!, Pictures.Ladybird, -180, 375, 80, Effects.Giggle) { Elsewhere = new(225, 325) };       // on a flower
        cloth = new(this, Vessels.Tablecloth, 0, -330, 1400, Layers.Backdrop + 1) { LetsPressesThrough = true };
        basket = [.. shut.Feast.Select((food, i) => new Item(this, food, (i % 2 * 2 - 1) * (i < 2 ? 435 : 750), i < 2 ? -375 : -345, food.WidthIn(330), order: 9 - i))];
        family = [.. Shell.All.Where(shell => shell != shut).Zip(seats).Select((one, i) =>
            new Item(this, one.First.Baby, one.Second.Afar, -450, 150, order: 10) { IsVisible = i < Freed })];
        foreach (var one in (Item[])[.. basket, .. family]) one.WhenTouched = () => Alongside(Giggle(one));
    }

    /// <summary>So high that nobody misses it, and once more.</summary>
    static async Task Giggle(Item one)
    {
        one.Play(Effects.Giggle, speed: 1.5f);
        await one.Hop(150, 0.6f);
        await one.Hop(60, 0.4f);
    }

    /// <summary>Now the whole family comes to the table: who looked on, and who was still at home. Each has brought something, on his head.</summary>
    protected internal override async Task LastBite()
    {
        isFull = true;
        foreach (var eaten in Treat!.Children.OfType<Bites>()) eaten.IsVisible = false;
        Alongside(Treat.Children.OfType<Item>().First().HopOff());
        foreach (var (i, friend) in Friends.Index()) friend.Parent!.JumpTo(new(SideOf(i), 70), 160, 0.4f);
        await InARow(family.Zip(seats, gifts), 0.3f, async guest =>
        {
            var (baby, (_, place), gift) = guest;
            if (!baby.IsVisible) (baby.IsVisible, baby.Position) = (true, 2.5f * place);     // out of the grass
            _ = new Image(baby, gift, 0, baby.Height / 2 + 25, gift.WidthIn(110), order: 1);
            baby.ScaleTo(2, 0.6f);
            await baby.JumpTo(place, 250, 0.6f);
            await Giggle(baby);
        });
    }

    /// <summary>They hop to whatever the child touches, and eat it there. At each bite the baby is gone for a moment.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        if (isFull) { await base.HandOver(mouthful, friend); return; }
        var (home, place) = (friend.Parent!, mouthful.Place);
        mouthful.PutOn(this);
        mouthful.Order = 6;
        Alongside(((Fruit)Treat!).Peekaboo());
        Play(Effects.Boing, speed: 1.3f);
        var x = place.X + (friend == Guest ? 60 : -60);
        x = MathF.CopySign(MathF.Max(MathF.Abs(x), 350), x);         // before no baby
        var other = Friends.Single(one => one != friend).Parent!;
        if (x * other.Position.X > 0) other.JumpTo(new(MathF.CopySign(SideOf(1), -x), 70), 240, 0.35f);       // they change places
        await home.JumpTo(new(x, MathF.Min(100, place.Y + 120)), 160, 0.35f).Yields();
        home.Squash(0.15f);
        await mouthful.MoveToPlace(friend.Mouth, 0.15f);
    }
}
