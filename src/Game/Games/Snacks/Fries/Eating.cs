namespace Pipkin.Games.Snacks.Fries;

/// <summary>Nobody feeds a piglet: the child pulls him down by his head, snout first into the fries, once for each handful. Juice follows, and then he wants a cuddle.</summary>
sealed class Eating(FriesGame game) : Panel<FriesGame>(game)
{
    const float High = 130, Deepest = -125;
    Task drinking = Task.CompletedTask;
    Thing? head;                                     // where the child takes him

    /// <summary>What a mouth!</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var (piglet, number) = (Game.Guest, 0);
        Game.SetTray();
        Alongside(Game.PigletsMud.WashOff());        // there is room for sauce
        Serve(100, -435, scale: 1.14f);
        Stand(pipkin: -680, guest: 0);
        Food[] handfuls = [.. FriesGame.Handfuls.Select(place => Handful(Game.Fries.Position + place))];
        Game.Fries.IsVisible = false;
        head = new Around(this, High, new(300, 250), order: 1);
        foreach (var fries in handfuls)
        {
            await Any(head.Flung(new(0, -200)), head.Pressed().TakesBack(), OneOf<Thing>(handfuls).Pressed().TakesBack())
                .Saying(number == 0 ? Voices.TimeToEat : Voices.MorePlease).Quietly(number > 0);
            await Wallow(fries, ++number);
        }
        head.LetsPressesThrough = true;
        Dish.SlideTo(x: 420);                        // so that it is seen how he drinks
        await Game.Glass.DroppedOn(piglet).Saying(Voices.DrinkIt);
        drinking = piglet.Drink(Game.Glass);         // nobody has to wait until it is empty
        var cuddle = Cuddle();
        await Next();
        head = null;                                 // now he may jump wherever he likes
        await Hasten(cuddle);
    }

    Food Handful(Vector2 place)
    {
        var fries = new Food(Dish, Mains.FrenchFries, place.X, place.Y, FriesGame.HandfulWide, order: 3);
        _ = new Image(fries, Pictures.PepperStrewn, width: FriesGame.HandfulWide, order: 2) { LetsPressesThrough = true };
        return fries;
    }

    /// <summary>In up to the eyes, with a chew more each time, and up again with sauce on his nose.</summary>
    async Task Wallow(Food fries, int chews)
    {
        head!.StayHere();
        Play(Effects.Squeak, speed: 1.3f - 0.1f * chews);
        await head.MoveTo(0, High + Deepest, 0.12f);
        var crumbs = new Particles(Dish, Sprays.Spatter(Vegetables.PotatoChipGolden) with { Speed = (500, 900) }, fries.Position.X, fries.Position.Y, order: 9);
        for (var chew = 0; chew < chews; chew++)
        {
            Game.Guest.Chew();
            crumbs.Burst(7);
            await fries.Squash(0.2f, 0.12f);
        }
        fries.IsVisible = false;
        head.MoveTo(0, High, 0.3f, ease: Ease.Back);
        Alongside(Game.PigletsMud.Hit(Game.Dip.Place, Pictures.SauceSplat.Recoloured(Palette.Honey, Game.Sauce)));
        Game.Guest.Cheer();
    }

    /// <summary>He comes along as far as his collar lets him.</summary>
    protected override void Advance(float seconds)
    {
        if (head is null) return;
        var piglet = Game.Guest;
        piglet.Position = piglet.Position with { Y = piglet.HeightAt(View, View.Friend) + Math.Clamp(head.Position.Y - High, Deepest, 40) };
    }

    async Task Cuddle()
    {
        await drinking;
        await Game.Guest.SlideTo(-200);
        Game.Pipkin.Squash();
        await Game.Guest.TurnTo(12);
        Game.Guest.Cheer(3);
        await Game.Guest.TurnTo(0);
        await Game.Guest.SlideTo(0);
    }
}
