using Pipkin.Art;
using Pipkin.Games.Desserts.Cupcake;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class CupcakeTests
{
    [Fact]
    public void Cups_tapped_faster_than_the_spoon_can_pour_are_filled_in_turn()
    {
        var rehearsal = new Rehearsal("3-CupcakeMaking");
        rehearsal.SkipTo(2);
        var game = (CupcakeGame)rehearsal.Loop.Top!;
        Assert.Null(new MachineChild(rehearsal.Loop).PlayUntil(() => game.All().OfType<Spoon>().Any(spoon => spoon.IsShown && spoon.Parent is Panel { IsVisible: true })));
        rehearsal.Wait(2);

        foreach (var cup in game.Cups)
        {
            rehearsal.Loop.Tap(cup);
            rehearsal.Wait(0.2f);
        }
        rehearsal.Wait(16);

        Assert.All(game.Cups, static cup => Assert.True(cup.IsFull));
    }

    [Fact]
    public void What_went_into_the_bin_is_not_served_and_what_stood_on_it_comes_down()
    {
        var rehearsal = new Rehearsal("3-CupcakeMaking");
        rehearsal.SkipTo(4);
        var (loop, child) = (rehearsal.Loop, new MachineChild(rehearsal.Loop));
        var game = (CupcakeGame)loop.Top!;
        Thing? Find(Picture picture) => game.All().FirstOrDefault(thing => thing.Name == picture.Name && thing.IsShown);
        Assert.Null(child.PlayUntil(() => game.All().OfType<Tab>().All(tab => tab.IsUsed) && Find(Interface.ButtonYes) is not null));
        rehearsal.Wait(3);

        var cream = game.Chosen.Children.First(thing => thing.Name == Sweets.CreamSwirlPink.Name);
        var topping = game.Chosen.Children.MaxBy(thing => thing.Order)!;
        var height = topping.Position.Y;
        loop.Carry(cream, Find(Appliances.DustbinClosed)!.Place);
        rehearsal.Wait(2);
        loop.Tap(Find(Interface.ButtonYes)!);
        rehearsal.Wait(2);
        Assert.Null(child.PlayUntil(() => game.StageName == "Eating"));

        Assert.DoesNotContain(cream, game.Chosen.Children);
        Assert.Contains(topping, game.Chosen.Children);
        Assert.True(topping.Position.Y < height);
    }
}
