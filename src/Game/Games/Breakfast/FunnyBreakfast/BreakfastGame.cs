namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Early in the morning, in a cuckoo clock: eggs and kebabs are fried beside a rabbit who is still asleep, and laid on a plate that turns out to have a face.</summary>
public sealed class BreakfastGame : Game
{
    const int Hours = 12;
    Clockwork? clockwork;
    int hour;                                        // so late is it by its fruit

    public BreakfastGame(App app) : base(app, Backgrounds.CuckooClock, Faces.Rabbit, Pictures.RoundPlate, 720) =>
        (Face, Nap, Daybreak) = (new(Dish), new(Guest), new(Wall!));

    internal Face Face { get; }
    internal Nap Nap { get; }
    internal Daybreak Daybreak { get; }
    /// <summary>So hot is its music.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Radio, Pictures.RadioGlowing) { Fire = Palette.Orange };
    /// <summary>Each has a door of its own.</summary>
    protected internal override Spot PlaceAtParty(int friend) => new(friend == 0 ? -630 : 630, 100, 0.98f);
    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Sky, Palette.White);
    protected override Tasting Taste(Thing treat) => clockwork = new Clockwork(treat, Face.Food);
    protected internal override Picture? Herald => Pictures.Cuckoo;
    public override string EventName => "Breakfast";
    protected override Panel[] LayTables() => [new Frying(this), new Laying(this)];

    /// <summary>With one long snore it slides towards her nose.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Snore);
        await thing.SlideIn();
    }

    /// <summary>She hasn't noticed.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Sniff);

    /// <summary>She breathes it in, and snores it out again. On her nose it is too small to hide her face.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        var size = piece.Scale;
        piece.ScaleTo(0.4f * size, 0.4f * seconds);
        await piece.MoveTo(piece.Parent!.ToLocal(Guest.Place), 0.4f * seconds, ease: Ease.In);
        Play(Effects.Snore, 0.6f, speed: 1.5f);
        Guest.Squash(0.08f, 0.4f);
        piece.ScaleTo(size, 0.6f * seconds);
        await piece.JumpTo(place, 90, 0.6f * seconds, turn: 720);
    }

    /// <summary>The plate yawns, the rabbit wakes, and they say good morning.</summary>
    protected override async Task Finale()
    {
        _ = new Image(this, Pictures.GreatClock, width: 1920, order: Layers.Backdrop + 1) { IsFixed = true };
        foreach (var (i, friend) in Friends.Index())
        {
            var (x, y, size, _) = PlaceAtParty(i);
            _ = new Image(this, Pictures.Ledge, x, y!.Value - 245, 460) { IsFixed = true };
            friend.ScaleTo(size, 0.5f);
            friend.MoveTo(x, y.Value, 0.5f);
        }
        Play(Effects.Boing);
        Dish.ScaleTo(0.84f, 0.5f, ease: Ease.Back);
        Dish.HasShadow = false;                      // it hangs on the wall
        Dish.MoveTo(0, -70, 0.5f);
        await Face.Yawn();
        Face.OpenEyes();
        Speaker.Say(Voices.GoodMorning);
        await Nap.End();
        Alongside(Face.Watch());
    }

    /// <summary>Before there is a hole in its breakfast the next one lands behind it: so the clock has a face, however much is eaten.</summary>
    protected internal override async Task FirstBite()
    {
        var waffle = new Image(Dish, Strikes.Waffle, 0, 900, 548) { LetsPressesThrough = true };
        Play(Effects.ToasterPop);
        await waffle.MoveTo(0, 0, 0.4f, ease: Ease.In);
        Play(Effects.ButterPlop);
        await Dish.Squash(0.06f);
    }

    /// <summary>One more piece of fruit on its rim, for each bite, until there are twelve.</summary>
    async Task Strike()
    {
        const float round = 302;
        if (hour == Hours) return;
        Picture[] fruit = [Sweets.Strawberry, Sweets.BananaSlice, Sweets.KiwiSlice];
        var (sine, cosine) = MathF.SinCos(hour * MathF.Tau / Hours);
        await new Image(Dish, fruit[hour % 3], round * sine, round * cosine, hour++ % 3 == 0 ? 104 : 84) { LetsPressesThrough = true }.PopUp();
    }

    /// <summary>Cuckoo! Out it comes, and snaps.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        this.PlayNote(Effects.La, 4);
        friend.Punch(0.28f, 0.7f);
        Alongside(Answer());
        Alongside(Strike());
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 160, 0.5f, turn: 360);

        async Task Answer()
        {
            await After(0.25f);
            this.PlayNote(Effects.La, 2);
        }
    }

    /// <summary>
    /// A round plate without a face is an alarm clock, and only now it rings: with a smiling egg, spoons for hands, fruit for hours, toasts for bells, and kebabs for
    /// feet. Nobody in a clock can keep still then.
    /// </summary>
    protected internal override async Task LastBite()
    {
        var notes = new Particles(Dish, Sprays.Notes, y: 330, order: 9);
        Dish.ScaleTo(0.92f * Dish.Scale, 0.4f);       // there has to be room for its bells
        Dish.MoveTo(0, -55, 0.4f);
        var isUp = false;
        foreach (var line in Face.Lines) line.FadeTo(0);
        clockwork!.Hand.TurnTo(0, 0.3f);
        var hours = Clockwork.Spoon(Dish, 215);
        hours.Turn = -112;
        var yolk = new Image(Dish, Pantry.EggYolk, 0, 4, 235, order: 10);
        _ = new Image(yolk, Pictures.MouthSmiling, 0, -38, 96, order: 1);
        foreach (var side in new[] { -1, 1 }) _ = new Image(yolk, Pictures.Pupil, 40 * side, 14, 44, order: 1);
        Thing[] clock = [new Image(Dish, Pantry.EggFried, 0, 0, 530, order: 7) { Scale = new(1, 1.15f) }, hours, yolk];
        Image[] feet = [new(Dish, Pictures.KebabFriedLeft, -190, -335, 250, order: -1) { Turn = 30 }, new(Dish, Pictures.KebabFried, 190, -335, 250, order: -1) { Turn = -30 }];
        Image[] bells = [new(Dish, Toast("egg", (Pantry.EggFried, 0, 0, 330)), -250, 350, 330, order: -1) { Turn = 24 },
            new(Dish, Toast("jam", (Sauce.Sweet[3].Puddle, 0, 12, 300), (Sweets.Strawberry, 0, 30, 120)), 250, 350, 330, order: -1) { Turn = -24 }];
        Thing[] all = [.. clock, .. feet, .. bells];
        Play(Effects.ToasterPop);
        Alongside(InARow(Enumerable.Range(hour, Hours - hour), 0.04f, _ => Strike()));
        await InARow(all, 0.04f, static part => part.PopUp());
        foreach (var part in all) part.WhenTouched = Ring;
        foreach (var foot in feet) foot.WhenTouched = () => Alongside(Jump());
        foreach (var friend in Friends) friend.OpenMouth(1.2f);
        for (var ring = 0; ring < 5; ring++)
        {
            Ring();
            await Dish.Hop(25, 0.15f);
        }
        await Jump();

        void Ring()
        {
            Play(Effects.OvenDing, speed: 1.4f);
            foreach (var bell in bells) bell.Wobble(14);
            notes.Burst(4);
        }

        // Higher and higher.
        async Task Jump()
        {
            const int jumps = 4;
            const float seconds = 0.5f;
            Ring();
            if (isUp) return;
            (isUp, var home) = (true, Dish.Position);
            for (var jump = 1; jump <= jumps; jump++)
            {
                Play(Effects.Boing, speed: 0.8f + 0.12f * jump);
                foreach (var friend in Friends) friend.Hop(25 * jump, seconds);
                foreach (var (i, foot) in feet.Index()) foot.Wobble(i == jump % 2 ? 40 : -40, seconds);
                Dish.TurnTo(jump == jumps ? 0 : jump % 2 == 0 ? 7 : -7, seconds);
                await Dish.JumpTo(home, 30 * jump, seconds);
                Ring();
            }
            isUp = false;
        }

        static Collage Toast(string name, params (Picture, float, float, float)[] spread) =>
            new($"mains/toast with {name}", Mains.BreadSliceToasted.Size, [(Mains.BreadSliceToasted, 0, 0, Mains.BreadSliceToasted.Size.X), .. spread]);
    }

    /// <summary>It strikes, and what it strikes is breakfast. A cuckoo springs out to see that.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Play(Effects.ToasterPop);
        this.PlayNote(Effects.La, 4);
        if (time == 0) Alongside(new Onlooker(this, Pictures.Cuckoo, 0, 425, 200, Effects.Squeak) { IsVisible = false }.PopUp());
        var (look, width) = Strikes.All.InTurn(time);
        return Serve(look, 0, -50, width, order: 1);
    }
}
