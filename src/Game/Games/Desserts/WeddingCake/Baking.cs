namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>
/// Three spoonfuls of batter go into the tin, and the tin under the bonnet of the wedding car. Its heart beats, and all who got married here line up for a
/// photograph with the cake.
/// </summary>
sealed class Baking : Panel<WeddingCakeGame>
{
    const int Spoonfuls = 3;
    static readonly Masonry car = new(Pictures.WeddingCar, Appliances.OvenGlow, Pictures.CarDoorClosed, Pictures.CarDoorOpen) { Floor = -200 };
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront) { Surface = (0, 0.06f, 0.86f) };
    readonly Vessel bowl, cakeTin;
    readonly Spoon spoon;
    readonly Content batter, cake;
    readonly Image heart;
    readonly Oven oven;
    readonly Particles hearts;
    readonly Portion[] couples;

    public Baking(WeddingCakeGame game) : base(game)
    {
        bowl = new(this, WeddingCakeGame.Coach, 640, -270, 480);
        bowl.Fill(Vessels.BowlFillBatter).Stand();
        spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonBatter, 350, -345, 110) { From = bowl, Liquid = Liquid.Thick(Palette.Cream) };
        cakeTin = new(this, tin, -620, -290, 500);
        (batter, cake) = (cakeTin.Fill(Vessels.CakeTinFillBatter), cakeTin.Fill(Vessels.CakeTinFillCake));
        oven = new(this, 0, -80, car) { Meanwhile = Rise, Starts = car => OneOf<Thing>([heart!, car]).Pressed().ShownAtOnce(), Switch = { IsVisible = false } };
        heart = new(oven, Sweets.CandyHeartRed, 150, 240, 120, order: 3);
        hearts = new(heart, Sprays.Hearts);
        couples =
        [
            Stand(Ingredient.Sugar, -700, 190), Stand(Ingredient.LittleMilk, -535, 150), Stand(Ingredient.Egg, -390, 125),
            Stand(Ingredient.Salt, 385, 125), Stand(Ingredient.Oil, 510, 150), Stand(Ingredient.Flour, 650, 180),
        ];
        ComeLater([bowl, spoon, cakeTin, oven, .. couples]);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, cakeTin, x, -400, width);

    protected override async Task Steps()
    {
        Stand(pipkin: -610, guest: 610);
        foreach (var guest in couples) Game.Dress(guest);
        await Enter(oven, bowl, spoon, cakeTin);
        for (var spoonful = 1; spoonful <= Spoonfuls; spoonful++)
        {
            await spoon.EmptiedOn([cakeTin], _ => batter.Rise(0.6f, to: spoonful / (float)Spoonfuls));
            Cheer(cakeTin);
            Game.Strew(cakeTin);
            Beat();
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
        Alongside(InARow(Enumerable.Range(0, 5), Machine.Seconds / 5, _ => Beat()));
        Alongside(InARow([2, 3, 1, 4, 0, 5], 0.25f, i => couples[i].Enter()));
        cakeTin.Home = (this, new(0, -330));         // it comes out under the bonnet
        return cake.Rise(Machine.Seconds);
    }

    /// <summary>It is love that bakes here.</summary>
    void Beat()
    {
        Play(Effects.Drum, volume: 0.5f);
        heart.Punch(0.35f, 0.4f);
        oven.Squash(-0.03f, 0.4f);
        hearts.Burst(5);
    }
}
