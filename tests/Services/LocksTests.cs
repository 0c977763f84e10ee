using Pipkin.Games;
using Pipkin.Services;
namespace Pipkin.Tests;

public sealed class LocksTests
{
    static readonly Entry pancake = new("Pancake", 1), milkshake = new("Milkshake", 2), cupcake = new("Cupcake", 3),
        fries = new("Fries", 5), pizza = new("Cheese Pizza", 15), apple = new("Apple Pie", 14), waffles = new("Waffles");
    static readonly Entry[] games = [pancake, milkshake, cupcake, fries, apple, pizza, waffles];

    readonly TestTime time = new();
    readonly Backstage backstage;

    public LocksTests() => backstage = new(games, time: time);

    Locks Locks => backstage.Locks;
    string Open => string.Join(", ", games.Where(Locks.IsOpen).Select(game => game.Name));

    [Fact]
    public void The_first_finish_opens_the_next_game_for_one_visit()
    {
        const string always = "Fries, Apple Pie, Waffles";           // none before them in the catalogue, or no lock
        Assert.Equal($"Pancake, {always}", Open);
        Locks.Finish(pancake);
        Assert.Equal($"Pancake, Milkshake, {always}", Open);
        Locks.CloseAgain();
        Locks.Finish(pancake);
        Locks.Finish(waffles);
        Assert.Equal($"Pancake, {always}", Open);
        Locks.Finish(milkshake);
        Assert.Equal($"Pancake, Cupcake, {always}", Open);
    }

    [Fact]
    public async Task A_present_opens_its_own_tile_only_and_only_if_it_was_opened()
    {
        backstage.Consent.Answer = ConsentAnswer.Given;
        var left = Locks.OpenPresent(pizza);
        backstage.Ads.Showing!.Close();
        Assert.False(await left);
        Assert.False(Locks.IsOpen(pizza));

        var opened = Locks.OpenPresent(pizza);
        backstage.Ads.Showing!.Earn();
        Assert.True(await opened);
        Assert.Equal("Pancake, Fries, Apple Pie, Cheese Pizza, Waffles", Open);
        Locks.CloseAgain();
        Assert.False(Locks.IsOpen(pizza));
    }

    [Theory]
    [InlineData(59.5, true)]
    [InlineData(60, false)]
    [InlineData(-90, true)]                                           // the clock was put back
    public void A_long_break_closes_the_chain(double minutes, bool isOpen)
    {
        Locks.Finish(pancake);
        Locks.CheckLastPlayTime();
        Assert.True(Locks.IsOpen(milkshake));
        Locks.KeepLastPlayTime();
        time.Now += TimeSpan.FromMinutes(minutes);
        Locks.CheckLastPlayTime();
        Assert.Equal(isOpen, Locks.IsOpen(milkshake));
    }
}
