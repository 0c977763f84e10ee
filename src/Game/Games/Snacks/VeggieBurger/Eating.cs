namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>After the rabbit's last bite the snail arrives.</summary>
sealed class Eating(VeggieBurgerGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        Serve(-190, -330);
        Stand(pipkin: -640);
        Alongside(game.Guest.ScaleTo(1.1f));
        await game.Guest.MoveTo(380, 175);
        await game.Guest.Fed(game.Burger);
        Alongside(game.Holiday.LookAt(game.Snail));
        await game.Snail.Arrive();
        game.Guest.Cheer();
        await Next();
    }

    protected internal override void TidyUp()
    {
        game.Snail.IsVisible = false;                // he doesn't come along to the till
        game.Burger.ServeAgain();
    }
}
