namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>The tide is in, and all that belongs on fish fingers swims before their boat, and friends behind it. A net drawn by the finger brings it aboard.</summary>
sealed class Netting : Panel<FishSticksGame>
{
    static readonly Sauce[] sauces = [new(Pantry.KetchupBottle, Palette.Red), new(Pantry.MayonnaiseBottle, Palette.White), new(Pantry.MustardBottle, Palette.Vanilla)];
    // Slices are fanned out behind the sticks: nobody shall take this for a fruit salad.
    static readonly (Picture[] Looks, float Width, Vector2[] Places, int Order, float Turn)[] garnishes =
    [
        ([Sweets.LemonSlice, Sweets.OrangeSlice, Sweets.LimeSlice], 210, [new(-190, 165), new(0, 205), new(200, 160)], 2, 0),
        ([Vegetables.ParsleyLeaf, Vegetables.BasilLeaf, Vegetables.LettuceLeaf], 155, [new(-285, 8), new(-70, -14), new(185, -10)], 8, 65),
    ];

    static readonly float[] fan = [4, -5, 3];
    const float Mesh = 50, Near = 105;               // from float to float of the net, and how near to one somebody is caught
    readonly Layer[] drizzles;
    readonly List<Image> net = [];                   // its floats, along the way of the finger
    readonly Dictionary<Vector2, Image> aboard = [];
    readonly HashSet<int> kinds = [];
    Swimmer[] swimmers = [];
    readonly List<Task> coming = [];
    Image? pouring;                                  // one bottle at a time
    int boarded, poured;

    public Netting(FishSticksGame game) : base(game) =>
        drizzles = [.. Game.Sticks.Select(static stick => new Layer(new Thing(stick, 0, 8, order: 3) { Scale = new(1, 0.6f) }, 0, 0, 290))];

