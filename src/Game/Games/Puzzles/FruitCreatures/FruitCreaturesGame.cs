namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Somebody lives in this fruit. One only has to knock.</summary>
public sealed class FruitCreaturesGame(App app) : Game(app, Pictures.TallGrass, Faces.Rabbit)
{
    /// <summary>Beside the house.</summary>
    static readonly (float X, float Y, float Size)[] plates = [(-790, -330, 270), (-545, -500, 250), (545, -500, 250), (790, -240, 260)];

    /// <summary>Where somebody looks on, and where he sits at the table.</summary>
    static readonly (float Afar, Vector2 Near)[] seats = [(-650, new(-800, -130)), (650, new(800, -100)), (-850, new(-590, -400)), (850, new(580, -400))];
    static readonly Picture[] gifts = [Sweets.Strawberry, Sweets.Pear, Sweets.Cherries, Sweets.Pineapple];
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
    protected override Panel[] LayTables() => [new Knocking(this)];
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, treat.Children.OfType<Item>().Skip(1), crumb: null);        // one stays for the family

    /// <summary>The house is as large as the room, and friends move in with the baby. In front of it is what there is to eat.</summary>
    protected override Task Finale()
    {
        const float large = 1.78f, lodger = 0.57f;
        house = (Fruit)Treat!;
        house.WhenTouched = () => Alongside(house.Peekaboo());
        Treat = new Thing(this, order: 3) { IsFixed = true };
        house.PutOn(Treat);
        house.ScaleTo(large, 0.6f, ease: Ease.Back);
        house.MoveTo(0, -150, 0.5f);
        foreach (var food in basket) food.Remove();
        foreach (var (picture, (x, y, size)) in house.Shell.Feast.Zip(plates))
        {
            new Item(Treat, picture, x, 0, picture.WidthIn(size), order: 8 - (int)y / 10).StandOn(y);
        }
        foreach (var one in family.Take(Freed - 1)) Alongside(one.PopUp());       // behind the food
        foreach (var (i, friend) in Friends.Index())
        {
            friend.PutOn(house, 410 * i - 205, 66);
            (friend.IsVisible, friend.Order, friend.Scale) = (true, 1, new(lodger));
        }
        return Task.CompletedTask;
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

    /// <summary>Now the whole family comes: who looked on, and who was still at home. Each has brought something, on his head.</summary>
    protected internal override async Task LastBite()
    {
        foreach (var left in Treat!.Children.OfType<Item>().ToArray()) Alongside(left.HopOff());
        await InARow(family.Zip(seats, gifts), 0.3f, async guest =>
        {
            var (baby, (_, place), gift) = guest;
            if (!baby.IsVisible) (baby.IsVisible, baby.Position) = (true, 2.5f * place);     // out of the grass
            _ = new Image(baby, gift, 0, baby.Height / 2 + 25, gift.WidthIn(110), order: 1);
            baby.PutOn(Treat);
            baby.ScaleTo(1.7f, 0.6f);
            await baby.JumpTo(place, 250, 0.6f);
            baby.IsOnTop = false;
            await Giggle(baby);
        });
    }

    /// <summary>It is carried in, and the door is shut: nobody watches them eat.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await base.HandOver(mouthful, friend);
        if (house is not null) Alongside(house.Peekaboo());
    }
}
