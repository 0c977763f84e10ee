namespace Pipkin.Tests;

/// <summary>A shut fruit, and somebody at home in it.</summary>
public sealed class FruitCreaturesTests
{
    [Fact]
    public void However_fast_a_child_knocks_each_knock_counts()
    {
        var rehearsal = new Rehearsal("FruitCreature");
        rehearsal.Wait(3);
        var fruit = rehearsal.Loop.Top!.Hint!.Things.Single();
        for (var i = 0; i < 4; i++)
        {
            rehearsal.Loop.Tap(fruit);
            rehearsal.Wait(0.15f);
        }
        rehearsal.Wait(5);
        Assert.Equal(1, rehearsal.App.Backstage.Stored.Ints.Get("fruitCreatureLevel", 0));
    }
}
