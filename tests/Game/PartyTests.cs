/*
 * Tries the party at the end of a game, where the child and its friends eat what was made. PartyOf
 * plays a scene until the closing voice is heard and hands over the rehearsal and the game; all
 * but the test of a slow touch begin with it. From there the tests tap, carry or only wait. They
 * learn what happened from the Win sound, which tells that the food is cleared, and from faces
 * whose name contains "chew". Both pass quickly, so they are caught in flags and sets while time
 * goes on.
 */
using System.Numerics;
using Pipkin.Art;
using Pipkin.Kit;
using Pipkin.Sounds;
namespace Pipkin.Tests;

public sealed class PartyTests
{
    /// <summary>Beside plates and glasses those are papers, sauces, and whoever has a face. Then comes the last joke.</summary>
    [Theory, MemberData(nameof(CatalogueTests.Games), MemberType = typeof(CatalogueTests))]
    public void Friends_leave_only_what_nobody_eats(string scene)
    {
        // A limit for the loop: if forty bites do not bring the Win sound, left stays null and the
        // test fails.
        const int bites = 40;
        var (rehearsal, game) = PartyOf(scene);
        var treat = game.Treat ?? game.Dish;
        string? left = null;
        // The remains are listed while the sound is being reported, before the scene goes on and
        // can bring something new. Only the first Win counts.
        rehearsal.Loop.Mixer.Heard += sound => { if (sound == Effects.Win) left ??= Left(); };
        for (var bite = 0; bite < bites && left is null; bite++)
        {
            // Six spots in turn: x goes left, middle, right while y changes between the middle and
            // 0.4 of the extent. Bite 0 is at (-0.6, 0), bite 1 at (0, 0.4), bite 5 at (0.6, 0.4).
            rehearsal.Loop.Pointer.Press(treat.ToScene(treat.Extent * new Vector2(0.6f * (bite % 3 - 1), 0.4f * (bite % 2))));
            rehearsal.Loop.Pointer.Release();
            rehearsal.Wait(0.8f);
        }
        rehearsal.Wait(2);
        Assert.NotNull(left);
        // An empty plate passes at once; anything else is compared with the known remains.
        if (left.Length > 0) Sample.AssertKnown($"{scene}: {left}", "plates.txt");

        string Left()
        {
            // Points 20 apart, from -600 to 600 across and -440 to 440 upwards, 2745 in all.
            Vector2[] grid = [.. from x in Enumerable.Range(-30, 61) from y in Enumerable.Range(-22, 45) select 20 * new Vector2(x, y)];
            foreach (var part in treat.All()) part.LetsPressesThrough = false;         // what lies there is seen, whatever a finger means
            // An image is left over if it can be seen and covers at least one point of the grid,
            // so a bitten picture counts only by what remains of it. Names are made distinct and
            // sorted to give the same text whatever the order of the parts.
            var names = treat.All().OfType<Image>().Where(part => part.Opacity > 0 && Array.Exists(grid, place => part.Covers(place)))
                .Select(static part => part.Name).Where(static name => !Array.Exists(["vessels/", "interface/", "characters/"], name.StartsWith));
            return string.Join(' ', names.Distinct().Order(StringComparer.Ordinal));
        }
    }

    /// <summary>A hand shows how to eat it, and takes no more than a bite.</summary>
    [Theory, InlineData("Fruit_VegMerge"), InlineData("TileMatch"), InlineData("Tacos")]
    public void What_the_child_has_made_waits_for_it(string scene)
    {
        var (rehearsal, _) = PartyOf(scene);
        var isCleared = false;
        rehearsal.Loop.Mixer.Heard += sound => isCleared |= sound == Effects.Win;
        // Nobody touches anything in this time, so a Win could only come from the game eating by
        // itself.
        rehearsal.Wait(15);
        Assert.False(isCleared);
    }

    [Fact]
    public void It_lasts_as_long_as_the_child_plays_and_what_it_touches_is_eaten()
    {
        var (rehearsal, game) = PartyOf("Turkey");
        var loop = rehearsal.Loop;
        var place = game.Dish.ToScene(0, 250);
        // Just one heap may cover the spot, so that the check after the touches is about the same
        // heap.
        var turkey = game.Dish.All().OfType<Bites>().Single(heap => heap.Covers(place));
        for (var touch = 0; touch < 4; touch++)
        {
            loop.Pointer.Press(place);
            loop.Pointer.Release();
            rehearsal.Wait(2);
            Assert.True(game.IsOpen);
        }
        Assert.False(turkey.Covers(place));
        var tomato = game.Dish.Find(Vegetables.TomatoHalf.Name);
        loop.Tap(tomato);
        rehearsal.Wait(3);
        Assert.False(tomato.IsShown);
        // A long time without a touch must not close the party; the button below does.
        rehearsal.Wait(24);
        Assert.True(game.IsOpen);
        loop.Tap(game.All().First(static thing => thing.IsShown && thing.Name == Interface.ButtonNext.Name));
        rehearsal.Wait(1);
        Assert.False(game.IsOpen);
    }

