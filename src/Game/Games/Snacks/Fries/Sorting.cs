namespace Pipkin.Games.Snacks.Fries;

/// <summary>Six potatoes come tumbling down. Four go into the basket; in the other two somebody lives.</summary>
sealed class Sorting(FriesGame game) : Panel<FriesGame>(game)
{
    Food Potato(float x, float y) => new(this, Vegetables.PotatoDirty, x, y, 250) { Turn = x / 50 };

    protected override async Task Steps()
    {
        var basket = new Vessel(this, Ware.Basket, 0, -130, 560);
        Food[] good = [Potato(-760, -170), Potato(-480, -380), Potato(470, -360), Potato(770, -200)];
        House[] houses = [new(this, -480, -185), new(this, 760, -375)];
        ComeLater([basket, .. good, .. houses]);
        Stand(pipkin: -420);
        await basket.DropIn();
        await InARow(good.Concat(houses), 0.13f, potato => Alongside(potato.DropIn()));
        Alongside(Game.Guest.Enter());
        foreach (var house in houses) Alongside(house.LooksOut());
        Allow(OneOf(houses).DroppedOn(basket).TakesBack(), Refuse);
        var places = new Places(basket.Inside, (-110, 10), (100, 14), (-30, -30), (60, 55));
        await Each(good, left => OneOf(left).DroppedOn(basket).Saying(Voices.Potato).Quietly(left.Count < good.Length), async potato =>
        {
            await places.Lay(potato, scale: 0.9f);
            Cheer(basket);
        });
        await CloseOffers();
        foreach (var house in houses) Alongside(house.DrivesOff());
        Alongside(Game.Guest.Swallow(good[0]));      // three are enough, and so much mud is on this one
        await After(1.2f);
        await Next();
    }

    /// <summary>Occupied!</summary>
    static async Task Refuse(House house)
    {
        house.GoHome();
        await house.LooksOut();
    }

    /// <summary>A green potato with a worm in it.</summary>
    sealed class House : Food
    {
        static readonly Picture green = Vegetables.PotatoDirty.Recoloured(Palette.Cream, Palette.Lettuce);
        readonly Image worm;

        public House(Panel panel, float x, float y) : base(panel, green, x, y, 250) =>
            worm = new(this, Pictures.Worm, 20, -10, 74, order: -1) { LetsPressesThrough = true };

        public async Task LooksOut()
        {
            Play(Effects.Pop);
            if (worm.Position.Y > -10) return;       // it does already
            await worm.MoveTo(20, 95, 0.25f, ease: Ease.Back);
            await worm.Wobble(16, 0.8f);
            await worm.MoveTo(20, -10, 0.25f);
        }

        public async Task DrivesOff()
        {
            Alongside(LooksOut());
            await Hop(60, 0.4f);
            this.Leave();
        }
    }
}
