namespace Pipkin.Engine;

/// <summary>What a child may do next, as a value. Each await opens it anew.</summary>
public abstract record Invitation<T>
{
    Terms Terms { get; init; } = new();

    /// <summary>Neither the hint hand nor the machine child takes it.</summary>
    public Invitation<T> TakesBack() => With(Terms with { Way = Direction.Back });
    /// <summary>Leads out of the game: like what takes back, it is the child's own decision.</summary>
    public Invitation<T> Leaves() => With(Terms with { Way = Direction.Out });
    /// <summary>Spoken when the invitation opens, and again with the hint hand.</summary>
    public Invitation<T> Saying(Sound words) => With(Terms with { Words = words });
    /// <summary>The child knows it by now: nothing wags, and nothing is said before it hesitates.</summary>
    public Invitation<T> Quietly(bool isKnown = true) => With(Terms with { IsQuiet = isKnown });
    /// <summary>Nobody guesses this: the hand shows it before the child hesitates.</summary>
    public Invitation<T> ShownAtOnce(bool isNew = true) => With(Terms with { IsShownAtOnce = isNew });
    /// <summary>As long as this holds, the hand shows it before what the script waits for: there is more to do before the child goes on.</summary>
    public Invitation<T> ShownFirst(Func<bool>? when) => With(Terms with { IsShownFirst = when });

    Invitation<T> With(Terms terms) => this with { Terms = terms };

    internal bool LeadsOut => Terms.Way == Direction.Out;

    public Awaiter<T> GetAwaiter() => new(Open(Stage.Current, new()));

    internal Answer<T> Open(Stage stage, Terms whole) => OpenAs(stage, Terms.PartOf(whole));
    private protected abstract Answer<T> OpenAs(Stage stage, Terms terms);
}

/// <summary>Where more than a press is asked for, a child may think that a tap will do.</summary>
public static class Taps
{
    extension<T>(Invitation<T> asked) where T : Thing
    {
        public Invitation<T> OrPressed(Choice<T> these) => Script.Any(asked, these.Pressed().TakesBack());
    }

    extension(Invitation<Thing> asked)
    {
        public Invitation<Thing> OrPressed(params Thing[] these) => asked.OrPressed(Script.OneOf(these));
    }
}

/// <summary>One of a live set of things, looked up whenever it matters.</summary>
public sealed record Choice<T>(IEnumerable<T> Things, T? GoodMove = null) where T : Thing
{
    public Invitation<T> Pressed() => Ask(Gesture.Press, []);
    /// <summary>Like keys: pressed one by one, or all in one go by a finger that runs along them.</summary>
    public Invitation<T> Played() => new One<T>(new(Gesture.Press, Things, []) { GoodMove = GoodMove, IsPlayed = true }, static offer => (T)offer.Item!);
    /// <summary>Who touches one of these instead means the next of them, as long as there is one.</summary>
    public Invitation<T> MeantBy(params Thing[] others) => new One<T>(new(Gesture.Press, others.Where(_ => Things.Any()), []), _ => Things.First()).TakesBack();
    public Invitation<T> DroppedOn(params Thing[] targets) => Ask(Gesture.Drop, targets);
    public Invitation<(T Item, U Target)> DroppedOn<U>(Choice<U> targets) where U : Thing =>
        new One<(T, U)>(new(Gesture.Drop, Things, targets.Things) { GoodMove = GoodMove, AsksWhere = true }, offer => ((T)offer.Item!, (U)offer.Target!));

    /// <summary>It stays in the hand until the child lets go on one of these, and lies just there.</summary>
    public Invitation<T> LetGoOn(params Thing[] targets) =>
        new One<T>(new(Gesture.Drop, Things, targets) { GoodMove = GoodMove, IsLaid = true }, static offer => (T)offer.Item!);

    /// <summary>Taken away from where it is: the child lets it go wherever it likes, if on nothing else that waits for it.</summary>
    public Invitation<T> PulledOut() => LetGoOn().TakesBack();

    /// <summary>Pulled back and let go, as a rubber band is: this way, or any other. One tap doesn't do it.</summary>
    public Invitation<T> Flung(Vector2 way) =>
        new One<T>(new(Gesture.Drop, Things, []) { GoodMove = GoodMove, IsLaid = true, Pull = way }, static offer => (T)offer.Item!);

