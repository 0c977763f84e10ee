namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>
/// The pan is a flying saucer. Its light sucks in what the child touches. It fetches a spoon to steer with, flies out over the sleeping town,
/// and comes back with the sauce done.
/// </summary>
sealed class Simmering : Panel<OvenPizzaGame>
{
    const float Height = 60, Blink = 0.25f;
    static readonly Hearth pad = new(Pictures.LaunchPad, Pictures.LaunchPadGlowing) { Knob = Pictures.RedButton, On = 0 };
    internal static readonly Ware Saucer = new(Pictures.SaucerBack, Pictures.SaucerFront, Pictures.SaucerFill) { Surface = (0, 0.055f, 0.5f) };
    static readonly Ware[] lamps = [Lit(Palette.Butter), Lit(Palette.Orange)];
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Mixing mixing;
    readonly Thing light;
    readonly Particles splashes;
    readonly Image splat;
    readonly Portion[] portions;
    Vector2 seat;                                    // of the pan, over the stove

    public Simmering(OvenPizzaGame game) : base(game)
    {
        stove = new(this, 0, -240, pad) { Scale = new(1.15f) };
        pan = new(stove, 0, 40, Saucer);
        mixing = new(this, MixingTool.Spoon, pan, -480, -300, pan.Fill(Palette.Red)) { Drive = FlyOverTheTown };
        light = new(pan.Inside, pan.Middle.X, pan.Middle.Y, order: Layers.Surface + 50) { Opacity = 0, LetsPressesThrough = true };
        var beam = new Image(light, Pictures.Beam, width: 300);
        beam.Position = new(0, beam.Height / 2);
        splashes = new(this, OvenPizzaGame.Splash, 0, -60, order: 5);
        splat = new(Game.Guest, Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), width: 170, order: 4) { LetsPressesThrough = true };
        portions =
        [
            Float(Ingredient.Oil, -360, 260), Float(Ingredient.Garlic, -750, -270), Float(Ingredient.Ketchup, -130, 340),
            Float(Ingredient.LittleWater, 130, 340), Float(Ingredient.Salt, 520, -280), Float(Ingredient.Pepper, 730, -260),
        ];
        _ = new Weightless(this, [.. portions.Where(static portion => portion.Position.Y > 0)]);       // the rest stands on the table
        ComeLater([stove, splat, .. portions]);
    }

    /// <summary>Every other lamp is out.</summary>
    static Ware Lit(Palette dark) => Saucer with { Front = Pictures.SaucerFront.Recoloured(dark, Palette.Sky) };

    Portion Float(Ingredient kind, float x, float y) => new(this, kind, pan, x, y, 0.75f * kind.Width, order: 3) { IsLoose = false };

    protected override async Task Steps()
    {
        Stand(pipkin: -790, guest: 790);            // beside where it flies
        Alongside(Enter([stove, .. portions, mixing.Tool]));
        await stove.TurnedOn();
        Play(Effects.WhooshOut);
        seat = pan.Position + new Vector2(0, Height);
        pan.MoveTo(seat, 0.4f, ease: Ease.Back);
        await Each(portions, left => pan.DroppedOn(OneOf(left, goodMove: left[0])).Saying(left[0].Kind.Name), SuckIn);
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
        portion.TurnTo(180, 0.35f);
        await portion.MoveToPlace(pan.ToScene(pan.Middle + new Vector2(0, 130)), 0.35f, ease: Ease.In);
        light.FadeTo(0, 0.2f);
        pan.GoHome();
        await portion.Spill(bounce: 0);
        pan.IsHot = true;
        if (portion.Kind == Ingredient.Pepper) Sneeze();
    }

    /// <summary>Saucers have noses, too.</summary>
    void Sneeze()
    {
        Play(Effects.Sneeze);
        pan.JumpTo(seat, 150, 0.4f);
        pan.Wobble(14);
        Game.Guest.Duck();
    }

    /// <summary>Through the window, to and fro as such things fly or where a finger leads it, and back. It has got round by then what is in it.</summary>
    async Task FlyOverTheTown(Action<float> show)
    {
        const float leg = 0.28f;
        var home = pan.Position;
        Vector2[] way = [new(-250, 330), new(230, 370), new(-60, 200), new(250, 180)];
        pan.IsOnTop = true;
        Play(Effects.Whee);
        pan.ScaleTo(0.24f, leg);
        foreach (var (i, usual) in way.Index())
        {
            var place = Game.Loop.Pointer is { IsDown: true } finger ? Vector2.Clamp(finger.Place, new(-500, 120), new(500, 400)) : usual;
            Game.Watch(place);
            pan.Wobble(20, leg);
            await pan.MoveToPlace(place, leg);
            show((i + 1f) / way.Length);
        }
        Play(Effects.Whistle);
        pan.ScaleTo(1, leg, ease: Ease.In);
        await pan.MoveTo(home, leg, ease: Ease.In);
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
