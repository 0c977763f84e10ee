namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A big teacup on a roundabout. All that goes into it rides round it, and jumps over its rim as the table turns.</summary>
abstract class Batter : Panel
{
    readonly Content[] looks;
    readonly Image handle;
    readonly Image[] mixers;
    readonly Character[] friends;
    readonly float from;

    /// <param name="from">From where on the rim the three mixers ride.</param>
    protected Batter(FruitCakeGame game, Ware cup, Palette colour, float from) : base(game)
    {
        (this.from, friends) = (from, [game.Pipkin, game.Guest]);
        Roundabout = new(this, 0, -248);
        Cup = Roundabout.Centre(cup, 480);
        handle = Teacup.AddHandle(Cup);
        looks = [.. new[] { Vessels.BowlFillHalfMixed, Vessels.BowlFillBatter }.Select(look => Cup.Holds(look.Recoloured(Palette.Cream, colour)))];
        mixers = [.. MixerGrid.Mixers.Select((mixer, i) => Roundabout.Seat(mixer == MixingTool.HandMixer
            ? Teacup.With(Roundabout, mixer.Picture, 170, 90) : Teacup.With(Roundabout, mixer.Picture, 88, 110, turn: 180), from + 36 * i))];
        foreach (var mixer in mixers) (mixer.IsVisible, mixer.Opacity) = (false, 0);
        game.Stored.Set(MixerGrid.Key, 0);
    }

    protected Roundabout Roundabout { get; }
    protected Vessel Cup { get; }

    protected Portion Seat(Ingredient kind, float width, float angle, Vessel? into = null) =>
        Roundabout.Seat(new Portion(Roundabout, kind, into ?? Cup, 0, 0, width), angle);

    /// <summary>It waltzes off the table and into the cup.</summary>
    protected async Task Waltz(Portion portion)
    {
        Roundabout.Release(portion);
        portion.IsOnTop = true;
        portion.NameAloud();
        await portion.Follow();
    }

    /// <summary>One of the mixers jumps into the big cup, and round it goes.</summary>
    /// <param name="run">How fast it goes without the child's help.</param>
    /// <param name="drive">What mixes, if not the tool's own motor.</param>
    protected async Task Mix(float run, Func<Action<float>, Task>? drive = null)
    {
        Roundabout.Run = 0;
        Alongside(Roundabout.StopsAt(from + 36));
        foreach (var mixer in mixers)
        {
            mixer.IsVisible = true;
            Alongside(mixer.FadeTo(1, 0.3f));
        }
        var chosen = await OneOf(mixers).Pressed().Saying(Voices.ChooseOne);
        Roundabout.Run = run;
        var (number, place) = (Array.IndexOf(mixers, chosen), ToLocal(chosen.Place));
        Game.Stored.Set(MixerGrid.Key, number);
        var mixing = new Mixing(this, MixerGrid.Mixers[number], Cup, place.X, place.Y, looks) { Splash = Pantry.MilkSplash, WorksByItself = true, Drive = drive };
        (chosen.Children[0].IsVisible, mixing.Tool.IsVisible, mixing.Tool.IsOnTop) = (false, true, true);
        await mixing.Mix();
        await mixing.Tool.ScaleTo(0, 0.3f, ease: Ease.In);
        Roundabout.Run = 0;
        Cheer(Cup);
        await Next();
    }

    // The cup rides, too, and whoever looks on gets giddy.
    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        var (near, side) = MathF.SinCos(Roundabout.Angle * (MathF.PI / 180));
        (handle.Position, handle.Scale, handle.Order) = (new(0.546f * Cup.Width * side, -10 + 30 * near), new(MathF.CopySign(MathF.Max(0.35f, MathF.Abs(side)), side), 1), near > 0 ? -2 : 2);
        foreach (var friend in friends)
            (friend.Turn, friend.Stares) = (18 * Roundabout.Whirl * side, Roundabout.Whirl > 0.3f ? handle.Place : null);
    }

    protected internal override void TidyUp()
    {
        foreach (var friend in friends) (friend.Turn, friend.Stares) = (0, null);
    }
}

/// <summary>The child turns the table: flour dances in the sieve, and milk, eggs, butter, baking powder and chocolate follow. The lower layer will be a dark one.</summary>
sealed class FirstBatter : Batter
{
    static readonly Ware sieve = new(Pictures.SieveBack, Pictures.SieveFront) { Surface = (-0.16f, 0.046f, 0.52f) };
    readonly Vessel Sieve;
    readonly Portion Flour;
    readonly Content Sifted;
    readonly Portion[] Others;

