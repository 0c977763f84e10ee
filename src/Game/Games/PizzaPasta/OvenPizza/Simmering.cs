namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>
/// The pan is a flying saucer over a small sun, and what belongs into the sauce swings round both like planets. At a touch the saucer leans over and sucks it in with its
/// light; it may be flown there, too. It fetches a spoon to steer with, and goes round the sun itself until the sauce is done.
/// </summary>
sealed class Simmering : Panel<OvenPizzaGame>
{
    const float Height = 60, Blink = 0.25f;
    static readonly Hearth sun = new(Pictures.StarAsleep, Pictures.StarAwake)
    {
        Knob = Pictures.RedButton, On = 0, Seat = (0, -195, 130), Flames = (Pictures.CoronaBack, Pictures.CoronaFront), Fire = Palette.Orange,
    };
    static readonly Vector2 middle = new(0, -165), orbit = new(765, 250), reach = new(500, 190);       // reach: of the saucer, which stays whole
    internal static readonly Ware Saucer = new(Pictures.SaucerBack, Pictures.SaucerFront, Pictures.SaucerFill) { Surface = (0, 0.035f, 0.66f) };
    static readonly Palette[] heat = [Palette.Orange, Palette.Coral, Palette.Red];
    static readonly Ware[] lamps = [Lit(Palette.Butter), Lit(Palette.Orange)];
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Mixing mixing;
    readonly Thing light;
    readonly Particles splashes;
    readonly Image splat;
    readonly Portion[] portions;
    Vector2 seat;                                    // of the pan, over the stove
    int sucked;

