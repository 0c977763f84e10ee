namespace Pipkin.Games.Meals.Salad;

/// <summary>Six things make a dressing, while the fox shows off: with each of them he juggles one tomato more.</summary>
sealed class Dressing(SaladGame game) : Panel<SaladGame>(game)
{
    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.BowlGlass, 0, -220, 540);
        var oil = Lay(Ingredient.Oil, -850, -200);
        var butter = Lay(Ingredient.MeltedButter, -640, -310);
        var sauce = Lay(Ingredient.Mustard, -420, -240);
        var vinegar = Lay(Ingredient.Vinegar, 430, -220);
        var salt = Lay(Ingredient.Salt, 640, -290);
        var pepper = Lay(Ingredient.Pepper, 840, -240);
        var cork = new Cap(vinegar, Pictures.Cork);
        var mixing = new Mixing(this, MixingTool.Whisk, bowl, 0, 60, bowl.Fill(Palette.Honey), bowl.Fill(Palette.Butter));
        var juggler = new Juggler(this, Game.Guest);
        ComeLater(bowl, oil, butter, sauce, vinegar, salt, pepper);
        Stand(pipkin: -430, guest: 430);
        Alongside(Game.Guest.Enter());
        await bowl.Enter();
        await Portion.OneByOne([oil, butter, sauce], Throw);
        Alongside(cork.Pop());
        await Portion.OneByOne([vinegar, salt, pepper], added => { if (added < 3) Throw(added); });
        Leave(oil, butter, sauce, vinegar, salt, pepper);
        await mixing.Tool.PopUp();
        await mixing.Mix();
        mixing.Tool.Leave();
        Cheer(bowl);
        await Next();

        Portion Lay(Ingredient ingredient, float x, float y) => new(this, ingredient, bowl, x, y) { Stays = true };

        void Throw(int _) => juggler.Catch(Vegetables.CherryTomato);
    }

    protected internal override void TidyUp() => Juggler.LayDownPaws(Game.Guest);
}
