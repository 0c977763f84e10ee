namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>After the hedgehog's last bite the snail arrives.</summary>
sealed class Eating(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Serve(-120, -330);
        Game.Burger.Scale = new(0.62f);             // so that a face is seen behind it
        Stand(pipkin: -660, guest: 480);
        Game.Frog.IsVisible = false;                 // he is on his way to the till
        await Game.Guest.Fed(Game.Burger, Savour);
        Game.Guest.Glance(Game.Snail.Place, 2);
        Game.Guest.OpenMouth(0.8f);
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

    /// <summary>He doesn't come along to the till.</summary>
    protected internal override void TidyUp() => Game.Snail.IsVisible = false;
}
