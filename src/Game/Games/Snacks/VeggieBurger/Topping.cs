namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>The burger stands on a beanstalk. Each shower out of the can makes both grow: the stalk by one leaf, and the burger by one layer.</summary>
sealed class Topping(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    const float Low = -215, Leaf = 46;               // where the burger stands at first, and how much higher each shower lifts it
    static readonly (Picture Look, float Thick)[] layers =
    [
        (Mains.LayerTomato, 0.09f), (Mains.LayerOnion, 0.11f), (Mains.LayerCucumber, 0.08f), (Mains.LayerPepper, 0.08f), (Mains.LayerTomato, 0.09f), (Mains.LayerOnion, 0.11f),
    ];

    Image? stalk;

    /// <summary>There is more sky than garden.</summary>
    protected internal override View View => new(-230, new(1.35f), 0.95f);

    protected override async Task Steps()
    {
        var pot = new Vessel(this, VeggieBurgerGame.FlowerPot, 0, -385, 430);
        pot.Heap(Pantry.CocoaHeap, 0.95f).Stand();
        const float sky = 1200;                      // none of it is seen below the earth
        stalk = new(new Crop(pot.Inside, 0, pot.Middle.Y - 10 + sky / 2, 800, sky, order: Layers.Surface), Pictures.Beanstalk, width: 400);
        var can = new Item(this, Pictures.WateringCan, -430, -380, 400, order: 6);
        var shower = new Particles(can, Sprays.Falling(Interface.WaterDrop) with { Width = (34, 20), Area = new(50, 10), Rate = 50 }, 150, 90, order: -1);
        ComeLater(pot, can);
        Game.Frog.Position = new(835, 20);           // the fence is lower, too
        Stand(pipkin: -740, guest: 560);
        Serve(0, Low);
        await Enter(pot, can);
        foreach (var (i, (look, thick)) in layers.Index())
        {
            await Any(OneOf<Thing>([can, pot]).Pressed(), can.DroppedOn(pot).TakesBack()).Saying(Voices.DecorateIt).Quietly(i > 0);
            Alongside(Water());
            Play(Effects.Whistle, speed: 0.8f + 0.1f * i);
            Alongside(Dish.MoveTo(0, Low + (i + 1) * Leaf, 0.45f, ease: Ease.Back).Yields());
            if (i == 1) Alongside(Game.Snail.GetTyre(Game.Burger.Place));
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Glance(Game.Burger.ToScene(0, Game.Burger.High));
            await Game.Burger.Lay(new(Game.Burger, look, i % 2 == 0 ? 260 : -260, -120, Game.Burger.Width) { Scale = new(0.2f), IsOnTop = true }, thick);
        }
        can.Leave();
        await Next();

        async Task Water()
        {
            Play(Effects.PourWater);
            can.TurnTo(-28, 0.15f);
            shower.Burst(24);
            await After(0.35f);
            can.TurnTo(0, 0.25f);
        }
    }

    // It carries the burger, wherever that is.
    protected override void Advance(float seconds) => stalk?.Position = stalk.Parent!.ToLocal(Dish.Place) - new Vector2(0, stalk.Height / 2 + 10);

    protected internal override void TidyUp()
    {
        Game.Frog.Position = VeggieBurgerGame.AtFence;
        Game.Snail.Mount();
    }
}