    public FirstBatter(FruitCakeGame game) : base(game, Teacup.Pink, Palette.Chocolate, from: 0)
    {
        Sieve = new(Cup.Inside, sieve, 85, 85, 560, order: 500);
        Flour = Seat(Ingredient.Flour with { Heap = (Pictures.SieveFillFlour, 0) }, 180, 250, Sieve);
        Sifted = Cup.Holds(Ingredient.Flour);
        Others = [Seat(Ingredient.LittleMilk, 135, 145), Seat(Ingredient.Egg, 85, 272), Seat(Ingredient.Egg, 85, 288), Seat(Ingredient.Butter, 190, 115),
            Seat(Ingredient.BakingPowder, 125, 312), Seat(Ingredient.ChocolatePieces, 175, 85)];
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Game.Guest.Position = new(720, Game.Guest.Position.Y);       // nothing rides past her face there
        await Game.Guest.Enter();
        Game.Say(Voices.TurnIt);
        using (Roundabout.StaysInReach())
        {
            await ShowHowItTurns();
            await Roundabout.Goes(25);
            await Waltz(Flour);
            await Sift();
            var last = Task.CompletedTask;
            foreach (var portion in Others)
            {
                Alongside(last = Waltz(portion));
                await Roundabout.Goes(60);
            }
            await last;
        }
        Roundabout.Pace = 300;
        await Mix(run: 250, Ride);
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

    /// <summary>The child goes on turning, and that mixes it.</summary>
    async Task Ride(Action<float> mix)
    {
        Game.Say(Voices.MixIt);
        using (Roundabout.StaysInReach()) await Roundabout.Goes(1400, mix);
    }

    /// <summary>The ride shakes it, and the flour falls through.</summary>
    async Task Sift()
    {
        var dust = new Particles(Cup, Sprays.Cloud(Pantry.FlourPuff) with { Width = (50, 140), Rate = 14 }, 0, 120, order: 3);
        Sifted.Stand();
        await Roundabout.Goes(110, part => (Flour.Placed.Opacity, Sieve.Turn, dust.Flows) = (1 - part, 4 * MathF.Sin(40 * part), Roundabout.Whirl > 0.1f));
        dust.Remove();
        Alongside(Sieve.Leave());
    }
}

/// <summary>Cream and one more egg: the upper layer is light. It is a big toy: wound up with its key it whirls, and Pipkin is on it.</summary>
sealed class SecondBatter : Batter
{
    const float Turns = 5;
    readonly Portion[] Portions;
    readonly Image Key;
    float wound;
    int clicks;

    public SecondBatter(FruitCakeGame game) : base(game, Teacup.Teal, Palette.Cream, from: 30)
    {
        Portions = [Seat(Ingredient.Cream, 145, 190), Seat(Ingredient.Egg, 90, 215), Seat(Ingredient.BakingPowder, 125, 165)];
        Roundabout.Seat(Teacup.With(Roundabout, Faces.Pipkin.Happy, 195, 143, size: 240), 318);
        Key = new(this, Pictures.WindingKey, 790, -275, 215, order: 6);
        _ = new Image(this, Pictures.Keyhole, 704, -275, 62, order: 5);
    }

    protected override async Task Steps()
    {
        Game.Pipkin.IsVisible = false;                               // he has taken a seat
        await OneOf<Thing>([Key, Roundabout]).Pressed().Saying(Voices.TurnIt);
        Roundabout.Run = 110;
        await Roundabout.Goes(100, Wind);
        Game.Play(Effects.Whee);
        Roundabout.Run = -400;
        Alongside(Key.Leave());
        foreach (var portion in Portions)
        {
            Alongside(Waltz(portion));
            await After(0.5f);
        }
        await After(0.8f);
        await Mix(run: -400);
    }

    void Wind(float part)
    {
        wound = part;
        if ((int)(12 * part) != clicks) Game.PlayNote(Effects.Tick, (clicks = (int)(12 * part)) / 2);
    }

    // Seen from the side. Until somebody winds it, it can hardly wait.
    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var impatient = wound == 0 ? MathF.Max(0, MathF.Sin(4 * Scene.Clock.Now)) : 0;
        Key.Scale = new(1, MathF.Cos(MathF.PI * Turns * wound + impatient));
    }
}
