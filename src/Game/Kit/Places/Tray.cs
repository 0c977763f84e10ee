namespace Pipkin.Kit;

/// <summary>
/// A board with things to choose from. It slides in when there is something to choose. They can be tapped, or carried to where they
/// are wanted, and there is another one in their place at once.
/// </summary>
public sealed class Tray : Thing
{
    const float Leaving = 0.2f, Coming = 0.4f, Breath = 0.45f;       // seconds
    readonly TrayLook look;
    readonly Image light;                            // behind what was taken last
    readonly (float Left, float Right) edges;        // of what is drawn and holds something, seen from its middle
    bool isOpen;
    TrayChoice? latest;

    /// <param name="size">Units that each choice may fill.</param>
    public Tray(Thing parent, IReadOnlyList<Picture> choices, float size = 150, float x = 0)
        : this(parent, choices, TrayLook.Board(parent, choices.Count, size, x)) { }

    public Tray(Thing parent, IReadOnlyList<Picture> choices, TrayLook look) : base(parent, order: Layers.Controls - 1)
    {
        this.look = look;
        var board = new Image(this, look.Picture, width: look.Width) { IsFixed = true };
        board.Scale = new(1, look.Height / board.Height);
        Extent = new(look.Width / 2, look.Height / 2);
        (Position, Turn) = (look.Shut, look.Swing);
        if (look.Grows) (Scale, Opacity) = (Vector2.Zero, 0);
        edges = EdgesOf(look);
        Game.Trays.Add(this);
        light = new(this, Interface.GlowRing, width: 1.7f * look.Size) { Opacity = 0, LetsPressesThrough = true };
        Choices = [.. choices.Select((picture, i) => new TrayChoice(this, i, picture, look.Places[i], look))];
    }

    public override Vector2 Extent { get; }
    /// <summary>Where an arrow to what else there is would stand.</summary>
    internal Vector2 Corner => look.Open + look.Corner;
    public IReadOnlyList<TrayChoice> Choices { get; }
    /// <summary>What hasn't been ticked off.</summary>
    public IEnumerable<TrayChoice> Left => Choices.Where(choice => !choice.IsTaken);
    /// <summary>Where its things may be carried, if not to the dish of the game.</summary>
    public Thing? Goal { get; set; }
    /// <summary>Under which the stored values know the number of the last choice: it is offered first.</summary>
    public string? Key { get; init; }
    /// <summary>Hears the number of each that is taken.</summary>
    public Action<int> Chosen { get; init; } = static _ => { };

    /// <summary>How far whoever stands there has to go so that it doesn't hang above his head, once it is open and until it has gone.</summary>
    /// <param name="margin">From the middle of that to its side.</param>
    internal float WayFromUnder(float x, float margin)
    {
        const float round = 25, farthest = 800;      // at its sides a head isn't as high as in its middle
        var middle = Parent!.ToScene(look.Open).X - x;
        var (left, right) = (middle + edges.Left - margin + round, middle + edges.Right + margin - round);
        if (Position == look.Gone || left >= 0 || right <= 0) return 0;
        return x + left < -farthest || right < -left && x + right < farthest ? right : left;
    }

    // Its handle is thin, and hangs over nobody.
    static (float Left, float Right) EdgesOf(TrayLook look)
    {
        var (drawn, beside) = (look.Picture.DrawnAround(look.Width), look.Size / 2 + 1.5f * TrayLook.Gap);
        return (MathF.Max(drawn.Left, look.Places.Min(static place => place.X) - beside), MathF.Min(drawn.Right, look.Places.Max(static place => place.X) + beside));
    }

    Game Game => (Game)Scene;
    TrayChoice? Last => Key is not null && Game.Stored.Has(Key) ? Choices[Game.Stored.Choice(Key, Choices.Count)] : null;
    Invitation<TrayChoice> Taken => TakenOf(Left);
    /// <summary>However the hand takes them, what is wrapped is had at one touch.</summary>
    Invitation<TrayChoice> TakenOf(IEnumerable<TrayChoice> choices)
    {
        var (some, dish) = (OneOf(choices, Last), Goal ?? Game.Dish);
        return Any(look.IsPlayed ? some.Played()
            : look.IsSpread ? Any(some.RubbedOn(dish, 350), Any(some.LetGoOn(dish), some.Pressed()).TakesBack())      // who only taps has meant it
            : look.IsHeld ? some.HeldFor(Breath, filling: Swell, doing: Breathe).OrPressed(some)
            : look.Elastic is not null ? some.Flung(new(0, -150)).OrPressed(some)
            : Any(some.Pressed(), some.LetGoOn(dish)), OneOf(choices.Where(static choice => choice.IsWrapped)).Pressed().TakesBack());
    }

