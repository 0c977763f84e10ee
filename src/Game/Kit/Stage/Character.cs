namespace Pipkin.Kit;

/// <summary>Somebody behind the counter who watches, blinks, is glad, and eats what the child brings.</summary>
public sealed partial class Character : Figure
{
    const float Reach = 520, EyesMove = 9;
    Faces faces;
    readonly Image face, gaze, tongue;
    readonly Particles crumbs, hearts;
    float nextBlink = 2.6f, moodEnds, glanceEnds;
    Vector2? glance;
    Picture? mood;

    public Character(Thing parent, Faces faces, float x, float y, float width, int order = 0) : base(parent, x, y, order)
    {
        this.faces = faces;
        face = new(this, faces.Idle, 0, faces.Neck * width, width);
        Opening = new(0, faces.Mouth * width);
        gaze = new Gaze(face, this) { LetsPressesThrough = true };
        Left = new(this, faces, -1);
        Right = new(this, faces, 1);
        tongue = new(this, Interface.Tongue, width: 0.1f * width, order: 1) { IsVisible = false };
        crumbs = new(this, Sprays.Dribble, y: Opening.Y - 0.07f * width, order: 2);
        hearts = new(this, Sprays.Hearts, y: width * 0.4f, order: -1);           // its face stays free
    }

    /// <summary>How it looks: somebody may change colour.</summary>
    public Faces Faces
    {
        get => faces;
        set => (faces, mood, face.Picture) = (value, null, value.Idle);
    }
    /// <summary>What it would like to eat: its mouth opens when that comes near.</summary>
    public Func<Thing, bool> Likes { get; set; } = static _ => false;
    /// <summary>Where it looks in place of the finger: innocently at the clouds, say.</summary>
    public Vector2? Stares { get; set; }
    /// <summary>The bubble with what it has said last.</summary>
    internal Thing? Remark { get; set; }
    /// <summary>How it looks just now.</summary>
    public Picture Face => face.Picture;
    public Arm Left { get; }
    public Arm Right { get; }
    public Vector2 Mouth => ToScene(Opening);
    public override Vector2 Extent => face.Extent;
    protected override float Foot => 0.644f * face.Width;

    /// <summary>Shows joy for a while.</summary>
    public void Cheer(float seconds = 1.6f)
    {
        Wear(faces.Happy, seconds);
        Play(Effects.Giggle, speed: faces.Manners.Pitch);
        Punch(0.05f, 0.5f);
    }

    /// <summary>Sees with pleasure what the child does, if nothing else occupies it.</summary>
    public void Smile()
    {
        if (mood is null || mood == faces.Blink) Wear(faces.Happy, 0.8f);
    }

    /// <summary>Looks somewhere for a while.</summary>
    public void Glance(Vector2 place, float seconds = 1) => (glance, glanceEnds) = (place, Scene.Clock.Now + seconds);

    /// <summary>The arm on this side of it.</summary>
    public Arm ArmTowards(Vector2 place) => place.X < Place.X ? Left : Right;

    /// <summary>Here I am!</summary>
    public async Task Wave()
    {
        Wear(faces.Happy, 1.8f);
        var arm = Place.X < -280 ? Right : Left;     // there is room
        var (outwards, inwards) = (new Vector2(0.65f * arm.Side, -0.23f) * face.Width, new Vector2(0.5f * arm.Side, -0.2f) * face.Width);
        await After(arm.Go(false, (outwards, 0.25f), (inwards, 0.2f), (outwards, 0.2f), (inwards, 0.2f), (outwards, 0.2f), (inwards, 0.2f), (arm.Goal, 0.25f)));
    }

    /// <summary>Both onto the counter.</summary>
    public void LayDownPaws(float seconds = 0.3f)
    {
        Alongside(Left.DrawBack(seconds));
        Alongside(Right.DrawBack(seconds));
    }

    /// <summary>Claps its paws. Who has them full bobs up and down.</summary>
    public async Task Clap(int times = 7)
    {
        if (!Left.IsResting || !Right.IsResting)
        {
            for (; times > 0; times--) await Hop(30, 0.2f);
            return;
        }
        var (x, y) = (0.3f * face.Width, -0.42f * face.Width);
        for (var i = 0; i < times; i++)
        {
            Alongside(Left.Raise(-x, y, 0.11f));
            await Right.Raise(x, y, 0.11f);
            Alongside(Left.Raise(-0.4f * x, y, 0.09f));
            await Right.Raise(0.4f * x, y, 0.09f);
            if (i == 0) Play(Effects.Clap);
        }
        Alongside(Left.DrawBack());
        await Right.DrawBack();
    }

