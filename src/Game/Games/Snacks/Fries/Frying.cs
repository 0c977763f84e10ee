namespace Pipkin.Games.Snacks.Fries;

/// <summary>Oil out of a flower, and sticks: behind a window they swim like fish, and come up as fries.</summary>
sealed class Frying(FriesGame game) : Panel<FriesGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var fryer = new DeepFryer(this, 40, -130) { Front = Pictures.Barrel, Scale = new(1.42f) };
        var flower = new Sunflower(this);
        var plate = new Item(this, Vessels.PlateWhite, -660, -330, 540);
        var sticks = new Item(plate, Mains.FrenchFriesRaw, 0, 70, 380);
        var fries = new Food(fryer.Basket.Inside, Mains.FrenchFriesRaw, fryer.Basket.Middle.X, fryer.Basket.Middle.Y + 15, 330)
            { Looks = [Mains.FrenchFries], IsVisible = false };
        var window = new Porthole(fryer);
        ComeLater(fryer, plate);
        Stand(pipkin: 750, guest: -540);
        await fryer.Enter();
        await flower.DroppedOn(fryer).Saying(Voices.Oil);
        var coming = plate.Enter();
        await flower.PourInto(fryer.Tank, Liquid.Thin(Palette.Butter), fryer.Oil);
        Alongside(flower.ReturnHome());
        await coming;
        await plate.DroppedOn(fryer).Saying(Voices.PutItIn);
        sticks.FadeTo(0, 1);
        await plate.TipOnto(fries, Vegetables.PotatoChipRaw);
        plate.Leave();
        Alongside(Dive());
        await fryer.Fry(fries);
        window.IsVisible = false;
        await Next();

        // Once the basket is down. Everybody has to see that.
        async Task Dive()
        {
            await After(0.3f);
            window.Open();
            Game.Guest.Glance(window.Place, 2.5f);
            Game.Pipkin.Glance(window.Place, 2.5f);
            var leaping = new Particles(fryer, Sprays.Spatter(Vegetables.PotatoChipGolden) with { Width = (95, 75), Speed = (650, 1000) }, y: 130, order: 2);
            for (var times = 1; times <= 3; times++)         // like flying fish, and each time more of them
            {
                await After(0.4f);
                leaping.Burst(3 * times);
                Play(Effects.Splash, speed: 0.8f + 0.2f * times);
            }
        }
    }
}
