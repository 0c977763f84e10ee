namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>The burger stands on a beanstalk. A cheese off a spider's thread, then the patty and a leaf, which have taken root: with each it grows.</summary>
sealed class Building : Panel<VeggieBurgerGame>
{
    const float Low = -215, Leaf = 80;               // where the burger stands at first, and how much higher each layer lifts it
    static readonly Palette[] cheeses = [Palette.Honey, Palette.White, Palette.Orange, Palette.Lettuce];
    /// <summary>A cheese hangs from each on a thread: pulled down and let go, it flies.</summary>
    static readonly TrayLook spiders = TrayLook.Held(Pictures.Spider, 225, cheeses.Length, y: -62, size: 120, open: new(-55, 395)) with
    { Sway = 2, Noise = Effects.Twang, Elastic = Palette.White };
    readonly Vessel pot;
    readonly Image stalk, can;
    readonly Particles shower;
    int grown;
    bool isWatered;                                  // enough, and the can is on its way out

    public Building(VeggieBurgerGame game) : base(game)
    {
        const float sky = 1200;                      // none of it is seen below the earth
        pot = VeggieBurgerGame.PotOfEarth(this, 0, -385, 430);
        stalk = new(new Crop(pot.Inside, 0, pot.Middle.Y - 10 + sky / 2, 800, sky, order: Layers.Surface), Pictures.Beanstalk, width: 400);
        can = new Item(this, Pictures.WateringCan, -395, -300, 270, order: 6) { WhenTouched = () => Alongside(Water()) };
        shower = new(can, Sprays.Falling(Interface.WaterDrop) with { Width = (30, 18), Area = new(35, 10), Rate = 50 }, 105, 60, order: -1);
    }

    /// <summary>There is more sky than garden.</summary>
    protected internal override View View => new(-230, new(1.35f), 0.95f);

    protected override async Task Steps()
    {
        var cheeseTray = new Tray(this, [.. cheeses.Select(static kind => Pantry.CheeseSlice.Recoloured(Palette.Honey, kind))], spiders);
        var ((patty, pattyBed), (leaf, leafBed)) = (Plant(Mains.PattyVeggieCooked.Recoloured(Palette.Lettuce, Game.Patty), -670, 270), Plant(Vegetables.LettuceLeaf, 640, 190));
        ComeLater(pot, can, pattyBed, leafBed);
        cheeseTray.Lock(last: 1);
        Game.Frog.Position = new(835, -56);          // the fence is lower, too
        Stand(pipkin: -400, guest: 420);
        Serve(0, Low);
        await Enter(pot, can);
        await Game.Burger.Begin(Mains.BunBottom);
        var trying = await cheeseTray.TryOn(Lay);
        await Enter(pattyBed, leafBed);
        // Who taps a pot means what grows in it.
        await Each([patty, leaf], left => Any([OneOf(left).DroppedOn(Game.Burger), .. left.Select(food => (food == leaf ? leafBed : pattyBed).PressedFor(() => food).TakesBack())])
            .Saying(left[0] == patty ? Voices.OneMore : Voices.Lettuce), async food =>
        {
            await trying.End();
            Alongside(food == leaf ? Game.Holiday.Eat() : Game.Holiday.Peek(Game.Burger.Place));
            Grow();
            if (food == leaf) await Game.Burger.LayAs(Mains.LayerLettuce, food, 0.09f);
            else await Game.Burger.LayAs(Mains.LayerPattyVeggie.Recoloured(Palette.Lettuce, Game.Patty), food, 0.15f);
        }, inTurn: true);
        isWatered = true;
        Leave(can, pattyBed, leafBed);
        await Next();
    }

    (Image Food, Vessel Bed) Plant(Picture food, float x, float width)
    {
        var bed = VeggieBurgerGame.PotOfEarth(this, x, -385, 320);
        return (new(bed.Inside, food, 0, bed.Middle.Y + 85, width, Layers.Surface), bed);
    }

    Task Lay(TrayChoice cheese)
    {
        Game.Stored.Set("CheeseBurger", 1);
        Alongside(Game.Holiday.Peek(Game.Burger.Place));
        if (grown == 0) Grow();                      // another one instead is no higher
        return Game.Burger.TryOn(cheese, Mains.LayerCheese.Recoloured(Palette.Butter, cheeses[cheese.Index]), 0.07f);
    }

    void Grow()
    {
        Alongside(Water());
        Play(Effects.Whistle, speed: 0.8f + 0.2f * grown);
        Alongside(Dish.MoveTo(0, Low + ++grown * Leaf, 0.45f, ease: Ease.Back).Yields());
    }

    async Task Water()
    {
        if (isWatered) return;
        Play(Effects.PourWater);
        can.TurnTo(-28, 0.15f);
        shower.Burst(24);
        await After(0.35f);
        if (!isWatered) can.TurnTo(0, 0.25f);
    }

    // It carries the burger, wherever that is.
    protected override void Advance(float seconds) => stalk.Position = stalk.Parent!.ToLocal(Dish.Place) - new Vector2(0, stalk.Height / 2 + 10);

    protected internal override void TidyUp() => Game.Frog.Position = VeggieBurgerGame.AtFence;
}