    [Fact]
    public void One_round_of_the_finger_eats_a_whole_breakfast()
    {
        const int steps = 60;
        var (rehearsal, game) = PartyOf("Breakfast");
        var (pointer, isCleared) = (rehearsal.Loop.Pointer, false);
        rehearsal.Loop.Mixer.Heard += sound => isCleared |= sound == Effects.Win;
        rehearsal.Wait(1);
        pointer.Press(game.Dish.ToScene(0, 220));
        // Goes on to step 78, almost a third of a turn past the full round, so that the place
        // where it began is passed again.
        for (var step = 0; step <= 1.3f * steps; step++)
        {
            // Sine goes to x and cosine to y, so the round starts at the top, where the finger was
            // pressed, and goes clockwise: step 15 is at (220, 0).
            var (sine, cosine) = MathF.SinCos(step * MathF.Tau / steps);
            pointer.Move(game.Dish.ToScene(220 * sine, 220 * cosine));
            rehearsal.Wait(0.05f);
        }
        // The finger is not lifted before this wait.
        rehearsal.Wait(7);                           // it may still rest there
        Assert.True(isCleared);
    }

    [Fact]
    public void Two_quick_bites_are_not_the_end_of_a_heap()
    {
        var (rehearsal, game) = PartyOf("Samosa");
        var whole = Left();
        for (var touch = 0; touch < 2; touch++)
        {
            rehearsal.Loop.Tap(game.Dish.All().OfType<Bites>().First(static food => food.IsShown));
            rehearsal.Wait(0.8f);
        }
        // Two bites may take half of the pieces at most; with nine, four must be left.
        Assert.InRange(Left(), whole / 2, whole);
        // Without this the test would also pass if the taps did nothing.
        Assert.Contains(Heap(), static food => food.IsBegun);

        IEnumerable<Bites> Heap() => game.Dish.All().OfType<Bites>();
        int Left() => Heap().Count(static food => food.IsShown);
    }

    [Fact]
    public void After_the_last_joke_friends_bite_into_something_larger_and_then_into_one_more()
    {
        var (rehearsal, game) = PartyOf("IceCreamShop");
        List<Image> served = [];
        for (var touch = 0; touch < 120 && served.Count < 2; touch++)
        {
            // The last in the scene's order is taken, so a new iceberg is preferred to an older
            // one that is still there.
            var berg = game.All().OfType<Image>().LastOrDefault(static thing => thing.Picture == Games.Shops.IceCreamShop.Pictures.Iceberg);
            if (berg is not null && !served.Contains(berg)) served.Add(berg);
            // Taps the treat until the first iceberg comes, then the iceberg. The loop ends as
            // soon as a second one is seen, and by then the first must be gone.
            rehearsal.Loop.Tap(berg ?? game.Treat!);
            rehearsal.Wait(0.8f);
        }
        Assert.Equal(2, served.Count);
        Assert.True(served[0].IsGone);
    }

