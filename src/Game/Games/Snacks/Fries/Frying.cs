namespace Pipkin.Games.Snacks.Fries;

/// <summary>Oil and sticks: fries.</summary>
sealed class Frying : Panel
{
    readonly DeepFryer Fryer;
    readonly Item Bottle, Plate, Sticks;
    readonly Food Fries;

    public Frying(FriesGame game) : base(game)
    {
        Fryer = new(this, 0, -150);
        Bottle = new(this, Pantry.OilBottleOpen, 620, -210, 210);
        Plate = new(this, Vessels.PlateWhite, -660, -330, 540);
        Sticks = new(Plate, Mains.FrenchFriesRaw, 0, 70, 380);
        Fries = new(Fryer.Basket.Inside, Mains.FrenchFriesRaw, Fryer.Basket.Middle.X, Fryer.Basket.Middle.Y + 15, 330) { Looks = [Mains.FrenchFries], IsVisible = false };
        ComeLater(Fryer, Bottle, Plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -470, guest: 570);
        await Enter(Fryer, Bottle);
        await Bottle.DroppedOn(Fryer).Saying(Voices.Oil);
        await Bottle.PourInto(Fryer.Tank, Liquid.Thin(Palette.Butter), Fryer.Oil);
        await Bottle.Leave();
        await Plate.Enter();
        await Plate.DroppedOn(Fryer).Saying(Voices.PutItIn);
        Alongside(Sticks.FadeTo(0, 1));
        await Plate.TipOnto(Fries, Vegetables.PotatoChipRaw);
        Alongside(Plate.Leave());
        await Fryer.Fry(Fries);
        await Next();
    }
}
