namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>
/// On a planet so small that friends stand aslant on it, mission control has switched off the gravity. The child steers the bowl, which is a rocket, to flour, oil, salt
/// and water, and it swallows them. A satellite docks with something to mix with, and loopings do the rest.
/// </summary>
sealed class Kneading : Panel<OvenPizzaGame>
{
    const int Loopings = 2;
    const float Looping = 1, Round = 225;
    static readonly Ware capsule = new(Pictures.CapsuleBack, Pictures.CapsuleFront, Vessels.BowlFill);
    static readonly Vector2 ground = new(0, -235), highest = new(230, 130);
    readonly Vessel bowl;
    readonly Portion[] portions;
    readonly Satellite[] satellites;
    readonly Content[] looks;
    readonly Image flame;
    readonly Particles exhaust;
    Satellite? docked;
    int pushes;
    float flown;                                     // loopings

    public Kneading(OvenPizzaGame game) : base(game, Pictures.LittlePlanet)
    {
        bowl = new(this, capsule, ground.X, ground.Y, 560, order: 2) { Scale = new(1.22f) };
        foreach (var side in (int[])[-1, 1]) _ = new Image(bowl, Pictures.Fin, side * 225, -120, 150, order: -2) { Scale = new(side, 1) };
        flame = new(bowl, Interface.Flame, 0, -300, 170, order: -4) { Turn = 180, LetsPressesThrough = true };
        exhaust = new(bowl, OvenPizzaGame.Exhaust, 0, -330, order: -5);
        portions =
        [
            Float(Ingredient.Flour, -320, 140), Float(Ingredient.Oil, -170, 340),
            Float(Ingredient.Salt, 150, 370), Float(Ingredient.LittleWater, 320, 150),
        ];
        looks = [bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough)];
        Palette[] colours = [Palette.Teal, Palette.Plum, Palette.Orange];
        satellites = [.. MixerGrid.Mixers.Select((kind, i) => new Satellite(this, kind, colours[i], 350 * (i - 1), 340))];
        _ = new Weightless(this, [.. portions, .. satellites]);
        ComeLater([bowl, .. portions, .. satellites]);
    }

    Portion Float(Ingredient kind, float x, float y) => new(this, kind, bowl, x, y, 0.8f * kind.Width, order: 3);

    protected override async Task Steps()
    {
        StandRound();
        await Enter([bowl, .. portions]);
        await Each(portions, left => Any(bowl.DroppedOn(OneOf(left)), OneOf(left, goodMove: left[0]).Pressed()).Saying(left[0].Kind.Name), Swallow);
        docked = await Choose();
        await docked.Dock(bowl);
        await Mix(docked);
        await Next(bowl);
    }

    /// <summary>It is round, and each has ground of its own.</summary>
    void StandRound()
    {
        const float aslant = 17, deep = 118;
        foreach (var (friend, side) in ((Character, int)[])[(Game.Pipkin, -1), (Game.Guest, 1)])
        {
            friend.PutOn(new Thing(this, side * 710, View.Back - deep, order: Layers.Friends) { Turn = -side * aslant });
            (friend.Position, friend.Turn, friend.IsVisible) = (new(0, friend.HeightAt(View, 1) - View.Back), 0, true);
        }
    }

    protected internal override void TidyUp()
    {
        foreach (var (friend, x) in ((Character, float)[])[(Game.Pipkin, -780), (Game.Guest, 780)])
        {
            friend.PutOn(Game);
            (friend.Position, friend.Turn) = (new(x, friend.HeightAt(View, 1)), 0);
        }
    }

    /// <summary>In it goes, whole, and out comes what is left of the packet.</summary>
    async Task Swallow(Portion portion)
    {
        await portion.Landed();
        await bowl.Landed();
        var hasCalled = portion.Visitors.Count == 0;         // by a touch of its own
        if (hasCalled) bowl.MoveTo(Vector2.Clamp(portion.Position, -highest, highest), 0.35f);
        Alongside(Game.Count(portions.Count(static other => other.Parent is Panel), bowl.Position.X, bowl.Position.Y - 70, 0.7f));
        portion.PutOn(bowl.Inside);
        portion.Order = Layers.Surface;
        portion.ScaleTo(0.4f, 0.3f);
        await portion.JumpTo(bowl.Middle, 190, 0.35f);
        portion.IsVisible = false;
        Play(Effects.Gulp);
        bowl.Squash();
        Alongside(portion.Placed.Rise(0.5f));
        Alongside(SpitOut(portion));
    }

    async Task SpitOut(Portion portion)
    {
        await After(0.4f);
        Play(Effects.Pop);
        portion.Picture = portion.Kind.Emptied ?? portion.Picture;
        portion.IsVisible = true;
        portion.TurnTo(900, 1.1f);
        await portion.MoveTo(portion.Position + new Vector2(700 * (Game.Loop.Random.NextSingle() - 0.5f), 1100), 1.1f, ease: Ease.Linear);
        portion.IsVisible = false;
    }

    async Task<Satellite> Choose()
    {
        Alongside(Enter(satellites));
        var all = OneOf(satellites);
        var chosen = await Any(all.Pressed(), all.DroppedOn(bowl).TakesBack(), bowl.DroppedOn(all).TakesBack()).Saying(Voices.ChooseOne);
        foreach (var satellite in satellites) await satellite.Landed();
        foreach (var other in satellites) if (other != chosen) other.Leave();
        Game.Stored.Set(MixerGrid.Key, Array.IndexOf(satellites, chosen));
        return chosen;
    }

    /// <summary>Every push is a looping: one to the right, one to the left.</summary>
    async Task Mix(Satellite satellite)
    {
        while (pushes < Loopings)
        {
            await Any(bowl.Pressed(), bowl.HeldFor(0.2f).TakesBack()).Saying(Voices.MixIt).Quietly(pushes > 0);
            pushes++;
            Play(Effects.Whee);
            satellite.Mixes = true;
        }
        using (Allow(bowl.Pressed().TakesBack(), () => exhaust.Burst(8))) await Until(() => flown == Loopings);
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
        else if (!Game.Loop.Pointer.IsDown) bowl.Position = Vector2.Lerp(bowl.Position, ground, Ease.Follow(6 * seconds));
        var flies = loops || bowl.Position.Y > ground.Y + 25;
        if (flies && !flame.IsVisible) Play(Effects.WhooshOut);
        flame.IsVisible = flies;
        // Flame and smoke stay above the table, however low the bowl flies.
        flame.Scale = new(Math.Clamp((bowl.Position.Y - ground.Y) / 190, 0.3f, 1));
        flame.Position = new(0, nozzle - half * flame.Scale.Y);
        exhaust.Position = new(0, MathF.Max(nozzle - 2 * half, -385 - bowl.Position.Y));
        exhaust.Flows = flies && MathF.Cos(float.DegreesToRadians(bowl.Turn)) > 0.8f;        // not into anybody's face
        if (loops || !flies) bowl.IsOnTop = loops;
    }

    void Loop(float seconds)
    {
        var (side, before) = ((int)flown % 2 == 0 ? 1 : -1, (int)flown);
        flown = MathF.Min(before + 1, flown + seconds / Looping);
        var angle = side * 2 * MathF.PI * Ease.InOut(flown - before);
        bowl.Position = ground + Round * new Vector2(MathF.Sin(angle), 1 - MathF.Cos(angle));
        bowl.Turn = float.RadiansToDegrees(angle) % 360;
        bowl.Mix(flown / Loopings, looks, docked!);
        Game.Watch(bowl.Place);
    }
}
