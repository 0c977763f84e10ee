/*
 * Checks how Padlocks spends coins, starting from an empty store.
 */
using Pipkin.Games.PizzaPasta.TablePizza;
namespace Pipkin.Tests;

public sealed class TablePizzaTests
{
    [Fact]
    public void A_padlock_is_paid_for_once_and_only_with_enough_coins()
    {
        var padlocks = new Padlocks(new([]));
        // Evaluated from left to right, so the 20 coins are counted after all three tries; the
        // second try costs nothing.
        Assert.Equal((true, true, false, 20), (padlocks.Open(1), padlocks.Open(1), padlocks.Open(2), padlocks.Coins));
        padlocks.Coins = 100;
        Assert.Equal((true, 0, true, false), (padlocks.Open(2), padlocks.Coins, padlocks.IsOpen(2), padlocks.IsOpen(3)));
    }
}
