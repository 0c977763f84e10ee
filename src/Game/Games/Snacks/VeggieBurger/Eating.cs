namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>After the rabbit's last bite the snail arrives.</summary>
sealed class Eating(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    protected override async Task Steps()
    {
        Serve(-190, -330);
        Stand(pipkin: -640);
        await Game.Guest.MoveTo(380, 175, scale: 1.1f);
        await Game.Guest.Fed(Game.Burger, Savour);
        Alongside(Game.Holiday.LookAt(Game.Snail));
        await Game.Snail.Arrive();
        Game.Guest.Cheer();
        await Next();

        // What tastes that good has to be looked at.
        Task Savour(int _)
        {
            Alongside(Game.Holiday.Peek(Game.Guest.Mouth));
            return After(0.4f);
        }
    }

    protected internal override void TidyUp()
    {
        Game.Burger.ServeOn(Dish, VeggieBurgerGame.Foot);
        Game.Frog.IsVisible = false;                 // he is at the till
        Game.Snail.IsVisible = false;                // he doesn't come along to the till
    }
}
