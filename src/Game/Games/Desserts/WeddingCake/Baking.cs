namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Three spoonfuls of batter go into the tin, and the tin into the chapel. Its bells call all who got married here: they line up for a photograph with the cake.</summary>
sealed class Baking : Panel<WeddingCakeGame>
{
    const int Spoonfuls = 3;
    static readonly Masonry chapel = new(Pictures.Chapel, Appliances.OvenGlow, Pictures.ChapelDoorClosed, Pictures.ChapelDoorOpen) { Floor = -200 };
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront) { Surface = (0, 0.06f, 0.86f) };
    readonly Vessel bowl, cakeTin;
    readonly Spoon spoon;
    readonly Content batter, cake;
    readonly Belfry bells;
    readonly Oven oven;
    readonly Portion[] couples;

    public Baking(WeddingCakeGame game) : base(game)
    {
        bowl = new(this, WeddingCakeGame.Coach, 640, -270, 480);
        bowl.Fill(Vessels.BowlFillBatter).Stand();
        spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonBatter, 350, -345, 110) { From = bowl, Liquid = Liquid.Thick(Palette.Cream) };
        cakeTin = new(this, tin, -620, -290, 500);
        (batter, cake) = (cakeTin.Fill(Vessels.CakeTinFillBatter), cakeTin.Fill(Vessels.CakeTinFillCake));
        bells = new(this, 0, apart: 335);
        oven = new(this, 0, -80, chapel) { Meanwhile = Rise, Starts = bells.Rung, Switch = { IsVisible = false } };
        couples =
        [
            Stand(Ingredient.Sugar, -700, 190), Stand(Ingredient.LittleMilk, -535, 150), Stand(Ingredient.Egg, -390, 125),
            Stand(Ingredient.Salt, 385, 125), Stand(Ingredient.Oil, 510, 150), Stand(Ingredient.Flour, 650, 180),
        ];
        foreach (var (i, guest) in couples.Index())
            _ = i % 2 == 0 ? new Hat(guest, Pictures.TopHat, 105, above: 0.08f) : new Hat(guest, Pictures.Veil, 170, above: -0.28f);
        ComeLater([bowl, spoon, cakeTin, oven, .. couples]);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, cakeTin, x, -400, width);

    protected override async Task Steps()
    {
        Stand(pipkin: -610, guest: 610);
        await Enter(oven, bowl, spoon, cakeTin);
        for (var spoonful = 1; spoonful <= Spoonfuls; spoonful++)
        {
            await spoon.EmptiedOn([cakeTin], _ => batter.Rise(0.6f, to: spoonful / (float)Spoonfuls));
            Cheer(cakeTin);
            Game.Strew(cakeTin);
            Alongside(bells.Peal(0.5f * spoonful));
        }
        Leave(spoon, bowl);
        await oven.Bakes(cakeTin, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain);
        foreach (var guest in couples) guest.Hop();
        Game.Strew(cakeTin);
        await Next();
    }

    Task Rise()
    {
        Alongside(Game.Witness.Cry());
        Alongside(bells.Peal(Machine.Seconds));
        Alongside(InARow([2, 3, 1, 4, 0, 5], 0.25f, i => couples[i].Enter()));
        cakeTin.Home = (this, new(0, -330));         // it comes out at the church door
        return cake.Rise(Machine.Seconds);
    }
}
