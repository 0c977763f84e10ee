namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>
/// Six shy guests sit in the pews on both sides of a red carpet, two of them buttoned up. The child leads them to the coach one by one, and whichever two meet there
/// get married at once, and go off in it. Doves take their seats, and the road mixes them.
/// </summary>
sealed class Pairing : Panel<WeddingCakeGame>
{
    const float Front = -415, Back = -95, Altar = -430;              // where their feet are
    const float Wide = 690;                          // is the coach: up to six come at once
    // Which seats are free when one of them has left, and at last.
    static readonly (float X, float Foot)[][] seats =
    [
        [(-830, Front), (-645, Front)], [(-830, Back)], [(-645, Back), (-460, Back)], [(460, Back), (645, Back)], [(830, Back)], [(830, Front), (645, Front)],
        [(-460, Front), (460, Front)],
    ];
    static readonly Vector2 floor = new(0, -165), reach = new(190, 85);      // of the dance
    // He wears a top hat, and she a veil, too.
    static readonly MixingTool dancers = new(new Collage("dancers", new(620, 880), (Vessels.WoodenSpoon, 120, -95, 270), (Pictures.Veil, 120, 195, 250),
        (Vessels.Whisk, -120, -95, 290), (Pictures.TopHat, -120, 235, 215), (Sweets.CandyHeartRed, 0, 40, 150)), 330, Loops.Whisk);
    readonly Vessel coach;
    readonly Portion[] guests;
    readonly List<Portion> singles;
    readonly List<Portion> closed;
    readonly Cap cap;
    readonly Belfry bells;
    readonly Particles hearts;
    readonly Mixing mixing;
    readonly Image[] wheels;
    readonly List<Onlooker> doves = [];
    float nextSigh, twirl;
    int married;
    bool isDancing;

    public Pairing(WeddingCakeGame game) : base(game)
    {
        _ = new Image(this, Pictures.Carpet, 0, -187, 1920, order: -5) { IsFixed = true, Scale = new(0.8f, 1.45f) };
        foreach (var (side, foot) in new[] { (-1, Back), (1, Back), (-1, Front), (1, Front) })
            _ = new Image(this, Pictures.Pew, 645 * side, foot + 85, 590, order: foot == Back ? -4 : -2) { IsFixed = true };
        coach = new(this, WeddingCakeGame.Coach, floor.X, floor.Y, Wide);
        wheels = [.. new[] { -0.29f, 0.29f }.Select(x =>
            new Image(coach, Pictures.CoachWheel, x * Wide, -0.257f * Wide, 0.28f * Wide, Layers.Above) { LetsPressesThrough = true })];
        guests =
        [
            Stand(Ingredient.Sugar, -750, 245), Stand(Ingredient.Egg, -760, 165, Back), Stand(Ingredient.Oil, -540, 170, Back),
            Stand(Ingredient.LittleMilk, 540, 175, Back), Stand(Ingredient.Salt, 760, 155, Back), Stand(Ingredient.Flour, 750, 255),
        ];
        singles = [.. guests];
        var (sugar, milk) = (guests[0], guests[3]);
        (closed, cap) = ([sugar, milk], new(milk, Pantry.MilkBottleCap));
        sugar.Picture = Pantry.SugarPack;
        bells = new(this);
        hearts = new(this, Sprays.Hearts with { Speed = (60, 150), Area = new(60, 20) }, order: 9);
        mixing = new(this, dancers, coach, 640, -250, coach.Fill(Vessels.BowlFillHalfMixed), coach.Fill(Vessels.BowlFillBatter))
            { Turns = isHeld => hearts.Flows = isHeld, Drive = Waltz };
        ComeLater([coach, .. guests]);
    }

