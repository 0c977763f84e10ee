namespace Pipkin.Games.Meals.Salmon;

/// <summary>The whole town stands at the window. There is one helping for each.</summary>
sealed class Eating(SalmonGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var (helpings, hungry) = (game.Helpings.ToList(), game.Town.Neighbours.ToList());
        Serve(120, -285);
        Alongside(Game.Guest.ScaleTo(1));
        Alongside(Game.Guest.MoveTo(770, 150));
        await game.Town.Gather(food => helpings.Contains(food));
        await game.Bow();
        using var declining = Allow(OneOf(helpings).DroppedOn(Game.Guest).TakesBack(), Decline);
        while (hungry.Count > 0)
        {
            var (helping, guest) = await OneOf(helpings).DroppedOn(OneOf(hungry)).Saying(Voices.TimeToEat);
            helpings.Remove(helping);
            hungry.Remove(guest);
            if (hungry.Count > 0) Alongside(guest.Eat(helping));
            else await guest.Eat(helping);
        }
        await game.Bow();
        await Next();
    }

    protected internal override void TidyUp() => game.LayAll();

    /// <summary>A waiter never eats at work: it is for those over there.</summary>
    async Task Decline(Item helping)
    {
        Game.Guest.ShakeHead();
        Alongside(helping.GoHome());
        await Game.Guest.PointAt(game.Town.Place);
    }
}