    /// <summary>Its eyes stay shut until something gladdens it.</summary>
    public void Sleep() => Wear(faces.Blink, float.PositiveInfinity);
    internal bool IsAsleep => moodEnds == float.PositiveInfinity;

    /// <summary>It was that one!</summary>
    public async Task PointAt(Vector2 place) => await After(Point(place));

    float Point(Vector2 place, float delay = 0)
    {
        var arm = ArmTowards(place);
        if (!arm.IsResting || arm.Side * (place.X - Place.X) < 0) return 0;       // it has its paws full
        var (near, far) = (arm.Towards(place, 0.28f), arm.Towards(place, 0.4f));
        return arm.Go(false, (arm.Resting, delay), (far, 0.2f), (near, 0.15f), (far, 0.2f), (far, 0.25f), (arm.Resting, 0.25f));
    }

    /// <summary>No, with its mouth and its eyes shut.</summary>
    public void ShakeHead()
    {
        Wear(faces.Blink, 0.9f);
        Wobble(6, 0.9f);
    }

    /// <summary>Not yet: first comes what it points at.</summary>
    public void Refuse(Vector2? due)
    {
        if (IsAsleep) return;
        ShakeHead();
        if (due is { } place) Point(place, delay: 0.6f);
    }

    /// <summary>Leans over to it, smells it, and licks its lips.</summary>
    public async Task SniffAt(Thing dish)
    {
        await TurnTo(MathF.Sign(Place.X - dish.Place.X) * 12, 0.25f);
        await Squash(0.06f, 0.3f);
        await LickLips();
        await TurnTo(0, 0.2f);
    }

    internal async Task LickLips()
    {
        const float seconds = 0.5f;
        if (tongue.IsVisible) return;                // it is at it already
        var (corner, lip) = (0.07f * face.Width, Opening.Y - 0.005f * face.Width);
        Wear(faces.Blink, seconds);
        Play(Effects.Slurp);
        (tongue.IsVisible, tongue.Position) = (true, new(-corner, lip));
        await tongue.MoveTo(corner, lip, seconds, ease: Ease.InOut);
        tongue.IsVisible = false;
        hearts.Burst(3);
    }

    /// <summary>Stretches up for joy and comes down again, its paws on the counter.</summary>
    public async Task Jump()
    {
        Wear(faces.Happy, 0.8f);
        await Grow(0.14f, 0.4f);
        await Squash(0.05f, 0.25f);
    }

    /// <summary>Takes a deep breath, and then...</summary>
    public async Task Blow()
    {
        Play(Effects.DeepBreath);
        await Grow(0.12f, 1);
        OpenMouth(0.5f);
        Play(Effects.WhooshOut);
    }

    /// <summary>Something comes out of it there, seen from its middle, if it is as wide as 1.</summary>
    internal void PuffOut(Picture these, Vector2 from, int count) => hearts.Burst(count, from * face.Width - hearts.Position, these);

    /// <summary>All whom it has with it.</summary>
    internal IEnumerable<Character> Others => Scene.AllVisible().OfType<Character>().Where(other => other != this);

    /// <summary>Makes itself small for a moment, as somebody does whom something flies at.</summary>
    public Motion Duck() => Grow(-0.3f, 0.6f);

    /// <summary>Bends low before its public.</summary>
    /// <param name="depth">How far it tilts towards the middle of the counter.</param>
    public async Task Bow(float depth = 22)
    {
        const float seconds = 0.45f;
        Wear(faces.Blink, 2 * seconds);
        Grow(-depth / 400, 2 * seconds);
        await TurnTo(MathF.Sign(Place.X) * depth, seconds);
        await TurnTo(0, seconds, ease: Ease.In);
    }

    /// <summary>Sings a note, or is astonished.</summary>
    public void OpenMouth(float seconds) => Wear(faces.Hungry, seconds);

    /// <summary>Is of this size from now on, its paws on the counter.</summary>
    public void Resize(Vector2 size)
    {
        Position += new Vector2(0, Foot * (size.Y - Scale.Y));
        Scale = size;
        if (FullScale != size) ScaleTo(size, 0);     // whatever was about to change it is over
    }