    Portion Stand(Ingredient kind, float x, float width, float foot = Front) => Portion.Standing(this, kind, coach, x, foot, width);

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        Stand(pipkin: -315, guest: 315);
        Alongside(Game.Guest.Enter());
        await Enter([coach, .. guests]);
        const float near = 130;                      // a tall one is held by its middle, and let go above the coach
        var wedding = Task.CompletedTask;
        Portion? first = null;
        while (singles.Count > 0)
        {
            var guest = await Any(OneOf(singles.Except(closed)).DroppedOn([coach, .. singles]), OneOf(closed).LetGoOn(coach).TakesBack(), OneOf(singles).Pressed())
                .Saying(Voices.ChooseOne).Quietly(singles.Count < guests.Length);
            if (closed.Remove(guest))
            {
                Alongside(guest == guests[0] ? Tear(guest) : cap.Pop());
                if (!coach.Covers(guest.Place, near)) continue;            // else the child has led it there already
            }
            singles.Remove(guest);
            Alongside(Sit(seats[Array.IndexOf(guests, guest)]));
            var comes = StepUp(guest, side: first is null ? -1 : 1, after: wedding);
            if (first is not null)
            {
                wedding = Marry([first, guest], after: comes);
                Alongside(HopIn([first, guest], after: wedding, singles.Count == 0));
            }
            first = first is null ? guest : null;
        }
        Alongside(Sit(seats[^1]));
        await wedding;
        await mixing.Run();
        await Next(coach);
    }

    /// <summary>One, two, three: a finger leads them round the floor, and the coach with them.</summary>
    async Task Waltz(Action<float> mix)
    {
        const int beats = 18;
        var heard = 0;
        isDancing = true;
        await coach.RubbedOn(coach, 2200, part =>
        {
            mix(part);
            for (; heard < part * beats; heard++)
            {
                Game.PlayNote(Effects.Chime, heard % 3 == 0 ? heard / 3 % 4 : 4 + heard / 3 % 4);
                foreach (var dove in doves.Where((_, seat) => seat % 3 == heard % 3)) dove.Hop(34, 0.3f);
            }
        }, round: reach).Saying(Voices.MixIt).ShownAtOnce();
        isDancing = false;
        mixing.Tool.Scale = Vector2.One;
        bells.Swing();
        coach.ScaleTo(1, 0.2f);
        await coach.MoveTo(floor, 0.2f);
    }

    /// <summary>Nobody gets married before empty pews.</summary>
    async Task Sit((float X, float Foot)[] free)
    {
        const float high = 93, wide = 122;
        await After(0.3f);
        await InARow(free, 0.15f, async seat =>
        {
            var (place, look) = (new Vector2(seat.X, seat.Foot + high), doves.Count % 2 == 0 ? Pictures.GuestLady : Pictures.GuestGentleman);
            var dove = new Onlooker(this, look, place.X, place.Y, wide, Effects.Squawk) { Order = seat.Foot == Back ? -3 : -1, Position = new(MathF.Sign(seat.X) * 1150, 420) };
            doves.Add(dove);
            await dove.JumpTo(place, 90, 0.6f);
            dove.Squash(0.2f);
        });
    }

    /// <summary>With each couple the coach has more to carry, and at the last one it gives a jump, and so do all the doves.</summary>
    void Weigh()
    {
        married++;
        Play(Effects.Squeak, speed: 1 - 0.15f * married);
        coach.Squash(0.07f * married);
        if (2 * married < guests.Length) return;
        Play(Effects.Whee);
        coach.Hop(70, 0.5f);
        foreach (var dove in doves) dove.Hop(60, 0.5f);
    }

    Task Tear(Portion pack)
    {
        Play(Effects.Pop);
        pack.Squash();
        return pack.Become(Pantry.SugarPackOpen, 0.15f);
    }

    /// <summary>In top hat or veil, and with a beating heart.</summary>
    async Task StepUp(Portion guest, int side, Task after)
    {
        guest.Home ??= (this, guest.Position);
        if (side > 0) Game.Brides.Add(guest.Kind);
        Alongside(Game.Dress(guest).PopUp());
        hearts.Burst(3, guest.Position);
        if (!after.IsCompleted) guest.JumpTo(new(side * 640, Altar + guest.Extent.Y), 160, 0.35f);
        await after;                                 // one wedding at a time
        guest.TurnTo(0, 0.3f);
        await guest.JumpTo(new(side * (guest.Extent.X + 0.46f * Wide), Altar + guest.Extent.Y), 160, 0.35f);
    }

    /// <summary>They bow to each other under the bells, while the elephant sobs.</summary>
    async Task Marry(Portion[] couple, Task after)
    {
        await after;
        bells.Swing();
        Game.Witness.Sob();
        hearts.Burst(14, new(0, -150));
        foreach (var (guest, side) in couple.Zip([-1, 1])) guest.TurnTo(side * 16, 0.2f, ease: Ease.InOut);
        Game.PlayNote(Effects.Chime, 4);
        await After(0.2f);
        foreach (var guest in couple) guest.TurnTo(0, 0.2f);
        Game.PlayNote(Effects.Chime, 7);
        await After(0.1f);
    }

    /// <summary>Side by side they hop in, and give all they have. Who catches the hats of the last ones will be next, and keeps them on.</summary>
    async Task HopIn(Portion[] couple, Task after, bool areLast)
    {
        using var errand = new Errand(couple[0], coach);
        await after;
        foreach (var guest in couple) guest.JumpTo(new(0.35f * guest.Position.X, 130), 90, 0.3f);
        await After(0.3f);
        Weigh();
        await InARow(couple, 0.1f, guest =>
        {
            var hat = guest.Children.OfType<Hat>().First();
            if (!areLast) hat.PopOff();
            else if (guest == couple[0]) Alongside(hat.LandOn(Game.Pipkin, covers: true));
            else Alongside(Game.Witness.Catch(hat));
            guest.NameAloud();
            return guest.Give();
        });
    }

    // Neighbours lean towards each other, and draw back. As soon as the child leads one of them, all the others hope.
    protected override void Advance(float seconds)
    {
        Dance(seconds);
        var led = Game.Loop.Pointer.Held as Portion;
        for (var i = 0; i < singles.Count; i++)
        {
            var guest = singles[i];
            var lean = led is null ? (i % 2 == 0 ? -7 : 7) * MathF.Max(0, MathF.Sin(2.5f * Game.Clock.Now)) : Math.Clamp((guest.Position.X - led.Position.X) / 20, -14, 14);
            guest.Turn = float.Lerp(guest.Turn, lean, Ease.Follow(8 * seconds));
        }
        if (singles.Count == 0 || !singles[0].IsVisible || Game.Clock.Now < nextSigh) return;
        nextSigh = Game.Clock.Now + 0.35f;
        var sighing = singles[Game.Loop.Random.Next(singles.Count)];
        hearts.Burst(1, sighing.Position + new Vector2(0, sighing.Extent.Y));
    }

    /// <summary>The coach follows the finger, small at the back and large before us, and the two in it twirl as fast as that goes.</summary>
    void Dance(float seconds)
    {
        var pointer = Game.Loop.Pointer;
        if (isDancing && pointer.Held == coach)
        {
            var (before, way) = (coach.Position, (pointer.Place - floor) / reach);
            coach.Position = Vector2.Lerp(before, floor + reach * way / MathF.Max(1, way.Length()), Ease.Follow(9 * seconds));
            coach.Scale = new(1 + (floor.Y - coach.Position.Y) / 700);
            twirl += Vector2.Distance(before, coach.Position) / 70;
            mixing.Tool.Scale = new(MathF.Cos(twirl), 1);
        }
        foreach (var wheel in wheels) wheel.Turn = -float.RadiansToDegrees(coach.Position.X / wheel.Extent.X);
    }
}
