namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Four vegetables are pulled off, each into its own basket.</summary>
sealed class Picking : Panel<VeggieBurgerGame>
{
    static readonly (Picture Whole, float Bed, float Basket)[] garden =
    [
        (Vegetables.CapsicumYellow, -610, 190), (Vegetables.Onion, -290, -770), (Vegetables.Tomato, 30, -130), (Vegetables.Cucumber, 390, -450),
    ];
    readonly Plant[] plants;
    Vessel? wrong;

    public Picking(VeggieBurgerGame game) : base(game)
    {
        _ = new Image(this, Pictures.Beds, 0, -292, 1920, order: -3) { IsFixed = true };
        plants = [.. garden.Select(kind => new Plant(this, kind.Whole, kind.Bed, BasketFor(kind.Whole, kind.Basket)))];
    }

    Vessel BasketFor(Picture vegetable, float x)
    {
        var basket = new Vessel(this, Ware.Basket, x, -15, 290) { IsVisible = false };
        _ = new Image(basket, Interface.SlotRound, 0, -62, 128, order: 2);
        _ = new Image(basket, vegetable, 0, -62, 84, order: 3);
        return basket;
    }

    protected override async Task Steps()
    {
        Game.Pipkin.PutOn(this, 480, 100);
        Game.Guest.PutOn(this, 780, 100);
        Game.Guest.Sleep();
        Game.Frog.IsVisible = false;                 // there is no room for him before the fence
        Alongside(Game.Guest.Enter());
        await Enter([.. plants.Select(static plant => plant.Basket)]);
        await Each(plants, static left => Any([.. left.Select(static plant => OneOf([plant]).DroppedOn(plant.Basket))]).Saying(Voices.PullIt), async plant =>
        {
            plant.ComeOut();
            await plant.GoIn();
            Cheer(plant.Basket);
        });
        await Next();
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.PutOn(Game, 480, 150);
        (Game.Frog.IsVisible, Game.Frog.Position) = (true, VeggieBurgerGame.AtFence);
    }

    // No, not here: a basket that waits for something else shakes itself.
    protected override void Advance(float seconds)
    {
        var below = Scene.Loop.Pointer.Held is Plant held ? WrongBasketBelow(held) : null;
        if (below is not null && below != wrong)
        {
            Play(Effects.Squeak);
            below.Wobble();
        }
        wrong = below;
    }

    Vessel? WrongBasketBelow(Plant held) => plants.FirstOrDefault(plant => plant != held && Vector2.Distance(plant.Basket.Place, held.Place) < 110)?.Basket;
}
