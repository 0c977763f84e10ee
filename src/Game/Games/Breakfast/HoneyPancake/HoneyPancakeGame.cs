namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>Bees bring the toppings, and honey holds on to all of them.</summary>
public sealed class HoneyPancakeGame : Game
{
    static readonly Vector2 hole = new(98, 262);     // where somebody digs his way out
    Thing? diver;                                    // whoever hovers over the hive, head down
    Picture? finished;                               // as the child has made it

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
    protected internal override Picture[] Refills => finished is null ? [] : [finished];
    protected override Panel[] LayTables() => [new Feasting(this)];

    /// <summary>Evening comes, with fireflies, and whoever can fly eats where he likes.</summary>
    protected override async Task Finale()
    {
        new Image(Wall!, Pictures.FlowerEvening, width: 1920) { IsFixed = true, Opacity = 0 }.FadeTo(1, 2);
        finished = Dish.Children.OfType<Food>().Single().Portrait(Beehive.Wide, Food);
        await new StickyPaw(this).Taste();
        Hold(new(0, -350), 1.4f);
        Play(Effects.Hum);
        Guest.PutOn(Dish);                           // behind the hive, and into it
        (Guest.Order, Guest.IsOnItsFeet) = (0, false);
        Guest.ScaleTo(0.66f, 0.4f);
        Guest.MoveTo(hole, 0.4f);
        Door.MoveTo(-150, 75, 0.4f);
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

    /// <summary>Who lived there licks the plate clean, is as round as a ball, and too heavy to take off. She has left everybody a second helping.</summary>
    protected internal override async Task LastBite()
    {
        var bee = new Item(this, Pictures.RoundBee, Door.Place.X, Door.Place.Y, 330, Layers.Controls) { Scale = new(0.4f), HasShadow = false };
        bee.WhenTouched = () => Buzz(bee);
        Guest.MoveTo(0, 350, 0.4f);                  // into the jar
        Alongside(new Image(Dish, Pantry.HoneyJarOpen, 0, 130, 300, order: 2) { IsVisible = false }.DropIn());
        Buzz(Door);
        Door.FadeTo(0);
        await bee.MoveTo(230, -120, 0.5f);
        for (var lick = 1; lick <= 3; lick++)
        {
            Play(Effects.Slurp, speed: 1.5f - 0.2f * lick);
            bee.ScaleTo(0.4f + 0.2f * lick, 0.3f, ease: Ease.Back);
            await bee.SlideTo(230 - 90 * lick, 0.35f);
            if (lick == 2) Serve(150);               // where she has been
        }
        Play(Effects.Hum, speed: 0.6f);
        await bee.JumpTo(new(-790, -352), 90, 0.7f);                   // she can't fly any more
        Play(Effects.DropSoft);
        bee.HasShadow = true;
        Serve(-150);
        await bee.Squash(0.25f);
        Invite(Pictures.Bee, 170, Effects.Hum, (390, 340), (-190, 440), (0, -440), (-420, -430), (440, -430), (860, 440));

        void Serve(float x) => Alongside(new Image(Dish, finished!, x, 55, 290, order: 3) { IsVisible = false }.PopUp());
    }
}
