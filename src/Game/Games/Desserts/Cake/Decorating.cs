namespace Pipkin.Games.Desserts.Cake;

/// <summary>Sheets and sheets of stickers. Each sticker stretches, snaps free, and smacks onto the icing.</summary>
sealed class Decorating : Panel
{
    const int Enough = 4;
    static readonly Picture[] flowers =
        [Sweets.SugarFlowerPink, Sweets.SugarFlowerBlue, Sweets.SugarFlowerPurple, Sweets.SugarFlowerWhite, Flower(Palette.Butter), Flower(Palette.Red)];
    // Four kinds, and three sheets of each.
    static readonly Picture[][][] kinds =
    [
        [
            [.. IcedCake.Candles, Sweets.CakeTopperStar, Sweets.CakeTopperHeart],
            [Sweets.FlagRed, Sweets.FlagBlue, Sweets.FlagYellow, Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange],
            [Sweets.CandyLollipop, Sweets.CandyCane, Sweets.WaferRoll, Sweets.WaferStick, Sweets.PopsicleRed, Sweets.PopsicleGreen],
        ],
        [
            flowers,
            [Sweets.Strawberry, Sweets.Cherry, Sweets.Raspberry, Sweets.Blueberry, Sweets.Blackberry, Sweets.MintLeaf],
            [Sweets.KiwiSlice, Sweets.OrangeSlice, Sweets.LemonSlice, Sweets.LimeSlice, Sweets.BananaSlice, Sweets.PineappleSlice],
        ],
        [
            [Sweets.CandyBearRed, Sweets.CandyBearGreen, Sweets.CandyBearYellow, Sweets.CandyBearPurple, Sweets.CandyStarYellow, Sweets.CandyHeartRed],
            [Sweets.CandyStarRed, Sweets.CandyStarGreen, Sweets.CandyStarPurple, Sweets.CandyHeartGreen, Sweets.CandyHeartYellow, Sweets.CandyHeartPurple],
            [Sweets.CandyGumdropRed, Sweets.CandyGumdropGreen, Sweets.CandyGumdropYellow, Sweets.CandyGumdropPurple, Sweets.CandyButtonRed, Sweets.MarshmallowPink],
        ],
        [
            [Sweets.MacaronPink, Sweets.MacaronGreen, Sweets.MacaronYellow, Sweets.MacaronPurple, Sweets.CookieRound, Sweets.CookieHeartIcingPink],
            [Sweets.CreamSwirlPink, Sweets.CreamSwirlWhite, Sweets.CreamSwirlYellow, Sweets.CreamSwirlBlue, Sweets.CreamSwirlChocolate, Sweets.CreamRosettePink],
            [Sweets.GingerbreadDecorated, Sweets.CookieStarIcingBlue, Sweets.CookieStarIcingWhite, Sweets.DonutRingPink, Sweets.DonutRingBlue, Sweets.DonutRingChocolate],
        ],
    ];
    readonly Garnish Candles, Stickers;
    readonly Tabs Tabs;

    public Decorating(CakeGame game) : base(game)
    {
        // Candles stand on top, all else sticks anywhere.
        Candles = new(game.Cake, 150, (-120, 118), (0, 120), (120, 118), (-170, 85), (-60, 62), (60, 62), (170, 85)) { Lands = Smack };
        Stickers = new(game.Cake, 150) { Lands = Smack };
        Tabs = new(this) { Goal = game.Cake };
        foreach (var sheets in kinds)
        {
            var tab = Tabs.Add(sheets[0][0], sheets, sheets == kinds[0] ? Candles.Lay : Stickers.Lay);
            foreach (var tray in tab.Trays) tray.ArePeeled = true;
            if (sheets == kinds[^1]) tab.Lock();
        }
    }

    static Picture Flower(Palette colour) => Sweets.SugarFlowerPink.Recoloured(Palette.Pink, colour);

    protected override async Task Steps()
    {
        (Game.Guest.Position, Game.Guest.Scale) = (new(635, 103), new(0.78f));     // below the tray and beside the tabs
        Serve(0, -302);
        await Tabs.Decorate(Enough, () => Candles.Count + Stickers.Count);
        await Next(withCamera: true);
    }

    void Smack(Bit sticker) => Game.Play(Effects.ButterPlop);
}
