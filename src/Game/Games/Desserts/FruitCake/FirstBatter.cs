namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>
/// A big teacup on a roundabout. The first push brings the flour and its spoon, and with each thing that goes in the table turns on to the next one. The lower layer
/// will be a dark one.
/// </summary>
sealed class FirstBatter : Panel
{
    static readonly Ware sieve = new(Pictures.SieveBack, Pictures.SieveFront) { Surface = (-0.16f, 0.046f, 0.52f) };
    static readonly int[] places = [270, 355, 185];                  // of the mixers: before the cup, and on either side of it
    readonly Roundabout Roundabout;
    readonly Vessel Cup, Sieve;
    readonly Image Handle;
    readonly Image[] Mixers;
    readonly Portion Flour;
    readonly Content Sifted;
    readonly Portion[] Others;
    readonly Content[] Looks;
    int gone;

    public FirstBatter(FruitCakeGame game) : base(game)
    {
        Roundabout = new(this, 0, -248);
        Cup = Roundabout.Centre(Teacup.Pink, 480);
        Handle = Teacup.AddHandle(Cup);
        Looks = Teacup.Mixed(Cup, Palette.Chocolate);
        Sieve = new(Cup.Inside, sieve, 85, 85, 560, order: 500);
        Flour = Seat(Ingredient.Flour with { Heap = (Pictures.SieveFillFlour, 0) }, 180, 255, Sieve);
        Sifted = Cup.Holds(Ingredient.Flour);
        Others = [Seat(Ingredient.LittleMilk, 135, 295), Seat(Ingredient.Egg, 85, 328), Seat(Ingredient.Egg, 85, 345),
            Seat(Ingredient.Butter, 190, 20), Seat(Ingredient.BakingPowder, 125, 165), Seat(Ingredient.ChocolatePieces, 175, 215)];
        Mixers = [.. MixerGrid.Mixers.Select((mixer, i) => Roundabout.Seat(mixer == MixingTool.HandMixer
            ? Teacup.With(Roundabout, mixer.Picture, 170, 90) : Teacup.With(Roundabout, mixer.Picture, 88, 110, turn: 180), places[i]))];
        foreach (var mixer in Mixers)
        {
            _ = new Around(mixer, 50, new(130, 160), order: 1);
            (mixer.IsVisible, mixer.Opacity) = (false, 0);
        }
        game.Stored.Set(MixerGrid.Key, 0);
    }

    Portion Seat(Ingredient kind, float width, float angle, Vessel? into = null) =>
        Roundabout.Seat(new Portion(Roundabout, kind, into ?? Cup, 0, 0, width), angle);

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 720);             // nothing rides past her face there
        await Game.Guest.Enter();
        Alongside(ShowHowItTurns());
        await Roundabout.Pushed();
        await Scoop();
        var sifted = Sift();
        using (Roundabout.StaysInReach())
            await Each(Others, left => Any(OneOf(left, goodMove: left[0]).DroppedOn(Cup).Saying(left[0].Kind.Name),
                Cup.PressedFor(() => left[0]).TakesBack(), Roundabout.PressedFor(() => left[0]).TakesBack()), HopIn);
        var chosen = await Choose();
        await Teacup.Mix(this, Array.IndexOf(Mixers, chosen), (Image)chosen.Children[0], Cup, Looks, isHeld => Roundabout.Run = isHeld ? 300 : 0);
        await Next(Cup);

        async Task HopIn(Portion portion)
        {
            Waltz(portion);
            await sifted;
            await portion.Give();
        }
    }

    /// <summary>A friend gives it a push.</summary>
    async Task ShowHowItTurns()
    {
        var paw = Game.Guest.Left;
        await paw.Poke(Roundabout.ToScene(600, 60));
        Roundabout.Push();
        await paw.Poke(Roundabout.ToScene(420, 110));
        await paw.DrawBack();
    }

    /// <summary>Whee! It steps off, higher each time, and the table turns on to the next one.</summary>
    void Waltz(Portion portion)
    {
        Game.Speaker.Play(Effects.Whee, speed: 0.9f + 0.06f * gone++);
        Roundabout.Release(portion);
        if (Array.Find(Others, Roundabout.Carries) is { } next) Alongside(Roundabout.Brings(next));
    }

    async Task Scoop()
    {
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, 610, -390, 120, order: 6)
        {
            From = Flour, Powder = new(Pantry.FlourGrains), Sound = Effects.Sprinkle,
        };
        ComeLater(spoon);
        Alongside(spoon.Enter());
        await Roundabout.Brings(Flour);
        await spoon.EmptiedOn([Sieve], _ => Flour.Placed.Rise(0.3f), Voices.Flour);
        spoon.Leave();
    }

    /// <summary>The ride shakes the sieve, and the flour falls through.</summary>
    async Task Sift()
    {
        Waltz(Flour);
        Flour.Leave();
        var dust = new Particles(Cup, Sprays.Cloud(Pantry.FlourPuff) with { Width = (50, 140), Rate = 14 }, 0, 120, order: 3) { Flows = true };
        Sifted.Stand();
        Flour.Placed.FadeTo(0, 0.8f);
        await Sieve.Wobble(6, 0.8f);
        dust.Flows = false;
        Sieve.Leave();
    }

    async Task<Image> Choose()
    {
        Alongside(Roundabout.Brings(Mixers[0]));
        foreach (var mixer in Mixers)
        {
            mixer.IsVisible = true;
            mixer.FadeTo(1, 0.3f);
        }
        return await OneOf(Mixers).Pressed().Saying(Voices.ChooseOne);
    }

    // The cup rides, too, and whoever looks on gets giddy.
    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        var (near, side) = MathF.SinCos(Roundabout.Angle * (MathF.PI / 180));
        (Handle.Position, Handle.Scale, Handle.Order) = (new(0.546f * Cup.Width * side, -10 + 30 * near), new(MathF.CopySign(MathF.Max(0.35f, MathF.Abs(side)), side), 1), near > 0
            ? -2 : 2);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest])
            (friend.Turn, friend.Stares) = (18 * Roundabout.Whirl * side, Roundabout.Whirl > 0.3f ? Handle.Place : null);
    }

    protected internal override void TidyUp()
    {
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) (friend.Turn, friend.Stares) = (0, null);
    }
}
