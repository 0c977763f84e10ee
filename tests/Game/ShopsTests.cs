/*
 * Tries the rules of buying and paying: what gets into a trolley or basket, what the till adds up,
 * how coins are sorted and how change is given. Each test starts its own rehearsal, mostly skips
 * to the stage it needs, and finds trolley, till or coins by type in the tree of things. Longer
 * stretches are left to a MachineChild, which plays until the game shows or hints at something.
 * What is being tested is then done by single drops and taps.
 */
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
        Article[] articles = [];
        // Two stages in a row: 3 and 4 for the ice cream shop, 2 and 3 for the pancake shop.
        foreach (var stage in new[] { weighing, weighing + 1 })
        {
            rehearsal.SkipTo(stage);
            // Noted once, at the weighing stage. The checks at the end are about these articles,
            // wherever they have gone since.
            if (articles.Length == 0) articles = [.. game.All().OfType<Trolley>().Single().Articles];
            Assert.Null(new MachineChild(rehearsal.Loop).PlayUntil(() => game.All().OfType<Shortcut>().Any(static shortcut => shortcut.IsShown)));
            rehearsal.Wait(1);
            rehearsal.Loop.Tap(game.All().OfType<Shortcut>().Single(static shortcut => shortcut.IsShown));
            rehearsal.Wait(15);
            // If only the next button is hinted at, nothing else is left to do, so the shortcut
            // has finished the table.
            Assert.Equal(Interface.ButtonNext.Name, game.Hint?.Things.Single().Name);
        }
        Assert.DoesNotContain(articles, static article => article.Parent is Panel);
        // An article paid twice or forgotten would make the total differ from the sum of the
        // prices.
        Assert.Equal(articles.Sum(static article => article.Goods.Price), game.All().OfType<Till>().Single().Total);
    }

    [Theory]
    [InlineData("Sushi", 8, "sushi")]
    [InlineData("ApplePie", 8, "piee")]
    public void Who_has_eaten_has_finished_the_game_before_anything_is_paid(string game, int till, string key)
    {
        var rehearsal = new Rehearsal(game);
        rehearsal.SkipTo(till);
        // The 1 must be stored on arrival at the till, before the test has paid anything.
        Assert.Equal(1, rehearsal.App.Backstage.Stored.Ints.Get(key, 0));
    }

    [Fact]
    public void Who_pays_in_cash_sorts_every_coin_and_note_into_the_till()
    {
        var rehearsal = new Rehearsal("IceCreamShop");
        rehearsal.SkipTo(5);
        rehearsal.Take(Interface.Note1.Name);
        var game = rehearsal.Loop.Top!;
        var rack = game.All().OfType<CashRack>().Single();
        Assert.Null(new MachineChild(rehearsal.Loop).PlayUntil(() => game.Hint?.Things.First().Name == Interface.ButtonNext.Name));
        // Full opacity of its place is the sign that a kind has been sorted in.
        Assert.All(rack.Kinds, kind => Assert.Equal(1, rack.PlaceOf(kind).Opacity));
    }

    [Fact]
    public void Who_lets_go_anywhere_over_a_basket_has_meant_the_place_in_it()
    {
        var rehearsal = new Rehearsal("IceCreamShop");
        var (loop, game) = (rehearsal.Loop, rehearsal.Loop.Top!);
        // A hint at the eggs isn't enough; it must also have a target, so that they can be put
        // somewhere.
        Assert.Null(new MachineChild(loop).PlayUntil(() => game.Hint?.Things.First().Name == Pantry.EggWhite.Name && game.Hint.Targets.Any()));
        rehearsal.Wait(3);
        var basket = game.All().OfType<Vessel>().Single(static basket => basket.IsShown);
        // The eggs are listed before the first drop, since each drop gives an egg another parent
        // and so changes the tree that is searched.
        foreach (var egg in game.All().OfType<Item>().Where(static item => item.Picture == Pantry.EggWhite && item.IsShown).ToArray())
        {
            // Let go 100 away from the basket's own place, not on the place meant for the egg.
            loop.Drop(egg, basket.Place - new Vector2(0, 100));
            rehearsal.Wait(2);
            Assert.Equal(basket.Inside, egg.Parent);
        }
    }

    [Fact]
    public void The_fish_gets_home_also_when_it_is_touched_on_its_way_there()
    {
        var rehearsal = new Rehearsal("IceCreamShop");
        rehearsal.SkipTo(2);
        rehearsal.Wait(3);
        var (loop, fish) = (rehearsal.Loop, rehearsal.Loop.Top!.All().OfType<Article>().Single(static article => article.Picture == Mains.Salmon));
        var home = fish.Position;
        loop.Drop(fish, fish.Place + new Vector2(0, 250));
        rehearsal.Wait(0.1f);
        // A tenth of a second after the drop the fish is still on its way back, and this tap
        // catches it there.
        loop.Tap(fish);
        rehearsal.Wait(3);
        Assert.Equal(home, fish.Position);
    }

    [Fact]
    public void Of_the_two_lipsticks_one_is_bought()
    {
        var rehearsal = new Rehearsal("11_LipstickDIYMaking");
        rehearsal.Wait(4);
        var (loop, trolley) = (rehearsal.Loop, rehearsal.Loop.Top!.All().OfType<Trolley>().Single());
        // The price of 5 picks out the lipsticks. Both are dropped onto the trolley, one after the
        // other.
        foreach (var lipstick in loop.Top!.All().OfType<Article>().Where(static article => article.Goods.Price == 5).ToArray())
        {
            loop.Drop(lipstick, trolley.Place);
            rehearsal.Wait(2);
        }
        Assert.Single(trolley.Articles);
    }

    [Fact]
    public void Every_coin_that_still_fits_is_right_as_change()
    {
        var rehearsal = new Rehearsal("11_LipstickDIYMaking");
        rehearsal.SkipTo(3);
        var (loop, game) = (rehearsal.Loop, rehearsal.Loop.Top!);
        while (!game.All().OfType<Label>().Any(static label => label.Text.StartsWith("Change", StringComparison.Ordinal))) Give(Interface.Coin10);
        // The label is read anew each round and every single coin must lower it by exactly 1. It
        // has to be there at 0 too, or Single would throw.
        while (ChangeLeft() is var left and > 0)
        {
            Give(Interface.Coin1);
            Assert.Equal(left - 1, ChangeLeft());
        }

        // Drops the first eight characters, the word and two more, and the last one. Of a text of
        // eleven characters, two are left to be read as the number.
        int ChangeLeft() => int.Parse(game.All().OfType<Label>().Single(static label => label.Text.StartsWith("Change", StringComparison.Ordinal)).Text[8..^1]);

        void Give(Picture coin)
        {
            // The coin is looked up at every call, because a supply's ready coin may be another
            // one after the last was given. Single fails unless exactly one supply has this coin
            // ready.
            loop.Tap(game.All().OfType<Supply>().Select(static slot => slot.Ready).Single(ready => ready.Picture == coin));
            rehearsal.Wait(2);
        }
    }
}
