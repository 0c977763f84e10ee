namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>
/// Pipkin's woolly hat, and the thread that runs from it over the curtain rod to a ball. Whatever is taken off it, the ball winds up some more.
/// </summary>
sealed class Yarn : Thing
{
    const float Pitch = 155, Foremost = 430, Tail = 260, Slow = 4, Tug = 0.2f, Elastic = 45, Sag = 60, Thick = 34;
    static readonly Vector2 rod = new(250, 496);
    readonly Character wearer;
    readonly Image hat;
    readonly List<(Item Thing, Image Peg)> load;
    readonly int count;
    readonly Band hanging, pulled;
    readonly Thing end;
    Vector2 from = new(-500, 0), rolled;             // from: where it leaves the hat
    float length, grip;

    /// <param name="load">What hangs on it, the first one in front. With the last one it ends.</param>
    public Yarn(Panel panel, Character wearer, params Item[] load) : base(panel)
    {
        (this.wearer, count) = (wearer, load.Length);
        hat = new(wearer, Pictures.WoollyHat, 0, 166, 262, order: 3) { FillFrom = FillFrom.Bottom, LetsPressesThrough = true };
        this.load = [.. load.Select(static thing => (thing, new Image(thing, Garden.Peg, 0, Top(thing), 32, order: 9) { LetsPressesThrough = true }))];
        foreach (var thing in load) thing.HasShadow = false;
        (hanging, pulled) = (Thread(), Thread());
        end = new(load[^1], 0, Top(load[^1]));
        Ball = new(panel, Pictures.WoolBall, 570, -270, 400, order: 4);
        (IsVisible, Ball.IsVisible) = (false, false);

        Band Thread() => new(this, Palette.Plum, Thick) { Rings = Palette.Pink, LetsPressesThrough = true };
    }

    public Item Ball { get; }
    public bool IsHatGone => hat.Fill == 0;

    static float Top(Thing thing) => thing.Hull?.High.Y ?? thing.Extent.Y;

    /// <summary>The ball rolls in, and the first things shoot out of the hat.</summary>
    public async Task Appear()
    {
        IsVisible = true;
        await Ball.Enter();
        rolled = Ball.Place;
    }

    /// <summary>This comes off, and all the others jerk on.</summary>
    public void LetGo(Item thing)
    {
        var clipped = load.Find(one => one.Thing == thing);
        load.Remove(clipped);
        clipped.Peg.IsVisible = false;
        (thing.Home, thing.Order) = ((Parent!, rod), 3);
        Play(Effects.Twang);
        if (load.Count == 0) Alongside(wearer.Right.DrawBack());
    }

    /// <summary>The rest of it whips over the rod and round the ball, and that is somebody's.</summary>
    public async Task WindUp(Character owner)
    {
        Play(Effects.Twang);
        end.PutOn(this);
        await end.MoveTo(rod, 0.25f, ease: Ease.In);
        hanging.IsVisible = false;
        await end.MoveTo(Ball.Position, 0.25f, ease: Ease.In);
        IsVisible = false;
        Alongside(Ball.JumpOnto(owner, 0, -175, scale: 0.37f));
        owner.Cheer(3);
        Play(Effects.Hum);
    }

    protected override void Advance(float seconds)
    {
        if (!Ball.IsVisible) return;
        var way = Vector2.Distance(Ball.Place, rolled);
        rolled = Ball.Place;
        var (before, rests) = (length, Foremost + Pitch * (count - load.Count));
        length = MathF.Max(length, MathF.Min(length + Tug * way, rests + Elastic));
        length = float.Lerp(length, rests, Ease.Follow(Slow * seconds));
        Ball.Turn -= length - before;
        for (var i = 0; i < load.Count; i++) Hang(load[i].Thing, XOf(i), (length - before) / seconds, seconds);
        var gone = MathF.Min(1, length / (Pitch * (count - 1) + Tail));
        hat.Fill = 1 - gone * gone;
        from.Y = hat.ToScene(0, (hat.Fill - 0.5f) * hat.Height).Y;
        Lie();
        if (IsHatGone && load.Count > 0) Cling(seconds);
    }

    /// <summary>How far the thread has carried what hangs there as this.</summary>
    float XOf(int number) => from.X + length - Pitch * (count - load.Count + number);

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
        thing.Position = Vector2.Lerp(thing.Position, At(PartOf(x)) - new Vector2(0, size * (Top(thing) + 12)), Ease.Follow(20 * seconds));
    }

    Vector2 Bend => (from + rod) / 2 - new Vector2(0, Sag);

    float PartOf(float x) => (x - from.X) / (rod.X - from.X);

    Vector2 At(float part) => Vector2.Lerp(Vector2.Lerp(from, Bend, part), Vector2.Lerp(Bend, rod, part), part);

    float LastPart => MathF.Max(0, PartOf(XOf(load.Count - 1) - Tail));

    void Lie()
    {
        var part = LastPart;
        if (load.Count > 0) hanging.Lie(At(part), Vector2.Lerp(Bend, rod, part), rod);
        else hanging.Lie(end.Place, (end.Place + rod) / 2, rod);
        var top = hanging.IsVisible ? rod : end.Place;
        pulled.Lie(top, (top + Ball.Place) / 2, Ball.Place);
    }
}
