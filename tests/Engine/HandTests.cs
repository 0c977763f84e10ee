using static Pipkin.Engine.Script;
namespace Pipkin.Tests;

/// <summary>What a finger may do to things, and where they lie afterwards.</summary>
public sealed class HandTests
{
    static readonly Vector2 home = new(-400, 0);

    [Theory]
    [InlineData(1, true, true)]
    [InlineData(2, true, false)]
    [InlineData(2, false, true)]
    public void Who_taps_what_should_be_carried_means_it_too_unless_the_child_has_to_say_where(int places, bool asksWhere, bool isGiven)
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            Thing[] targets = [.. new Thing[] { lab.Bowl, lab.Toy }.Take(places)];
            if (asksWhere) await lab.Egg.DroppedOn(OneOf(targets));
            else await lab.Egg.DroppedOn(targets);
            lab.Notes.Add("given");
        });
        loop.Tap(lab.Egg);
        Assert.Equal(isGiven, lab.Notes.Contains("given"));
    }

    [Fact]
    public void A_finger_that_runs_along_keys_presses_each_of_them_however_fast()
    {
        var (loop, lab) = Lab.Open(async lab => await Each([lab.Egg, lab.Bowl], static left => OneOf(left).Played(), async key => lab.Notes.Add(key.Name)));
        loop.Pointer.Press(new(-700, 0));
        loop.Pointer.Move(new(700, 0));
        Assert.Equal("Egg Bowl", lab.Told);
    }

    [Fact]
    public void Who_touches_something_else_means_the_next_one_and_nothing_once_none_is_left()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            Allow(OneOf(lab.Children.Where(thing => thing == lab.Egg && lab.Told == "")).MeantBy(lab.Bowl), thing => lab.Notes.Add(thing.Name));
            await lab.Button.Pressed();
        });
        for (var tap = 0; tap < 2; tap++)
        {
            loop.Tap(lab.Bowl);
            loop.Wait(0.5f);
        }
        Assert.Equal("Egg", lab.Told);
    }

    [Fact]
    public void Who_sets_something_down_plays_no_keys_on_the_way_on()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            await lab.Egg.DroppedOn(lab.Bowl);
            await OneOf([lab.Other]).Played();
            lab.Notes.Add("played");
        });
        loop.Carry(lab.Egg, lab.Bowl.Place);
        loop.Pointer.Move(lab.Other.Place);
        Assert.Empty(lab.Notes);
    }

    [Fact]
    public void What_is_let_go_on_the_way_flies_home_and_can_be_caught_in_flight()
    {
        var (loop, lab) = Lab.Open(async lab => await lab.Egg.DroppedOn(lab.Bowl));
        loop.Carry(lab.Egg, new(0, 200));
        loop.Pointer.Release();
        loop.Wait(0.1f);
        loop.Carry(lab.Egg, new(-100, -200));
        loop.Pointer.Release();
        loop.Wait(1);
        Assert.Equal(home, lab.Egg.Position);
    }

    [Fact]
    public void What_is_grabbed_while_it_slides_in_belongs_where_the_slide_ends()
    {
        var (loop, lab) = Lab.Open(async lab => { _ = lab.Egg.SlideTo(100, 1); await lab.Egg.DroppedOn(lab.Bowl); });
        loop.Wait(0.2f);
        loop.Carry(lab.Egg, new(0, 200));
        loop.Pointer.Release();
        loop.Wait(1);
        Assert.Equal(new Vector2(100, 0), lab.Egg.Position);
    }

    [Fact]
    public void A_target_on_which_a_thing_already_lies_takes_it_only_after_it_was_away()
    {
        var (loop, lab) = Lab.Open(async lab => { lab.Egg.Position = new(380, 0); await lab.Egg.DroppedOn(lab.Bowl); lab.Notes.Add("in"); });
        loop.Carry(lab.Egg, new(420, 20));
        Assert.Equal("", lab.Told);
        loop.Pointer.Move(new(0, 0));
        loop.Pointer.Move(new(400, 0));
        Assert.Equal("in", lab.Told);
    }

    [Theory]
    [InlineData(400, 240, true)]
    [InlineData(400, 400, false)]
    [InlineData(600, 240, false)]
    public void What_is_let_go_above_its_target_falls_onto_it(float x, float y, bool isIn)
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Egg.DroppedOn(lab.Bowl); lab.Notes.Add("in"); });
        loop.Carry(lab.Egg, new(x, y));
        loop.Pointer.Release();
        loop.Wait(0.1f);
        Assert.Equal(isIn, lab.Notes.Contains("in"));
    }

    [Fact]
    public void What_is_laid_on_something_lies_where_it_was_let_go_and_can_be_moved_there()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            for (var i = 0; i < 2; i++) (await OneOf([lab.Egg]).LetGoOn(lab.Bowl)).PutOn(lab.Bowl);
            lab.Notes.Add("done");
        });
        loop.Carry(lab.Egg, new(400, 0));
        Assert.Equal(lab.Egg, loop.Pointer.Held);
        loop.Pointer.Move(new(370, 0));
        loop.Pointer.Release();
        Assert.Equal(370, lab.Egg.Place.X, 1f);
        loop.Carry(lab.Egg, new(430, 0));
        loop.Pointer.Release();
        Assert.Equal(("done", 430), (lab.Told, MathF.Round(lab.Egg.Place.X)));
    }

    [Fact]
    public void A_motion_that_begins_takes_a_thing_out_of_the_hand()
    {
        var (loop, lab) = Lab.Open(async lab => { _ = lab.Egg.MoveTo(-100, 0, delay: 0.3f); await lab.Egg.DroppedOn(lab.Bowl); });
        loop.Carry(lab.Egg, new(0, 200));
        loop.Wait(1.5f);
        Assert.Equal((new Vector2(-100, 0), null), (lab.Egg.Position, loop.Pointer.Held));
    }

    [Fact]
    public void A_popup_sends_home_what_is_carried_and_stops_the_time_beneath()
    {
        var (loop, lab) = Lab.Open(async lab => await lab.Egg.DroppedOn(lab.Bowl));
        loop.Carry(lab.Egg, new(0, 200));
        var now = lab.Clock.Now;
        loop.Open(new Practice());
        loop.Wait(1);
        Assert.Equal((home, now), (lab.Egg.Position, lab.Clock.Now));
    }

    [Fact]
    public void An_offer_that_is_made_again_at_once_leaves_the_thing_in_the_hand()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            for (var i = 0; i < 3; i++)
                using (Allow(lab.Egg.DroppedOn(lab.Bowl), () => { }))
                    await After(0.5f);
        });
        loop.Carry(lab.Egg, default);
        loop.Wait(0.7f);
        Assert.Same(lab.Egg, loop.Pointer.Held);
    }

    [Fact]
    public void Holding_keeps_its_progress_and_completes_once()
    {
        var (part, holds) = (0f, new List<bool>());
        var (loop, lab) = Lab.Open(async lab =>
        {
            await lab.Egg.HeldFor(2, inside: lab.Bowl, filling: done => part = done, doing: holds.Add);
            lab.Notes.Add("mixed");
            await After(9);
        });
        loop.Carry(lab.Egg, lab.Bowl.Place);
        loop.Wait(1.2f);
        loop.Pointer.Release();
        loop.Wait(1);
        Assert.InRange(part, 0.55f, 0.65f);
        loop.Carry(lab.Egg, lab.Bowl.Place);
        loop.Wait(2);
        Assert.Equal(("mixed", 1f, "True False True False"), (lab.Told, part, string.Join(" ", holds)));
    }

    [Fact]
    public void A_line_is_followed_point_by_point()
    {
        Vector2[] line = [new(-60, 0), new(60, 0), new(60, 200)];
        var (loop, lab) = Lab.Open(async lab => { await lab.Egg.Traced(lab.Bowl, line); lab.Notes.Add("cut"); });
        loop.Carry(lab.Egg, lab.Bowl.ToScene(line[2]));
        Assert.Equal("", lab.Told);
        foreach (var point in line) loop.Pointer.Move(lab.Bowl.ToScene(point));
        Assert.Equal("cut", lab.Told);
    }

    [Fact]
    public void What_was_dropped_somewhere_stays_there_while_it_is_held()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Egg.DroppedOn(lab.Bowl); await lab.Egg.HeldFor(9); });
        loop.Carry(lab.Egg, lab.Bowl.Place);
        var place = lab.Egg.Place;
        loop.Pointer.Press(place);
        loop.Wait(1);
        loop.Pointer.Release();
        loop.Wait(1);
        Assert.Equal(place, lab.Egg.Place);
    }

    [Fact]
    public void What_worked_where_it_was_dropped_still_finds_home()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            await lab.Egg.DroppedOn(lab.Bowl);
            await lab.Egg.HeldFor(1);
            await lab.Egg.MoveTo(0, 0);
            await lab.Egg.GoHome();
        });
        loop.Carry(lab.Egg, lab.Bowl.Place);
        loop.Wait(3);
        Assert.Equal(home, lab.Egg.Place);
    }

    [Fact]
    public void What_is_still_held_when_it_may_be_carried_has_a_home_too()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Egg.HeldFor(1); await lab.Egg.DroppedOn(lab.Bowl); });
        loop.Pointer.Press(lab.Egg.Place);
        loop.Wait(1.1f);
        loop.Pointer.Move(new(0, 200));
        loop.Pointer.Release();
        loop.Wait(1);
        Assert.Equal(home, lab.Egg.Position);
    }

    [Fact]
    public void What_moves_can_be_held()
    {
        var (loop, lab) = Lab.Open(async lab => { _ = lab.Egg.SlideTo(-300, 5); await lab.Egg.HeldFor(1); lab.Notes.Add("held"); });
        loop.Pointer.Press(lab.Egg.Place);
        loop.Wait(1.1f);
        Assert.Equal("held", lab.Told);
    }

    [Fact]
    public void Work_can_be_done_at_any_of_several_places()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            await Any(lab.Egg.HeldFor(1, inside: lab.Bowl), lab.Egg.HeldFor(1, inside: lab.Other));
            lab.Notes.Add("held");
            await Any(lab.Egg.RubbedOn(lab.Bowl, 50), lab.Egg.RubbedOn(lab.Button, 50));
            lab.Notes.Add("rubbed");
        });
        loop.Carry(lab.Egg, lab.Other.Place);
        loop.Wait(1.1f);
        loop.Pointer.Move(lab.Button.Place);
        Assert.Equal("held rubbed", lab.Told);
    }

    [Fact]
    public void Things_can_be_their_own_targets()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            await lab.Egg.RubbedOn(lab.Egg, 150);
            lab.Notes.Add("rubbed");
            await lab.Egg.Traced(lab.Egg, [new(-50, 0), new(50, 0)]);
            lab.Notes.Add("traced");
            Thing[] things = [lab.Egg, lab.Other];
            lab.Notes.Add((await OneOf(things).DroppedOn(OneOf(things))).Target.Name);
        });
        loop.Carry(lab.Egg, home + new Vector2(0, 200));
        Assert.Equal("", lab.Told);
        loop.Carry(lab.Egg, home + new Vector2(50, 0));
        loop.Carry(lab.Egg, home + new Vector2(-50, 0));
        loop.Pointer.Move(home + new Vector2(50, 0));
        loop.Drop(lab.Egg, lab.Other.Place);
        Assert.Equal("rubbed traced Other", lab.Told);
    }

    public static TheoryData<string, Action<Loop, Lab>> Interruptions => new()
    {
        { "let go", static (loop, _) => loop.Pointer.Release() },
        { "popup", static (loop, _) => loop.Open(new Practice()) },
        { "target gone", static (_, lab) => lab.Bowl.SlideTo(2000) },
        { "moved by a script", static (_, lab) => lab.Egg.SlideTo(2000) },
        { "put elsewhere", static (_, lab) => lab.Egg.PutOn(lab.Other) },
        { "removed", static (_, lab) => lab.Egg.Remove() },
        { "no longer asked for", static (_, lab) => lab.Notes.Add("enough") },
        { "dropped", static (loop, lab) => loop.Pointer.Move(lab.Bowl.Place + new Vector2(90, 0)) },
    };

    [Theory, MemberData(nameof(Interruptions))]
    public void Whatever_ends_the_work_is_told(string _, Action<Loop, Lab> interrupt)
    {
        var isWorking = false;
        var (loop, lab) = Lab.Open(async lab =>
        {
            var shelf = new Image(lab, new Box("Shelf"), x: 600, width: 160);
            Allow(OneOf(lab.Children.Where(thing => thing == lab.Egg && lab.Told == "")).HeldFor(9, inside: lab.Bowl, doing: now => isWorking = now), () => { });
            Allow(lab.Egg.DroppedOn(shelf), () => { });
            await lab.Button.Pressed();
        });
        loop.Carry(lab.Egg, lab.Bowl.Place);
        loop.Wait(0.1f);
        Assert.True(isWorking);
        interrupt(loop, lab);
        loop.Wait(1);
        Assert.False(isWorking);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_a_script_takes_from_the_child_lies_in_its_own_layer(bool isFlyingHome)
    {
        var (loop, lab) = Lab.Open(async lab => await lab.Egg.DroppedOn(lab.Bowl));
        loop.Carry(lab.Egg, default);
        Assert.True(lab.Egg.IsOnTop);
        if (isFlyingHome) loop.Pointer.Release();
        lab.Egg.SlideTo(2000);
        Assert.False(lab.Egg.IsOnTop);
    }

    [Fact]
    public void Things_are_found_held_and_carried_on_a_scrolling_panel()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            var shelf = new ScrollPanel(lab, -600, -400, 600, 200) { Length = 2000 };
            Image[] eggs = [.. Enumerable.Range(0, 10).Select(i => new Image(shelf.Content, new Box("Egg"), 100 + 200 * i, width: 160))];
            await eggs[3].HeldFor(1);
            await eggs[9].Pressed();
            await eggs[0].DroppedOn(lab.Bowl);
            lab.Notes.Add("out");
        });
        Assert.Null(new MachineChild(loop).PlayUntil(() => lab.Told == "out"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_finger_scrolls_sideways_and_pulls_things_up(bool isWanted)
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            foreach (var thing in new[] { lab.Egg, lab.Toy }) thing.PutOn(new ScrollPanel(lab, 0, 0, 1920, 1080) { Length = 4000 }.Content);
            await lab.Egg.DroppedOn(lab.Bowl);
        });
        var thing = isWanted ? lab.Egg : lab.Toy;
        var start = thing.Place;
        loop.Carry(thing, start + new Vector2(300, 20));
        Assert.Null(loop.Pointer.Held);
        loop.Pointer.Move(start + new Vector2(300, 200));
        Assert.Equal((thing, start + new Vector2(300, 200)), (loop.Pointer.Held, thing.Place));
    }

    [Fact]
    public void A_press_beside_small_things_means_the_nearest_that_is_seen()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            lab.Other.Position = lab.Button.Position + new Vector2(190, 0);
            var hidden = new Image(new Crop(lab, 500, 500, 10, 10), new Box("Hidden")) { Position = new(-375, -200) };
            lab.Notes.Add((await OneOf([hidden, lab.Button, lab.Other]).Pressed()).Name);
        });
        loop.Pointer.Press(lab.Button.Place + new Vector2(80 + 25, 0));
        Assert.Equal("Other", lab.Told);
    }

    [Fact]
    public void What_lies_loose_can_be_played_with_and_goes_back()
    {
        var (loop, lab) = Lab.Open(async lab => await lab.Button.Pressed());
        loop.Carry(lab.Toy, default);
        Assert.Equal((lab.Toy, Vector2.Zero), (loop.Pointer.Held, lab.Toy.Place));
        loop.Pointer.Release();
        loop.Wait(1);
        Assert.Equal(("refused Toy", Lab.ToyPlace), (lab.Told, lab.Toy.Place));
    }

    [Fact]
    public void What_is_half_rubbed_waits_where_it_lies_and_still_knows_its_home()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Egg.RubbedOn(lab.Bowl, 500); await lab.Egg.GoHome(); });
        loop.Drop(lab.Egg, lab.Bowl.Place);
        loop.Wait(5);
        Assert.Equal(lab.Bowl.Place, lab.Egg.Place);
        loop.Drop(lab.Egg, lab.Bowl.Place + new Vector2(60, 0));
        loop.Pointer.Press(lab.Bowl.Place - new Vector2(60, 0));      // beside it, on what it is rubbed on
        Assert.Equal(lab.Egg, loop.Pointer.Held);
        loop.Carry(lab.Egg, lab.Bowl.Place - new Vector2(60, 0));
        loop.Wait(1);
        Assert.Equal(home, lab.Egg.Position);
    }

    [Fact]
    public void What_has_done_its_work_is_not_refused()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Toy.RubbedOn(lab.Bowl, 50); lab.Notes.Add("rubbed"); await lab.Button.Pressed(); });
        loop.Carry(lab.Toy, lab.Bowl.Place);
        loop.Pointer.Release();
        Assert.Equal("rubbed", lab.Told);
    }

    [Fact]
    public void What_is_brought_before_it_is_asked_for_counts_as_soon_as_it_is()
    {
        var (loop, lab) = Lab.Open(async lab => { await After(1); await lab.Toy.DroppedOn(lab.Bowl); lab.Notes.Add("in"); });
        loop.Carry(lab.Toy, lab.Bowl.Place);
        Assert.Equal("", lab.Told);
        loop.Wait(1.1f);
        Assert.Equal("in", lab.Told);
    }

    [Theory]
    [InlineData("let go on its target", 1, "in")]
    [InlineData("tapped", 1, "in")]
    [InlineData("let go on its target", 4, "refused Toy")]
    [InlineData("let go elsewhere", 1, "")]
    [InlineData("let go on its target and taken away again", 1, "refused Toy")]
    public void Who_is_quicker_than_the_game_needn_t_do_it_twice(string how, float pause, string told)
    {
        var (loop, lab) = Lab.Open(async lab => { await After(pause); await lab.Toy.DroppedOn(lab.Bowl); lab.Notes.Add("in"); await lab.Button.Pressed(); });
        if (how == "tapped") loop.Tap(lab.Toy);
        else loop.Carry(lab.Toy, how == "let go elsewhere" ? lab.Other.Place : lab.Bowl.Place);
        loop.Pointer.Release();
        loop.Wait(0.5f);
        if (how.EndsWith("again")) loop.Carry(lab.Toy, Lab.ToyPlace + new Vector2(0, 150));
        loop.Pointer.Release();
        loop.Wait(pause);
        Assert.Equal(told, lab.Told);
        loop.Wait(1);
        Assert.Equal(told == "in" && how != "tapped", lab.Toy.Place == lab.Bowl.Place);
    }

    [Fact]
    public void What_the_finger_waits_for_comes_into_the_hand_as_soon_as_it_may()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Egg.SlideTo(-200, 1); await lab.Egg.DroppedOn(lab.Bowl); lab.Notes.Add("in"); });
        loop.Pointer.Press(lab.Egg.Place);
        loop.Wait(0.5f);
        Assert.Null(loop.Pointer.Held);
        loop.Wait(0.6f);
        loop.Pointer.Move(lab.Bowl.Place);
        Assert.Equal("in", lab.Told);
    }

    [Fact]
    public void What_was_given_away_is_left_to_the_script_until_it_is_home_again()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Toy.DroppedOn(lab.Bowl); await After(1); await lab.Toy.GoHome(); await lab.Button.Pressed(); });
        loop.Carry(lab.Toy, lab.Bowl.Place);
        loop.Carry(lab.Toy, default);
        Assert.Null(loop.Pointer.Held);
        loop.Wait(2);
        loop.Carry(lab.Toy, default);
        Assert.Same(lab.Toy, loop.Pointer.Held);
    }

    [Fact]
    public void A_script_moves_what_is_played_with_as_if_it_lay_at_home()
    {
        var (loop, lab) = Lab.Open(async lab => { await After(1); await lab.Toy.SlideTo(0); await lab.Button.Pressed(); });
        loop.Carry(lab.Toy, new(0, 100));
        loop.Wait(2);
        Assert.Equal((null, new Vector2(0, Lab.ToyPlace.Y)), (loop.Pointer.Held, lab.Toy.Place));
        loop.Carry(lab.Toy, default);
        Assert.Same(lab.Toy, loop.Pointer.Held);
    }

    [Fact]
    public void Holding_the_holder_holds_the_thing()
    {
        var (loop, lab) = Lab.Open(async lab => { lab.Egg.PutOn(lab.Toy, 0, 200); await lab.Egg.DroppedOn(lab.Bowl); });
        loop.Carry(lab.Toy, default);
        loop.Wait(0.5f);
        Assert.Same(lab.Egg, loop.Pointer.Held);
        Assert.Equal(0, lab.Egg.Place.Length(), 1f);
    }

    [Theory]
    [InlineData(140, "in")]
    [InlineData(200, "")]
    public void What_overlaps_its_target_when_it_is_let_go_has_arrived(float beside, string told)
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Egg.DroppedOn(lab.Bowl); lab.Notes.Add("in"); });
        loop.Carry(lab.Egg, lab.Bowl.Place - new Vector2(beside, 0));
        Assert.Equal("", lab.Told);
        loop.Pointer.Release();
        Assert.Equal(told, lab.Told);
    }

    [Fact]
    public void Neighbours_that_overlap_can_be_put_on_each_other()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            lab.Egg.Position = lab.Bowl.Place - new Vector2(140, 0);
            await lab.Egg.DroppedOn(lab.Bowl, lab.Other);
            lab.Notes.Add("in");
        });
        loop.Carry(lab.Egg, lab.Bowl.Place);
        loop.Pointer.Release();
        Assert.Equal("in", lab.Told);
    }

    [Fact]
    public void What_is_needed_twice_stays_in_the_hand()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            await lab.Egg.DroppedOn(lab.Bowl);
            await lab.Egg.GoHome();
            await lab.Egg.DroppedOn(lab.Other);
            lab.Notes.Add("twice");
        });
        loop.Carry(lab.Egg, lab.Bowl.Place);
        loop.Wait(1);
        loop.Pointer.Move(lab.Other.Place);
        Assert.Equal("twice", lab.Told);
    }

    [Fact]
    public void A_finger_that_has_stirred_picks_nothing_up_but_goes_on_with_the_next_stirring()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Toy.HeldFor(1); await After(1); await lab.Toy.HeldFor(1); lab.Notes.Add("twice"); await lab.Button.Pressed(); });
        loop.Pointer.Press(lab.Toy.Place);
        loop.Wait(1.1f);
        loop.Pointer.Move(default);
        Assert.Equal(Lab.ToyPlace, lab.Toy.Place);
        loop.Wait(2.1f);
        Assert.Equal("twice", lab.Told);
    }

    [Fact]
    public void Whoever_is_under_the_finger_when_it_lets_go_is_fed()
    {
        var (loop, lab) = Lab.Open(async lab =>
            lab.Notes.Add(await Any(lab.Egg.DroppedOn(OneOf([lab.Other])), lab.Egg.DroppedOn(OneOf([lab.Bowl]))) is var eater ? eater.Name : ""));
        loop.Carry(lab.Egg, lab.Other.Place);
        loop.Pointer.Move(lab.Bowl.Place);
        loop.Pointer.Release();
        Assert.Equal("Bowl", lab.Told);
    }

    [Fact]
    public void A_tap_calls_a_tool_to_its_work()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Egg.HeldFor(1, inside: lab.Bowl); lab.Notes.Add("stirred"); });
        loop.Tap(lab.Egg);
        loop.Wait(1);
        loop.Pointer.Press(lab.Bowl.Place);
        loop.Wait(1.1f);
        Assert.Equal("stirred", lab.Told);
    }

    [Fact]
    public void Who_lets_go_after_holding_hasn_t_tapped()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            while (true)
            {
                await Any(lab.Egg.HeldFor(0.5f), lab.Egg.Pressed().TakesBack());
                lab.Notes.Add("taken");
            }
        });
        loop.Pointer.Press(lab.Egg.Place);
        loop.Wait(0.6f);
        loop.Pointer.Release();
        Assert.Equal("taken", lab.Told);
        loop.Tap(lab.Egg);
        Assert.Equal("taken taken", lab.Told);
    }

    [Fact]
    public void Taps_that_are_answered_don_t_add_up_to_holding()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            Allow(lab.Egg.HeldFor(0.5f), () => lab.Notes.Add("held"));
            while (true)
            {
                await lab.Egg.Pressed();
                lab.Notes.Add("pressed");
            }
        });
        for (var tap = 0; tap < 5; tap++) loop.Tap(lab.Egg);
        Assert.DoesNotContain("held", lab.Notes);
        Assert.Equal(5, lab.Notes.Count);
    }

    [Theory]
    [InlineData("held", 4)]
    [InlineData("rubbed", 4)]
    [InlineData("traced", 4)]
    [InlineData("pulled", 2)]
    public void Who_only_taps_gets_there_too(string how, int taps)
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            var egg = lab.Egg;
            await (how switch
            {
                "held" => egg.HeldFor(3, filling: part => lab.Notes.Add($"{part:0.##}")),
                "rubbed" => egg.RubbedOn(egg, filling: part => lab.Notes.Add($"{part:0.##}")),
                "traced" => egg.Traced(egg, [new(-60, 0), default, new(60, 0), new(60, 40)], filling: part => lab.Notes.Add($"{part:0.##}")),
                _ => egg.Flung(new(0, -150)),
            });
            lab.Notes.Add("done");
        });
        for (var tap = 1; tap < taps; tap++) loop.Tap(lab.Egg);
        Assert.Equal(how == "pulled" ? "" : "0.25 0.5 0.75", lab.Told);
        loop.Tap(lab.Egg);
        Assert.EndsWith("done", lab.Told);
    }

    [Fact]
    public void What_flies_lets_presses_through()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            (lab.Toy.IsOnTop, lab.Toy.Position) = (true, lab.Button.Position - new Vector2(20, 0));
            lab.Toy.SlideTo(lab.Button.Position.X + 20, 1);
            await lab.Button.Pressed();
            lab.Notes.Add("pressed");
        });
        loop.Wait(0.5f);
        loop.Tap(lab.Button);
        Assert.Equal("pressed", lab.Told);
    }

    [Fact]
    public void One_touch_does_one_thing_also_where_the_next_begins_under_the_finger()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Egg.Pressed(); lab.Notes.Add("opened"); await lab.Egg.DroppedOn(lab.Bowl); lab.Notes.Add("in"); });
        loop.Pointer.Press(lab.Egg.Place);
        loop.Wait(0.1f);
        loop.Pointer.Release();
        Assert.Equal("opened", lab.Told);
        loop.Tap(lab.Egg);
        Assert.Equal("opened in", lab.Told);
    }

    [Fact]
    public void A_finger_that_stays_means_one_touch_however_long()
    {
        var (loop, lab) = Lab.Open(async lab =>
        {
            for (var touch = 1; touch <= 3; touch++) lab.Notes.Add(await OneOf([lab.Bowl]).HeldFor(0.2f, () => $"{touch}"));
        });
        loop.Pointer.Press(lab.Bowl.Place);
        loop.Wait(2);
        Assert.Equal("1", lab.Told);
        loop.Pointer.Release();
        loop.Pointer.Press(lab.Bowl.Place);
        loop.Wait(2);
        Assert.Equal("1 2", lab.Told);
    }
}
