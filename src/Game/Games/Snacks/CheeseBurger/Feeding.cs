namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>One burger, one gulp.</summary>
sealed class Feeding(CheeseBurgerGame game) : Panel<CheeseBurgerGame>(game)
{
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Serve(-240, -350, scale: 1.1f);
        Stand(pipkin: -690, guest: 530);
        var beside = new Around(this, -290, new(130, 300), order: -1) { Position = new(165, -290) };       // so that his face is seen
        Game.OfferCherries();
        Game.Guest.Likes = Game.Pipkin.Likes = thing => thing == Dish;
        await using (Allow(Dish.DroppedOn(Game.Pipkin).TakesBack(), Pinch))
            await Any(Dish.DroppedOn(beside), Dish.DroppedOn(Game.Guest).TakesBack()).Saying(Voices.TimeToEat);
        Play(Effects.WhooshIn);
        Game.Pipkin.Stares = Game.Guest.Place;
        var gulp = Game.Gullet.Swallow(Game.Burger);
        Dish.GoHome();                               // nothing is before his tummy
        await gulp;
        Game.Pipkin.Stares = null;
        Game.Say(Voices.Yummy);
        await using (Allow(Game.Guest.Pressed().TakesBack(), Game.Gullet.Bounce)) await Next();
        Game.Stored.Set("Level", 1);
    }

    /// <summary>The cook is content with a slice.</summary>
    async Task Pinch()
    {
        Dish.GoHome();
        Play(Effects.WhooshOut);
        await Game.Pipkin.Swallow(new Image(Game, Cuttable.Tomato.Slice, Game.Burger.Place.X, Game.Burger.Place.Y, 110, Layers.Friends) { LetsPressesThrough = true });
        Game.Pipkin.Thank();
    }
}
