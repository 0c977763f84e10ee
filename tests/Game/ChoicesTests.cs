/*
 * Checks what becomes of choices in trays, tabs and shelves across several games, above all when
 * the child changes its mind or is quick. Each test skips to the stage it needs, waits for things
 * to arrive, then taps as a child would. Waits are in game time and matter: the short ones catch
 * something on its way, the long ones let it come to rest before it is looked at. Local functions
 * search the scene afresh, since trays and toppings come and go.
 */
using Pipkin.Art;
using Pipkin.Games.Desserts.Cupcake;
using Pipkin.Kit;
using Pipkin.Sounds;
namespace Pipkin.Tests;

public sealed class ChoicesTests
{
    /// <summary>
    /// Only the test about sauces on a burger plays this one; the others open their own.
    /// </summary>
    readonly Rehearsal rehearsal = new("BurgerScene");

    [Fact]
    public void The_bin_takes_back_what_is_still_on_its_way()
    {
        var rehearsal = new Rehearsal("Churros");
        rehearsal.SkipTo(5);
        rehearsal.Wait(4);
        var game = (Game)rehearsal.Loop.Top!;
        rehearsal.Loop.Tap(game.Find(Pantry.CaramelSauceBottle.Name));
        // After one second the sauce is still on its way. The six seconds after the bin give it
        // time to turn up, if it hadn't been called back.
        rehearsal.Wait(1);
        rehearsal.Loop.Tap(game.Find(Interface.ButtonBin.Name));
        rehearsal.Wait(6);
        Assert.DoesNotContain(game.Dish.All().OfType<Layer>(), static sauce => sauce.IsShown);
    }

    [Fact]
    public void Until_the_next_layer_lies_on_it_a_sauce_can_change_even_while_it_still_runs()
    {
        rehearsal.SkipTo(3);
        rehearsal.Wait(3);
        var tray = rehearsal.Loop.Top!.All().OfType<Tray>().Single(static tray => tray.IsShown);
        var burger = rehearsal.Loop.Top!.All().OfType<Stack>().Single();
        rehearsal.Loop.Tap(tray.Choices[0]);
        rehearsal.Wait(1);
        // Comes while the first sauce runs. Only the second may remain, and the drop further down
        // replaces even that, as nothing lies on it yet.
        rehearsal.Loop.Tap(tray.Choices[2]);
        rehearsal.Wait(8);
        Assert.Equal([Layer(2)], OnBun());
        rehearsal.Loop.Drop(tray.Choices[1], burger.Place);
        rehearsal.Wait(5);
        Assert.Equal([Layer(1)], OnBun());

        // The lowest layer is the bun's bottom and is left out.
        IEnumerable<Picture> OnBun() => burger.Layers.Skip(1).Select(static layer => layer.Picture);
        // Recolours the same picture as the game does, so the comparison depends on equal
        // recolourings being equal pictures.
        static Picture Layer(int sauce) => Mains.LayerSauce.Recoloured(Palette.Red, Sauce.Savoury[sauce].Colour);
    }

    [Fact]
    public void A_corner_leads_round_all_sheets_of_a_kind_and_what_is_taken_from_any_of_them_sticks()
    {
        var cake = new Rehearsal("Cake");
        cake.SkipTo(5);
        cake.Wait(3);
        cake.Loop.Tap(cake.Loop.Top!.All().OfType<Tab>().First());
        cake.Wait(1);
        var first = Shown();
        // Takes one sticker from each sheet and then turns the corner. After three turns the first
        // sheet is back, so there are three, and the count shows that no earlier sticker was lost.
        for (var shelf = 1; shelf <= 3; shelf++)
        {
            cake.Loop.Tap(Shown().Choices[0]);
            cake.Wait(2);
            Assert.Equal(shelf, cake.Loop.Top!.All().OfType<Bit>().Count(static sticker => sticker.IsShown));
            cake.Loop.Tap(cake.Loop.Top!.All().Single(static thing => thing.Name.EndsWith("dog-ear")));
            cake.Wait(1);
        }
        Assert.Same(first, Shown());
        var wrapped = cake.Loop.Top!.All().OfType<Tab>().Last();
        Assert.Contains(wrapped.Children, static part => part is Present);
        cake.Loop.Tap(wrapped);
        cake.Wait(1);
        Assert.DoesNotContain(wrapped.Children, static part => part is Present);

        // Other trays wait beyond the edge of the screen and may count as shown, so the place
        // decides which one is open.
        Tray Shown() => cake.Loop.Top!.All().OfType<Tray>().Single(static tray => MathF.Abs(tray.Place.X) < 960 && tray.Place.Y < 500);
    }

    [Fact]
    public void A_chosen_banana_is_named_and_remembered()
    {
        var milkshake = new Rehearsal("MilkShake");
        List<Sound> heard = [];
        milkshake.Loop.Mixer.Heard += heard.Add;
        milkshake.Wait(3);
        milkshake.Loop.Tap(milkshake.Loop.Top!.All().OfType<TrayChoice>().Last());
        // No time passes after the tap, so the name has to be spoken at once.
        Assert.Contains(Voices.Banana, heard);
        Assert.Equal(1, milkshake.App.Backstage.Stored.Ints.Get("r", 0));
    }

