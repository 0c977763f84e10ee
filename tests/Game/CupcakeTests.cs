/*
 * Plays the cupcake game stage by stage, from the ingredients through paper cups and oven to
 * decorating and eating. Each test skips to its stage and acts through the pointer, some leaving
 * the steps in between to a MachineChild. What is checked is the state of the game: its Cups, the
 * Chosen one with its children, and the Offers open to the player.
 */
using Pipkin.Art;
using Pipkin.Games.Desserts.Cupcake;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class CupcakeTests
{
    [Fact]
    public void Whoever_drags_one_ingredient_along_the_bars_takes_no_other_along()
    {
        var rehearsal = new Rehearsal("3-CupcakeMaking");
        var (pointer, game) = (rehearsal.Loop.Pointer, rehearsal.Loop.Top!);
        rehearsal.Wait(4);
        // An ingredient that was taken has left its bar or is hidden, so it drops out of this
        // list.
        Portion[] Waiting() => [.. game.All().OfType<Portion>().Where(static thing => thing.IsShown && thing.Parent!.Name == "Bar")];
        var all = Waiting();

        pointer.Press(all[^1].Place);
        // Crosses the bars with the finger down, up to the first ingredient. Only the one pressed
        // may go, and the rest must keep their order.
        pointer.Move(all[0].Place);
        pointer.Release();
        rehearsal.Wait(3);

        Assert.Equal(all[..^1], Waiting());
    }

    [Fact]
    public void A_paper_cup_stands_where_the_child_lets_it_go()
    {
        var rehearsal = new Rehearsal("3-CupcakeMaking");
        rehearsal.SkipTo(2);
        rehearsal.Wait(3);
        var game = (CupcakeGame)rehearsal.Loop.Top!;
        // Cups already set down are in game.Cups. Of the others the last is taken, as it is drawn
        // over those before it and so gets the touch.
        var top = game.All().OfType<Cup>().Last(cup => cup.IsShown && !game.Cups.Contains(cup));
        var place = game.All().Last(thing => thing.Name.EndsWith("place", StringComparison.Ordinal) && thing.IsShown).Place;

        rehearsal.Loop.Drop(top, place);
        rehearsal.Wait(2);

        Assert.Single(game.Cups);
        // The cup may settle a little beside the place, but not by 60 units or more.
        Assert.True(Vector2.Distance(game.Cups[0].Place, place) < 60);
    }

    [Fact]
    public void Who_only_plays_the_organ_opens_and_shuts_it_and_bakes_all_of_them()
    {
        var rehearsal = new Rehearsal("3-CupcakeMaking");
        rehearsal.SkipTo(3);
        rehearsal.Wait(3);
        var game = (CupcakeGame)rehearsal.Loop.Top!;
        var keys = game.All().Where(static thing => thing.IsShown && thing.Name.EndsWith("organ-key")).ToArray();
        // Eight different keys, 4 s for each. The dish goes in once, after the first of them, and
        // from then on nothing but keys is played.
        for (var tap = 0; tap < 8; tap++)
        {
            rehearsal.Loop.Tap(keys[tap]);
            rehearsal.Wait(2);
            if (tap == 0) rehearsal.Loop.Drop(game.Dish, keys[0].Place);
            rehearsal.Wait(2);
        }
        rehearsal.Wait(4);
        // Tells that the baking is over without looking into the oven: the cups can be taken only
        // then.
        Assert.Contains(game.Offers, offer => offer.Things.Contains(game.Cups[0]));       // they want to be taken out
    }

    [Fact]
    public void What_went_into_the_bin_is_not_served_and_what_stood_on_it_comes_down()
    {
        var rehearsal = new Rehearsal("3-CupcakeMaking");
        rehearsal.SkipTo(4);
        var (loop, child) = (rehearsal.Loop, new MachineChild(rehearsal.Loop));
        var game = (CupcakeGame)loop.Top!;
        Thing? Find(Picture picture) => game.All().FirstOrDefault(thing => thing.Name == picture.Name && thing.IsShown);
        Assert.Null(child.PlayUntil(() => Find(Interface.ButtonNext) is not null));
        // Lets the last decorations land, as the height below must be that of a topping at rest.
        rehearsal.Wait(6);

        var cream = game.Chosen.Children.First(thing => thing.Name == Sweets.CreamSwirlPink.Name);
        var topping = game.Chosen.Children.OfType<Bit>().Last();
        // Has to be noted before the cream is carried away, as the topping sinks once nothing
        // holds it up. Since y points upwards, it must end lower than this.
        var height = topping.Position.Y;
        loop.Carry(cream, Find(Appliances.DustbinClosed)!.Place);
        rehearsal.Wait(2);
        loop.Tap(Find(Interface.ButtonNext)!);
        Assert.Null(child.PlayUntil(() => game.StageName == "Eating"));

        Assert.DoesNotContain(cream, game.Chosen.Children);
        Assert.Contains(topping, game.Chosen.Children);
        Assert.True(topping.Position.Y < height);
    }

    [Fact]
    public void Three_toppings_stay_together_and_are_on_every_cupcake_of_the_party()
    {
        var rehearsal = new Rehearsal("3-CupcakeMaking");
        rehearsal.SkipTo(4);
        var (loop, child) = (rehearsal.Loop, new MachineChild(rehearsal.Loop));
        var game = (CupcakeGame)loop.Top!;
        // The tabs in the order of the scene, with the toppings in the last.
        Tab[] drums = [.. game.All().OfType<Tab>()];
        var drum = drums[^1];
        // Collects the pictures from all trays of the tab, not just the open one, so that a
        // topping the child adds from another would be counted, too.
        Picture[] toppings = [.. drum.Trays.SelectMany(static bar => bar.Choices).Select(static choice => choice.Picture)];
        Assert.Null(child.PlayUntil(() => drums[1].IsUsed && drum.IsVisible));
        loop.Tap(drum);
        rehearsal.Wait(2);

        // Four are tapped, but only three may stay.
        foreach (var topping in drum.Tray.Choices.Take(4))
        {
            loop.Tap(topping);
            rehearsal.Wait(2);
        }
        Assert.Null(child.PlayUntil(() => game.StageName == "Eating"));

        // Compares pictures and not things, since each cupcake carries toppings of its own.
        Assert.All(game.Cups, cup => Assert.Equal(3, cup.Children.Count(thing => thing is Image part && toppings.Contains(part.Picture))));
    }
}
