namespace Pipkin.Tests;

/// <summary>A shut fruit, and somebody at home in it.</summary>
public sealed class FruitCreaturesTests
{
    [Fact]
    public void However_fast_a_child_is_each_touch_counts()
    {
        var rehearsal = new Rehearsal("FruitCreature");
        rehearsal.Wait(3);
        var (pointer, fruit) = (rehearsal.Loop.Pointer, rehearsal.Loop.Top!.Hint!.Things.Single());
        rehearsal.Loop.Tap(fruit);
        for (var strip = 0; strip < 2; strip++)
        {
            rehearsal.Wait(0.05f);
            var offer = rehearsal.Loop.Top!.Hint!;
            pointer.Press(offer.NextPlace!.Value);
            for (var i = 0; i < 10 && offer.NextPlace is { } place; i++)
            {
                pointer.Move(place);
                rehearsal.Wait(0.02f);
            }
            pointer.Release();
        }
        rehearsal.Wait(0.05f);
        var tail = rehearsal.Loop.Top!.Hint!.Things.Single();
        pointer.Press(tail.Place);
        pointer.Move(tail.Place - new Vector2(0, 200));
        pointer.Release();
        rehearsal.Wait(7);
        Assert.Equal(1, rehearsal.App.Backstage.Stored.Ints.Get("fruitCreatureLevel", 0));
    }
}
