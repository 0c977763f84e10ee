using Pipkin.Art;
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

    [Theory]
    [InlineData("BakeryMerging")]
    [InlineData("DonutMerge")]
    [InlineData("Fruit_VegMerge")]
    [InlineData("BurgerPizzaMerge")]
    public void On_the_second_table_one_finger_leads_from_twin_to_twin(string scene)
    {
        var rehearsal = new Rehearsal(scene);
        var (pointer, game) = (rehearsal.Loop.Pointer, rehearsal.Loop.Top!);
        rehearsal.SkipTo(2);
        rehearsal.Wait(4);
        MergePiece[] Left() => [.. game.All().OfType<MergePiece>().Where(static piece => piece.IsShown).OrderBy(static piece => piece.Level)];
        var all = Left();
        pointer.Press(all[0].Place);
        for (var level = 1; level < 9; level++)
        {
            pointer.Move(all[level].Place);
            rehearsal.Wait(level % 2 == 0 ? 2 : 0.3f);       // every other time it is there before the last two have met
        }
        Assert.Equal(2, Left().Length);
    }

    [Theory]
    [InlineData(1, "mains/bread-loaf")]
    [InlineData(2, "sweets/cake-two-tier-pink")]
    public void What_is_taken_from_the_finished_tray_is_eaten(int table, string last)
    {
        var rehearsal = new Rehearsal("BakeryMerging");
        var (pointer, game) = (rehearsal.Loop.Pointer, (MergeGame)rehearsal.Loop.Top!);
        rehearsal.SkipTo(table);
        rehearsal.Take(last);
        rehearsal.Wait(5);
        string[] Food() => [.. game.All().OfType<Image>().Where(thing => thing.IsShown && thing.IsOn(game.Dish)).Select(static thing => thing.Picture.Name)];
        var before = Food();
        pointer.Press(game.All().OfType<Image>().Single(thing => thing.Picture == Sweets.MacaronPink && thing.IsOn(game.Dish)).Place);
        pointer.Move(game.Guest.Place);
        pointer.Release();
        rehearsal.Wait(2);
        Assert.Equal([Sweets.MacaronPink.Name], before.Except(Food()));
    }
}
