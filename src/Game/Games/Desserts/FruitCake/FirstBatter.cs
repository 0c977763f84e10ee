namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>
/// A big teacup on a roundabout. The first push brings the flour and its spoon, all else comes down a helter-skelter and a giraffe's neck, and into the cup, and whoever turns the
/// table mixes. The lower layer will be a dark one.
/// </summary>
sealed class FirstBatter : Panel
{
    const float Rim = 480;
    static readonly Ware sieve = new(Pictures.SieveBack, Pictures.SieveFront) { Surface = (-0.16f, 0.046f, 0.52f) };
    static readonly int[] places = [270, 355, 185];                  // of the mixers: before the cup, and on either side of it
    readonly Roundabout roundabout;
    readonly HelterSkelter tower;
    readonly Vessel cup, sifter;
    readonly Image handle;
    readonly Image[] mixers;
    readonly Portion flour;
    readonly Content sifted;
    readonly Particles cloud;
    readonly Portion[] others;
    readonly Content[] looks;
    int gone;

    public FirstBatter(FruitCakeGame game) : base(game)
    {
        roundabout = new(this, -290, -172, width: 1280, steep: 1.42f) { Depth = 0.34f };
        tower = new(this, 620, 30);
        cup = roundabout.Centre(Teacup.Pink, 570);
        handle = Teacup.AddHandle(cup);
        looks = Teacup.Mixed(cup, Palette.Chocolate);
        sifter = new(cup.Inside, sieve, 100, 100, 660, order: 500);
        flour = Seat(Ingredient.Flour with { Heap = (Pictures.SieveFillFlour, 0) }, 230, 255, sifter);
        sifted = cup.Holds(Ingredient.Flour with { Heap = (Pictures.FlourPeak, 0.85f) });
        cloud = new(cup, Sprays.Cloud(Pantry.FlourPuff) with { Width = (60, 210), Area = new(170, 20) }, 0, 190, order: 3);
        others = [Queue(Ingredient.LittleMilk, 138), Queue(Ingredient.Egg, 108), Queue(Ingredient.Egg, 112),
            Queue(Ingredient.Butter, 195), Queue(Ingredient.BakingPowder, 150), Queue(Ingredient.ChocolatePieces, 222)];
        mixers = [.. MixerGrid.Mixers.Select((mixer, i) => roundabout.Seat(mixer == MixingTool.HandMixer
            ? Teacup.With(roundabout, mixer.Picture, 170, 90) : Teacup.With(roundabout, mixer.Picture, 88, 110, turn: 180), places[i], Rim))];
        foreach (var mixer in mixers)
        {
            _ = new Around(mixer, 50, new(130, 160), order: 1);
            (mixer.IsVisible, mixer.Opacity) = (false, 0);
        }
        game.Stored.Set(MixerGrid.Key, 0);
    }

    Portion Seat(Ingredient kind, float width, float angle, Vessel into) => roundabout.Seat(new Portion(roundabout, kind, into, 0, 0, width), angle, Rim);

