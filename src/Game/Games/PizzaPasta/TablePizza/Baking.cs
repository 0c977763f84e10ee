namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The sixth one has an oven on its back, and blows into the fire: with each breath the oven swells, until it is too much.</summary>
sealed class Baking(TablePizzaGame game) : PonyTable(game, Palette.Coral)
{
    protected override async Task Steps()
    {
        var oven = new Oven(this, 235, -60, Masonry.Housed(Pictures.StableOven, Palette.Crust));
        Serve(-400, -300, scale: 1.1f);
        Stand(pipkin: -640, guest: -270);
        Game.Graze();
        await TrotIn();
        oven.Meanwhile = Swell;
        await oven.Bakes(Dish, ByHand.TurnedOn, Game.Pie.Base, Game.Pie.Cheese);
        Cheer(Dish);
        await TrotOff();

        async Task Swell()
        {
            const int breaths = 5;
            for (var breath = 1; breath <= breaths; breath++)
            {
                Pony.Blow();
                oven.ScaleTo(1 + 0.035f * breath, 0.25f, ease: Ease.Back);
                oven.Wobble(breath, 0.25f);
                await After(0.9f * Machine.Seconds / breaths);
            }
            Play(Effects.Burp);
            oven.ScaleTo(1, 0.4f, ease: Ease.Back);
        }
    }
}
