namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>A glaze runs over the ham. Then it bakes to a carol, beside a snowman who can't stand the heat.</summary>
sealed class Baking : Panel<ChristmasHamGame>
{
    static readonly (Picture Jar, Palette Glaze, Palette Crust, Drawing Look)[] glazes =
    [
        (Pantry.HoneyJarOpen, Palette.Honey, Palette.Honey, Pictures.Glaze),
        (Pantry.JamStrawberryOpen, Palette.Jam, Palette.Coral, Pictures.GlazeBerries),
        (Pantry.JamApricotOpen, Palette.Orange, Palette.Orange, Pictures.Glaze),
    ];

    readonly Tray Coatings;
    readonly Thing Coating;
    readonly Image Glaze;
    readonly Oven Oven;
    readonly Snowman Snowman;

    public Baking(ChristmasHamGame game) : base(game)
    {
        Coatings = new(this, [.. glazes.Select(glaze => glaze.Jar)], ChristmasHamGame.Wreaths(240));
        Coating = new(game.Ham, 30, 130, order: 1) { IsVisible = false };              // at the top: it runs down from there
        Glaze = new(Coating, Pictures.Glaze, -30, -130, game.Ham.Width) { LetsPressesThrough = true };
        Oven = new(this, 430, -50) { Tune = Effects.Carol, Meanwhile = Thaw };
        Snowman = new(game.Guest) { IsVisible = false };
        ComeLater(Oven);
    }

    protected override async Task Steps()
    {
        Snowman.IsVisible = Game.Guest.IsVisible = true;
        Stand(pipkin: -560, guest: 560);
        await Fetch(0, -290);
        await using (await Coatings.TryOn(Coat)) await Next();
        Stand(pipkin: -400, guest: -50);
        await Game.Ham.Done();
        await Dish.SlideTo(x: -480);
        await Oven.Enter();
        await Oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, Game.Ham);
        Oven.Leave();
        await Dish.SlideTo(x: 0);
        await Next();
    }

    async Task Coat(TrayChoice jar)
    {
        var (_, glaze, crust, look) = glazes[jar.Index];
        Glaze.Picture = look.Recoloured(Palette.Honey, glaze);
        Game.Ham.Looks = [Mains.HamJointBaked.Recoloured(Palette.Crust, crust)];
        Game.Crust = crust;
        await jar.PourOnto(Coating, Liquid.Thick(glaze));
        Cheer(Game.Ham);
    }

    async Task Thaw()
    {
        Glaze.FadeTo(0, Machine.Seconds);
        Alongside(Game.ListenTo(() => Until(() => Oven.Door.IsOpen)));
        using (Allow(Game.Guest.Pressed().TakesBack(), Snowman.Splash)) await Snowman.Thaw(Machine.Seconds);
        await Snowman.ShakeOff(onto: Game.Pipkin);
    }
}