    /// <summary>Grows or shrinks before everybody's eyes.</summary>
    public Motion GrowTo(float size, float seconds = 0.4f)
    {
        MoveTo(Position + new Vector2(0, Foot * (size - Scale.Y)), seconds, ease: Ease.Back);
        return ScaleTo(size, seconds, ease: Ease.Back);
    }

    /// <summary>Stands behind the counter again, wherever it has been: its body, cut off below, never hangs over the table.</summary>
    internal void ComeBack(Game game)
    {
        var isOnDish = IsPartOf(game.Dish);
        PutOn(game);
        if (!isOnDish) Position = Position with { Y = MathF.Max(Position.Y, HeightAt(game.View, Scale.Y)) };
    }

    /// <summary>The same, if it was of another size meanwhile, and somewhere else, off its feet or on a raft.</summary>
    internal void ComeBack(Game game, float x)
    {
        GetOff();
        PutOn(game);
        (Order, Turn, Scale, Position, IsOnItsFeet) = (Layers.Friends, 0, new(game.View.Friend), new(x, HeightAt(game.View, game.View.Friend)), true);
    }

    /// <summary>Sits there from the beginning, so large: in a boat, at a wheel, on an anchor.</summary>
    internal void Sit(Thing seat, Vector2 place, float size, int order)
    {
        PutOn(seat, place.X, place.Y);
        (Order, Turn, Scale, IsVisible, IsOnItsFeet) = (order, 0, new(size), true, false);
    }

    /// <summary>Jumps up there and stays, so large: in a car, on a wheel, between two slices.</summary>
    internal async Task GetOn(Thing seat, Vector2 place, float size, int order)
    {
        const float high = 150, seconds = 0.4f;
        PutOn(seat);
        (Order, IsOnItsFeet) = (order, false);
        ScaleTo(size, seconds);
        await JumpTo(place, high, seconds);
        IsOnItsFeet = true;
    }

    /// <summary>No raft bears it any more.</summary>
    internal void GetOff()
    {
        foreach (var raft in Children.OfType<Raft>().ToArray()) raft.Remove();
        Aloft = 0;
    }

    /// <summary>How high it stands there behind the table, its paws on the edge.</summary>
    internal float HeightAt(View view, float size) => view.Back - 8 + Foot * size;

    void Wear(Picture look, float seconds) => (mood, moodEnds) = (look, Scene.Clock.Now + seconds);

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        if (now >= moodEnds) mood = null;
        if (now >= glanceEnds) glance = null;
        if (now >= nextBlink && mood is null)
        {
            Wear(faces.Blink, 0.13f);
            nextBlink = now + 1.5f + 3 * Scene.Loop.Random.NextSingle();
        }
        var held = Scene.Loop.Pointer.Held;
        var isHungry = held is not null && Likes(held) && Vector2.Distance(held.Place, Mouth) < Reach;
        face.Picture = mood ?? (isHungry ? faces.Hungry : faces.Idle);
        Aside = float.Lerp(Aside, Clearance(), Ease.Follow(8 * seconds));
        Look(Stares ?? glance ?? held?.Place ?? Scene.Loop.Pointer.Place, seconds);
    }

    /// <summary>How far away from its place no tray hangs before its head.</summary>
    float Clearance()
    {
        if (Parent is not Game game) return 0;
        var top = Position.Y - 0.95f * faces.Idle.DrawnAround(face.Width).Top * Scale.Y;
        var way = 0f;
        foreach (var tray in game.Trays)
            if (tray.IsShown && tray.Place.Y > Position.Y && MathF.Max(tray.Place.Y, tray.Rest.Y) - tray.Extent.Y < top)        // it bounces as it comes
                way = MathF.MaxMagnitude(way, tray.WayFromUnder(Position.X, 0.3f * face.Width * Scale.X));
        return way;
    }

    void Look(Vector2 at, float seconds)
    {
        var way = ToLocal(at);
        if (!float.IsFinite(way.X)) return;          // somebody without size sees nothing
        var aim = way.Length() < 1 ? Vector2.Zero : way / MathF.Max(way.Length(), 300) * EyesMove * face.Width / 452;
        gaze.Position = Vector2.Lerp(gaze.Position, face.Position + aim, Ease.Follow(10 * seconds));
    }
}
