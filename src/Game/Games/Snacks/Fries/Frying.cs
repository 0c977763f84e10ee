namespace Pipkin.Games.Snacks.Fries;

/// <summary>Oil out of a flower, and sticks: fries.</summary>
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
        ComeLater(fryer, plate);
        Stand(pipkin: 690, guest: -540);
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
        await fryer.Fry(fries);
        await Next();
    }
}
