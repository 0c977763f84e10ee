namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>Rain, a frog who loves it, and a pane that steams up: he draws on it from outside, and the child wipes it.</summary>
sealed class RainyWindow : Thing
{
    const float Wide = 892, High = 370, Fall = 900, Speed = 620, Stride = 12, Paw = 65;
    const int Sheets = 4;
    readonly Character frog;
    readonly Crop pane;
    readonly Image[] rain;                           // two for each layer: one follows the other
    readonly Image sunshine;
    readonly Smear wiped, drawn;                     // with a whole paw, and with one finger
    readonly Image mist;
    readonly Glass glass;
    readonly HashSet<Choppable> harvest = [], seen = [];
    readonly Queue<(Vector2 Place, bool Draws)> way = [];
    Vector2 tip = new(-85, -190);
    Vector2? child;                                  // where its finger was on the pane
    Choppable? touched;                              // what the finger came down on, if that was seen already

    public RainyWindow(Game game, float x, float y) : base(game, x, y, Layers.Backdrop + 1)
    {
        IsFixed = true;
        pane = new(this, 0, -5, Wide, High) { IsFixed = true };
        _ = new Image(pane, Pictures.RainyHills, width: Wide) { IsFixed = true };
        sunshine = new(pane, Pictures.SunnyHills, width: Wide) { Opacity = 0, LetsPressesThrough = true };
        rain = [.. Enumerable.Range(0, 2 * Sheets).Select(i => new Image(pane, Pictures.Rain, width: Wide, order: 1)
            { Opacity = i < 2 ? 1 : 0, Scale = new(i / 2 % 2 == 0 ? 1 : -1, 1), LetsPressesThrough = true })];
        frog = game.Guest;
        frog.PutOn(pane, 0, 5);
        (frog.IsVisible, frog.Order, frog.Scale) = (true, 2, new(0.85f));
        wiped = new(pane, thickness: 2 * Paw, order: 3) { ShowsOutside = true, Softness = 14 };
        drawn = new(wiped, thickness: 17) { ShowsOutside = true };
        mist = new(drawn, Pictures.Mist, width: Wide) { Opacity = 0, LetsPressesThrough = true };
        glass = new(pane) { IsVisible = false };
        _ = new Image(this, Pictures.WindowFrame, width: 960, order: 1) { IsFixed = true };
    }

    /// <summary>Where the paw on this side rests.</summary>
    Vector2 Below => new(MathF.CopySign(85, tip.X), -190);

    /// <summary>It rains the harder the more is in the pot.</summary>
    public void Pour(float part)
    {
        for (var i = 0; i < rain.Length; i++) rain[i].FadeTo(Math.Clamp(part * Sheets - i / 2, i < 2 ? 1 : 0, 1), 0.5f);
    }

    /// <summary>Out comes the sun, and with the last drops a rainbow.</summary>
    public void Clear()
    {
        const float seconds = 2.5f;
        sunshine.FadeTo(1, seconds);
        mist.FadeTo(0, seconds);
        for (var i = 0; i < rain.Length; i++) rain[i].FadeTo(i < 2 ? 0.5f : 0, seconds);
    }

    public void SteamUp() => mist.FadeTo(0.6f, 1);

    /// <summary>They are out there, behind the mist.</summary>
    public void Hang(IEnumerable<Choppable> vegetables)
    {
        glass.IsVisible = true;
        foreach (var (i, thing) in vegetables.Index())
        {
            thing.PutOn(pane, 185 + 180 * (i % 2), 85 - 170 * (i / 2));
            (thing.Order, thing.HasShadow, thing.IsLoose, thing.Scale) = (2, false, false, Vector2.One);
            harvest.Add(thing);
            Alongside(thing.PopUp());
        }
    }

    /// <summary>The child wipes the mist off, wherever it begins, and what is seen then comes: the nearest first. If more is seen, a touch will do.</summary>
    public async Task<Choppable> Wiped()
    {
        Choppable? found;
        do
        {
            glass.Position = harvest.First().Position;
            await glass.RubbedOn(glass, 180).OrPressed(glass).Saying(harvest.First().Word!).ShownAtOnce().Quietly(seen.Count > 0);
            var pointer = Scene.Loop.Pointer;
            found = pointer.IsTap ? touched : harvest.Where(seen.Contains).MinBy(vegetable => Vector2.Distance(vegetable.Place, pointer.Place));
        }
        while (found is null || !harvest.Remove(found));
        glass.IsVisible = harvest.Count > 0;
        Scene.Speaker.Say(found.Word!);
        return found;
    }

