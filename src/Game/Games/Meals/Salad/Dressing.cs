namespace Pipkin.Games.Meals.Salad;

/// <summary>Six things are thrown into a dressing, each with one more somersault. The fox catches what is empty, and juggles with all of it.</summary>
sealed class Dressing(SaladGame game) : Panel<SaladGame>(game)
{
    protected override async Task Steps()
    {
        var (juggler, thrown) = (new Juggler(this, Game.Guest), 0);
        var bowl = new Vessel(this, Ware.BowlGlass, 0, -220, 540);
        var oil = Lay(Ingredient.Oil, -730, -200);
        var butter = Lay(Ingredient.MeltedButter, -570, -330);
        var sauce = Lay(Ingredient.Mustard, -400, -230);
        var vinegar = Lay(Ingredient.Vinegar, 410, -220);
        var salt = Lay(Ingredient.Salt, 565, -310);
        var pepper = Lay(Ingredient.Pepper, 730, -230);
        var cork = new Cap(vinegar, Pictures.Cork);
        var mixing = new Mixing(this, MixingTool.Whisk, bowl, 0, 60, bowl.Fill(Palette.Honey), bowl.Fill(Palette.Butter));
        ComeLater(bowl, oil, butter, sauce, vinegar, salt, pepper);
        Stand(pipkin: -430, guest: 430);
        Alongside(Game.Guest.Enter());
        Allow(Game.Guest.Pressed().TakesBack(), juggler.Forget);
        await bowl.Enter();
        await Portion.OneByOne(oil, butter, sauce);
        Alongside(cork.Pop());
        await Portion.OneByOne(vinegar, salt, pepper);
        await mixing.Tool.PopUp();
        await mixing.Mix();
        mixing.Tool.Leave();
        await Next(bowl);

        Portion Lay(Ingredient ingredient, float x, float y) =>
            new(this, ingredient, bowl, x, y) { Stays = true, Needs = static choice => choice.RubbedOn(choice.Things.First(), 40), Gives = Throw };

        async Task Throw(Portion portion)
        {
            portion.Home = (this, Game.Guest.Place);
            await portion.Somersault(60 + 20 * thrown++, 0.4f);
            Alongside(HandOver(portion));
        }

        // Not before it has stopped pouring.
        async Task HandOver(Portion portion)
        {
            await portion.Done();
            juggler.Catch(portion);
        }
    }

    protected internal override void TidyUp() => Game.Guest.LayDownPaws();
}
