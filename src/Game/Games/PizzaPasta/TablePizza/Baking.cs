namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// The sixth one has an oven on its back, whose door is a mouth: it swallows the pizza. The pony blows into its fire, and with each breath it swells, until it has to burp.
/// </summary>
sealed class Baking(TablePizzaGame game) : PonyTable(game, Palette.Coral, Pictures.Evening)
{
    protected override async Task Steps()
    {
        const float large = 1.12f;
        var oven = new Oven(this, 235, -14, Masonry.Housed(Pictures.StableOven, Palette.Crust)) { Scale = new(large) };
        var eyes = new Image(oven, Pictures.OvenEyes, 0, 300, 330, order: 4) { LetsPressesThrough = true };
        Serve(-400, -300, scale: 1.1f);
        Stand(pipkin: -660, guest: -245);
        Game.Graze();
        await TrotIn();
        oven.Meanwhile = Swell;
        await oven.Bakes(Dish, ByHand.TurnedOn, Game.Pie.Base, Game.Pie.Cheese);
        Cheer(Dish);
        await TrotOff();

        async Task Swell()
        {
            const int breaths = 5;
            eyes.Picture = Pictures.OvenEyesStrained;
            for (var breath = 1; breath <= breaths; breath++)
            {
                Pony.Blow();
                eyes.ScaleTo(1 + 0.045f * breath, 0.25f, ease: Ease.Back);
                oven.ScaleTo(large + 0.035f * breath, 0.25f, ease: Ease.Back);
                oven.Wobble(breath, 0.25f);
                await After(0.9f * Machine.Seconds / breaths);
            }
            Play(Effects.Burp);
            eyes.Picture = Pictures.OvenEyesGlad;
            eyes.ScaleTo(1, 0.4f, ease: Ease.Back);
            oven.ScaleTo(large, 0.4f, ease: Ease.Back);
        }
    }
}
