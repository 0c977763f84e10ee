namespace Pipkin.Games.Meals.Salad;

/// <summary>Six things make a dressing, while the fox shows off: with each of them he juggles one tomato more.</summary>
sealed class Dressing : Panel
{
    readonly Vessel Bowl;
    readonly Portion Oil, Butter, Sauce, Vinegar, Salt, Pepper;
    readonly Cap Cork;
    readonly Mixing Mixing;
    readonly Juggler Juggler;

    public Dressing(SaladGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlGlass, 0, -220, 540);
        Oil = Lay(Ingredient.Oil, -850, -200);
        Butter = Lay(Ingredient.MeltedButter, -640, -310);
        Sauce = Lay(Ingredient.Mustard, -420, -240);
        Vinegar = Lay(Ingredient.Vinegar, 430, -220);
        Salt = Lay(Ingredient.Salt, 640, -290);
        Pepper = Lay(Ingredient.Pepper, 840, -240);
        Cork = new(Vinegar, Pictures.Cork);
        Mixing = new(this, MixingTool.Whisk, Bowl, 0, 60, Bowl.Holds(Palette.Honey), Bowl.Holds(Palette.Butter));
        Juggler = new(this, game.Guest);
        ComeLater(Bowl, Oil, Butter, Sauce, Vinegar, Salt, Pepper);
    }

    Portion Lay(Ingredient ingredient, float x, float y) => new(this, ingredient, Bowl, x, y) { Stays = true };

    protected override async Task Steps()
    {
        Stand(pipkin: -430, guest: 430);
        Alongside(Game.Guest.Enter());
        await Bowl.Enter();
        await Portion.OneByOne([Oil, Butter, Sauce], Throw);
        Alongside(Cork.Pop());
        await Portion.OneByOne([Vinegar, Salt, Pepper], added => { if (added < 3) Throw(added); });
        await Leave(Oil, Butter, Sauce, Vinegar, Salt, Pepper);
        await Mixing.Tool.PopUp();
        await Mixing.Mix();
        Alongside(Mixing.Tool.Leave());
        Cheer(Bowl);
        await Next();
    }

    protected internal override void TidyUp() => Juggler.LayDownPaws(Game.Guest);

    void Throw(int _) => Juggler.Catch(Vegetables.CherryTomato);
}
