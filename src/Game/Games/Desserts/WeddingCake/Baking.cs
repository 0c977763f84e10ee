namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Three spoonfuls of batter go into the tin, and the tin into a chapel. Bells ring for it until it comes out.</summary>
sealed class Baking(WeddingCakeGame game) : Panel<WeddingCakeGame>(game)
{
    const int Spoonfuls = 3;
    static readonly Masonry chapel = new(Pictures.Chapel, Appliances.OvenGlow, Pictures.ChapelDoorClosed, Pictures.ChapelDoorOpen) { Floor = -200 };
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront) { Surface = (0, 0.06f, 0.86f) };

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, WeddingCakeGame.Coach, -480, -250, 520);
        bowl.Fill(Vessels.BowlFillBatter).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonBatter, -70, -345, 110) { From = bowl, Liquid = Liquid.Thick(Palette.Cream) };
        var cakeTin = new Vessel(this, tin, 350, -290, 520);
        var (batter, cake) = (cakeTin.Fill(Vessels.CakeTinFillBatter), cakeTin.Fill(Vessels.CakeTinFillCake));
        var bells = new Belfry(this, 370, apart: 300);
        var oven = new Oven(this, 370, -80, chapel) { Meanwhile = Rise, Starts = chapel => Any(bells.Rung(), chapel.Pressed().TakesBack()), Switch = { IsVisible = false } };
        ComeLater(bowl, spoon, cakeTin, oven);
        Stand(pipkin: -160);
        await Enter(bowl, spoon, cakeTin);
        for (var spoonful = 1; spoonful <= Spoonfuls; spoonful++)
        {
            await spoon.EmptiedOn([cakeTin], _ => batter.Rise(0.6f, to: spoonful / (float)Spoonfuls));
            Cheer(cakeTin);
            Game.Strew(cakeTin);
            Alongside(bells.Peal(0.5f * spoonful));
        }
        Leave(spoon, bowl);
        await cakeTin.SlideTo(x: -480);
        Stand(pipkin: -530, guest: -180);
        await oven.Enter();
        await oven.Bakes(cakeTin, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain);
        Game.Strew(cakeTin);
        await Next();

        Task Rise()
        {
            Alongside(Game.Witness.Cry());
            Alongside(bells.Peal(Machine.Seconds));
            return cake.Rise(Machine.Seconds);
        }
    }
}