    /// <summary>There is nothing but sea.</summary>
    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        _ = new Image(this, Pictures.Sea, 0, -120, 1980, order: 0) { Scale = new(1, 1.56f), IsFixed = true };
        Serve(0, -85, scale: 1.36f);
        Dish.HasShadow = false;
        Game.ServeDip();
        foreach (var (i, stick) in Game.Sticks.Index()) stick.Turn = fan[i];
        foreach (var (friend, x) in new[] { (Game.Pipkin, -540f), (Game.Guest, 540) })
        {
            friend.PutOn(this, x, 275);
            (friend.Order, friend.Scale, friend.IsVisible, friend.IsOnItsFeet) = (1, new(0.85f), true, false);
            _ = new Raft(friend, Pictures.Lifebuoy, -185, 450);
        }
        (int Kind, Picture Look)[] all = [.. Enumerable.Range(0, 3).SelectMany(i => new[] { (0, sauces[i].Bottle), (1, garnishes[0].Looks[i]), (2, garnishes[1].Looks[i]) })];
        swimmers = [.. all.Select((one, i) => new Swimmer(this, one.Look, one.Kind, i / (float)all.Length))];
        await InARow(swimmers, 0.06f, static swimmer => Alongside(swimmer.PopUp()));
        Allow(OneOf(swimmers.Where(swimmer => swimmer.IsAfloat && !IsEnough).OrderBy(swimmer => kinds.Contains(swimmer.Kind))).Pressed().Saying(Voices.DecorateIt), Call);
        Allow(OneOf(swimmers.Where(static swimmer => swimmer.IsAfloat)).Pressed().TakesBack(), Call);
        Alongside(Fish(swimmers[1]));
        await Until(() => IsEnough);
        await Next(withCamera: true);
        await Hasten(Task.WhenAll(coming));          // all that was called
    }

    /// <summary>Six more than the first, of all kinds.</summary>
    bool IsEnough => kinds.Count == 3 && boarded > 6;

    protected internal override void TidyUp()
    {
        Dish.HasShadow = true;
        foreach (var (friend, x) in new[] { (Game.Pipkin, -540f), (Game.Guest, 540) })
        {
            friend.GetOff();
            friend.ComeBack(Game, x);
        }
    }

    protected override void Advance(float seconds)
    {
        if (swimmers.Length == 0 || Dish.Parent != this) return;
        Dish.Turn = 2 * MathF.Sin(1.7f * Scene.Clock.Now);
        var finger = Scene.Loop.Pointer;
        if (finger is { IsDown: true, IsTap: false, Held: null }) Draw(finger.Place);
    }

    /// <summary>The first is caught by itself, so that everybody sees how.</summary>
    async Task Fish(Swimmer first)
    {
        const int floats = 14;
        for (var i = 0; i < floats && !Scene.Loop.Pointer.IsDown; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / floats);
            Draw(first.Position + 125 * new Vector2(cos, sin));
            await After(0.04f);
        }
        while (true)
        {
            await Until(() => net.Count > 0 && !Scene.Loop.Pointer.IsDown);
            Haul();
        }
    }

    void Draw(Vector2 place)
    {
        if (net.Count > 0 && Vector2.Distance(net[^1].Position, place) < Mesh) return;
        Play(Effects.Bubble, 0.5f, speed: 1 + 0.03f * net.Count);
        net.Add(new(this, Pictures.Hoop, place.X, place.Y, 66, order: 9) { LetsPressesThrough = true });
    }

    /// <summary>It is drawn tight, and everybody in it flies over the rail. The more there are, the wetter is the cat.</summary>
    void Haul()
    {
        Swimmer[] caught = [.. swimmers.Where(swimmer => swimmer.IsAfloat && IsInside(swimmer.Position))];
        foreach (var knot in net) Alongside(knot.MoveTo(Dish.Position, 0.3f, ease: Ease.In).AndGone());
        net.Clear();
        Play(Effects.Splash);
        Game.Guest.Hop(40 * caught.Length, 0.5f);
        Alongside(InARow(caught, 0.12f, Call));
    }

    /// <summary>Somebody is near it, or a line from there to the right crosses it an odd number of times.</summary>
    bool IsInside(Vector2 place)
    {
        var isInside = false;
        if (net.Exists(knot => Vector2.Distance(knot.Position, place) < Near)) return true;
        for (var i = 0; i < net.Count; i++)
        {
            var (from, to) = (net[i].Position, net[(i + 1) % net.Count].Position);
            if (from.Y > place.Y != to.Y > place.Y && place.X < from.X + (to.X - from.X) * (place.Y - from.Y) / (to.Y - from.Y)) isInside = !isInside;
        }
        return isInside;
    }

    void Call(Swimmer swimmer)
    {
        coming.Add(Board(swimmer));
        Alongside(coming[^1]);
    }

    async Task Board(Swimmer swimmer)
    {
        if (!swimmer.IsAfloat) return;
        kinds.Add(swimmer.Kind);
        boarded++;
        swimmer.IsAfloat = swimmer.IsVisible = false;
        Play(Effects.Whee, 0.5f, speed: 1.3f);
        if (swimmer.Kind == 0) await Drizzle(swimmer);
        else await Lie(swimmer, garnishes[swimmer.Kind - 1]);
        await swimmer.PopUp();                       // there are more of them in the sea
        swimmer.IsAfloat = true;
    }

    /// <summary>One bottle runs along all of them, and its stripe right below it. Its last drops are for the cat, who isn't hungry: one more each time.</summary>
    async Task Drizzle(Swimmer swimmer)
    {
        const float seconds = 0.7f;
        var sauce = Array.Find(sauces, sauce => sauce.Bottle == swimmer.Picture)!;
        var bottle = pouring = new Image(this, swimmer.Picture, swimmer.Position.X, swimmer.Position.Y, swimmer.Width, order: 10) { LetsPressesThrough = true };
        bottle.TurnTo(150, 0.25f);
        await bottle.JumpTo(new(-400, 290), 100, 0.25f);
        if (bottle == pouring)
        {
            Play(Effects.SqueezeBottle);
            bottle.MoveTo(400, 290, seconds, ease: Ease.Linear);
            foreach (var drizzle in drizzles)
            {
                drizzle.Wear(sauce.Drizzle);
                drizzle.Fill = 0;
                drizzle.FillTo(1, seconds);
            }
            await After(seconds);
            Alongside(InARow(Enumerable.Range(0, ++poured), 0.2f, _ =>
                Game.Guest.Swallow(new Image(this, Interface.OilDrop.Recoloured(Palette.Honey, sauce.Colour), 400, 240, 70, order: 10) { LetsPressesThrough = true })));
        }
        bottle.TurnTo(360, 0.4f);
        await bottle.JumpTo(swimmer.Position, 150, 0.4f).AndGone();
        Play(Effects.Splash);
    }

    /// <summary>What lay there before makes room.</summary>
    async Task Lie(Swimmer swimmer, (Picture[] Looks, float Width, Vector2[] Places, int Order, float Turn) garnish)
    {
        var place = garnish.Places[Array.IndexOf(garnish.Looks, swimmer.Picture)];
        var piece = new Image(Dish, swimmer.Picture, width: swimmer.Picture.WidthIn(garnish.Width), order: garnish.Order) { Position = Dish.ToLocal(swimmer.Place) };
        if (aboard.Remove(place, out var before)) Alongside(before.HopOff());
        aboard[place] = piece;
        await piece.JumpTo(place, 260, 0.5f, turn: 360 + garnish.Turn);
        Play(Effects.DropSoft);
    }

    /// <summary>It drifts to and fro in a wide bow before the boat.</summary>
    sealed class Swimmer(Panel panel, Picture look, int kind, float begin) : Image(panel, look, 0, -800, look.WidthIn(190), order: 6)
    {
        static readonly Vector2 middle = new(0, -30), round = new(815, 405);

        public int Kind => kind;
        public bool IsAfloat { get; set; } = true;

        protected override void Advance(float seconds)
        {
            var now = Scene.Clock.Now;
            var (sin, cos) = MathF.SinCos(MathF.PI * (1.03f + 1.06f * begin) + 0.05f * MathF.Sin(0.8f * now));
            Position = middle + round * new Vector2(cos, sin) + new Vector2(0, 10 * MathF.Sin(2.4f * now + 9 * begin));
            Turn = 12 * MathF.Sin(1.7f * now + 7 * begin);
        }
    }
}
