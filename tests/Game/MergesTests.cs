using Pipkin.Games.Puzzles.Merges;
namespace Pipkin.Tests;

public sealed class MergesTests
{
    /// <summary>Later the twins come to what is held by themselves, and the finest would go by unseen.</summary>
    [Fact]
    public void However_far_a_finger_goes_on_it_merges_but_two()
    {
        var rehearsal = new Rehearsal("IceCreamMerge");
        var (pointer, game) = (rehearsal.Loop.Pointer, rehearsal.Loop.Top!);
        rehearsal.Wait(4);
        for (var left = game.All().OfType<MergePiece>().Count() - 1; left > 5; left--)
        {
            Thing[] twins = [.. game.Hint!.Things];
            pointer.Press(twins[0].Place);
            pointer.Move(twins[1].Place);
            rehearsal.Wait(1);
            pointer.Move(new(0, 300));
            rehearsal.Wait(3);
            pointer.Release();
            rehearsal.Wait(1);
            Assert.Equal(left, game.All().OfType<MergePiece>().Count());
        }
    }
}
