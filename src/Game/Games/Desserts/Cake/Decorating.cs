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
    readonly IcedCake Cake;
    readonly Image[] Tabs;
    readonly Stickers[] Sheets;
    readonly Present Present;
    Stickers? Opened;

    public Decorating(CakeGame game) : base(game)
    {
        Cake = game.Cake;
        Tabs = [.. sheets.Select((sheet, i) => new Image(this, Interface.SlotRound, 870, 330 - 135 * i, 122, Layers.Controls))];
        foreach (var (tab, sheet) in Tabs.Zip(sheets)) _ = new Image(tab, sheet[0], width: 74 * MathF.Min(1, sheet[0].Size.X / sheet[0].Size.Y)) { LetsPressesThrough = true };
        Sheets = [.. sheets.Select(sheet => new Stickers(this, Cake, sheet, x: -60, size: 150) { ArePeeled = true })];
        Present = new(Tabs[^1], 0, 0, 100);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -775));
        Alongside(Game.Guest.SlideTo(x: 660));
        await Fetch(0, -302);
        Open(Tabs[0]);
        foreach (var sheet in Sheets) sheet.StaysInReach();
        Allow(OneOf(Tabs.Where((_, i) => Sheets[i] != Opened)).Pressed().TakesBack(), Choose);
        await Until(() => Sheets.Sum(static sheet => sheet.Stuck.Count()) >= Enough);
        await Next(withCamera: true);
    }

    async Task Choose(Image tab)
    {
        if (tab == Tabs[^1] && !Present.IsGone) await Present.Open();
        Open(tab);
    }

    void Open(Image tab)
    {
        Opened?.Close();
        foreach (var other in Tabs) other.ScaleTo(other == tab ? 1.15f : 0.95f, 0.2f);
        Opened = Sheets[Array.IndexOf(Tabs, tab)];
        Opened.Open();
    }
}