    [Fact]
    public void Two_quick_taps_bring_these_two_things_and_nothing_else()
    {
        var pancake = new Rehearsal("CheesePancake");
        var child = new MachineChild(pancake.Loop);
        // Requires a place within the height of the screen, as a choice may exist before its tray
        // has come in.
        Thing? Offered(Picture picture) =>
            pancake.Loop.Top!.All().OfType<TrayChoice>().FirstOrDefault(choice => choice.Name == picture.Name && choice.IsShown && MathF.Abs(choice.Place.Y) < 540);
        Assert.Null(child.PlayUntil(() => Offered(Pantry.HoneyDrizzle) is not null));
        pancake.Wait(1);
        var before = Served();
        pancake.Loop.Tap(Offered(Pantry.HoneyDrizzle)!);
        // Short enough that the first thing is still moving when the second is tapped.
        pancake.Wait(0.3f);
        pancake.Loop.Tap(Offered(Sweets.CreamSwirlPink)!);
        pancake.Wait(2);

        // What was on the dish before is left out. The names are sorted, so it doesn't matter
        // which lands first, and the expected ones have to stand in alphabetical order.
        Assert.Equal([Pantry.HoneyDrizzle.Name, Sweets.CreamSwirlPink.Name], Served().Except(before).Order());
        Assert.DoesNotContain(pancake.Loop.Top!.All(), static thing => thing is Bit);

        string[] Served() => [.. ((Game)pancake.Loop.Top!).Dish.Children.OfType<Layer>().Where(static layer => layer.IsVisible).Select(static layer => layer.Name)];
    }

    [Fact]
    public void What_waits_beside_the_screen_takes_no_touch_from_an_open_shelf()
    {
        var croissants = new Rehearsal("Croissants");
        croissants.SkipTo(5);
        croissants.Wait(3);
        var top = croissants.Loop.Top!;
        // Each choice must be the topmost thing at its own place; anything waiting in front of it
        // would take the touch.
        Assert.All(top.All().OfType<Tabs>().Single().Opened!.Tray.Choices, choice => Assert.Same(choice, top.TopmostAt(choice.Place)));
    }

    [Fact]
    public void A_shelf_stays_while_a_mouse_is_on_its_way_to_another_lipstick()
    {
        var bonbon = new Rehearsal("BonBon");
        bonbon.SkipTo(4);
        bonbon.Wait(3);
        var tabs = bonbon.Loop.Top!.All().OfType<Tabs>().Single(static tabs => tabs.Opened is not null);
        var (lipsticks, pointer) = (tabs.Opened!, bonbon.Loop.Pointer);
        bonbon.Loop.Tap(lipsticks.Tray.Choices[1]);
        // A hundred steps of 0.03 s make 3 s in which the mouse moves by one unit at a time. The
        // shelf stays open, though 2 s of rest are enough to shut it afterwards, so it is the
        // movement that holds it.
        for (var way = 0; way < 100; way++)
        {
            pointer.Move(lipsticks.Tray.Choices[1].Place + new Vector2(way, 0));
            bonbon.Wait(0.03f);
        }
        Assert.Same(lipsticks, tabs.Opened);
        bonbon.Wait(2);
        Assert.NotSame(lipsticks, tabs.Opened);
    }

    [Fact]
    public void Where_kinds_come_in_turn_the_next_waits_for_the_tick_and_the_tick_for_all_before()
    {
        var cupcake = new Rehearsal("3-CupcakeMaking");
        cupcake.SkipTo(4);
        cupcake.Wait(3);
        var tabs = cupcake.Loop.Top!.All().OfType<Tabs>().Single();
        var (icing, cream) = (tabs.Children.OfType<Tab>().First(), tabs.Children.OfType<Tab>().ElementAt(1));
        Choose(icing);
        cupcake.Loop.Tap(Tick()!);
        cupcake.Wait(1);
        Choose(cream);
        // The cream is still used, but a kind before it no longer is, and that alone has to take
        // the tick away.
        icing.IsUsed = false;                        // as if it was taken off
        cupcake.Wait(1);
        Assert.Null(Tick());
        Choose(icing);
        Assert.NotNull(Tick());

        void Choose(Tab kind)
        {
            // An open tab isn't tapped again, since a second tap might mean something else than
            // opening it.
            if (tabs.Opened != kind) cupcake.Loop.Tap(kind);
            cupcake.Wait(1);
            Assert.Same(kind, tabs.Opened);
            cupcake.Loop.Tap(tabs.Opened!.Tray.Choices[0]);
            cupcake.Wait(3);
            // Choosing from the tray is only half of it; the tap on the cupcake puts the choice to
            // use.
            cupcake.Loop.Tap(((CupcakeGame)cupcake.Loop.Top!).Chosen);
            cupcake.Wait(6);
        }
        Thing? Tick() => cupcake.Loop.Top!.All().FirstOrDefault(static thing => thing.Name == Interface.ButtonYes.Name && thing.IsShown);
    }

    [Fact]
    public void A_frog_shuts_his_mouth_when_something_of_a_kind_was_chosen_and_opens_it_for_the_next_when_he_is_asked()
    {
        var juice = new Rehearsal("Juice");
        juice.SkipTo(3);
        juice.Wait(3);
        var game = (Game)juice.Loop.Top!;
        for (var kind = 0; kind < 4; kind++)
        {
            // A tug opens a shut mouth. With nothing chosen the next tug changes nothing; once
            // something is chosen it shuts the mouth, so each round begins with a shut one.
            Assert.Null(Open());
            Tug();
            var choices = Open()!.Choices;
            Tug();
            Assert.Same(choices, Open()?.Choices);           // nothing was chosen yet
            juice.Loop.Tap(choices[0]);
            juice.Wait(3);
            Tug();
        }
        Assert.True(game.Find(Interface.ButtonNext.Name).IsShown);

        // A tray shrunk to half its size or less counts as shut, even if it is still shown. Two
        // open ones at once would make this throw.
        Tray? Open() => game.All().OfType<Tray>().SingleOrDefault(static tray => tray.IsShown && tray.Scale.X > 0.5f);
        void Tug()
        {
            juice.Loop.Tap(game.Find(Interface.Heart.Name));
            juice.Wait(1);
        }
    }
}
