namespace Pipkin.Games.Snacks.Fries;

/// <summary>Oil and sticks: fries.</summary>
sealed class Frying(FriesGame game) : Panel<FriesGame>(game)
{
    protected override async Task Steps()
    {
        var fryer = new DeepFryer(this, 0, -150);
        var bottle = new Item(this, Pantry.OilBottleOpen, 620, -210, 210);
        var plate = new Item(this, Vessels.PlateWhite, -660, -330, 540);
        var sticks = new Item(plate, Mains.FrenchFriesRaw, 0, 70, 380);
        var fries = new Food(fryer.Basket.Inside, Mains.FrenchFriesRaw, fryer.Basket.Middle.X, fryer.Basket.Middle.Y + 15, 330)
            { Looks = [Mains.FrenchFries], IsVisible = false };
        ComeLater(fryer, bottle, plate);
        Stand(pipkin: -470, guest: 570);
        await Enter(fryer, bottle);
        await bottle.DroppedOn(fryer).Saying(Voices.Oil);
        await bottle.PourInto(fryer.Tank, Liquid.Thin(Palette.Butter), fryer.Oil);
        bottle.Leave();
        await plate.Enter();
        await plate.DroppedOn(fryer).Saying(Voices.PutItIn);
        Alongside(Game.PigletsMud.CrackOff());
        sticks.FadeTo(0, 1);
        await plate.TipOnto(fries, Vegetables.PotatoChipRaw);
        plate.Leave();
        await fryer.Fry(fries);
        await Next();
    }
}
