namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>Bees bring the toppings, and honey holds on to all of them.</summary>
public sealed class HoneyPancakeGame : Game
{
    static readonly Vector2 hole = new(98, 262);     // where somebody digs his way out
    static readonly Picture[] dishes = [Pictures.PancakeFlower, Pictures.HoneycombWaffle, new Collage("great hive", Pictures.GreatHive.Size,
        (Pictures.GreatHive, 0, 0, Pictures.GreatHive.Size.X), (Sweets.Strawberry, -168, -82, 126), (Sweets.Blueberry, -62, -62, 96), (Sweets.KiwiSlice, 44, -74, 116),
        (Sweets.Raspberry, 156, -82, 112), (Pictures.RoundBee, 0, -266, 150))];
    Thing? diver;                                    // whoever hovers over the hive, head down
    Image? bee;                                      // who has eaten most

    public HoneyPancakeGame(App app) : base(app, Backgrounds.FlowerForest, Faces.Panda, Vessels.PlateBlue, 720)
    {
        Door = new(Dish, Pictures.Door, 0, 70, 120, order: 3) { WhenTouched = () => Buzz(Door!) };
        foreach (var friend in new[] { Pipkin, Guest }) _ = new Costume(friend);          // who wants honey has to be a bee
        _ = new Onlooker(Wall!, Pictures.Ladybird, -160, 318, 84, Effects.Hum) { Order = 1 };      // on a flower
    }

    /// <summary>Of the beehive. Somebody has moved in already.</summary>
    internal Bit Door { get; }
    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Honey, Palette.Iron);
    protected internal override Picture? Herald => Pictures.RoundBee;
    public override string EventName => "Honey Pancake";
    /// <summary>Nobody eats who lives there.</summary>
    protected override IEnumerable<Thing> Food => Dish.Children.Where(part => part is { IsVisible: true } and not (Shadow or HoneyThread or Character) && part != Door);
    protected override Tasting Taste(Thing treat) => new Tunnelling(this, [.. Food], diver!);
    /// <summary>There is nothing but sky round the hive.</summary>
    protected override View PartyView { get; } = new(-375, new(1.65f), 0.72f);
    protected override Panel[] LayTables() => [new Feasting(this)];

    /// <summary>Evening comes, with fireflies, and whoever can fly eats where he likes.</summary>
    protected override async Task Finale()
    {
        new Image(Wall!, Pictures.FlowerEvening, width: 1920) { IsFixed = true, Opacity = 0 }.FadeTo(1, 2);
        await new StickyPaw(this).Taste();
        Hold(new(0, -350), 1.4f);
        Play(Effects.Hum);
        Guest.PutOn(Dish);                           // behind the hive, and into it
        (Guest.Order, Guest.IsOnItsFeet) = (0, false);
        Guest.ScaleTo(0.66f, 0.4f);
        Guest.MoveTo(hole, 0.4f);
        diver = new(this, -95, 900, order: 5) { Turn = 180 };
        Pipkin.PutOn(diver, 0, 0);
        (Pipkin.Turn, Pipkin.Scale) = (0, new(0.84f));
        await diver.MoveTo(-95, 300, 0.8f, ease: Ease.Back);
        Guest.IsOnItsFeet = true;
    }

    /// <summary>What flowers have to give is fetched by a bee.</summary>
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        Play(Effects.Hum, 0.5f, speed: 1.6f);
        return piece.RideTo(place, Pictures.Bee, 150, above: 80, high: 150, seconds);
    }

    void Buzz(Thing bee)
    {
        Play(Effects.Hum, speed: 1.5f);
        bee.Squash(0.2f);
    }

    /// <summary>Who lived there has eaten most, and is as round as a ball. And whoever comes near her now sticks to her.</summary>
    protected internal override async Task LastBite()
    {
        const float apart = 640, high = 130;
        bee = new Image(Dish, Pictures.RoundBee, 0, 95, 300, order: 3) { Scale = new(0.4f) };
        bee.WhenTouched = () => Buzz(bee);
        Buzz(Door);
        Door.FadeTo(0);
        foreach (var eaten in Dish.Children.OfType<Bites>().ToArray()) eaten.Remove();
        Play(Effects.Slurp);
        await bee.ScaleTo(1, 0.5f, ease: Ease.Back);
        var seat = new Thing(this, Guest.Place.X, Guest.Place.Y, order: 5);
        Guest.PutOn(seat);
        var glue = new Glue(this, bee);
        glue.Hold(diver!, new(-apart, high));
        glue.Hold(seat, new(apart, high));
        Dish.WhenTouched = glue.FlingAll;
        glue.FlingAll();
    }

    /// <summary>Bees eat flowers, and this one is of pancakes. After that there is a honeycomb, of waffle, and then a whole hive, open in front.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float ground = -440;
        var width = MathF.Min(760 + 90 * time, 900);
        Play(Effects.Boing, speed: 0.8f);
        bee!.ScaleTo(0.5f, 0.5f);
        bee.MoveToPlace(new(0, 445), 0.5f);          // she has wings, and hovers over it
        return Serve(dishes.InTurn(time), 0, ground + width / 2, width, order: 1);
    }
}
