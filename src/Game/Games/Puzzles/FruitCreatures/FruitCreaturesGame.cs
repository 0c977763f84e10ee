namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Somebody lives in this fruit. One only has to knock.</summary>
public sealed class FruitCreaturesGame(App app) : Game(app, Pictures.TallGrass, Faces.Rabbit)
{
    /// <summary>On the cloth, seen from the house.</summary>
    static readonly (float X, float Y, float Size)[] plates = [(-470, 70, 330), (480, 70, 300), (-290, -20, 190), (330, -20, 240)];

    /// <summary>Where somebody looks on, and where he sits at the table.</summary>
    static readonly (float Afar, Vector2 Near)[] seats = [(-710, new(-600, -270)), (710, new(600, -270)), (-870, new(-380, -330)), (870, new(380, -330))];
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
    protected override Panel[] LayTables() => [new Knocking(this)];
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, treat.Children.OfType<Item>(), crumb: null);

    /// <summary>Nobody eats who lives there: it has laid the table for its guests, in front of its house.</summary>
    protected override Task Finale()
    {
        var house = (Fruit)Treat!;
        var ground = house.Outline().Low.Y - 10;
        foreach (var food in basket) food.Remove();
        foreach (var (picture, (x, y, size)) in house.Shell.Feast.Zip(plates))
        {
            var food = new Item(house, picture, x, 0, picture.WidthIn(size), order: 8 - (int)y / 10);
            food.Position += new Vector2(0, ground + y - food.Outline().Low.Y);
        }
        return Task.CompletedTask;
    }

    /// <summary>Whoever was freed before looks on, and is ticklish.</summary>
    internal void Invite(Shell shut)
    {
        _ = new Image(this, Vessels.Tablecloth, 0, -330, 1400, Layers.Backdrop + 1) { LetsPressesThrough = true };
        basket = [.. shut.Feast.Select((food, i) => new Item(this, food, (i % 2 * 2 - 1) * (i < 2 ? 400 : 545), i < 2 ? -365 : -300, food.WidthIn(240), order: 9 - i))];
        family = [.. Shell.All.Where(shell => shell != shut).Zip(seats).Select((one, i) =>
            new Item(this, one.First.Baby, one.Second.Afar, -215, 150, order: 7) { IsVisible = i < Freed })];
        foreach (var baby in family) baby.WhenTouched = () => Giggle(baby);
    }

    static Motion Giggle(Item baby)
    {
        baby.Play(Effects.Giggle, speed: 1.5f);
        return baby.Hop();
    }

    /// <summary>Now the whole family comes to the table: who looked on, and who was still at home. Each has brought something, on his head.</summary>
    protected internal override Task LastBite() => InARow(family.Zip(seats, ((Fruit)Treat!).Shell.Feast), 0.3f, async guest =>
    {
        var (baby, (_, place), gift) = guest;
        if (!baby.IsVisible) (baby.IsVisible, baby.Position) = (true, 2.5f * place);         // out of the grass
        _ = new Image(baby, gift, 0, baby.Height / 2 + 25, gift.WidthIn(110), order: 1);
        baby.ScaleTo(1.7f, 0.6f);
        await baby.JumpTo(place, 250, 0.6f);
        await Giggle(baby);
    });

    /// <summary>At each bite it is gone for a moment, and they laugh.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Alongside(((Fruit)Treat!).Peekaboo());
        return base.HandOver(mouthful, friend);
    }
}
