namespace Pipkin.Games.Snacks.Fries;

/// <summary>Six potatoes come tumbling down. Four go into the basket; in the other two somebody lives.</summary>
sealed class Sorting : Panel
{
    static readonly Picture green = Vegetables.PotatoDirty.Recoloured(Palette.Cream, Palette.Lettuce);

    readonly Vessel Basket;
    readonly Places Places;
    readonly Food[] Good, Houses;

    public Sorting(FriesGame game) : base(game)
    {
        Basket = new(this, Ware.Basket, 0, -130, 560);
        Places = new(Basket.Inside, (-110, 10), (100, 14), (-30, -30), (60, 55));
        Good = [Potato(-760, -170), Potato(-480, -380), Potato(470, -360), Potato(770, -200)];
        Houses = [House(-480, -185), House(760, -375)];
        ComeLater([Basket, .. Good, .. Houses]);
    }

    Food Potato(float x, float y) => new(this, Vegetables.PotatoDirty, x, y, 250) { Turn = x / 50 };

    Food House(float x, float y)
    {
        var house = new Food(this, green, x, y, 250);
        _ = new Image(house, Pictures.Worm, 20, -10, 74, order: -1) { LetsPressesThrough = true };
        return house;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -420);
        await Basket.DropIn();
        foreach (var potato in Good.Concat(Houses))
        {
            Alongside(potato.DropIn());
            await After(0.13f);
        }
        Alongside(Game.Guest.Enter());
        foreach (var house in Houses) Alongside(LookOut(house));
        Allow(OneOf(Houses).DroppedOn(Basket).TakesBack(), Refuse);
        await Each(Good, left => OneOf(left).DroppedOn(Basket).Saying(Voices.Potato).Quietly(left.Count < Good.Length), async potato =>
        {
            await Places.Lay(potato, scale: 0.9f);
            Cheer(Basket);
        });
        await CloseOffers();
        foreach (var house in Houses) Alongside(MoveOut(house));
        await After(1.2f);
        await Next();
    }

    /// <summary>Occupied!</summary>
    async Task Refuse(Food house)
    {
        Alongside(house.GoHome());
        await LookOut(house);
    }

    async Task LookOut(Food house)
    {
        Game.Play(Effects.Pop);
        if (IsOut(house)) return;
        await WormOf(house).MoveTo(20, 95, 0.25f, ease: Ease.Back);
        await WormOf(house).Wobble(16, 0.8f);
        await WormOf(house).MoveTo(20, -10, 0.25f);
    }

    static bool IsOut(Food house) => WormOf(house).Position.Y > -10;
    static Thing WormOf(Food house) => house.Children.First(static thing => thing.Name == Pictures.Worm.Name);

    /// <summary>The worm looks out and drives off with its house.</summary>
    async Task MoveOut(Food house)
    {
        if (!IsOut(house)) Alongside(WormOf(house).MoveTo(20, 95, 0.25f, ease: Ease.Back));
        await house.Hop(60, 0.4f);
        await house.Leave();
    }
}
