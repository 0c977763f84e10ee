using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class ShopsTests
{
    [Theory]
    [InlineData("IceCreamShop", 3)]
    [InlineData("PancakeShop", 2)]
    public void The_shortcut_does_the_rest_and_everything_is_paid_once(string shop, int weighing)
    {
        var rehearsal = new Rehearsal(shop);
        var game = rehearsal.Loop.Top!;
        foreach (var stage in new[] { weighing, weighing + 1 })
        {
            rehearsal.SkipTo(stage);
            rehearsal.Wait(5);
            rehearsal.Loop.Tap(game.All().OfType<Shortcut>().Single(static shortcut => shortcut.IsShown));
            rehearsal.Wait(15);
            Assert.Equal(Interface.ButtonNext.Name, game.Hint?.Things.Single().Name);
        }
        var articles = game.All().OfType<Article>().ToHashSet();
        Assert.Equal(articles, game.All().OfType<Trolley>().Single().Articles.ToHashSet());
        Assert.Equal(articles.Sum(static article => article.Goods.Price), game.All().OfType<Till>().Single().Total);
    }

    [Fact]
    public void Who_pays_in_cash_sorts_every_coin_and_note_into_the_till()
    {
        var rehearsal = new Rehearsal("IceCreamShop");
        rehearsal.SkipTo(5);
        rehearsal.Take(Interface.ButtonPayCash.Name);
        var game = rehearsal.Loop.Top!;
        var rack = game.All().OfType<CashRack>().Single();
        Assert.Null(new MachineChild(rehearsal.Loop).PlayUntil(() => game.Hint?.Things.First().Name == Interface.ButtonNext.Name));
        Assert.Equal(Money.Coins.Length + Money.Notes.Length, rack.Children.OfType<Item>().Count());
    }
}
