namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A big teacup on a roundabout. The child turns it: flour dances in the sieve, and milk, eggs, butter, baking powder and chocolate jump in. The lower layer will be a dark one.</summary>
sealed class FirstBatter : Panel
{
    static readonly Ware sieve = new(Pictures.SieveBack, Pictures.SieveFront) { Surface = (-0.16f, 0.046f, 0.52f) };
    static readonly int[] places = [0, 88, 120];                     // of the mixers: on either side of the cup
    readonly Roundabout Roundabout;
    readonly Vessel Cup, Sieve;
    readonly Image Handle;
    readonly Image[] Mixers;
    readonly Portion Flour;
    readonly Content Sifted;
    readonly Portion[] Others;
    readonly Content[] Looks;

    public FirstBatter(FruitCakeGame game) : base(game)
    {
        Roundabout = new(this, 0, -248);
        Cup = Roundabout.Centre(Teacup.Pink, 480);
        Handle = Teacup.AddHandle(Cup);
        Looks = Teacup.Mixed(Cup, Palette.Chocolate);
        Sieve = new(Cup.Inside, sieve, 85, 85, 560, order: 500);
        Flour = Seat(Ingredient.Flour with { Heap = (Pictures.SieveFillFlour, 0) }, 180, 250, Sieve);
        Sifted = Cup.Holds(Ingredient.Flour);
        Others = [Seat(Ingredient.LittleMilk, 135, 145), Seat(Ingredient.Egg, 85, 272), Seat(Ingredient.Egg, 85, 288),
            Seat(Ingredient.Butter, 190, 115), Seat(Ingredient.BakingPowder, 125, 312), Seat(Ingredient.ChocolatePieces, 175, 85)];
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
        Stand(pipkin: -640);
        Game.Guest.Position = new(720, Game.Guest.Position.Y);       // nothing rides past her face there
        await Game.Guest.Enter();
        Game.Say(Voices.TurnIt);
        using (Roundabout.StaysInReach())
        {
            await ShowHowItTurns();
            await Roundabout.Goes(20);
            await Waltz(Flour);
            await Sift();
        }
        int chosen;
        using (Roundabout.StaysInReach(isMeant: false))
        {
            await AllJumpIn();
            chosen = await Choose();
        }
        await Mix(chosen);
        Cheer(Cup);
        await Next();
    }

    /// <summary>A friend gives it a push.</summary>
    async Task ShowHowItTurns()
    {
        var paw = Game.Guest.Left;
        await paw.Poke(Roundabout.ToScene(600, 60));
        Roundabout.Run = 70;
        Alongside(paw.Poke(Roundabout.ToScene(420, 110)));
        await After(0.7f);
        Alongside(paw.DrawBack());
        Roundabout.Run = 0;
        await Roundabout.StopsAt(200);                               // there nothing stands before the cup
    }

    /// <summary>It waltzes off the table and into the cup.</summary>
    async Task Waltz(Portion portion)
    {
        Roundabout.Release(portion);
        portion.IsOnTop = true;
        portion.NameAloud();
        await portion.Give();
    }

    async Task AllJumpIn()
    {
        var last = Task.CompletedTask;
        foreach (var portion in Others)
        {
            Alongside(last = Waltz(portion));
            await After(0.35f);
        }
        await last;
    }

    /// <summary>The ride shakes it, and the flour falls through.</summary>
    async Task Sift()
    {
        var dust = new Particles(Cup, Sprays.Cloud(Pantry.FlourPuff) with { Width = (50, 140), Rate = 14 }, 0, 120, order: 3);
        Sifted.Stand();
        await Roundabout.Goes(70, part => (Flour.Placed.Opacity, Sieve.Turn, dust.Flows) = (1 - part, 4 * MathF.Sin(40 * part), Roundabout.Whirl > 0.1f));
        dust.Remove();
        Alongside(Sieve.Leave());
    }

    async Task<int> Choose()
    {
        Alongside(Roundabout.StopsAt(60));
        foreach (var mixer in Mixers)
        {
            mixer.IsVisible = true;
            Alongside(mixer.FadeTo(1, 0.3f));
        }
        var number = Array.IndexOf(Mixers, await OneOf(Mixers).Pressed().Saying(Voices.ChooseOne));
        Game.Stored.Set(MixerGrid.Key, number);
        return number;
    }

    /// <summary>The chosen one jumps into the big cup, and round it goes.</summary>
    async Task Mix(int number)
    {
        (Roundabout.Run, Roundabout.Pace) = (250, 300);
        var (seat, place) = (Mixers[number], ToLocal(Mixers[number].Place));
        var mixing = new Mixing(this, MixerGrid.Mixers[number], Cup, place.X, place.Y, Looks) { Drive = Ride };
        (seat.Children[0].IsVisible, mixing.Tool.IsVisible, mixing.Tool.IsOnTop) = (false, true, true);
        await mixing.Mix();
        Roundabout.Run = 0;
        await mixing.Tool.ScaleTo(0, 0.3f, ease: Ease.In);
    }

    /// <summary>It rides by itself, and faster if the child goes on turning.</summary>
    async Task Ride(Action<float> mix)
    {
        using (Roundabout.StaysInReach(isMeant: false)) await Roundabout.Goes(650, mix);
    }

    // The cup rides, too, and whoever looks on gets giddy.
    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        var (near, side) = MathF.SinCos(Roundabout.Angle * (MathF.PI / 180));
        (Handle.Position, Handle.Scale, Handle.Order) = (new(0.546f * Cup.Width * side, -10 + 30 * near), new(MathF.CopySign(MathF.Max(0.35f, MathF.Abs(side)), side), 1), near > 0 ? -2 : 2);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest])
            (friend.Turn, friend.Stares) = (18 * Roundabout.Whirl * side, Roundabout.Whirl > 0.3f ? Handle.Place : null);
    }

    protected internal override void TidyUp()
    {
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) (friend.Turn, friend.Stares) = (0, null);
    }
}
