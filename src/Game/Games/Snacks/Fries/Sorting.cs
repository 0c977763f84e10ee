namespace Pipkin.Games.Snacks.Fries;

/// <summary>
/// A cut through the earth: six potatoes stick in it, and between them the piglet has dug itself a cave. Four come up into the basket, as heavy as they sit; in the
/// other two somebody lives.
/// </summary>
sealed class Sorting(FriesGame game) : Panel<FriesGame>(game, Pictures.Earth)
{
    static readonly Vector2 cave = new(0, -312);

    protected override async Task Steps()
    {
        var (basket, piglet) = (new Vessel(this, Ware.Basket, 0, 105, 440), Game.Guest);
        Plant[] good = [new(this, -790, -215), new(this, -500, -240), new(this, 480, -215), new(this, 770, -240)];
        House[] houses = [new(this, -640, -425), new(this, 640, -425)];
        ComeLater([basket, .. good, .. houses]);
        Stand(pipkin: -420);
        (piglet.Position, piglet.IsVisible) = (cave, true);
        await basket.DropIn();
        await InARow(good.Concat<Food>(houses), 0.13f, potato => Alongside(potato.PopUp()));
        piglet.Cheer();
        foreach (var house in houses) Alongside(house.LooksOut());
        Allow(OneOf(houses).PulledOut().OrPressed(OneOf(houses)), Refuse);
        var places = new Places(basket.Inside, (-110, 10), (100, 14), (-30, -30), (60, 55));
        await Each(good, left => OneOf(left).DroppedOn(basket).Saying(Voices.Potato).Quietly(left.Count < good.Length), async potato =>
        {
            potato.ShakeOff();
            await places.Lay(potato, scale: 0.9f);
            Cheer(basket);
            piglet.Hop(30);
        });
        await CloseOffers();
        foreach (var house in houses) Alongside(house.DrivesOff());
        Alongside(Game.Guest.Swallow(good[0]));      // three are enough, and so much mud is on this one
        await Next();
    }

    protected internal override void TidyUp() => Game.Guest.Position = Game.Pipkin.Position with { X = 480 };

    /// <summary>Occupied!</summary>
    static async Task Refuse(House house)
    {
        house.GoHome();
        await house.LooksOut();
    }

    /// <summary>Where one sticks in the earth.</summary>
    static void Bury(Food potato)
    {
        potato.HasShadow = false;
        _ = new Image(potato.Parent!, Pictures.Soil, potato.Position.X, potato.Position.Y - 72, 215, order: 2) { LetsPressesThrough = true };
    }

    /// <summary>A good one, with its green.</summary>
    sealed class Plant : Food
    {
        readonly Image green;

        public Plant(Panel panel, float x, float y) : base(panel, Vegetables.PotatoDirty, x, y, 215)
        {
            (Turn, Heaviness) = (x / 50, 0.6f);      // it sticks fast
            green = new(this, Pictures.PotatoGreen, 0, 118, 170, order: -1);
            Bury(this);
        }

        public void ShakeOff()
        {
            Play(Effects.Pop);
            Heaviness = 0;
            new Particles(Parent!, Sprays.Spatter(Pictures.MudSplat), Rest.X, Rest.Y, order: 3).Burst(10);
            Alongside(green.HopOff());
        }
    }

    /// <summary>A green potato with a worm in it.</summary>
    sealed class House : Food
    {
        static readonly Picture green = Vegetables.PotatoDirty.Recoloured(Palette.Cream, Palette.Lettuce);
        readonly Image worm;

        public House(Panel panel, float x, float y) : base(panel, green, x, y, 215)
        {
            worm = new(this, Pictures.Worm, 20, -10, 74, order: -1) { LetsPressesThrough = true };
            Bury(this);
        }

        public async Task LooksOut()
        {
            Play(Effects.Pop);
            if (worm.Position.Y > -10) return;       // it does already
            await worm.MoveTo(20, 95, 0.25f, ease: Ease.Back).Yields();
            await worm.Wobble(16, 0.8f);
            await worm.MoveTo(20, -10, 0.25f).Yields();
        }

        public async Task DrivesOff()
        {
            Alongside(LooksOut());
            await Hop(60, 0.4f);
            this.Leave();
        }
    }
}
