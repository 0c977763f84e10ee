namespace Pipkin.Engine;

/// <summary>Plays whatever is offered, through the pointer alone, and says where it is stuck.</summary>
public sealed class MachineChild(Loop loop, int seed = 1)
{
    const float Frame = 1 / 30f, Patience = 40, Arrival = 3;
    const int Enough = 20;
    readonly Random random = new(seed);
    readonly Dictionary<(Thing, Gesture), int> done = [];
    float waited;

    /// <summary>The name of a thing that it takes wherever that is offered, and scrolls to.</summary>
    public string? Wish { get; set; }
    /// <summary>Takes whatever is offered first, and not as chance has it.</summary>
    public bool TakesTheFirst { get; init; }

    /// <summary>Told before each gesture, while the scene still shows what is offered.</summary>
    public Action<Offer>? Begins { get; set; }
    /// <summary>Told in the middle of each gesture.</summary>
    public Action<Offer>? Acts { get; set; }

    /// <summary>Plays until this holds. Null then, or else what stands in the way.</summary>
    public string? PlayUntil(Func<bool> isDone)
    {
        for (var idle = 0f; loop.Errors.Count == 0;)
        {
            if (isDone()) return null;
            idle = Step() ? 0 : idle + Frame;
            if (idle > Patience) return $"{loop.Top?.Name} is stuck in {loop.Top?.StageName}: {Obstacle(loop.Top)}";
        }
        return loop.Errors[0].Message;
    }

    /// <summary>Plays up to the beginning of a stage, counted from 1. Throws with a sentence for the user if it can't be reached.</summary>
    public void SkipTo(int stage)
    {
        var scene = loop.Top!;
        if (PlayUntil(() => !scene.IsOpen || loop.Top == scene && scene.StageNumber >= stage) is { } problem) throw new ArgumentException(problem);
        if (!scene.IsOpen) throw new ArgumentException($"{scene.Name} has no stage {stage}.");
    }

    /// <summary>One gesture, or one frame of waiting. True when it led on.</summary>
    public bool Step()
    {
        if (loop.Top is { } scene && Choose(scene) is var (offer, thing, place))
        {
            if (place is not { } point) { PullIntoSight(thing); return false; }
            var times = done[(thing, offer.Gesture)] = done.GetValueOrDefault((thing, offer.Gesture)) + 1;
            Begins?.Invoke(offer);
            Act(offer, thing, point);
            return !offer.IsOpen && times < Enough;     // a switch pressed for ever is no progress
        }
        loop.Frame(Frame);
        return false;
    }

    /// <summary>
    /// The oldest offer among those taken least often, so that a loop of offers starves none, and where a finger reaches it: nowhere
    /// yet if it has to be scrolled to. What is just sliding in is waited for.
    /// </summary>
    (Offer, Thing, Vector2?)? Choose(Scene scene)
    {
        (Offer, Thing, Vector2?)? best = null;
        var (least, comes) = (int.MaxValue, int.MaxValue);
        foreach (var offer in scene.Offers)
        {
            if (!offer.IsForward) continue;
            Thing[] things = (offer.Things.FirstOrDefault(thing => thing.Name == Wish) ?? offer.GoodMove) is { } good && offer.Has(good) ? [good] : [.. offer.Things];
            if (!TakesTheFirst) random.Shuffle(things);
            foreach (var thing in things)
            {
                var times = done.GetValueOrDefault((thing, offer.Gesture));
                var isBetter = times < least || times == least && best is (_, _, null);
                if (isBetter && Reach(scene, offer, thing) is { } point) (best, least) = ((offer, thing, point), times);
                else if (times < least && IsScrolledAway(thing)) (best, least) = ((offer, thing, null), times);
                else if (times < comes && IsOnItsWay(thing)) comes = times;
            }
        }
        waited = comes < least ? waited + Frame : 0;
        return comes < least && waited < Arrival ? null : best;
    }

    static bool IsOnItsWay(Thing thing) => thing.Holders.Any(static thing => thing.IsMoving);

