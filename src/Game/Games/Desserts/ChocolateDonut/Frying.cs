namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>Oil into the fryer, all the donuts into the oil, and out they come, dark and crisp.</summary>
sealed class Frying : Panel<ChocolateDonutGame>
{
    readonly DeepFryer Fryer;
    readonly Vessel Basket;
    readonly Item Oil, Plate;
    readonly Food[] Donuts;

    public Frying(ChocolateDonutGame game) : base(game)
    {
        Fryer = new(this, -330, -170);
        Fryer.Basket.IsVisible = false;
        Oil = new(this, Pantry.OilBottleOpen, 330, -200, 190);
        Basket = DeepFryer.BasketOn(this, 470, -230);
        Donuts = [.. new[] { -85, 0, 85 }.Select(x => new Food(Basket.Inside, Sweets.DonutRingRaw, Basket.Middle.X + x, Basket.Middle.Y + 25, 170))];
        Plate = new(this, Vessels.PlateBlue, 480, -330, 620);
        ComeLater(Fryer, Oil, Basket, Plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 120);
        foreach (var donut in Donuts) (donut.Picture, donut.Looks) = (Game.Shape.Raw, [Game.Shape.Dark]);
        await Enter(Fryer, Oil);
        await Oil.DroppedOn(Fryer).Saying(Voices.Oil);
        await Oil.PourInto(Fryer.Tank, Liquid.Thin(Palette.Butter), Fryer.Oil);
        await Oil.Leave();
        await Fryer.TurnedOn();
        await Basket.Enter();
        await Basket.DroppedOn(Fryer).Saying(Voices.FryIt);
        await Basket.MoveToPlace(Fryer.Basket.Place, 0.3f);
        foreach (var donut in Donuts) donut.PutOn(Fryer.Basket.Inside);
        (Basket.IsVisible, Fryer.Basket.IsVisible) = (false, true);
        await Fryer.Fry(Donuts);
        await Plate.Enter();
        await InARow(Donuts.Index(), 0.15f, donut => donut.Item.JumpOnto(Plate, 170 * (donut.Index - 1), 45, scale: 1.2f, height: 140, flat: 0.65f));
        Cheer(Plate);
        Alongside(Fryer.Leave());
        Alongside(Plate.SlideTo(x: 0));
        await Next();
    }
}
