namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>The sticks are rinsed, drained, and fried golden.</summary>
sealed class Frying(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    protected override async Task Steps()
    {
        var bowl = new Vessel(this, PotatoFriesGame.Bowl, -520, -265, 460);
        var sticks = bowl.Heap(PotatoFriesGame.Raw, 0.9f);
        var water = new Portion(this, Ingredient.Water, bowl, 0, -190);
        var colander = new Vessel(this, Ware.Colander, 660, -250, 500);
        var drained = colander.Heap(PotatoFriesGame.Raw, 0.9f);
        var lamps = new LampChain(this, 155, -300);
        var fryer = new DeepFryer(this, -300, -150) { Front = Pictures.Wagon, Starts = _ => lamps.Lit() };
        var bottle = new Item(this, Pantry.OilBottleOpen, 300, -210, 190);
        var fries = new Food(fryer.Basket.Inside, PotatoFriesGame.Raw, fryer.Basket.Middle.X, fryer.Basket.Middle.Y + 15, 330)
            { Looks = [Pictures.CrinkleFries], IsVisible = false };
        var serving = new Vessel(this, Ware.BowlYellow, 215, -230, 480);
        var served = serving.Heap(Pictures.CrinkleFries, 0.9f);
        ComeLater(water, fryer, bottle, lamps, serving);
        Stand(pipkin: -780, guest: 770);
        sticks.Stand();
        await water.Enter();
        await Portion.GoIn(water);
        sticks.Order = 40;                           // they stand out of the water
        await bowl.Done();
        await bowl.DroppedOn(colander).Saying(Voices.PourItIn);
        await bowl.TipOnto(drained, PotatoFriesGame.RawStick);
        bowl.Home = null;                            // not back over Pipkin's head
        bowl.Leave();
        await Enter(fryer, bottle);
        await bottle.DroppedOn(fryer).Saying(Voices.Oil);
        Alongside(lamps.Enter());
        await bottle.PourInto(fryer.Tank, Liquid.Thin(Palette.Butter), fryer.Oil);
        bottle.Leave();
        await fryer.TurnedOn();
        Alongside(Game.Streamers.RollUp());
        await colander.DroppedOn(fryer).Saying(Voices.PutItIn);
        await colander.TipOnto(fries, PotatoFriesGame.RawStick);
        colander.Leave();
        await fryer.Fry(fries);
        Alongside(Game.Streamers.ShootDown());
        lamps.Leave();
        Alongside(serving.Enter());
        await fryer.Basket.DroppedOn(serving).Saying(Voices.PourItIn);
        fries.FadeTo(0, 1);
        await fryer.Basket.TipOnto(served, Pictures.CrinkleFry);
        Alongside(PutAway());
        serving.SlideTo(x: 0);
        await Next(serving);

        async Task PutAway()
        {
            await fryer.Basket.ReturnHome();
            fryer.Leave();
        }
    }
}