    Portion Queue(Ingredient kind, float width) => tower.Seat(new Portion(tower, kind, cup, 0, 0, width) { HasShadow = false });

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        Stand(pipkin: -470, guest: 130);
        // All of them is before the fair, and her head isn't in the clouds.
        Game.Pipkin.Resize(new(0.86f));
        Game.Guest.Resize(new(0.62f));
        await Game.Guest.Enter();
        Alongside(ShowHowItTurns());
        await roundabout.Pushed();
        await Scoop();
        await Sift();
        await Each(others, left => Any(OneOf(left, goodMove: left[0]).Played().Saying(left[0].Kind.Name), OneOf(left).MeantBy(cup),
            tower.PressedFor(() => Nearest(left)).TakesBack()), Ride);
        tower.Leave();
        var places = new[] { Game.Pipkin, Game.Guest }.ToDictionary(static friend => friend, static friend => friend.Rest);
        var riding = GetIn();
        var chosen = await Choose();
        Alongside(GetOut(riding, places));
        await Teacup.Mix(this, Array.IndexOf(mixers, chosen), (Image)chosen.Children[0], cup, looks, isMixing => roundabout.Run = isMixing ? 300 : 0,
            async mix => await OneOf<Thing>([roundabout, cup]).RubbedOn(roundabout, 1600, filling: mix).Saying(Voices.MixIt).ShownAtOnce());
        await Next(cup);
    }

    Portion Nearest(IEnumerable<Portion> left) => left.MinBy(portion => Vector2.Distance(portion.Place, Game.Loop.Pointer.Place))!;

    /// <summary>A friend gives it a push.</summary>
    async Task ShowHowItTurns()
    {
        var paw = Game.Guest.Left;
        await paw.Poke(roundabout.ToScene(480, 60));
        roundabout.Push();
        await paw.Poke(roundabout.ToScene(330, 110));
        await paw.DrawBack();
    }

    /// <summary>All of them had a ride, and he had none? And who was the slide all the time? In they go, and all that was in the cup is pressed down.</summary>
    Task GetIn()
    {
        Play(Effects.Whee, speed: 1.4f);
        cup.ScaleTo(1, 0.6f, ease: Ease.Back);
        return Task.WhenAll(Game.Pipkin.GetOn(cup, new(-85, 185), 0.7f, order: 0), Game.Guest.GetOn(cup, new(105, 215), 0.62f, order: 0));
    }

    async Task GetOut(Task riding, Dictionary<Character, Vector2> places)
    {
        await riding;
        Play(Effects.Boing);
        foreach (var (friend, place) in places) Alongside(friend.GetOn(Game, place, friend == Game.Pipkin ? 0.86f : 0.62f, Layers.Friends));
    }

    /// <summary>
    /// Whee! Down, out at the end, and what is that? A second slide: a giraffe's neck. It ends in the cup. Each shouts a little higher, for that tickles, flies further,
    /// and turns the whole table faster. The cup is fuller each time, and a larger cloud comes out.
    /// </summary>
    async Task Ride(Portion portion)
    {
        Play(Effects.Whee, speed: 0.9f + 0.06f * ++gone);
        using var errand = new Errand(portion, cup);
        portion.NameAloud();
        await tower.SlideDown(portion);
        portion.PutOn(this);
        portion.IsOnTop = true;
        var mouth = Game.Guest.Mouth;
        await portion.JumpTo(ToLocal(mouth + new Vector2(0, 110)), 40, 0.25f, turn: 200);
        Play(Effects.Boing, speed: 0.9f + 0.06f * gone);
        Game.Guest.Smile();
        Game.Guest.Shake(8, 0.5f);
        await portion.MoveTo(ToLocal(mouth - new Vector2(0, 100)), 0.2f, ease: Ease.In);
        await portion.JumpTo(ToLocal(cup.ToScene(0, 0.7f * cup.Width)), 90 + 40 * gone, 0.3f, turn: 540);
        portion.Turn = 180;
        for (var push = 0; push < gone; push += 2) roundabout.Push();
        cup.ScaleTo(1 + 0.04f * gone, 0.3f, ease: Ease.Back);
        cup.Squash(0.03f * gone);
        cloud.Burst(2 * gone);
        await portion.Spill();
    }

    async Task Scoop()
    {
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, 190, -400, 120, order: 6)
        {
            From = flour, Powder = new(Pantry.FlourGrains), Sound = Effects.Sprinkle,
        };
        ComeLater(spoon);
        Alongside(spoon.Enter());
        await roundabout.Brings(flour);
        await spoon.EmptiedOn([sifter], _ => flour.Placed.Rise(0.3f), Voices.Flour);
        spoon.Leave();
    }

    /// <summary>The child shakes the sieve, and the flour falls through.</summary>
    async Task Sift()
    {
        Play(Effects.Whee, speed: 0.9f);
        roundabout.Release(flour);
        flour.Leave();
        var dust = new Particles(cup, Sprays.Cloud(Pantry.FlourPuff) with { Width = (50, 140), Rate = 14 }, 0, 120, order: 3);
        sifted.Stand();
        await sifter.RubbedOn(sifter, 900, Shake, Dust).OrPressed(sifter).Saying(Voices.ShakeIt).ShownAtOnce();
        flour.Placed.FadeTo(0, 0.2f);
        sifter.Wobble(6, 0.4f);
        sifter.Leave();

        void Dust(bool isShaking)
        {
            dust.Flows = isShaking;
            if (isShaking) Play(Effects.ShakeSalt);
        }

        void Shake(float part) => (flour.Placed.Opacity, sifter.Turn) = (1 - part, 6 * MathF.Sin(30 * part));
    }

    async Task<Image> Choose()
    {
        Alongside(roundabout.Brings(mixers[0]));
        foreach (var mixer in mixers)
        {
            mixer.IsVisible = true;
            mixer.FadeTo(1, 0.3f);
        }
        return await OneOf(mixers).Pressed().Saying(Voices.ChooseOne);
    }

    // The cup rides, too, and whoever looks on gets giddy.
    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        var (near, side) = MathF.SinCos(float.DegreesToRadians(roundabout.Angle));
        (handle.Position, handle.Scale, handle.Order) = (new(0.546f * cup.Width * side, -10 + 30 * near), new(MathF.CopySign(MathF.Max(0.35f, MathF.Abs(side)), side), 1), near > 0
            ? -2 : 2);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest])
            (friend.Turn, friend.Stares) = (18 * roundabout.Whirl * side, roundabout.Whirl > 0.3f ? handle.Place : null);
    }

    protected internal override void TidyUp()
    {
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) (friend.Turn, friend.Stares) = (0, null);
    }
}
