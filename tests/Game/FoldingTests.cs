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
        Thing? touched = null;
        Assert.Null(new MachineChild(loop).PlayUntil(() =>
            (touched = loop.Top!.Offers.Find(static offer => offer.Words == Voices.FoldIt || offer.Words == Voices.RollIt && offer.Things.First() is Food)?.Things
            .First()) is not null));
        // A plane's wing is touched with what lies on it.
        var dough = touched as Food ?? loop.Top!.All().OfType<Food>().Where(static food => food.IsShown).MinBy(food => Vector2.Distance(food.Place, touched!.Place))!;
        var (board, spot) = (dough.Parent, dough.ToScene(dough.Extent * new Vector2(x, y)));
        for (var tap = 0; tap < (push > 0 ? 12 : 4); tap++)
        {
            loop.Pointer.Press(spot);
            if (push > 0) foreach (var way in (float[])[push, -push]) loop.Pointer.Move(spot + new Vector2(way, 0));
            loop.Pointer.Release();
            loop.Wait(push > 0 ? 0.2f : tap % 2);                     // two quick taps are two folds
        }
        Assert.NotEqual(board, dough.Parent);
    }
}
