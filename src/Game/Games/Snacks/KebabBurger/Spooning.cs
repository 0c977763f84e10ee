namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight spoonfuls of mince, shared out on two plates. Five are left, for somebody can't wait.</summary>
sealed class Spooning(KebabBurgerGame game) : Panel<KebabBurgerGame>(game)
{
    const int Spoonfuls = 8;
    static readonly (float X, float Y)[] places = [(-75, 75), (75, 75), (-75, 25), (75, 25)];

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, KebabBurgerGame.FairBowl, -600, -230, 480);
        var mince = bowl.Fill(Pictures.MinceFill);
        var spoon = new Spoon(this, Vessels.TableSpoon, Spoon.With(Mains.Meatball), -260, -340, 120) { From = bowl, Sound = Effects.ButterPlop };
        var plates = new Item[] { new(this, Vessels.PlateYellow, 30, -330, 420), new(this, Vessels.PlateGreen, 490, -330, 420) }
            .ToDictionary(static plate => plate, static plate => new Places(plate, places));
        ComeLater([bowl, spoon, .. plates.Keys]);
        mince.Stand();
        Stand(pipkin: -180);
        Alongside(Game.StandIn.ComeUp(575));
        await Enter([bowl, .. plates.Keys, spoon]);
        Alongside(Game.Pipkin.Says(Vessels.TableSpoon, Voices.ScoopIt));
        for (var spoonful = 0; spoonful < Spoonfuls; spoonful++) await spoon.EmptiedOn(plates.Keys.Where(plate => plates[plate].Left > 0), Lay);
        Leave(bowl, spoon);
        foreach (var plate in plates.Keys) Cheer(plate);
        await Next();

        async Task Lay(Item plate)
        {
            var place = plates[plate].Next();
            var left = plates.Values.Sum(static places => places.Left);
            Alongside(Game.StandIn.Paint());
            Alongside(mince.Rise(0.3f, float.Lerp(0.45f, 1, (float)left / Spoonfuls)));
            var ball = new Image(plate, Mains.Meatball, place.X, place.Y, 130, order: place.Y > 50 ? 2 : 3);
            await ball.PopUpAnew();
            if (left % 3 == 0) Alongside(Game.Guest.Swallow(ball));      // gulp!
        }
    }
}
