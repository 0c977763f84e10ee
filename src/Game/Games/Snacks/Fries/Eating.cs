namespace Pipkin.Games.Snacks.Fries;

/// <summary>Fries for the piglet, and juice. And then he wants his mud back.</summary>
sealed class Eating : Panel
{
    readonly FriesGame Table;
    readonly Food Fries;
    readonly Vessel Glass;

    public Eating(FriesGame game) : base(game) => (Table, Fries, Glass) = (game, game.Fries, game.Glass);

    protected override async Task Steps()
    {
        Table.SetTray();
        Serve(-330, -290);
        Alongside(Game.Pipkin.MoveTo(-480, 150));
        Alongside(Game.Guest.ScaleTo(1.25f));
        await Game.Guest.MoveTo(470, 215);
        Game.Guest.Likes = thing => thing == Fries || thing == Glass;
        await Fries.DroppedOn(Game.Guest).Saying(Voices.TimeToEat);
        await Fries.ScaleTo(0.6f, 0.2f);
        await Game.Guest.Eat(Fries);
        await Glass.DroppedOn(Game.Guest).Saying(Voices.DrinkIt);
        await Game.Guest.Drink(Glass);
        await Cuddle();
        await Next();
        Dish.IsVisible = false;                      // until the party, where it is as it was
        Table.SetTray();
        Glass.Inside.Children.OfType<Content>().Last().Stand();
    }

    async Task Cuddle()
    {
        await Game.Guest.MoveTo(-200, 215);
        Alongside(Game.Pipkin.Squash());
        Table.PipkinsMud.BlowOnto(Table.PigletsMud);
        await Game.Guest.TurnTo(12);
        Game.Guest.Cheer(3);
        await Game.Guest.TurnTo(0);
        await Game.Guest.MoveTo(470, 215);
    }
}
