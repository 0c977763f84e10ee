namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>Honey runs over a warm pancake. While the child decorates it, the bees help as well as they can.</summary>
sealed class Feasting : PancakeDecoration
{
    static readonly Picture[] gifts = [Sweets.Strawberry, Sweets.Cherry, Sweets.Raspberry, Sweets.OrangeSlice];
    readonly Image honey, hive;
    readonly Item jar;
    readonly Bee bee;
    bool isWanted;

    public Feasting(HoneyPancakeGame game) : base(game, Meadow.Honeycomb, Meadow.Flowers,
        Sweets.Strawberry, Sweets.BananaSlice, Pictures.Hazelnut, Sweets.KiwiSliceLying, Sweets.Raspberry, Sweets.MintLeaf, Pictures.Honeycomb)
    {
        Pancake = new(Dish, Sweets.PancakeBaked, 0, 62, 520);
        honey = new(Dish, Pictures.Honey, 0, 30, 520, order: 1) { IsVisible = false };
        _ = new HoneyThread(Dish);
        _ = new Image(this, Pictures.Branch, 790, 466, 400) { LetsPressesThrough = true };
        hive = new(this, Pictures.Hive, 780, 325, 230);
        jar = new(this, Pantry.HoneyJarOpen, 620, -190, 230);
        bee = new(this);
        ComeLater(jar);
    }

    protected override Image Pancake { get; }

    protected override async Task Arrive()
    {
        Stand(pipkin: -560);
        Alongside(Game.Guest.Enter());
        Allow(hive.Pressed().TakesBack(), Knock);
        await Fetch(0, -190);
        await jar.Enter();
        await jar.DroppedOn(Dish).Saying(Voices.Honey);
        await jar.PourOnto(honey, Liquid.Thick(Palette.Honey), seconds: 0.9f);
        jar.Leave();
        Game.Guest.Cheer();
        Alongside(Deliver());
    }

    /// <summary>That calls the next bee, and honey drips right into the panda's mouth.</summary>
    async Task Knock()
    {
        isWanted = true;
        hive.Wobble(8);
        Play(Effects.Hum);
        await Game.Guest.Swallow(new Image(this, Pictures.CombDrip, hive.Position.X, hive.Position.Y - 110, 80), height: 30);
    }

    /// <summary>One after the other, and at once if somebody knocks at the hive.</summary>
    async Task Deliver()
    {
        foreach (var gift in gifts)
        {
            var latest = Game.Clock.Now + 4;
            await Until(() => isWanted || Game.Clock.Now > latest);
            isWanted = false;
            var topping = new Bit(this, gift, 0, 0, gift.WidthIn(96));
            var to = Dish.FreePlace(Game.Loop.Random, Pancake);
            await bee.Bring(topping, hive.ToScene(0, -50), new(MathF.Min(to.X, 210), to.Y + 200));
            await Hover();
            if (!IsShown) return;                    // too late: the party has begun
            topping.PutOn(Dish);
            topping.Order = 100;
            topping.Turn = 0;
            topping.ScaleTo(1, 0.25f);
            await topping.MoveToPlace(to, 0.25f, ease: Ease.In);
            Play(Effects.ButterPlop);
            Gifts++;
            Alongside(Toppings.Add(topping));
            Dish.Squash(0.04f);
            await bee.Salute(hive.ToScene(0, -50));
        }
    }

    /// <summary>So heavy! A touch, and she lets go. Soon she does so anyway.</summary>
    async Task Hover()
    {
        var (isTouched, latest) = (false, Game.Clock.Now + 1.5f);
        bee.Wobble(12, 1.5f);
        using (Allow(bee.Pressed().TakesBack(), () => { isTouched = true; })) await Until(() => isTouched || !IsShown || Game.Clock.Now >= latest);
    }

    protected override void Lands(Bit topping) => Game.Guest.Cheer(0.8f);
}
