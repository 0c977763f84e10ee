namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>A glaze runs over the ham. Then it bakes as long as a carol, beside a snowman who can't stand the heat.</summary>
sealed class Baking : Panel
{
    const float Seconds = 6;
    static readonly (Picture Jar, Palette Glaze, Palette Crust)[] glazes =
    [
        (Pantry.HoneyJarOpen, Palette.Honey, Palette.Crust),
        (Pantry.JamStrawberryOpen, Palette.Berry, Palette.Berry),
        (Pantry.GreenSauceBottle, Palette.Lettuce, Palette.Lettuce),
    ];

    readonly ChristmasHamGame game;
    readonly Food Ham;
    readonly Tray Coatings;
    readonly Thing Coating;
    readonly Image Glaze;
    readonly Oven Oven;
    readonly Snowman Snowman;

    public Baking(ChristmasHamGame game) : base(game)
    {
        (this.game, Ham) = (game, game.Ham);
        Coatings = new(this, [.. glazes.Select(glaze => glaze.Jar)]);
        Coating = new(Ham, 30, 130, order: 1) { IsVisible = false };              // at the top: it runs down from there
        Glaze = new(Coating, Pictures.Glaze, -30, -130, Ham.Width) { LetsPressesThrough = true };
        Oven = new(this, 480, -50) { Tune = Effects.Carol };
        Snowman = new(game.Guest) { IsVisible = false };
        Wait(Oven);
    }

    protected override async Task Steps()
    {
        Snowman.IsVisible = Game.Guest.IsVisible = true;
        Alongside(Game.Guest.SlideTo(x: 560));
        Alongside(Game.Pipkin.SlideTo(x: -560));
        await Fetch(0, -290);
        await using (await Coatings.TryOn(Coat)) await Next();
        Alongside(Game.Guest.SlideTo(x: 10));
        Alongside(Game.Pipkin.SlideTo(x: -310));
        await Dish.SlideTo(x: -480);
        await Oven.Enter();
        Alongside(Thaw());
        await Oven.Bakes(Dish, Seconds, Ham);
        await Oven.Leave();
        await Dish.SlideTo(x: 0);
        await Next();
    }

    async Task Coat(TrayChoice jar)
    {
        var (_, glaze, crust) = glazes[jar.Index];
        Glaze.Picture = Pictures.Glaze.Recoloured(Palette.Honey, glaze);
        Ham.Looks = [Mains.HamJointBaked.Recoloured(Palette.Crust, crust)];
        game.Crust = crust;
        await jar.PourOnto(Coating, Liquid.Thick(glaze));
        Cheer(Ham);
    }

    async Task Thaw()
    {
        await Until(() => Oven.IsOn);
        Game.App.PlayMusic(null);
        Alongside(Glaze.FadeTo(0, Seconds));
        using (Allow(Game.Guest.Pressed(), Snowman.Splash)) await Snowman.Thaw(Seconds);
        Game.App.PlayMusic(Music.Winter);
        await Snowman.ShakeOff(onto: Game.Pipkin);
    }
}
