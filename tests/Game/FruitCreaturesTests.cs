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

    /// <summary>Which way it goes, and where one has to begin, is nothing a child should have to find out.</summary>
    [Fact]
    public void Any_stroke_peels_and_so_does_the_roll()
    {
        var rehearsal = new Rehearsal("FruitCreature");
        rehearsal.Wait(3);
        var (pointer, fruit) = (rehearsal.Loop.Pointer, rehearsal.Loop.Top!.Hint!.Things.Single());
        rehearsal.Loop.Tap(fruit);
        rehearsal.Wait(1);
        Stroke(new(860, 150), new(-300, 0));         // the roll hangs there, over the hole
        Stroke(new(300, -60), new(-750, -60));       // on the seat of somebody, and the wrong way
        Assert.NotEqual(fruit, rehearsal.Loop.Top!.Hint!.Things.Single());        // it is the tail's turn

        void Stroke(Vector2 from, Vector2 to)
        {
            pointer.Press(from);
            for (var i = 1; i <= 4; i++)
            {
                pointer.Move(Vector2.Lerp(from, to, i / 4f));
                rehearsal.Wait(0.03f);
            }
            pointer.Release();
            rehearsal.Wait(1);
        }
    }
}