    void Swell(float part) => (Scene.Loop.Pointer.Held as TrayChoice)?.Swell(part);

    void Breathe(bool isHeld)
    {
        if (isHeld) Play(Effects.DeepBreath);
    }

    /// <param name="after">The one whose place it takes. It waits until that has made room.</param>
    public Motion Open(Tray? after = null)
    {
        isOpen = true;
        if (look.Noise is { } noise) Play(noise);
        after?.Close();
        return ComeIn(after is null ? 0 : Leaving);
    }

    public Motion Close()
    {
        isOpen = false;
        return StepAside();
    }

    /// <summary>So many of the last choices wait behind a present, but for the one that was taken last time.</summary>
    public void Lock(int last)
    {
        foreach (var choice in Choices.TakeLast(last)) if (choice != Last) choice.Lock();
    }

    /// <summary>The second choice, the third... wait behind presents that stay open for good, under names of their own.</summary>
    public void Lock(params string[] keys)
    {
        foreach (var (choice, key) in Choices.Skip(1).Zip(keys))
            if (Game.Stored.Get(key, 0) != 1) choice.Lock(key);
    }

    /// <summary>The child takes one and sees it at once. It may take others instead, until what is `using` this is done: Next, or the next step.</summary>
    public async Task<Trying> TryOn(Func<TrayChoice, Task> serve, Sound? words = null)
    {
        Forget();
        Open();
        await Serve(await Taken.Saying(words ?? Voices.ChooseOne), serve);
        return new(this, StaysOpenToChange(serve));
    }

    /// <summary>The same where the one of last time stands there already: the child may work with it at once.</summary>
    internal async Task<Trying> TryOnBeside(Func<TrayChoice, Task> serve)
    {
        const float arrival = 0.5f;
        Open();
        var first = TakenOf(Left.Where(_ => latest is null)).Saying(Voices.ChooseOne).ShownFirst(static () => true);
        var trying = new Trying(this, Allow(Any(first, Taken.TakesBack()), choice => Serve(choice, serve)));
        await After(arrival);                        // it is seen before anything else is asked
        return trying;
    }

    /// <summary>The child takes one after the other, until none is left.</summary>
    public async Task TakeAll(Func<TrayChoice, Task> lay, Sound? words = null)
    {
        Open();
        while (Left.Any())
        {
            var choice = await Taken.Saying(words ?? Voices.DecorateIt);
            Take(choice);
            Alongside(lay(choice));
            choice.Tick();
        }
        await Close();
    }

    /// <summary>For each choice there is a portion: the one that was taken last stands on the table, until it is brought to its vessel.</summary>
    public async Task<Portion> Fill(Vessel vessel, IReadOnlyList<Portion> portions, Sound words)
    {
        Goal = vessel;
        Portion? brought = null;
        await using (await TryOn(Bring))
        using (Allow(OneOf(portions.Where(static portion => portion.IsVisible)).DroppedOn(vessel).Saying(words), portion => brought = portion))
            await Until(() => brought is not null);
        await brought!.Give();
        return brought;

        async Task Bring(TrayChoice choice)
        {
            foreach (var other in portions) other.IsVisible = false;
            var portion = portions[choice.Index];
            if (choice.Dropped is not { } place) { await portion.PopUp(); return; }
            portion.Home = (portion.Parent!, portion.Rest);
            (portion.Position, portion.IsVisible, brought) = (portion.Parent!.ToLocal(place), true, portion);
        }
    }

    /// <summary>
    /// The child strews them on a dish, and a star shows how many are wanted. It may go on after that, until this closes. One more of the
    /// latest comes to lie where the dish is tapped, and anywhere if the star is, or one that lies there.
    /// </summary>
    /// <param name="others">What else there is on the dish counts, too.</param>
    public async Task Decorate(Garnish garnish, int enough, Func<int>? others = null)
    {
        var (dish, star) = (Goal ?? Game.Dish, new WishingStar(Parent!));
        Open();
        StaysInReach(garnish.Lay);
        Allow(OneOf(garnish.Bits.Concat([dish, star])).Pressed().TakesBack(), touched =>
            garnish.Lay(Again(touched == dish ? Game.Loop.Pointer.Place : null)));
        await star.Fills(enough, () => garnish.Count + (others?.Invoke() ?? 0));
    }

