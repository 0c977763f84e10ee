/*
 * Writes words and an amount, and lays the same amount beside them in coins, made anew with each
 * call of Show.
 */
namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>A line of the bill, and the same sum in coins for those who can't read yet.</summary>
sealed class Sum : Thing
{
    const float Left = -232, First = 100, Step = 25;
    readonly string words;
    readonly Label line;
    readonly List<Image> coins = [];

    public Sum(Thing bill, string words, float y) : base(bill, y: y, order: 1) =>
        (this.words, line) = (words, new(this, "", 0, 0, 34, Palette.Plum.Base, Palette.White.Base));

    public void Show(int sum)
    {
        line.Text = $"{words} :{sum}$";
        // A label is placed by its middle: at a width of 100 that is -182, and its left edge stays
        // at -232.
        line.Position = new(Left + line.Width / 2, 0);
        foreach (var coin in coins) coin.Remove();
        coins.Clear();
        // From the end of the list, each kind as often as it still fits; a sum of zero lays none.
        foreach (var kind in Money.Coins.Reverse())
            for (; sum >= kind.Value; sum -= kind.Value)
                coins.Add(new(this, kind.Picture, First + Step * coins.Count, 0, 46, order: coins.Count) { LetsPressesThrough = true });
    }
}
