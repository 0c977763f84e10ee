using System.Diagnostics.CodeAnalysis;
using Pipkin.Games;
using Pipkin.Services;
namespace Pipkin.Tests;

public sealed class LocksTests
{
    static readonly Entry pancake = new("Pancake", 1), milkshake = new("Milkshake", 2), cupcake = new("Cupcake", 3),
        pizza = new("Cheese Pizza", 15), waffles = new("Waffles");
    static readonly Entry[] games = [pancake, milkshake, cupcake, pizza, waffles];

    readonly TestTime time = new();
    readonly StoredValues values = new(null, static _ => { });

    public LocksTests() => Launch();

    Locks Locks { get; set; }
    string Open => string.Join(", ", games.Where(Locks.IsOpen).Select(game => game.Name));

    [Fact]
    public void The_first_finish_opens_the_next_game_until_the_next_launch()
    {
        const string always = "Waffles";                             // stands in no chain
        Assert.Equal($"Pancake, {always}", Open);
        Locks.Finish(pancake);
        Assert.Equal($"Pancake, Milkshake, {always}", Open);
        Locks.CloseAgain();
        Assert.Equal($"Pancake, Milkshake, {always}", Open);
        Launch();
        Locks.Finish(pancake);
        Locks.Finish(waffles);
        Assert.Equal($"Pancake, {always}", Open);
        Locks.Finish(milkshake);
        Assert.Equal($"Pancake, Cupcake, {always}", Open);
    }

    [Fact]
    public void A_present_opens_its_own_game_only_until_the_next_launch()
    {
        Locks.OpenPresent(pizza);
        Locks.CloseAgain();
        Assert.Equal("Pancake, Cheese Pizza, Waffles", Open);
        Launch();
        Assert.False(Locks.IsOpen(pizza));
    }

    [Fact]
    public void A_house_stays_open_for_good()
    {
        Assert.False(Locks.IsHouseOpen);
        Locks.OpenHouse();
        Locks.CloseAgain();
        Launch();
        Assert.True(Locks.IsHouseOpen);
        Assert.Equal(1, values.Ints.Get("RewardComplete_UnlockPanCakeMode", 0));
    }

    [Theory]
    [InlineData(59.5, true)]
    [InlineData(60, false)]
    [InlineData(-90, true)]                                           // the clock was put back
    public void A_long_break_closes_the_chain_but_not_the_present_opened_after_it(double minutes, bool isOpen)
    {
        Locks.Finish(pancake);
        Locks.CheckLastPlayTime(pancake);
        Assert.True(Locks.IsOpen(milkshake));
        Locks.KeepLastPlayTime();
        time.Now += TimeSpan.FromMinutes(minutes);
        Locks.OpenPresent(pizza);
        Locks.CloseAgain();
        Locks.CheckLastPlayTime(pizza);
        Assert.Equal((isOpen, true), (Locks.IsOpen(milkshake), Locks.IsOpen(pizza)));
    }

    [MemberNotNull(nameof(Locks))]
    void Launch() => Locks = new(games, values, time);
}