    public Simmering(OvenPizzaGame game) : base(game)
    {
        stove = new(this, 0, -255, sun) { HasShadow = false, Scale = new(1.15f) };
        pan = new(stove, stove.Top, Saucer, 0, 195, 780);
        mixing = new(this, MixingTool.Spoon, pan, -480, -300, pan.Fill(Palette.Red)) { Drive = GoRound };
        light = new(pan.Inside, pan.Middle.X, pan.Middle.Y, order: Layers.Surface + 50) { Opacity = 0, LetsPressesThrough = true };
        var beam = new Image(light, Pictures.Beam, width: 300);
        beam.Position = new(0, beam.Height / 2);
        splashes = new(this, OvenPizzaGame.Splash, 0, -60, order: 5);
        splat = new(Game.Guest, Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), width: 170, order: 4) { LetsPressesThrough = true };
        portions =
        [
            Float(Ingredient.Oil), Float(Ingredient.Garlic), Float(Ingredient.Ketchup), Float(Ingredient.LittleWater), Float(Ingredient.Salt), Float(Ingredient.Pepper),
        ];
        foreach (var (i, portion) in portions.Index()) portion.Position = PlaceOf(i);
        _ = new Weightless(this, portions) { PlaceOf = PlaceOf, Sway = 0 };
        ComeLater([stove, splat, .. portions]);
    }

    /// <summary>Every other lamp is out.</summary>
    static Ware Lit(Palette dark) => Saucer with { Front = Pictures.SaucerFront.Recoloured(dark, Palette.Sky) };

    Portion Float(Ingredient kind) => new(this, kind, pan, 0, 0, 1.05f * kind.Width, order: 3) { IsLoose = false, HasShadow = false };

    Vector2 PlaceOf(int planet)
    {
        const float apart = 0.8f, swing = 0.07f;    // never before the sun, nor before each other
        var (sin, cos) = MathF.SinCos(apart * (planet % 3 - 1) + swing * MathF.Sin(0.8f * Game.Clock.Now + planet));
        return middle + orbit * new Vector2(planet < 3 ? cos : -cos, sin);
    }

    // What goes round the sun passes below their faces.
    protected internal override View View { get; } = new(75, new(1.05f, 1.45f), 0.95f);

    protected override async Task Steps()
    {
        Stand(pipkin: -620, guest: 640);
        await Enter([stove, .. portions]);
        await stove.TurnedOn();
        Play(Effects.WhooshOut);
        seat = pan.Position + new Vector2(0, Height);
        pan.MoveTo(seat, 0.4f, ease: Ease.Back);
        await Each(portions, left => Any(OneOf(left, goodMove: left[0]).DroppedOn(pan), pan.DroppedOn(OneOf(left)).TakesBack()).Saying(left[0].Kind.Name), SuckIn);
        await mixing.Tool.Enter();
        await Any(pan.DroppedOn(mixing.Tool), mixing.Tool.DroppedOn(pan), pan.HeldFor(0.2f).TakesBack()).Saying(Voices.StirIt);
        await pan.Landed();
        pan.IsOnTop = false;
        await pan.MoveTo(seat, 0.3f);
        await mixing.Mix();
        mixing.Tool.Leave();
        Alongside(Game.Guest.PointAt(stove.Switch.Place));
        await stove.TurnedOff();
        await Land();
        await Next(pan);
    }

    /// <summary>Where the child has flown the pan to it.</summary>
    async Task SuckIn(Portion portion)
    {
        await portion.Landed();
        await pan.Landed();
        var way = portion.Place - light.Place;
        (light.Turn, light.Opacity, portion.IsOnTop) = (float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90, 1, true);
        Play(Effects.WhooshIn);
        pan.Wobble(MathF.Sign(way.X) * -(10 + 3 * sucked), 0.7f);       // further each time
        portion.TurnTo(180, 0.35f);
        portion.ScaleTo(0.6f * portion.Scale, 0.35f);          // there is room for several
        await portion.MoveToPlace(pan.ToScene(pan.Middle + new Vector2(0, 130)), 0.35f, ease: Ease.In);
        light.FadeTo(0, 0.2f);
        pan.GoHome();
        await portion.Spill(bounce: 0);
        pan.IsHot = true;
        stove.Look = sun with { Glowing = Pictures.StarAwake.Recoloured(Palette.Orange, heat[++sucked / 3]) };
        if (portion.Kind == Ingredient.Pepper) Sneeze();
        if (sucked == portions.Length) Alongside(LickItsLips());
    }

    /// <summary>So near to all that, a sun is hungry, and red to its ears.</summary>
    async Task LickItsLips()
    {
        var tongue = new Image(stove.Glow, Pictures.StarTongue, width: stove.Glow.Width, order: 1) { IsVisible = false, LetsPressesThrough = true };
        Play(Effects.Slurp);
        await tongue.PopUp();
        await stove.Glow.Squash(0.08f, 0.5f);
    }

    /// <summary>Saucers have noses, too.</summary>
    void Sneeze()
    {
        Play(Effects.Sneeze);
        pan.JumpTo(seat, 150, 0.4f);
        pan.Wobble(14);
        Game.Guest.Duck();
    }

    /// <summary>Twice round the sun, or wherever a finger leads it. It has got round by then what is in it.</summary>
    async Task GoRound(Action<float> show)
    {
        const int legs = 12;
        const float leg = 0.14f, far = 0.55f;
        pan.IsOnTop = true;
        Play(Effects.Whee);
        for (var i = 1; i <= legs; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (2f * i / legs - 0.25f));
            var place = Game.Loop.Pointer is { IsDown: true } finger ? Vector2.Clamp(finger.Place, middle - reach, middle + reach) : middle + reach * new Vector2(cos, sin);
            Game.Watch(place);
            pan.ScaleTo(float.Lerp(1, far, (sin + 1) / 2), leg, ease: Ease.Linear);
            await pan.MoveToPlace(place, leg, ease: Ease.Linear);
            show((float)i / legs);
        }
        Play(Effects.Whistle);
        pan.ScaleTo(1, 2 * leg, ease: Ease.In);
        await pan.MoveTo(seat, 2 * leg, ease: Ease.In);
        pan.IsOnTop = false;
        pan.Squash(0.1f);
    }

    /// <summary>Splash! Mission control knows why it wears a helmet.</summary>
    async Task Land()
    {
        await pan.MoveTo(pan.Position - new Vector2(0, Height), 0.2f, ease: Ease.In);
        Play(Effects.Splash);
        splashes.Burst(30);
        pan.Squash(0.25f);
        Game.Pipkin.Duck();
        (splat.Position, splat.Scale, splat.IsVisible) = (Game.Guest.ToLocal(pan.Place), new(0.4f), true);
        await splat.JumpTo(new(-20, 175), 260, 0.5f);
        Play(Effects.ButterPlop);
        splat.ScaleTo(1, 0.3f, ease: Ease.Back);
        Game.Guest.Cheer();
    }

    protected override void Advance(float seconds) => pan.Ware = stove.IsOn ? lamps[(int)(Game.Clock.Now / Blink) % lamps.Length] : Saucer;
    protected internal override void TidyUp() => splat.Remove();
}
