namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Pipkin's woolly hat, and the thread that runs from it over the curtain rod to a ball. Wherever that rolls it winds up thread, and what hangs there comes along.</summary>
sealed class Yarn : Thing
{
    const float Pitch = 155, Elastic = 45, Slow = 4, Wound = 0.2f, Sag = 60, Thick = 24;
    static readonly Vector2 rod = new(250, 496);
    readonly Character wearer;
    readonly Image hat;
    readonly Item[] load;
    readonly Image[] pegs;
    readonly Band hanging, pulled;
    readonly Thing end;
    Vector2 from = new(-500, 0), rolled;             // from: where it leaves the hat
    float strain, grip;
    int fallen;

    /// <param name="load">What hangs on it, the first one in front. With the last one it ends.</param>
    public Yarn(Panel panel, Character wearer, params Item[] load) : base(panel)
    {
        (this.wearer, this.load) = (wearer, load);
        hat = new(wearer, Pictures.WoollyHat, 0, 166, 262, order: 3) { FillFrom = FillFrom.Bottom, LetsPressesThrough = true };
        pegs = [.. load.Select(static thing => new Image(thing, Garden.Peg, 0, Top(thing), 32, order: 9) { LetsPressesThrough = true })];
        foreach (var thing in load) thing.HasShadow = false;
        (hanging, pulled) = (Thread(), Thread());
        end = new(load[^1], 0, Top(load[^1]));
        Ball = new(panel, Pictures.WoolBall, 540, -330, 240, order: 4);
        (IsVisible, Ball.IsVisible) = (false, false);

        Band Thread() => new(this, Palette.Plum, Thick) { Rings = Palette.Pink, IsRibbon = true, LetsPressesThrough = true };
    }

    public Item Ball { get; }
    /// <summary>How much thread has come out of the hat.</summary>
    public float Length { get; private set; }

    static float Top(Thing thing) => thing.Hull?.High.Y ?? thing.Extent.Y;

    /// <summary>The ball rolls in, and the first things shoot out of the hat.</summary>
    public async Task Appear()
    {
        IsVisible = true;
        await Ball.Enter();
        strain += 400;
    }

    /// <summary>The next thing lets go as soon as it hangs here.</summary>
    public async Task Drops(float x)
    {
        await Until(() => from.X + Length - Pitch * fallen >= x);
        var thing = load[fallen];
        pegs[fallen++].IsVisible = false;
        (thing.Home, thing.Order) = ((Parent!, thing.Position), 3);
        Scene.Speaker.Play(Effects.Twang);
        if (fallen == load.Length) Alongside(wearer.Right.DrawBack());
    }

    /// <summary>The rest of it whips over the rod and round the ball, and that is somebody's.</summary>
    public async Task WindUp(Character owner)
    {
        Scene.Speaker.Play(Effects.Twang);
        end.PutOn(this);
        await end.MoveTo(rod, 0.25f, ease: Ease.In);
        hanging.IsVisible = false;
        await end.MoveTo(Ball.Position, 0.25f, ease: Ease.In);
        IsVisible = false;
        Ball.PutOn(owner);
        Alongside(Ball.ScaleTo(0.62f, 0.4f));
        await Ball.JumpTo(new(0, -175), 160, 0.4f);
        owner.Cheer(3);
        Scene.Speaker.Play(Effects.Hum);
    }

    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        strain = MathF.Max(strain, MathF.Min(Elastic, strain + Wound * Vector2.Distance(Ball.Place, rolled)));
        rolled = Ball.Place;
        var step = strain < 0.5f ? strain : strain * (1 - MathF.Exp(-Slow * seconds));       // it comes to rest
        (strain, Length) = (strain - step, Length + step);
        Ball.Turn -= step;
        for (var i = fallen; i < load.Length; i++) Hang(load[i], from.X + Length - Pitch * i, step / seconds, seconds);
        var gone = MathF.Min(1, Length / (Pitch * (load.Length - 1)));
        hat.Fill = 1 - gone * gone;
        from.Y = hat.ToScene(0, (hat.Fill - 0.5f) * hat.Height).Y;
        Lie();
        if (hat.Fill == 0 && fallen < load.Length) Cling(seconds);
    }

    /// <summary>That was a hat. Its wearer keeps hold of the end.</summary>
    void Cling(float seconds)
    {
        grip = MathF.Min(1, grip + 4 * seconds);
        var place = wearer.ToLocal(At(LastPart));
        wearer.Right.Lift(place.X, place.Y, grip);
    }

    void Hang(Item thing, float x, float speed, float seconds)
    {
        const float near = 110;
        if (thing.IsOnTop) return;                   // in the child's hand
        thing.IsVisible = x > from.X;
        if (!thing.IsVisible) thing.Position = from;         // still in the hat
        var size = Math.Clamp((x - from.X) / near, 0, 1);
        thing.Scale = new(size);
        thing.Turn = 3 * MathF.Sin(2.2f * Scene.Clock.Now + x / 90) - 0.07f * speed;
        thing.Position = Vector2.Lerp(thing.Position, At(PartOf(x)) - new Vector2(0, size * (Top(thing) + 12)), 1 - MathF.Exp(-20 * seconds));
    }

    Vector2 Bend => (from + rod) / 2 - new Vector2(0, Sag);

    float PartOf(float x) => (x - from.X) / (rod.X - from.X);

    Vector2 At(float part) => Vector2.Lerp(Vector2.Lerp(from, Bend, part), Vector2.Lerp(Bend, rod, part), part);

    /// <summary>Where it ends.</summary>
    float LastPart => MathF.Max(0, PartOf(from.X + Length - Pitch * (load.Length - 1)));

    void Lie()
    {
        var part = LastPart;
        if (fallen < load.Length) hanging.Lie(At(part), Vector2.Lerp(Bend, rod, part), rod);
        else hanging.Lie(end.Place, (end.Place + rod) / 2, rod);
        var top = hanging.IsVisible ? rod : end.Place;
        pulled.Lie(top, (top + Ball.Place) / 2, Ball.Place);
    }
}
