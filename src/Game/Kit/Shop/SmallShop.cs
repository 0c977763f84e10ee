/*
 * Sets up a shop whose single fixed shelf holds twelve places, and brings on wishes, guest and
 * trolley.
 */
namespace Pipkin.Kit;

/// <summary>A shop with one shelf of three boards.</summary>
public abstract class SmallShop : Shopping
{
    /// <param name="room">How much each piece may fill.</param>
    protected SmallShop(ShopGame game, Goods[][] lists, float room) : base(game, lists, [.. Places()], room, plates: (26, 140)) =>
        _ = new Item(this, Appliances.ShopShelf, -500, -110, 680, order: 0) { IsFixed = true, IsLoose = false };

    /// <summary>
    /// Four to a row, x from -710 to -290, in rows at y 30, -159 and -348.
    /// </summary>
    static IEnumerable<(float, float)> Places() =>
        from row in Enumerable.Range(0, 3)
        from column in Enumerable.Range(0, 4)
        select (-710f + 140 * column, 30f - 189 * row);

    protected override async Task Arrive()
    {
        Wishes.PutOn(this, 340, 335);
        Stand(pipkin: -20, guest: 690);
        // Runs beside the trolley's roll, which alone is waited for.
        Alongside(Game.Guest.SlideIn(0.8f));
        await Trolley.RollTo(this, 560, -190);
    }
}
