namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>Oil into the fryer, all the donuts into the oil, and out they come, dark and crisp.</summary>
sealed class Frying(ChocolateDonutGame game) : Panel<ChocolateDonutGame>(game)
{
    protected override async Task Steps()
    {
        var fryer = new DeepFryer(this, -330, -170);
        fryer.Basket.IsVisible = false;
        var oil = new Item(this, Pantry.OilBottleOpen, 330, -200, 190);
        var basket = DeepFryer.BasketOn(this, 470, -230);
        Food[] donuts = [.. new[] { -85, 0, 85 }.Select(x => new Food(basket.Inside, Sweets.DonutRingRaw, basket.Middle.X + x, basket.Middle.Y + 25, 170))];
        var plate = new Item(this, Vessels.PlateBlue, 480, -330, 620);
        ComeLater(fryer, oil, basket, plate);
        Stand(pipkin: 120);
        foreach (var donut in donuts) (donut.Picture, donut.Looks) = (Game.Shape.Raw, [Game.Shape.Dark]);
        await Enter(fryer, oil);
        await oil.DroppedOn(fryer).Saying(Voices.Oil);
        await oil.PourInto(fryer.Tank, Liquid.Thin(Palette.Butter), fryer.Oil);
        await oil.Leave();
        await fryer.TurnedOn();
        await basket.Enter();
        await basket.DroppedOn(fryer).Saying(Voices.FryIt);
        await basket.MoveToPlace(fryer.Basket.Place, 0.3f);
        foreach (var donut in donuts) donut.PutOn(fryer.Basket.Inside);
        (basket.IsVisible, fryer.Basket.IsVisible) = (false, true);
        await fryer.Fry(donuts);
        await plate.Enter();
        await InARow(donuts.Index(), 0.15f, donut => donut.Item.JumpOnto(plate, 170 * (donut.Index - 1), 45, scale: 1.2f, height: 140, flat: 0.65f));
        Cheer(plate);
        Alongside(fryer.Leave());
        Alongside(plate.SlideTo(x: 0));
        await Next();
    }
}
