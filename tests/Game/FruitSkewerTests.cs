using Pipkin.Art;

namespace Pipkin.Tests;

public sealed class FruitSkewerTests
{
    [Fact]
    public void The_bin_takes_the_latest_fruit_wherever_it_is()
    {
        var rehearsal = new Rehearsal("FruitSkewer");
        var game = rehearsal.Loop.Top!;
        var first = Send();
        rehearsal.Wait(3);
        for (var seconds = 0.1f; seconds < 2.6f; seconds += 0.1f)
        {
            var latest = Send();
            rehearsal.Wait(seconds);
            rehearsal.Loop.Tap(game.Find(Interface.ButtonBin.Name));
            rehearsal.Wait(3);
            Assert.True(latest.IsGone, $"after {seconds:0.0} seconds");
        }
        Assert.False(first.IsGone);
        Assert.Null(rehearsal.Play());

        Thing Send()
        {
            while (game.Hint is null) rehearsal.Wait(0.1f);
            var fruit = game.Hint.Things.First();
            rehearsal.Loop.Tap(fruit);
            return fruit;
        }
    }
}
