using Pipkin.Games.Shops.IceCreamShop;
using Pipkin.Games.Shops.LipstickShop;
using Pipkin.Games.Shops.PancakeShop;
using SkiaSharp;
namespace Pipkin;

/// <summary>A crooked street with the houses of two makers and three shops. Each leads to its game.</summary>
public sealed class MakersStreet : Screen
{
    public const string SceneName = "09_ModeSelection";
    const float Step = 385, Ground = -355;
    static readonly (string Game, Faces Lives, Picture Makes, Palette Colour, Cart? Cart)[] neighbours =
    [
        ("Ice Cream Maker", Faces.Fox, Tiles.IceCream, Palette.Pink, null),
        ("Pancake Maker", Faces.Dog, Tiles.Pancake, Palette.Butter, null),
        ("Ice Cream Shop", Faces.Elephant, Sweets.Strawberry, Palette.Teal, IceCreamShopGame.Barrow),
        ("Pancake Shop", Faces.Piglet, Pantry.FlourBag, Palette.Lettuce, PancakeShopGame.Pan),
        ("Lipstick Shop", Faces.Frog, Street.Lipstick, Palette.Plum, LipstickShopGame.Handbag),
    ];
    readonly App app;
    readonly House[] houses;
    readonly Image sign;
    readonly Controls controls;

    public MakersStreet(App app) : base(Street.Ground)
    {
        this.app = app;
        foreach (var (x, y, size) in new[] { (-620, 400, 1f), (150, 470, 0.75f), (760, 380, 0.9f) }) _ = new Cloud(this, x, y, size) { Order = -2 };
        houses = [.. neighbours.Select((neighbour, i) => new House(this, app.Games.First(game => game.Name == neighbour.Game),
            neighbour.Lives, neighbour.Makes, neighbour.Colour, neighbour.Cart,
            Step * (i - (neighbours.Length - 1) / 2f), Ground - 45 * (i % 2)) { Turn = i % 2 == 0 ? 1.5f : -1.5f })];
        if (!app.Backstage.Locks.IsHouseOpen) houses.First(static house => house.Name == "Pancake Maker").Wrap();
        sign = new(this, Interface.RibbonRed, 0, 435, 620, order: -1);
        _ = new Label(sign, "Makers' Street", 0, 12, 40, SKColors.White, Palette.Crust.Line);
        controls = new(this, app);
    }

    protected override IEnumerable<Func<Task>> Stages => [Choosing];

    protected override void Opened() => app.PlayMusic(Music.Menu);

    async Task Choosing()
    {
        controls.Open();
        Alongside(Hiccups());
        foreach (var house in houses) Alongside(house.Greet());
        var chosen = await OneOf(houses).Pressed().Saying(Voices.ChooseOne);
        while (chosen.IsWrapped)
        {
            app.Backstage.Locks.OpenHouse();
            chosen.Unwrap();
            chosen = await OneOf(houses).Pressed().Saying(Voices.ChooseOne);
        }
        await chosen.LetIn();
        app.Load(chosen.Game.Scene);
    }

    /// <summary>They shake one after the other, they squash one after the other, and it begins again.</summary>
    async Task Hiccups()
    {
        while (true)
        {
            await After(1);
            await InARow(houses, 1.3f, house => Alongside(house.Hiccup()));
            await After(1);
            await InARow(houses, 1.3f, house => Alongside(house.Greet()));
        }
    }

    protected override void Advance(float seconds) => sign.Turn = 1.5f * MathF.Sin(1.7f * Clock.Now);
}
