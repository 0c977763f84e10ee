namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>
/// Mission control has switched off the gravity. The child steers the bowl, which is a rocket, to flour, oil, salt and water, and it swallows
/// them. A satellite docks with something to mix with, and loopings do the rest.
/// </summary>
sealed class Kneading : Panel<OvenPizzaGame>
{
    const int Loopings = 2;
    const float Looping = 1, Round = 225;
    static readonly Ware capsule = new(Pictures.CapsuleBack, Pictures.CapsuleFront, Vessels.BowlFill);
    static readonly Vector2 ground = new(0, -220), highest = new(230, 130);
    readonly Vessel Bowl;
    readonly Portion[] Portions;
    readonly Satellite[] Satellites;
    readonly Content[] Looks;
    readonly Image Flame;
    readonly Particles Exhaust;
    Satellite? docked;
    int pushes;
    float flown;                                     // loopings

    public Kneading(OvenPizzaGame game) : base(game)
    {
        Bowl = new(this, capsule, ground.X, ground.Y, 560, order: 2);
        foreach (var side in (int[])[-1, 1]) _ = new Image(Bowl, Pictures.Fin, side * 225, -120, 150, order: -2) { Scale = new(side, 1) };
        Flame = new(Bowl, Interface.Flame, 0, -300, 170, order: -4) { Turn = 180, LetsPressesThrough = true };
        Exhaust = new(Bowl, OvenPizzaGame.Exhaust, 0, -330, order: -5);
        Portions =
        [
            Float(Ingredient.Flour, -320, 140), Float(Ingredient.Oil, -170, 340),
            Float(Ingredient.Salt, 150, 370), Float(Ingredient.LittleWater, 320, 150),
        ];
        Looks = [Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)];
        Palette[] colours = [Palette.Teal, Palette.Plum, Palette.Orange];
        Satellites = [.. MixerGrid.Mixers.Select((kind, i) => new Satellite(this, kind, colours[i], 350 * (i - 1), 340))];
        _ = new Weightless(this, [.. Portions, .. Satellites]);
        ComeLater([Bowl, .. Portions, .. Satellites]);
    }

    Portion Float(Ingredient kind, float x, float y) => new(this, kind, Bowl, x, y, 0.8f * kind.Width, order: 3);

    protected override async Task Steps()
    {
        Stand(pipkin: -780);
        Alongside(Game.Guest.Enter());
        Alongside(Enter([Bowl, .. Portions]));
        await Each(Portions, left => Any(Bowl.DroppedOn(OneOf(left)), OneOf(left, goodMove: left[0]).Pressed()).Saying(left[0].Kind.Name), Swallow);
        docked = await Choose();
        await docked.Dock(Bowl);
        await Mix(docked);
        Cheer(Bowl);
        await Next();
    }

    /// <summary>In it goes, whole, and out comes what is left of the packet.</summary>
    async Task Swallow(Portion portion)
    {
        await portion.Landed();
        await Bowl.Landed();
        var hasCalled = portion.Visitors.Count == 0;         // by a touch of its own
        if (hasCalled) Bowl.MoveTo(Vector2.Clamp(portion.Position, -highest, highest), 0.35f);
        Alongside(Game.Count(Portions.Count(static other => other.Parent is Panel), x: 600));
        portion.PutOn(Bowl.Inside);
        portion.Order = 900;
        portion.ScaleTo(0.4f, 0.3f);
        await portion.JumpTo(Bowl.Middle, 190, 0.35f);
        portion.IsVisible = false;
        Game.Play(Effects.Gulp);
        Bowl.Squash();
        Alongside(portion.Placed.Rise(0.5f));
        Alongside(SpitOut(portion));
    }

    async Task SpitOut(Portion portion)
    {
        await After(0.4f);
        Game.Play(Effects.Pop);
        portion.Picture = portion.Kind.Emptied ?? portion.Picture;
        portion.IsVisible = true;
        portion.TurnTo(900, 1.1f);
        await portion.MoveTo(portion.Position + new Vector2(700 * (Game.Loop.Random.NextSingle() - 0.5f), 1100), 1.1f, ease: Ease.Linear);
        portion.IsVisible = false;
    }

    async Task<Satellite> Choose()
    {
        Alongside(Enter(Satellites));
        var all = OneOf(Satellites);
        var chosen = await Any(all.Pressed(), all.DroppedOn(Bowl).TakesBack(), Bowl.DroppedOn(all).TakesBack()).Saying(Voices.ChooseOne);
        foreach (var satellite in Satellites) await satellite.Landed();
        foreach (var other in Satellites) if (other != chosen) other.Leave();
        Game.Stored.Set(MixerGrid.Key, Array.IndexOf(Satellites, chosen));
        return chosen;
    }

    /// <summary>Every push is a looping: one to the right, one to the left.</summary>
    async Task Mix(Satellite satellite)
    {
        while (pushes < Loopings)
        {
            await Any(Bowl.Pressed(), Bowl.HeldFor(0.2f).TakesBack()).Saying(Voices.MixIt).Quietly(pushes > 0);
            pushes++;
            Game.Play(Effects.Whee);
            satellite.Mixes = true;
        }
        using (Allow(Bowl.Pressed().TakesBack(), () => Exhaust.Burst(8))) await Until(() => flown == Loopings);
        satellite.Mixes = false;
        satellite.PutOn(this);
        satellite.Leave();
    }

    // What nobody holds lands.
    protected override void Advance(float seconds)
    {
        const float nozzle = -215, half = 85;        // of the flame
        var loops = flown < pushes;
        if (loops) Loop(seconds);
        else if (!Game.Loop.Pointer.IsDown) Bowl.Position = Vector2.Lerp(Bowl.Position, ground, 1 - MathF.Exp(-6 * seconds));
        var flies = loops || Bowl.Position.Y > ground.Y + 25;
        if (flies && !Flame.IsVisible) Game.Play(Effects.WhooshOut);
        Flame.IsVisible = flies;
        // Flame and smoke stay above the table, however low the bowl flies.
        Flame.Scale = new(Math.Clamp((Bowl.Position.Y - ground.Y) / 190, 0.3f, 1));
        Flame.Position = new(0, nozzle - half * Flame.Scale.Y);
        Exhaust.Position = new(0, MathF.Max(nozzle - 2 * half, -385 - Bowl.Position.Y));
        Exhaust.Flows = flies && MathF.Cos(Bowl.Turn * (MathF.PI / 180)) > 0.8f;        // not into anybody's face
        if (loops || !flies) Bowl.IsOnTop = loops;
    }

    void Loop(float seconds)
    {
        var (side, before) = ((int)flown % 2 == 0 ? 1 : -1, (int)flown);
        flown = MathF.Min(before + 1, flown + seconds / Looping);
        var angle = side * 2 * MathF.PI * Ease.InOut(flown - before);
        Bowl.Position = ground + Round * new Vector2(MathF.Sin(angle), 1 - MathF.Cos(angle));
        Bowl.Turn = angle * (180 / MathF.PI) % 360;
        Bowl.Mix(flown / Loopings, Looks, docked!);
        Game.Watch(Bowl.Place);
    }
}
