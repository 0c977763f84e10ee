/*
 * Fills two samosas and folds each by pressing where it is at that moment, then checks that both
 * were on offer and that neither has ended up with a character.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class SamosaTests
{
    [Fact]
    public void In_the_air_each_samosa_answers_where_it_is_seen()
    {
        const int folds = 3;
        var rehearsal = new Rehearsal("Samosa");
        rehearsal.SkipTo(3);
        for (var half = 0; half < 2; half++) rehearsal.Take(Vegetables.VegetableMix.Name);
        rehearsal.Wait(2);
        var dough = rehearsal.Loop.Top!.Offers.SelectMany(static offer => offer.Things).OfType<Food>().ToArray();
        // Goes from the last to the first. tap runs from 0 to 3, so each samosa gets four presses.
        foreach (var samosa in dough.Reverse())
            for (var tap = 0; tap <= folds; tap++)
            {
                rehearsal.Loop.Pointer.Press(samosa.Place);
                rehearsal.Loop.Pointer.Release();
                rehearsal.Wait(1);
            }
        Assert.Equal(2, dough.Length);
        Assert.DoesNotContain(dough, static samosa => samosa.Parent is Character);
    }
}
