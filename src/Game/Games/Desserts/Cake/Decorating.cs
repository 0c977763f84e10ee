namespace Pipkin.Games.Desserts.Cake;

/// <summary>Four sheets of stickers. Each sticker stretches, snaps free, and smacks onto the icing.</summary>
sealed class Decorating : Panel
{
    const int Enough = 4;
    static readonly Picture[][] sheets =
    [
        [Sweets.CandlePink, Sweets.CandleBlue, Sweets.CandleYellow, Sweets.CandleGreen, Sweets.CakeTopperStar, Sweets.CakeTopperHeart],
        [Sweets.SugarFlowerPink, Sweets.SugarFlowerBlue, Sweets.SugarFlowerPurple, Sweets.SugarFlowerWhite, Sweets.Strawberry, Sweets.Cherry],
        [Sweets.CandyBearRed, Sweets.CandyBearGreen, Sweets.CandyBearYellow, Sweets.CandyBearPurple, Sweets.CandyStarYellow, Sweets.CandyHeartRed],
        [Sweets.MacaronPink, Sweets.MacaronGreen, Sweets.MacaronYellow, Sweets.MacaronPurple, Sweets.FlagRed, Sweets.FlagBlue],
    ];
    readonly Garnish Candles, Stickers;
    readonly Tabs Tabs;

    public Decorating(CakeGame game) : base(game)
    {
        // Candles stand on top, all else sticks anywhere.
        Candles = new(game.Cake, 150, (-120, 118), (0, 120), (120, 118), (-170, 85), (-60, 62), (60, 62), (170, 85)) { Lands = Smack };
        Stickers = new(game.Cake, 150) { Lands = Smack };
        Tabs = new(this) { Goal = game.Cake };
        foreach (var sheet in sheets)
        {
            var tab = Tabs.Add(sheet[0], sheet, sheet == sheets[0] ? Candles.Lay : Stickers.Lay);
            tab.Tray.ArePeeled = true;
            if (sheet == sheets[^1]) tab.Lock();
        }
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -775));
        Alongside(Game.Guest.SlideTo(x: 660));
        await Fetch(0, -302);
        await Tabs.Decorate(Enough, () => Candles.Count + Stickers.Count);
        await Next(withCamera: true);
    }

    void Smack(Bit sticker) => Game.Play(Effects.ButterPlop);
}
