using static Pipkin.Engine.Script;
namespace Pipkin.Tests;

/// <summary>What a finger may do to things, and where they lie afterwards.</summary>
public sealed class HandTests
{
    static readonly Vector2 home = new(-400, 0);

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

    [Fact]
    public void A_motion_that_begins_takes_a_thing_out_of_the_hand()
    {
        var (loop, lab) = Lab.Open(async lab => { _ = lab.Egg.MoveTo(-100, 0, delay: 0.3f); await lab.Egg.DroppedOn(lab.Bowl); });
        loop.Carry(lab.Egg, new(0, 200));
        loop.Wait(1.5f);
        Assert.Equal((new Vector2(-100, 0), null), (lab.Egg.Position, loop.Pointer.Hand));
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
        Assert.Same(lab.Egg, loop.Pointer.Hand);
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
    public void A_press_beside_a_small_thing_still_means_it()
    {
        var (loop, lab) = Lab.Open(async lab => { await lab.Button.Pressed(); lab.Notes.Add("pressed"); });
        loop.Pointer.Press(lab.Button.Place + new Vector2(80 + 20, 0));
        Assert.Equal("pressed", lab.Told);
    }
}
