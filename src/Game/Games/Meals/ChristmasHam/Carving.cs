namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>Down the ham as down a hill: where the sledge has been, there is a slice. Then comes everything that makes it a feast.</summary>
sealed class Carving(ChristmasHamGame game) : Panel<ChristmasHamGame>(game)
{
    // Two places for each, on the ham and on the plate round it.
    static readonly (Picture Picture, float Width, Vector2[] Places)[] decorations =
    [
        (Pictures.Holly, 170, [new(60, 268), new(-100, 275)]), (Sweets.OrangeSlice, 115, [new(250, 10), new(-305, 0)]), (Sweets.Cherries, 110, [new(40, 0), new(150, 0)]),
        (Sweets.GingerbreadDecorated, 160, [new(-245, 62), new(225, 105)]), (Sweets.CandyCane, 120, [new(335, 90), new(-325, 100)]),
        (Sweets.CookieStarIcingWhite, 110, [new(-65, 2), new(-165, -10)]),
    ];

    static readonly Spray trail = new(Pictures.SnowPuff) { Width = (90, 30), Life = (0.4f, 0.8f), Speed = (40, 160), Gravity = 300, Area = new(120, 10), Rate = 12 };

    protected override async Task Steps()
    {
        var drift = Game.Drift = new(Game.Pipkin) { IsVisible = false };
        var sledge = Craft.Cutting with { Picture = Pictures.Sledge.Recoloured(Palette.Red, Palette.Sky), Width = 360, Lies = 0, Spray = trail, Guide = Pictures.RoundCut };
        var knife = new Tool(this, sledge, 765, -270);
        Image[] poles = [.. ((int[])[-850, 850]).Select(x => new Image(this, Pictures.Pole, x, 0, 222, Layers.Controls - 2) { LetsPressesThrough = true })];
        Cracker[] crackers = [.. decorations.Select((one, i) =>
            new Cracker(this, one.Picture, i % 2 == 0 ? Palette.Red : Palette.Leaf, i % 2 == 0 ? -850 : 850, 150 - 185 * (i / 2)) { Scale = new(0.74f) })];
        var garnish = new Garnish(Dish, 110);
        ComeLater([knife, .. poles, .. crackers]);
        Game.Guest.IsVisible = true;
        Stand(pipkin: 790, guest: -760);
        await Task.WhenAll(Fetch(0, -215, scale: 2.1f), knife.Enter());        // as high as a hill
        Game.Ham.Looks = [Mains.HamJointCut1.Recoloured(Palette.Crust, Game.Crust), Mains.HamJointCut2.Recoloured(Palette.Crust, Game.Crust)];
        await knife.WorkOn(Game.Ham, each: () => Alongside(drift.SnowIn()), cuts: [0.51f, 0.6f]);
        knife.Leave();
        Stand(pipkin: 630, guest: -630);             // clear of the poles
        Dish.MoveTo(0, -255, scale: 1.6f);
        await Next(withCamera: true);
        foreach (var pole in poles) Alongside(pole.DropIn());
        Alongside(InARow(crackers, 0.06f, static cracker => cracker.PopUp()));
        var pulled = Any([.. crackers.Select(static cracker => cracker.Pulled())]);
        Allow(pulled.Saying(Voices.DecorateIt).ShownAtOnce().ShownFirst(() => garnish.Count == 0), cracker => Alongside(Pull((Cracker)cracker)));
        await Until(() => garnish.Count > 0);
        await Next(withCamera: true);

        // What a bang! All the snow comes down.
        async Task Pull(Cracker cracker)
        {
            var from = cracker.Place;
            cracker.Bang();
            Game.Celebration.Burst(from);
            Alongside(drift.SnowIn());
            var (picture, width, places) = decorations[Array.IndexOf(crackers, cracker)];
            var place = places[cracker.Bangs % places.Length];
            var gift = new Bit(Dish, picture, 0, 0, width) { Position = Dish.ToLocal(from), IsOnTop = true };
            await gift.JumpTo(place, 80, 0.5f, turn: 360);
            (gift.IsOnTop, gift.Turn) = (false, 0);
            await garnish.Add(gift, place);
        }
    }
}
