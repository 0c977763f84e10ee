/*
 * Runs short scripts in a Lab scene and checks what they leave behind. Lab.Open takes one script
 * for each stage and gives back the loop and the scene; the test then plays the child and lets
 * time pass through the loop. Scripts put words into Notes, and Told joins them in order, so one
 * string tells what happened and in which order. Where the hint hand is tested, loop.Hints is set
 * after the opening, and more Children than were counted before mean that the hand is there.
 */
using Pipkin.Sounds;
using static Pipkin.Engine.Script;
namespace Pipkin.Tests;

/// <summary>How the scripts of a stage begin, wait and end.</summary>
public sealed class ScriptTests
{
    [Fact]
    public void Each_tap_is_answered_before_the_next_is_read()
    {
        var (loop, lab) = Lab.Open(
            async lab => { await lab.Button.Pressed(); lab.Notes.Add("1"); await lab.Button.Pressed(); lab.Notes.Add("2"); },
            async lab => { lab.Notes.Add("next"); await lab.Other.Pressed(); });
        // The third tap meets the second stage, which waits for Other, so it must leave no note.
        for (var i = 0; i < 3; i++) loop.Tap(lab.Button);
        Assert.Equal("1 2 next", lab.Told);
    }

    /// <summary>
    /// The second tap comes about 0.1 seconds into the pause. With a pause of 0.3 it is some 0.2
    /// seconds old when the script asks again, and still counts; with a pause of 1 it is 0.9
    /// seconds old and is forgotten. A tap on the bowl doesn't answer for the button.
    /// </summary>
    [Theory]
    [InlineData("Button", 0.3f, 2)]
    [InlineData("Button", 1, 1)]
    [InlineData("Bowl", 0.3f, 1)]
    public void Who_taps_faster_than_the_game_can_follow_needn_t_wait(string then, float pause, int taps)
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            for (var i = 0; i < 2; i++)
            {
                await lab.Button.Pressed();
                lab.Notes.Add("1");
                await After(pause);
            }
        });
        loop.Tap(lab.Button);
        loop.Wait(0.1f);
        loop.Tap(lab.Find(then));
        // Outlasts the longest pause, so the script has asked a second time before the notes are
        // counted.
        loop.Wait(1.5f);
        Assert.Equal(taps, lab.Notes.Count);
    }

    [Fact]
    public void The_end_of_a_stage_unwinds_its_scripts_before_the_next_begins()
    {
        var (loop, lab) = Lab.Open(
            async lab =>
            {
                Alongside(Tidy(lab));
                Allow(lab.Other.Pressed(), () => { });
                await lab.Button.Pressed();
            },
            async lab => { lab.Notes.Add("next"); await lab.Egg.Pressed(); });
        loop.Tap(lab.Button);
        // The 1 is the second stage's own wait for the egg: neither the offer of Other nor the 99
        // seconds of Tidy may still be counted.
        Assert.Equal(("tidy next", 1), (lab.Told, loop.Waiting));

        static async Task Tidy(Lab lab)
        {
            // The wait is broken off from outside, so the note after it is skipped and only the
            // finally block runs.
            try { await After(99); lab.Notes.Add("WRONG"); }
            finally { lab.Notes.Add("tidy"); }
        }
    }

    /// <summary>
    /// Each case throws from another place: a script alongside, the handler of an offer, the
    /// stage's own script, a condition, or a callback during a hold. Nobody presses the egg, so
    /// "next" can only be noted if the error itself ended the first stage.
    /// </summary>
    [Theory]
    [InlineData("alongside")]
    [InlineData("handler")]
    [InlineData("script")]
    [InlineData("condition")]
    [InlineData("listener")]
    public void An_error_is_reported_with_its_stage_and_the_game_goes_on(string where)
    {
        var (loop, lab) = Lab.Open(
            async lab =>
            {
                if (where == "alongside") Alongside(Bad());
                if (where == "handler") Allow(lab.Button.Pressed(), () => Bad());
                if (where == "script") await Bad();
                if (where == "condition") await Until(() => throw new InvalidDataException(where));
                if (where == "listener") Allow(lab.Button.HeldFor(1, doing: _ => Alongside(Bad())), () => { });
                await lab.Egg.Pressed();
            },
            async lab => { lab.Notes.Add("next"); await lab.Egg.Pressed(); });
        // The button stays pressed, since the listener case needs a hold under way; the 0.5
        // seconds also cover the 0.1 that Bad waits before it throws.
        loop.Pointer.Press(lab.Button.Place);
        loop.Wait(0.5f);
        Assert.Equal("next", lab.Told);
        // The message of the exception comes last, after the text that the loop puts before it,
        // and one mistake gives one report.
        Assert.EndsWith($": {where}", Assert.Single(loop.Errors).Message);

        async Task Bad() { await After(0.1f); throw new InvalidDataException(where); }
    }

    /// <summary>
    /// Two ways to get stuck: going round without ever really waiting, because the condition is
    /// true at once, and a handler that closes the offers, which would wait for the handlers under
    /// way and so for itself.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_script_that_could_wait_for_ever_is_an_error(bool isRound)
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            while (isRound) await Until(() => true);
            Allow(lab.Button.Pressed(), () => CloseOffers());
            await lab.Egg.Pressed();
        });
        loop.Tap(lab.Button);
        loop.Frame(0.01f);
        Assert.Single(loop.Errors);
    }

    /// <summary>
    /// Only the first case is an error: a second slide takes the egg from Pull, which is still
    /// awaiting the first. The child may carry the egg off, a shake may go on beside a slide, a
    /// slide that nobody awaits may be replaced, and a removed egg ends the matter quietly.
    /// </summary>
    [Theory]
    [InlineData("script", "Two scripts change the Position of Egg on Lab at once, and one of them waits for it.")]
    [InlineData("child")]
    [InlineData("wag")]
    [InlineData("unawaited")]
    [InlineData("gone")]
    public void Two_scripts_that_pull_at_one_thing_are_reported(string by, string? error = null)
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            if (by == "unawaited") lab.Egg.SlideTo(0, 1);
            else Alongside(Pull(lab.Egg));
            Alongside(by == "wag" ? lab.Egg.Shake() : lab.Egg.FadeTo(0.5f));
            await After(0.1f);
            if (by is "script" or "unawaited") lab.Egg.SlideTo(100);
            if (by == "gone") lab.Egg.Remove();
            await lab.Egg.DroppedOn(lab.Bowl);
        });
        loop.Wait(0.2f);
        if (by == "child") loop.Carry(lab.Egg, default);
        loop.Wait(1);
        // Without errors the whole chain gives null, which is what the cases without a text
        // expect; more than one error makes SingleOrDefault throw.
        Assert.Equal(error, loop.Errors.SingleOrDefault()?.InnerException?.Message);

        static async Task Pull(Thing thing) => await thing.SlideTo(0, 1);
    }

    /// <summary>
    /// The tap on Other brings the script to CloseOffers while the handler still has about a second
    /// to go, so "poured" before "closed" shows the wait. The bowl was offered with Leaves and
    /// answers even after the closing.
    /// </summary>
    [Fact]
    public void Closing_the_offers_waits_for_the_handlers_under_way_and_leaves_the_way_out_open()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            Allow(lab.Button.Pressed(), async () => { await After(1); lab.Notes.Add("poured"); });
            Allow(lab.Bowl.Pressed().Leaves(), () => lab.Notes.Add("left"));
            await lab.Other.Pressed();
            await CloseOffers();
            lab.Notes.Add("closed");
            await lab.Egg.Pressed();
        });
        loop.Tap(lab.Button);
        loop.Tap(lab.Other);
        loop.Wait(1.1f);
        loop.Tap(lab.Button);
        loop.Tap(lab.Bowl);
        Assert.Equal("poured closed left", lab.Told);
    }

    [Fact]
    public void Any_ends_with_the_first_answer()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            // Any gives back the thing that answered, so the name tells which of the two came
            // first.
            lab.Notes.Add((await Any(lab.Egg.DroppedOn(lab.Bowl), lab.Button.Pressed())).Name);
        });
        loop.Tap(lab.Button);
        Assert.Equal("Button", lab.Told);
    }

    /// <summary>
    /// Both things are dropped 0.3 seconds apart and each keeps its handler busy for 1 second. Side
    /// by side, the second ends at 0.3 + 1 = 1.3; in turn, it begins when the first ends and is
    /// done at 2.
    /// </summary>
    [Theory]
    [InlineData(false, 1.3f)]
    [InlineData(true, 2)]
    public void The_next_one_may_be_taken_while_the_last_one_is_busy(bool inTurn, float seconds)
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            await Each([lab.Egg, lab.Toy], left => OneOf(left).DroppedOn(lab.Bowl), async thing =>
            {
                await After(1);
                lab.Notes.Add(thing.Name.ToLower());
            }, inTurn);
            lab.Notes.Add("all");
            await lab.Button.Pressed();
        });
        foreach (var thing in (Thing[])[lab.Egg, lab.Toy])
        {
            loop.Carry(thing, lab.Bowl.Place);
            // The name as it is written marks the drop, the lower-case one the end of the handler;
            // both drops are thus seen to come before either end.
            lab.Notes.Add(thing.Name);
            loop.Pointer.Release();
            loop.Wait(0.3f);
        }
        // The loop above has used 0.6 seconds, so this stops 0.15 before the expected end: for 1.3
        // it waits 0.55 and stands at 1.15. The next wait goes 0.15 beyond the end.
        loop.Wait(seconds - 0.6f - 0.15f);
        Assert.DoesNotContain("all", lab.Notes);
        loop.Wait(0.3f);
        Assert.Equal("Egg Toy egg toy all", lab.Told);
    }

    [Fact]
    public void The_hint_hand_passes_over_what_is_out_of_sight()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            // The egg is offered first but lies beyond the left edge, so the hand has to go to the
            // button, the next in line. The script's own wait gives it nothing to point at.
            lab.Egg.Position = new(-2000, 0);
            foreach (var thing in (Thing[])[lab.Egg, lab.Button, lab.Other]) Allow(thing.Pressed(), () => { });
            await Until(() => false);
        });
        loop.Hints = new(new Box("Hand"));
        loop.Wait(5);
        Assert.InRange(Vector2.Distance(lab.Children[^1].Place, lab.Button.Place), 0, 60);
    }

    [Fact]
    public void The_hint_hand_points_at_the_good_move_from_within_the_screen_and_comes_less_and_less()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            // Close to the lower right corner, where a hand placed without regard to the edges
            // could end up outside the screen.
            lab.Other.Position = new(900, -480);
            await OneOf([lab.Button, lab.Other], goodMove: lab.Other).Pressed();
        });
        loop.Hints = new(new Box("Hand"));
        var things = lab.Children.Count;
        List<int> comes = [];
        for (var second = 1; second <= 60; second++)
        {
            // Counts only the seconds in which the hand newly appears, so a visit of several
            // seconds is one entry. Comings at 4, 12 and 27, for example, would have gaps of 8 and
            // 15 and satisfy the last check.
            var wasThere = lab.Children.Count > things;
            loop.Wait(1);
            if (wasThere || lab.Children.Count == things) continue;
            comes.Add(second);
            var hand = lab.Children[^1].Children[^1].Children[^1];
            Assert.InRange(Vector2.Distance(hand.Place, lab.Other.Place), 60, 250);
            Assert.True(hand.Place is { X: < 900, Y: > -500 });
        }
        Assert.Equal(4, comes.Count);
        Assert.InRange(comes[0], 3, 4);
        Assert.True(comes[2] - comes[1] > comes[1] - comes[0]);
    }

    /// <summary>
    /// The hand would otherwise lead to the button, which the script awaits. ShownFirst puts Other
    /// before it for as long as its condition holds; the condition is asked again later, so
    /// changing isWanted is enough to send the hand to the button.
    /// </summary>
    [Fact]
    public void The_hint_hand_shows_what_else_there_is_before_the_way_on()
    {
        var isWanted = true;
        var (loop, lab) = Lab.Open(async lab =>
        {
            Allow(lab.Other.Pressed().ShownFirst(() => isWanted), static () => { });
            await lab.Button.Pressed();
        });
        loop.Hints = new(new Box("Hand"));
        lab.Other.Position = new(-600, 0);
        loop.Wait(3);
        Assert.InRange(Vector2.Distance(lab.Children[^1].Place, lab.Other.Place), 0, 60);
        isWanted = false;
        loop.Wait(12);
        Assert.InRange(Vector2.Distance(lab.Children[^1].Place, lab.Button.Place), 0, 60);
    }

    /// <summary>
    /// A hand that nobody provokes takes 3 to 4 seconds to come; after the toy was carried to the
    /// bowl in vain, it must be there within 1.5 seconds of the end of the watching time.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void The_hint_hand_comes_soon_to_a_child_who_tried_something_else_and_goes_again(float watching)
    {
        var (loop, lab) = Lab.Open(async lab => await lab.Button.Pressed());
        loop.Hints = new(new Box("Hand"));
        loop.Wait(0.1f);
        loop.Hints.Wait(watching);
        var things = lab.Children.Count;
        loop.Carry(lab.Toy, lab.Bowl.Place);
        loop.Pointer.Release();
        loop.Wait(watching + 1.5f);
        Assert.True(lab.Children.Count > things);
        // Gives the hand up to 8 seconds to leave, and stops as soon as it has.
        for (var second = 0; second < 8 && lab.Children.Count > things; second++) loop.Wait(1);
        Assert.Equal(things, lab.Children.Count);
    }

    [Theory]
    [InlineData("Bowl", 0.1f, true)]
    [InlineData("Toy", 0.1f, true)]
    [InlineData("Toy", 1, false)]
    public void The_hint_hand_comes_to_a_child_who_taps_and_taps_but_not_to_one_who_holds_something(string thing, float held, bool comes)
    {
        var (loop, lab) = Lab.Open(async lab => await lab.Button.Pressed());
        loop.Hints = new(new Box("Hand"));
        var things = lab.Children.Count;
        var wasThere = false;
        // Short taps take 0.3 seconds a round, which makes 17 of them; holding takes 1.2, which
        // makes 5. The hand is looked for just before each release, so the last case shows that it
        // keeps away during a hold.
        for (var time = 0f; time < 5; time += held + 0.2f)
        {
            loop.Pointer.Press(lab.Find(thing).Place);
            loop.Wait(held);
            wasThere |= lab.Children.Count > things;
            loop.Pointer.Release();
            loop.Wait(0.2f);
        }
        Assert.Equal(comes, wasThere);
    }

    /// <summary>
    /// The handler is busy for 9 of the 11 seconds. The offer is then open again, but its words
    /// must not be repeated.
    /// </summary>
    [Fact]
    public void What_is_open_beside_the_script_is_named_at_once_and_only_the_first_time()
    {
        List<Sound> heard = [];
        var (loop, lab) = Lab.Open(async lab => { Allow(lab.Button.Pressed().Saying(Voices.PressIt), () => After(9)); await Until(() => false); });
        loop.Hints = new(new Box("Hand"));
        loop.Mixer.Heard += heard.Add;
        loop.Wait(0.5f);
        Assert.Equal([Voices.PressIt], heard);
        loop.Tap(lab.Button);
        loop.Wait(11);
        Assert.Single(heard);
    }

    /// <summary>
    /// After the line at 34 the next would be due at 46, 12 seconds on. The touch from 39 to 40
    /// starts the count anew, so it comes at 50, 10 seconds after the release, and the one after
    /// that at 62. The two wordings take turns throughout.
    /// </summary>
    [Fact]
    public void Who_touches_nothing_hears_again_and_again_what_to_do_in_other_words_each_time()
    {
        List<(float Time, Sound Words)> heard = [];
        var (loop, lab) = Lab.Open(async lab => await lab.Button.Pressed().Saying(Voices.PressIt));
        loop.Hints = new(new Box("Hand"), static words => [words, Voices.TurnItOn]);
        loop.Mixer.Heard += words => heard.Add((MathF.Round(lab.Clock.Now), words));
        loop.Wait(39);
        loop.Pointer.Press(lab.Toy.Place);
        loop.Wait(1);
        loop.Pointer.Release();
        loop.Wait(30);
        Assert.Equal([0, 10, 22, 34, 50, 62], heard.Select(static line => line.Time));
        Assert.Equal([Voices.PressIt, Voices.TurnItOn, Voices.PressIt, Voices.TurnItOn, Voices.PressIt, Voices.TurnItOn], heard.Select(static line => line.Words));
    }

    /// <summary>
    /// The handler runs for 10 seconds. At 9 the hand must still be away, though it would long have
    /// come to an idle child; at 15 it must be there.
    /// </summary>
    [Fact]
    public void The_hint_hand_stays_away_while_the_child_watches_what_it_chose()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            Allow(lab.Button.Pressed(), async () => await After(10));
            Allow(lab.Other.Pressed(), () => { });
            await Until(() => false);
        });
        loop.Hints = new(new Box("Hand"));
        var things = lab.Children.Count;
        loop.Tap(lab.Button);
        loop.Wait(9);
        Assert.Equal(things, lab.Children.Count);
        loop.Wait(6);
        Assert.True(lab.Children.Count > things);
    }

    [Fact]
    public void Leaving_for_another_scene_ends_all_that_was_open()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            try { await lab.Egg.Pressed(); }
            finally { lab.Notes.Add("left"); }
        });
        // Puts a second scene on top, so that GoTo has two to end; the single scene left is the
        // new one.
        loop.Open(new Practice());
        loop.GoTo(() => new Practice());
        Assert.Equal(("left", false, 1), (lab.Told, lab.IsOpen, loop.Scenes.Count));
    }

    [Fact]
    public void A_frame_in_which_nothing_happens_allocates_nothing()
    {
        var (loop, lab) = Lab.Open(async lab => { Allow(lab.Button.Pressed(), () => { }); await lab.Egg.DroppedOn(lab.Bowl); });
        loop.Carry(lab.Egg, default);
        loop.Wait(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++) loop.Frame(1 / 60f);
        // Whole-number division gives the bytes per frame and drops the rest: 999 bytes over all
        // the frames still count as 0, 1000 as 1.
        Assert.Equal(0, (GC.GetAllocatedBytesForCurrentThread() - before) / 1000);
    }
}
