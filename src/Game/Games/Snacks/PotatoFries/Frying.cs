namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>The sticks are rinsed, drained, and fried golden.</summary>
sealed class Frying : Panel
{
    readonly Vessel Bowl, Colander;
    readonly Portion Water;
    readonly Content Sticks, Drained, Served;
    readonly DeepFryer Fryer;
    readonly Item Bottle;
    readonly Food Fries;
    readonly Vessel Serving;

    public Frying(PotatoFriesGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlTeal, -520, -265, 460);
        Sticks = Bowl.Holds(PotatoFriesGame.Raw, 0.9f);
        Water = new(this, Ingredient.Water, Bowl, 0, -190);
        Colander = new(this, Ware.Colander, 560, -250, 520);
        Drained = Colander.Holds(PotatoFriesGame.Raw, 0.9f);
        Fryer = new(this, -120, -150);
        Bottle = new(this, Pantry.OilBottleOpen, 300, -210, 190);
        Fries = new(Fryer.Basket.Inside, PotatoFriesGame.Raw, Fryer.Basket.Middle.X, Fryer.Basket.Middle.Y + 15, 330) { Looks = [Pictures.CrinkleFries], IsVisible = false };
        Serving = new(this, Ware.BowlYellow, 520, -230, 480);
        Served = Serving.Holds(Pictures.CrinkleFries, 0.9f);
        ComeLater(Water, Colander, Fryer, Bottle, Serving);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -780, guest: 770);
        Sticks.Stand();
        await Water.Enter();
        await Portion.GoIn(Water);
        Sticks.Order = 40;                           // they stand out of the water
        await Colander.Enter();
        await Bowl.Done();
        await Bowl.DroppedOn(Colander).Saying(Voices.PourItIn);
        await Bowl.TipOnto(Drained, Vegetables.PotatoChipRaw);
        await Bowl.Leave();
        await Enter(Fryer, Bottle);
        await Bottle.DroppedOn(Fryer).Saying(Voices.Oil);
        await Bottle.PourInto(Fryer.Tank, Liquid.Thin(Palette.Butter), Fryer.Oil);
        await Bottle.Leave();
        await Fryer.TurnedOn();
        await Colander.DroppedOn(Fryer).Saying(Voices.PutItIn);
        await Colander.TipOnto(Fries, Vegetables.PotatoChipRaw);
        Alongside(Colander.Leave());
        await Fryer.Fry(Fries);
        await Serving.Enter();
        await Fryer.Basket.DroppedOn(Serving).Saying(Voices.PourItIn);
        Alongside(Fries.FadeTo(0, 1));
        await Fryer.Basket.TipOnto(Served, Vegetables.PotatoChipGolden);
        await Fryer.Basket.ReturnHome();
        Alongside(Fryer.Leave());
        Alongside(Serving.SlideTo(x: 0));
        Cheer(Serving);
        await Next();
    }
}