    /// <summary>Where the pane is clear now he presses his nose against it. What smells so good?</summary>
    public async Task LookIn()
    {
        await frog.SlideTo(285, 0.8f);
        Play(Effects.Squeak);
        await frog.Squash(-0.12f, 0.6f);
    }

    /// <summary>The pane goes up with all that is drawn on it, the frog climbs in, and it comes down again.</summary>
    public async Task LetIn(Vector2 place)
    {
        way.Clear();
        tip = Below;
        frog.LayDownPaws();
        frog.PutOn(pane);
        Play(Effects.Squeak);
        await wiped.MoveTo(0, 0.85f * High, 0.3f);
        frog.PutOn(Scene);
        frog.Order = Layers.Friends;
        frog.ScaleTo(1, 0.6f);
        await frog.JumpTo(place, 120, 0.6f);
        Play(Effects.Splash);
        new Particles(frog, Sprays.Spatter(Interface.WaterDrop), order: 4).Burst(14);
        frog.Cheer();
        wiped.MoveTo(0, 0, 0.5f);
        await frog.Squash(0.2f);
    }

    /// <summary>His green paw draws these lines, one after the other, round this point of the pane.</summary>
    public void Draw(float x, float y, params Vector2[][] lines)
    {
        if (way.Count == 0 && tip == Below) tip.X = MathF.CopySign(tip.X, x);      // with the paw on that side
        foreach (var line in lines)
            for (var i = 0; i < line.Length; i++) way.Enqueue((new Vector2(x, y) + line[i], Draws: i > 0));
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < rain.Length; i++) rain[i].Position = new(0, i % 2 * High - Scene.Clock.Now * Fall * (1 + 0.23f * (i / 2)) % High);
        for (var left = Speed * seconds; left > 0;) left = Move(left);
        if (frog.Parent == pane && (way.Count > 0 || !frog.Left.IsResting || !frog.Right.IsResting)) Reach();
        if (!glass.IsVisible) return;
        var place = Scene.Loop.Pointer is { IsDown: true } finger && pane.Covers(finger.Place) ? finger.Place : (Vector2?)null;
        if (place is { } to) Wipe(from: child ?? to, to);
        child = place;
    }

    void Reach()
    {
        var place = frog.ToLocal(pane.ToScene(tip));
        var (arm, other) = tip.X < 0 ? (frog.Left, frog.Right) : (frog.Right, frog.Left);
        arm.Lift(place.X, place.Y - 35, tip == Below ? 0 : 1);
        other.Lift(0, 0, 0);
    }

    void Wipe(Vector2 from, Vector2 to)
    {
        if (child is null) touched = seen.FirstOrDefault(vegetable => vegetable.Covers(to, Pointer.Finger));
        var strides = MathF.Ceiling(Vector2.Distance(from, to) / Stride);
        for (var i = 0; i <= strides; i++)
        {
            var place = Vector2.Lerp(from, to, i / MathF.Max(1, strides));
            wiped.Touch(place);
            seen.UnionWith(harvest.Where(vegetable => vegetable.Covers(place, Paw / 2)));
        }
    }

    /// <summary>Goes on along its way, a little at a time so that no line has gaps, and says how far it could still go.</summary>
    float Move(float left)
    {
        var (next, draws) = way.TryPeek(out var point) ? point : (Below, false);
        var (distance, stride) = (Vector2.Distance(tip, next), MathF.Min(left, Stride));
        var arrives = distance <= stride;
        tip = arrives ? next : Vector2.Lerp(tip, next, stride / distance);
        if (draws || arrives && way.Count > 0) drawn.Touch(pane.ToScene(tip));
        if (!arrives) return left - stride;
        if (!way.TryDequeue(out _)) return 0;
        if (!draws) Play(Effects.Squeak);
        return left - distance;
    }

    /// <summary>All of the pane, and shown by the hand where the next vegetable is.</summary>
    sealed class Glass(Thing pane) : Thing(pane, order: 4)
    {
        public override Vector2 Extent => new(Paw);
        protected override bool Shows(Vector2 local, float margin) => true;
    }
}