    void Act(Offer offer, Thing thing, Vector2 point)
    {
        var grip = point - thing.Place;
        loop.Pointer.Press(point);
        loop.Frame(Frame);
        if (offer.Gesture == Gesture.Trace)
            for (var i = 0; i < 200 && offer.NextPlace is { } next; i++) MoveTo(next + (offer.IsCarried(thing) ? grip : default));
        else if (offer.Targets.FirstOrDefault(target => target != thing && target.IsShown) is { } target)
        {
            Vector2? place = offer.IsLaid ? target.FreePlace(random) : null;
            for (var i = 1; i <= 6 && offer.IsOpen; i++) MoveTo(Vector2.Lerp(point, (place ?? PlaceOn(target, thing)) + grip, i / 6f));
        }
        else if (offer.Pull != default) MoveTo(point + offer.Pull);
        Acts?.Invoke(offer);
        for (var i = 0; i < 400 && offer.IsOpen && offer.Gesture is Gesture.Hold or Gesture.Rub; i++)
            if (offer.Gesture == Gesture.Hold) loop.Frame(Frame);
            else MoveTo(loop.Pointer.Place + new Vector2(i % 2 == 0 ? 60 : -60, 0));
        loop.Pointer.Release();
        loop.Frame(Frame);
    }

    void MoveTo(Vector2 place)
    {
        loop.Pointer.Move(place);
        loop.Frame(Frame);
    }

    // The middle of a thing may be empty: a ring, a bowl whose parts lie beside its origin.
    static Vector2 PlaceOn(Thing target, Thing brought)
    {
        // Whoever is fed sees what comes: it is held below the eyes.
        var low = target.ToScene(target.Opening) - new Vector2(0, 0.4f * brought.Extent.Y * brought.ScaleInScene.Y);
        if (target.Opening.Y < 0 && target.Covers(low)) return low;
        if (target.Covers(target.Place)) return target.Place;
        foreach (var child in target.Children)
            if (child.Covers(child.Place)) return child.Place;
        return target.Place;
    }

    /// <summary>Where a finger reaches the thing.</summary>
    Vector2? Reach(Scene scene, Offer offer, Thing thing)
    {
        if (!thing.IsShown) return null;
        foreach (var part in thing.All().Where(static part => part.Extent != default && part.IsVisible))
            for (var i = 0; i < 25; i++)
            {
                var point = part.ToScene(part.Extent * new Vector2((i + 2) % 5 - 2, (i / 5 + 2) % 5 - 2) * 0.45f);
                if (IsOnScreen(point) && IsReached(scene, offer, thing, point)) return point;
            }
        return null;
    }

    static bool IsScrolledAway(Thing thing) => PanelOf(thing) is { } panel && !panel.Covers(thing.Place);

    void PullIntoSight(Thing thing)
    {
        var panel = PanelOf(thing)!;
        var longest = MathF.Min(600, 0.9f * panel.Size.X);
        var way = Math.Clamp(panel.Place.X - thing.Place.X, -longest, longest);
        var from = panel.Place - new Vector2(way / 2, 0);
        loop.Pointer.Press(from);
        for (var i = 1; i <= 12; i++) MoveTo(from + new Vector2(way * MathF.Min(1, i / 6f), 0));       // rests before it lets go, or the panel would glide on
        loop.Pointer.Release();
    }

    static ScrollPanel? PanelOf(Thing thing) => thing.Holders.OfType<ScrollPanel>().FirstOrDefault();

    static bool IsReached(Scene scene, Offer offer, Thing thing, Vector2 point)
    {
        var touched = scene.TopmostAt(point);
        while (touched is not null && touched != thing && !scene.Offers.Exists(other => other != offer && other.Has(touched))) touched = touched.Parent;
        return touched == thing;
    }

    static bool IsOnScreen(Vector2 point) => Math.Abs(point.X) < 955 && Math.Abs(point.Y) < 535;

    string Obstacle(Scene? scene) => scene?.Hint is not { } offer ? "nothing is offered"
        : offer.Things.FirstOrDefault() is not { } thing ? $"{offer}: there is none"
        : !thing.IsShown ? $"{offer}: {thing} is hidden"
        : !IsOnScreen(thing.Place) ? $"{offer}: {thing} is off the screen, at {thing.Place:0}"
        : Reach(scene, offer, thing) is null ? $"{offer}: {thing} is covered by {scene.TopmostAt(thing.Place)}"
        : offer.Targets.Any() && !offer.Targets.Any(target => target.IsShown) ? $"{offer}: the target is hidden"
        : $"{offer}: done in vain";
}
