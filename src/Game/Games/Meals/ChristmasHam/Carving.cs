namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>Two slices, and everything that makes it a feast.</summary>
sealed class Carving(ChristmasHamGame game) : Panel<ChristmasHamGame>(game)
{
    // On the ham, and on the plate before and beside it.
    static readonly (Picture Picture, float X, float Y, float Width)[] decorations =
    [
        (Pictures.Holly, 60, 268, 170), (Sweets.OrangeSlice, 235, 30, 115), (Sweets.Cherries, 40, 0, 110),
        (Sweets.GingerbreadDecorated, -245, 62, 190), (Sweets.CandyCane, 325, 110, 190), (Sweets.CookieStarIcingWhite, -85, 2, 110),
    ];

    protected override async Task Steps()
    {
        var drift = Game.Drift = new(Game.Pipkin) { IsVisible = false };
        var knife = new Tool(this, Craft.Cutting with { Guide = Pictures.RoundCut }, 740, -250);
        Cracker[] crackers = [.. decorations.Select((one, i) => new Cracker(this, one.Picture, i % 2 == 0 ? Palette.Red : Palette.Leaf, 200 * i - 500, 352))];
        var garnish = new Garnish(Dish, 110);
        ComeLater([knife, .. crackers]);
        Game.Guest.IsVisible = true;
        Stand(pipkin: -745, guest: 785);
        await Fetch(-60, -285, scale: 1.5f);
        await knife.Enter();
        Game.Ham.Looks = [Mains.HamJointCut1.Recoloured(Palette.Crust, Game.Crust), Mains.HamJointCut2.Recoloured(Palette.Crust, Game.Crust)];
        await knife.WorkOn(Game.Ham, each: () => Alongside(drift.SnowIn()), cuts: [0.51f, 0.6f]);
        knife.Leave();
        await Dish.SlideTo(x: 0);
        await Next(withCamera: true);
        Alongside(InARow(crackers, 0.06f, static cracker => cracker.PopUp()));
        var pulled = Any([.. crackers.Select(static cracker => cracker.Pulled())]);
        Allow(pulled.Saying(Voices.DecorateIt).ShownAtOnce().ShownFirst(() => garnish.Count == 0), cracker => Alongside(Pull((Cracker)cracker)));
        await Until(() => garnish.Count > 0);
        await Next(withCamera: true);

        // What a bang! All the snow comes down.
        async Task Pull(Cracker cracker)
        {
            cracker.Bang();
            Game.Celebration.Burst(cracker.Place);
            Alongside(drift.SnowIn());
            var (picture, x, y, width) = decorations[Array.IndexOf(crackers, cracker)];
            var gift = new Bit(Dish, picture, 0, 0, width) { Position = Dish.ToLocal(cracker.Place), IsOnTop = true };
            await gift.JumpTo(new(x, y), 80, 0.5f, turn: 360);
            (gift.IsOnTop, gift.Turn) = (false, 0);
            await garnish.Add(gift);
        }
    }
}