    /// <summary>Whatever is taken from now on is served at once, beside what is still on its way.</summary>
    /// <param name="isWanted">Whether the hint hand shows it before what leads on.</param>
    internal Standing StaysInReach(Func<TrayChoice, Task> serve, Func<bool>? isWanted = null) =>
        Allow(Taken.Saying(Voices.DecorateIt).ShownFirst(isWanted), async choice =>
        {
            var served = serve(Take(choice));
            using (Allow(Taken.TakesBack(), next => { served = Task.WhenAll(served, serve(Take(next))); }))
                for (Task? seen = null; seen != served;) await (seen = served);
        });

    /// <summary>The child has chosen, and may change its mind.</summary>
    Standing StaysOpenToChange(Func<TrayChoice, Task> serve) => Allow(Taken.TakesBack(), choice => Serve(choice, serve));

    /// <summary>Its things lie beside each other: the child may want more than one.</summary>
    internal bool GivesMore { get; set; }
    /// <summary>Whether what was taken last lies on the dish, whatever else still goes on with it.</summary>
    internal bool HasLanded { get; private set; }
    internal void Lands(TrayChoice choice) => HasLanded |= choice == latest;

    /// <summary>What was taken last is no longer there.</summary>
    internal void Forget() => light.FadeTo(0, 0.2f);

    protected override void Advance(float seconds)
    {
        if (look.Sway > 0) Turn = look.Sway * MathF.Sin(2 * Scene.Clock.Now);
    }

    /// <summary>Makes room for a while, where a machine comes down, say.</summary>
    public Motion StepAside()
    {
        Unfold(0, Leaving);
        return MoveTo(look.Gone, Leaving);
    }

    /// <summary>If the child may still choose.</summary>
    public void ComeBack()
    {
        if (isOpen) ComeIn();
    }

    /// <param name="after">Seconds until it sets out. It can be called back at any time.</param>
    Motion ComeIn(float after = 0)
    {
        if (Position == look.Gone) Position = look.Shut;
        Unfold(1, Coming + after, Late(Ease.Out));
        return MoveTo(look.Open, Coming + after, ease: Late(Ease.Back));

        Func<float, float> Late(Func<float, float> ease) => part => ease(MathF.Max(0, part * (Coming + after) - after) / Coming);
    }

    void Unfold(float part, float seconds, Func<float, float>? ease = null)
    {
        if (look.Swing != 0) TurnTo((1 - part) * look.Swing, seconds, ease: ease);
        if (!look.Grows) return;
        ScaleTo(part, seconds, ease: ease);
        FadeTo(part, seconds / 4, delay: part > 0 ? 0 : 0.75f * seconds);        // it is no ghost
    }

    /// <summary>Whoever takes another one meanwhile gets it as soon as this one is served.</summary>
    async Task Serve(TrayChoice choice, Func<TrayChoice, Task> serve)
    {
        Take(choice);
        for (var next = choice; next is not null; next = isOpen ? next : null)
        {
            var now = next;
            next = null;
            using (Allow(Taken.TakesBack(), other => Take(next = other))) await serve(now);
        }
    }

    /// <summary>The latest once more, as if the child had let it go there.</summary>
    internal TrayChoice Again(Vector2? place) => (latest ?? Choices[0]).At(place);

    internal TrayChoice Take(TrayChoice? taken)
    {
        var choice = taken ?? latest ?? Choices[0];
        choice.Unwrap();
        choice.Refill();
        (latest, HasLanded) = (choice, false);
        if (Key is not null) Game.Stored.Set(Key, choice.Index);
        Chosen(choice.Index);
        light.Position = choice.Middle;
        light.FadeTo(1, 0.2f);
        return choice;
    }
}

/// <summary>As long as this lasts, the child may change its mind.</summary>
public sealed class Trying(Tray? tray, Standing offer) : IAsyncDisposable
{
    public async Task End()
    {
        tray?.Close();
        await offer.DisposeAsync();
    }

    /// <summary>For what is decided in the middle of a longer step.</summary>
    public async Task EndsOnce(Func<bool> isDecided)
    {
        await Until(isDecided);
        await End();
    }

    public ValueTask DisposeAsync() => new(End());
}
