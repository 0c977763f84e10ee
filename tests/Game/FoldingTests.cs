using Pipkin.Kit;
using Pipkin.Sounds;
namespace Pipkin.Tests;

/// <summary>Dough gets smaller under the finger that folds it.</summary>
public sealed class FoldingTests
{
    [Theory]
    [InlineData("Samosa", 0.9f, 0, 0)]
    [InlineData("Samosa", -0.9f, 0, 0)]
    [InlineData("Croissants", 0, 0.7f, 60)]          // is pushed, to and fro
    [InlineData("Croissants", 0, -0.7f, 60)]
    public void Touches_of_one_spot_fold_it_to_the_end(string scene, float x, float y, float push)
    {
        var loop = new Rehearsal(scene).Loop;
        Thing? dough = null;
        Assert.Null(new MachineChild(loop).PlayUntil(() =>
            (dough = loop.Top!.Offers.Find(static offer => offer.Words == Voices.FoldIt || offer.Words == Voices.RollIt && offer.Things.First() is Food)?.Things
            .First()) is not null));
        var (board, spot) = (dough!.Parent, dough.ToScene(dough.Extent * new Vector2(x, y)));
        for (var tap = 0; tap < 12; tap++)
        {
            loop.Pointer.Press(spot);
            if (push > 0) foreach (var way in (float[])[push, -push]) loop.Pointer.Move(spot + new Vector2(way, 0));
            loop.Pointer.Release();
            loop.Wait(0.2f);
        }
        Assert.NotEqual(board, dough.Parent);
    }
}
