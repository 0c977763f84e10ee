using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class WafflesTests
{
    [Fact]
    public void When_the_squares_for_cream_are_full_berries_can_still_be_chosen()
    {
        var rehearsal = new Rehearsal("Waffles");
        rehearsal.SkipTo(2);
        rehearsal.Wait(1);
        var tabs = rehearsal.Loop.Top!.All().OfType<Tab>().ToArray();
        var (berries, cream) = (tabs[3].Tray, tabs[4].Tray);
        rehearsal.Loop.Tap(tabs[4]);
        for (var i = 0; i < 4; i++)
        {
            rehearsal.Wait(3);
            Assert.NotEmpty(cream.Left);
            rehearsal.Loop.Tap(cream.Choices[i]);
        }
        Assert.Empty(cream.Left);
        Assert.Equal(berries.Choices, berries.Left);
    }
}
