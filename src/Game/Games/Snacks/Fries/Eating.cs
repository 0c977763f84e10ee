namespace Pipkin.Games.Snacks.Fries;

/// <summary>Three handfuls of fries go through the sauce and into the piglet's mouth, and juice follows. And then he wants a cuddle.</summary>
sealed class Eating(FriesGame game) : Panel<FriesGame>(game)
{
    int left = 3;                                    // handfuls without sauce
    Task drinking = Task.CompletedTask;

    /// <summary>What a mouth!</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Game.SetTray();
        Alongside(Game.PigletsMud.WashOff());        // sauce is for the fries now
        Serve(-330, -330, scale: 1.22f);
        Stand(pipkin: -560, guest: 480);
        Food[] handfuls = [.. FriesGame.Handfuls.Select(place => Handful(Game.Fries.Position + place)).Reverse()];
        Game.Fries.IsVisible = false;
        Game.Guest.Likes = thing => handfuls.Contains(thing) || thing == Game.Glass;
        await Each<Thing>([.. handfuls, Game.Glass], Course, meal => meal is Food fries ? Dip(fries) : Drink());
        Game.Treat = Game.Bath;
        var cuddle = Cuddle();
        await Next();
        await Hasten(cuddle);
    }

    /// <summary>Fries first, then the glass.</summary>
    Invitation<Thing> Course(IReadOnlyList<Thing> left) => left[0] is Food
        ? OneOf(left.Where(static meal => meal is Food)).DroppedOn(Game.Dip, Game.Guest).Saying(left.Count == 4 ? Voices.TimeToEat : Voices.MorePlease)
        : OneOf(left).DroppedOn(Game.Guest).Saying(Voices.DrinkIt);

    Food Handful(Vector2 place)
    {
        var fries = new Food(Dish, Mains.FrenchFries, place.X, place.Y, FriesGame.HandfulWide, order: 3);
        _ = new Image(fries, Pictures.PepperStrewn, width: FriesGame.HandfulWide, order: 2) { LetsPressesThrough = true };
        return fries;
    }

    /// <summary>Nobody eats them without sauce.</summary>
    async Task Dip(Food fries)
    {
        fries.PutOn(Dish);
        fries.IsOnTop = true;
        await fries.JumpTo(Game.Dip.Position + new Vector2(0, 90), 100, 0.3f);
        Play(Effects.ButterPlop);
        Game.Dip.Squash();
        if (--left == 0) Game.Dip.Picture = Pantry.BowlSmallEmpty;
        _ = new Image(fries, Pantry.KetchupDrizzle.Recoloured(Palette.Red, Game.Sauce), 0, -10, 165, order: 3);
        new Particles(fries, Sprays.Dripping(Interface.OilDrop.Recoloured(Palette.Honey, Game.Sauce)), y: -fries.Extent.Y).Burst(8);
        fries.Scale = new(0.5f);                     // no larger than his mouth
        await Game.Guest.Eat(fries);
    }

    /// <summary>Nobody has to wait until the glass is empty.</summary>
    Task Drink()
    {
        drinking = Game.Guest.Drink(Game.Glass);
        return Task.CompletedTask;
    }

    async Task Cuddle()
    {
        await drinking;
        await Game.Guest.SlideTo(-80);
        Game.Pipkin.Squash();
        await Game.Guest.TurnTo(12);
        Game.Guest.Cheer(3);
        await Game.Guest.TurnTo(0);
        await Game.Guest.SlideTo(480);
    }
}