    [Fact]
    public void Who_has_begun_to_feed_them_sees_how_it_ends()
    {
        var (rehearsal, game) = PartyOf("Turkey");
        var isCleared = false;
        rehearsal.Loop.Mixer.Heard += sound => isCleared |= sound == Effects.Win;
        // The only touch in this test: the friends must finish the rest by themselves.
        rehearsal.Loop.Tap(game.Dish.Find(Sweets.Cherries.Name));
        rehearsal.Wait(60);
        Assert.True(isCleared);
        Assert.True(game.IsOpen);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_leaves_early_still_sees_the_last_joke_unless_it_is_in_a_hurry(bool isInAHurry)
    {
        var (rehearsal, game) = PartyOf("Turkey");
        var isCleared = false;
        rehearsal.Loop.Mixer.Heard += sound => isCleared |= sound == Effects.Win;
        rehearsal.Wait(2);
        rehearsal.Loop.Tap(game.Find(Interface.ButtonNext.Name));
        rehearsal.Wait(0.5f);
        // The button alone does not close the party at once; it stays for the joke.
        Assert.True(game.IsOpen);
        // A second tap while it is ending means hurry: the party must close within 0.2, without
        // the Win sound.
        if (isInAHurry) rehearsal.Loop.Tap(game.Guest);
        rehearsal.Wait(isInAHurry ? 0.2f : 8);
        Assert.False(game.IsOpen);
        Assert.Equal(!isInAHurry, isCleared);
    }

    [Fact]
    public void Who_is_touched_gets_a_bite()
    {
        var (rehearsal, game) = PartyOf("Turkey");
        var isFed = false;
        rehearsal.Loop.Tap(game.Guest);
        for (var time = 0; time < 30; time++)
        {
            rehearsal.Wait(0.1f);
            // Chewing is a passing face, so it is looked for every 0.1 over three seconds.
            isFed |= game.Guest.Face.Name.Contains("chew");
        }
        Assert.True(isFed);
    }

    [Fact]
    public void What_a_touch_sets_off_may_take_its_time()
    {
        var rehearsal = new Rehearsal("Omelette");
        var (pipkin, isDone) = (((Kit.Game)rehearsal.Loop.Top!).Pipkin, false);
        // The answer waits inside the script for 0.2, so it is done only if the scene's time
        // carries it on after the tap has returned.
        pipkin.WhenTouched = () => Script.Alongside(Answer());
        rehearsal.Wait(1);
        rehearsal.Loop.Tap(pipkin);
        rehearsal.Wait(0.5f);
        Assert.True(isDone);

        async Task Answer()
        {
            await Script.After(0.2f);
            isDone = true;
        }
    }

    [Fact]
    public void What_the_last_joke_brings_to_eat_never_runs_dry()
    {
        const int times = 30;
        var (rehearsal, game) = PartyOf("FrenchFries");
        var (isTold, isFed) = (false, false);
        rehearsal.Loop.Mixer.Heard += sound => isTold |= sound == Effects.Win;
        for (var time = 0; !isTold && time < times; time++) Touch();
        rehearsal.Wait(2);
        // Bites from before the joke must not count, so the flag is cleared once it is told.
        isFed = false;
        for (var time = 0; time < 3; time++) Touch();
        Assert.True(isTold);
        Assert.True(isFed);
        Assert.Contains(game.AllVisible(), static part => part.Name == Mains.FrenchFries.Name);

        void Touch()
        {
            rehearsal.Loop.Tap(game.Dish);
            // Watches for 1.2 seconds after the tap, which also spaces the touches.
            for (var moment = 0; moment < 12; moment++)
            {
                rehearsal.Wait(0.1f);
                isFed |= game.All().OfType<Character>().Any(static friend => friend.IsShown && friend.Face.Name.Contains("chew"));
            }
        }
    }

    [Fact]
    public void In_a_crowd_everybody_gets_some_wherever_the_child_taps()
    {
        var (rehearsal, game) = PartyOf("Jelly");
        HashSet<Character> fed = [];
        for (var time = 0; time < 200; time++)
        {
            // A tap every 1.2 seconds, 17 in all, at the same treat. Who gets the bite is left to
            // the game, and all eight must have chewed by the end.
            if (time % 12 == 0) rehearsal.Loop.Tap(game.Treat!);
            rehearsal.Wait(0.1f);
            fed.UnionWith(game.All().OfType<Character>().Where(static friend => friend.IsShown && friend.Face.Name.Contains("chew")));
        }
        Assert.Equal(8, fed.Count);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Whomever_the_child_means_wears_the_lipstick_that_it_touches(int friend)
    {
        var (rehearsal, game) = PartyOf("11_LipstickDIYMaking");
        var model = new[] { game.Pipkin, game.Guest }[friend];
        var lipsticks = game.Treat!.Children.Where(static part => part.Name == Street.Lipstick.Name).ToArray();
        // The lipsticks are used one after the other on the same friend. Single demands that just
        // one kiss is shown each time, so the second colour has to replace the first.
        var worn = Array.ConvertAll(lipsticks, lipstick =>
        {
            rehearsal.Loop.Carry(lipstick, model.Place);
            rehearsal.Loop.Pointer.Release();
            rehearsal.Wait(0.8f);
            return model.Children.OfType<Image>().Single(static part => part.IsShown && part.Name.EndsWith("kiss", StringComparison.Ordinal)).Picture;
        });
        Assert.Equal(2, worn.Distinct().Count());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void What_is_brought_to_somebody_is_for_him(int friend)
    {
        var (rehearsal, game) = PartyOf("PokeBowl");
        var eater = new[] { game.Pipkin, game.Guest }[friend];
        // Carry leaves the finger down, so the food can be checked in the hand before it is let
        // go.
        rehearsal.Loop.Carry(game.Treat!.All().OfType<Bit>().First(static food => food.IsShown), eater.Place);
        rehearsal.Wait(0.5f);
        Assert.Contains(game.All(), thing => thing.IsOnTop && thing.Place == rehearsal.Loop.Pointer.Place);       // it hangs from the finger
        rehearsal.Loop.Pointer.Release();
        HashSet<Character> fed = [];
        for (var time = 0; time < 25; time++)
        {
            rehearsal.Wait(0.1f);
            fed.UnionWith(game.All().OfType<Character>().Where(static friend => friend.IsShown && friend.Face.Name.Contains("chew")));
        }
        // Nobody but the one it was brought to may have chewed in these 2.5 seconds.
        Assert.Equal([eater], fed);
    }

    static (Rehearsal, Game) PartyOf(string scene)
    {
        var rehearsal = new Rehearsal(scene);
        var hasBegun = false;
        // Listens before the play begins, or the voice that ends it could be missed.
        rehearsal.Loop.Mixer.Heard += sound => hasBegun |= sound == Voices.YouDidIt;
        Assert.Null(new MachineChild(rehearsal.Loop).PlayUntil(() => hasBegun));
        rehearsal.Wait(1.5f);
        return (rehearsal, (Game)rehearsal.Loop.Top!);
    }
}