    /// <summary>Held down, or held inside something, for some seconds; letting go keeps what is done.</summary>
    /// <param name="round">How far the finger may go round meanwhile, if this is stirring.</param>
    public Invitation<T> HeldFor(float seconds, Thing? inside = null, Action<float>? filling = null, Action<bool>? doing = null, Vector2 round = default) =>
        Ask(Gesture.Hold, inside is null ? [] : [inside], seconds, filling, doing, round: round);
    /// <summary>A finger that stays down on one of these means something else.</summary>
    public Invitation<U> HeldFor<U>(float seconds, Func<U> meaning, Action<float>? filling = null) =>
        new One<U>(new(Gesture.Hold, Things, []) { Amount = seconds, IsTouch = true, Filling = filling }, _ => meaning());
    /// <summary>Rubbed to and fro over something, as far as it says in units of the scene.</summary>
    /// <param name="round">How far from its middle the finger is led round, if this is turned.</param>
    public Invitation<T> RubbedOn(Thing target, float distance = 2500, Action<float>? filling = null, Action<bool>? doing = null, Vector2 round = default) =>
        Ask(Gesture.Rub, [target], distance, filling, doing, round: round);
    /// <summary>Led along a line that is drawn on something. The thing itself stays where it is when it is its own target.</summary>
    public Invitation<T> Traced(Thing on, Vector2[] line, Action<float>? filling = null, Action<bool>? doing = null) =>
        Ask(Gesture.Trace, [on], line.Length, filling, doing, line);

    One<T> Ask(Gesture gesture, Thing[] targets, float amount = 0, Action<float>? filling = null, Action<bool>? doing = null, Vector2[]? line = null, Vector2 round = default) =>
        new(new(gesture, Things, targets) { GoodMove = GoodMove, Amount = amount, Filling = filling, Doing = doing, Line = line ?? [], Round = round },
            offer => (T)offer.Item!);
}

// A thing by itself is invited in the same words.
public partial class Thing
{
    public Invitation<Thing> Pressed() => Alone.Pressed();
    /// <summary>A press on it that means something else.</summary>
    public Invitation<T> PressedFor<T>(Func<T> meaning) => new One<T>(new(Gesture.Press, [this], []), _ => meaning());
    public Invitation<Thing> DroppedOn(params Thing[] targets) => Alone.DroppedOn(targets);
    public Invitation<T> DroppedOn<T>(Choice<T> targets) where T : Thing => new One<T>(new(Gesture.Drop, [this], targets.Things) { AsksWhere = true }, offer => (T)offer.Target!);
    public Invitation<Thing> PulledOut() => Alone.PulledOut();
    public Invitation<Thing> Flung(Vector2 way) => Alone.Flung(way);
    /// <summary>Pulled back and let go, it does something with something else.</summary>
    public Invitation<T> Flung<T>(Vector2 way, Func<T> meaning) => new One<T>(new(Gesture.Drop, [this], []) { IsLaid = true, Pull = way }, _ => meaning());
    public Invitation<Thing> HeldFor(float seconds, Thing? inside = null, Action<float>? filling = null, Action<bool>? doing = null, Vector2 round = default) =>
        Alone.HeldFor(seconds, inside, filling, doing, round);
    public Invitation<Thing> RubbedOn(Thing target, float distance = 2500, Action<float>? filling = null, Action<bool>? doing = null, Vector2 round = default) =>
        Alone.RubbedOn(target, distance, filling, doing, round);
    public Invitation<Thing> Traced(Thing on, Vector2[] line, Action<float>? filling = null, Action<bool>? doing = null) =>
        Alone.Traced(on, line, filling, doing);
    /// <summary>Led straight from one place on it to another.</summary>
    public Invitation<Thing> Traced(Thing on, Vector2 from, Vector2 to) => Traced(on, [.. Enumerable.Range(0, 5).Select(i => Vector2.Lerp(from, to, i / 4f))]);
    Choice<Thing> Alone => new([this]);
}

sealed record One<T>(Request Request, Func<Offer, T> Read) : Invitation<T>
{
    private protected override Answer<T> OpenAs(Stage stage, Terms terms)
    {
        var offer = new Offer(stage, Request, terms);
        if (!stage.IsOver) stage.Scene.Offers.Add(offer);
        return new Given(offer, Read);
    }

    sealed class Given(Offer offer, Func<Offer, T> read) : Answer<T>
    {
        internal override bool HasCome => !offer.IsOpen;
        internal override bool IsGiven => offer.Item is not null;
        internal override T Value => read(offer);
        internal override void Close() => offer.Close();
    }
}

sealed record Any<T>(Invitation<T>[] Parts) : Invitation<T>
{
    private protected override Answer<T> OpenAs(Stage stage, Terms terms) => new Given([.. Parts.Select(part => part.Open(stage, terms))]);

    sealed class Given(Answer<T>[] parts) : Answer<T>
    {
        internal override bool HasCome => Array.Exists(parts, static part => part.HasCome);
        internal override bool IsGiven => Array.Exists(parts, static part => part.IsGiven);
        internal override T Value => Array.Find(parts, static part => part.IsGiven)!.Value;
        internal override void Close() => Array.ForEach(parts, static part => part.Close());
    }
}
