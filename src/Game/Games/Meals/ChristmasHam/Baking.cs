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

    readonly Tray coatings;
    readonly Thing coating;
    readonly Image glaze;
    readonly Oven oven;
    readonly Snowman snowman;

    public Baking(ChristmasHamGame game) : base(game)
    {
        coatings = new(this, [.. glazes.Select(glaze => glaze.Jar)], ChristmasHamGame.Wreaths(240));
        coating = new(game.Ham, 30, 130, order: 1) { IsVisible = false };              // at the top: it runs down from there
        glaze = new(coating, Pictures.Glaze, -30, -130, game.Ham.Width) { LetsPressesThrough = true };
        oven = new(this, 430, -50) { Tune = Effects.Carol, Meanwhile = Thaw };
        snowman = new(game.Guest) { IsVisible = false };
        ComeLater(oven);
    }

    protected override async Task Steps()
    {
        snowman.IsVisible = Game.Guest.IsVisible = true;
        Stand(pipkin: -560, guest: 560);
        await Fetch(0, -290);
        await using (await coatings.TryOn(Coat)) await Next();
        Stand(pipkin: -400, guest: -50);
        await Game.Ham.Done();
        await Dish.SlideTo(x: -480);
        await oven.Enter();
        await oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, Game.Ham);
        oven.Leave();
        await Dish.SlideTo(x: 0);
        await Next();
    }

    async Task Coat(TrayChoice jar)
    {
        var (_, glaze, crust, look) = glazes[jar.Index];
        this.glaze.Picture = look.Recoloured(Palette.Honey, glaze);
        Game.Ham.Looks = [Mains.HamJointBaked.Recoloured(Palette.Crust, crust)];
        Game.Crust = crust;
        await jar.PourOnto(coating, Liquid.Thick(glaze));
        Cheer(Game.Ham);
    }

    async Task Thaw()
    {
        glaze.FadeTo(0, Machine.Seconds);
        Alongside(Game.ListenTo(() => Until(() => oven.Door.IsOpen)));
        using (Allow(Game.Guest.Pressed().TakesBack(), snowman.Splash)) await snowman.Thaw(Machine.Seconds);
        await snowman.ShakeOff(onto: Game.Pipkin);
    }
}
