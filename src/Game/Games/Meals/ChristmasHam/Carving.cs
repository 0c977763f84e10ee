namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>Two slices, and everything that makes it a feast.</summary>
sealed class Carving : Panel
{
    const float Middle = 140;
    // On the ham, and on the plate before and beside it.
    static readonly (Picture Picture, float X, float Y, float Width, int Order)[] decorations =
    [
        (Pictures.Holly, 60, 268, 170, 8), (Sweets.OrangeSlice, -190, -22, 105, 9), (Sweets.Cherries, -60, -30, 110, 10),
        (Sweets.GingerbreadDecorated, -312, 85, 200, 6), (Sweets.CandyCane, 320, 110, 200, 4), (Sweets.CookieStarIcingWhite, 80, -35, 110, 9),
    ];

    readonly ChristmasHamGame game;
    readonly Tool Knife;
    readonly Tray[] Trays;

    public Carving(ChristmasHamGame game) : base(game)
    {
        this.game = game;
        Knife = new(this, Craft.Cutting, 600, -220);
        Trays = [TrayOf(decorations[..3], Middle - 430), TrayOf(decorations[3..], Middle + 430)];
        Wait(Knife);
    }

    protected override async Task Steps()
    {
        Game.Guest.IsVisible = true;
        Alongside(Game.Guest.SlideTo(x: Middle));
        Alongside(Game.Pipkin.SlideTo(x: -740));
        await Fetch(-200, -270);
        await Knife.Enter();
        game.Ham.Looks = [Mains.HamJointCut1.Recoloured(Palette.Crust, game.Crust), Mains.HamJointCut2.Recoloured(Palette.Crust, game.Crust)];
        await Knife.WorkOn(game.Ham, cuts: [0.3f, 0.4f]);
        await Knife.Leave();
        Alongside(Dish.ScaleTo(1.15f));
        await Dish.SlideTo(x: Middle);
        await Next(withCamera: true);
        foreach (var tray in Trays) Alongside(tray.Open());
        await Lay(await OneOf(Left).Pressed().Saying(Voices.DecorateIt));
        await using (Allow(OneOf(Left).Pressed(), Lay)) await Next(withCamera: true);
    }

    Tray TrayOf((Picture Picture, float, float, float, int)[] some, float x) =>
        new(new(this, x, order: Layers.Controls - 1), [.. some.Select(one => one.Picture)], size: 120);

    IEnumerable<TrayChoice> Left => Trays.SelectMany(tray => tray.Left);

    async Task Lay(TrayChoice choice)
    {
        choice.Tick();
        var (_, x, y, width, order) = decorations.First(one => one.Picture == choice.Picture);
        await choice.FlyTo(Dish, new(x, y), width, order);
    }
}
