namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>Two slices, and everything that makes it a feast.</summary>
sealed class Carving(ChristmasHamGame game) : Panel<ChristmasHamGame>(game)
{
    // On the ham, and on the plate before and beside it.
    static readonly (Picture Picture, float X, float Y, float Width)[] decorations =
    [
        (Pictures.Holly, 60, 268, 170), (Sweets.OrangeSlice, -190, 12, 105), (Sweets.Cherries, -60, 6, 110),
        (Sweets.GingerbreadDecorated, -305, 88, 200), (Sweets.CandyCane, 320, 135, 200), (Sweets.CookieStarIcingWhite, 80, 4, 110),
    ];

    protected override async Task Steps()
    {
        var drift = Game.Drift = new(Game.Pipkin) { IsVisible = false };
        var knife = new Tool(this, Craft.Cutting with { Guide = Pictures.RoundCut }, 600, -220);
        Tray[] trays = [TrayOf(decorations[..3], x: -315), TrayOf(decorations[3..], x: 305)];
        var garnishes = decorations.ToDictionary(static one => one.Picture, one => new Garnish(Dish, one.Width, (one.X, one.Y)));
        ComeLater(knife);
        Game.Guest.IsVisible = true;
        Stand(pipkin: -745, guest: 785);
        await Fetch(-200, -270);
        await knife.Enter();
        Game.Ham.Looks = [Mains.HamJointCut1.Recoloured(Palette.Crust, Game.Crust), Mains.HamJointCut2.Recoloured(Palette.Crust, Game.Crust)];
        await knife.WorkOn(Game.Ham, each: () => Alongside(drift.SnowIn()), cuts: [0.51f, 0.6f]);
        knife.Leave();
        Dish.ScaleTo(1.15f);
        await Dish.SlideTo(x: 0);
        await Next(withCamera: true);
        foreach (var tray in trays)
        {
            tray.Open();
            tray.StaysInReach(choice =>
            {
                Alongside(drift.SnowIn());
                return garnishes[choice.Picture].Lay(choice);
            });
        }
        await Until(() => garnishes.Values.Any(static garnish => garnish.Count > 0));
        await Next(withCamera: true);
    }

    Tray TrayOf((Picture Picture, float, float, float)[] some, float x) => new(this, [.. some.Select(static one => one.Picture)], ChristmasHamGame.Wreaths(205, x));
}
