using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class TableTests
{
    [Fact]
    public void A_tool_gets_up_round_the_finger_that_takes_it_leaves_no_shadow_behind_and_lies_down_again()
    {
        var rehearsal = new Rehearsal("ApplePie");
        rehearsal.SkipTo(3);
        rehearsal.Wait(8);                                             // somebody has to move out first
        var loop = rehearsal.Loop;
        var knife = loop.Top!.Offers.SelectMany(static offer => offer.Things).OfType<Tool>().First();
        var shadow = knife.Parent!.Children.OfType<Shadow>().MinBy(shadow => Vector2.Distance(shadow.Place, knife.Place))!;
        Assert.Equal((Item.Lying, true), (knife.Slant, shadow.IsVisible));

        var handle = knife.ToScene(0, 0.3f * knife.Height);
        loop.Pointer.Press(handle);
        loop.Pointer.Move(handle + new Vector2(60, 250));
        rehearsal.Wait(0.5f);
        Assert.Equal((0, false), (knife.Slant, shadow.IsVisible));
        Assert.InRange(Vector2.Distance(knife.ToScene(0, 0.3f * knife.Height), loop.Pointer.Place), 0, 1);

        loop.Pointer.Release();
        rehearsal.Wait(1);
        Assert.Equal((Item.Lying, true), (knife.Slant, shadow.IsVisible));
    }

    [Theory]
    [InlineData("ChineseSoup", 1, 3)]                                  // one touch after the other is served
    [InlineData("VeggieBurger", 2, 4)]
    public void Vegetables_come_apart_as_fast_as_a_child_taps(string scene, int stage, int count)
    {
        var rehearsal = new Rehearsal(scene);
        rehearsal.SkipTo(stage);
        rehearsal.Wait(3);
        var loop = rehearsal.Loop;
        var board = loop.Top!.All().OfType<KnifeBoard>().Single(static board => board.IsShown);
        var foods = loop.Top!.All().OfType<Food>().Where(static food => food.IsShown && food.Parent!.Parent is Vessel).ToArray();
        Assert.Equal(count, foods.Length);
        foreach (var food in foods.Reverse())                          // in its own order
        {
            var bowl = food.Parent;
            loop.Tap(food);
            rehearsal.Wait(0.2f);
            foreach (var _ in food.Looks) loop.Tap(board);             // faster than any knife or paw
            rehearsal.Wait(0.5f + 0.3f * food.Looks.Length);
            Assert.Equal((board, 1), (food.Parent, food.Part));
            loop.Tap(food);
            rehearsal.Wait(0.5f);                                      // it flies over the others
            Assert.Equal(bowl, food.Parent);
        }
    }
}
