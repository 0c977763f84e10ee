namespace Pipkin.Kit;

/// <summary>A spoon or ladle that carries something from one place to another, as often as it is wanted.</summary>
public sealed class Spoon : Item
{
    const float Stroke = 0.13f, Tilt = 50, Running = 0.25f, Patience = 3;
    readonly Picture empty;
    readonly (Thing, Vector2) rest;
    readonly List<(Thing? Target, float Until)> wanted = [];     // by touches; none: wherever that finger is let go
    Particles? grains;
    bool hasChoice;

    public Spoon(Thing parent, Picture empty, Picture full, float x, float y, float width, int order = 5) : base(parent, empty, x, y, width, order) =>
        (this.empty, Full, rest, Lies) = (empty, full, (parent, new(x, y)), Lying);

    /// <summary>What a table spoon looks like with this on it.</summary>
    public static Picture With(Picture heap) =>
        new Collage($"table spoon with {heap.Name}", Vessels.TableSpoon.Size, (Vessels.TableSpoon, 0, 0, Vessels.TableSpoon.Size.X), (heap, 0, -130, 190));

    /// <summary>What it looks like with the next that it takes up.</summary>
    public Picture Full { private get; set; }
    /// <summary>The bowl or open packet into which it dips by itself whenever it is empty.</summary>
    public Thing? From { get; set; }

    /// <summary>How what it carries falls.</summary>
    public Sound Sound { get; init; } = Effects.PourThick;

    /// <summary>What runs out of it, if that can be seen.</summary>
    public Liquid? Liquid { get; init; }
    /// <summary>What falls out of it, if those are grains.</summary>
    public Powder? Powder { get; init; }
    /// <summary>From how high it runs.</summary>
    public float Above { get; init; } = 110;

    // Turned to the side, this is its lowest point: of a ladle the rim, of a spoon its tip.
    Vector2 Lip => (empty == Vessels.Ladle ? new Vector2(-0.42f, -0.24f) : new(-0.24f, -0.41f)) * new Vector2(Width, Height);

    /// <summary>Into the bowl, and out of it again, full.</summary>
    public async Task Dip(Thing from)
    {
        var bowl = from as Vessel;
        TurnTo(0, Stroke);
        var lifted = MoveOver(60);                   // perhaps from its way home
        IsOnTop = true;
        await lifted;
        Play(Powder is null ? Effects.Splash : Effects.FlourPuff);
        await MoveOver(0);
        Picture = Full;
        bowl?.GiveSpoonful();
        await MoveOver(15);                          // and there it waits

        Motion MoveOver(float height) =>
            MoveToPlace(from.ToSceneAtRest(bowl?.Middle ?? new(0, 0.75f * from.Extent.Y)) + new Vector2(0, 0.42f * Height + height), Stroke);
    }

    /// <summary>
    /// The child brings it to one of these, or taps where it shall go or where it comes from, and it is emptied there. While that arrives, the
    /// child may already want the next one.
    /// </summary>
    /// <param name="arrives">Shows what falls out of it.</param>
    public async Task<T> EmptiedOn<T>(IEnumerable<T> targets, Func<T, Task> arrives, Sound? words = null) where T : Thing
    {
        if (Picture == empty && From is { } from)
            using (Remember(targets)) await Dip(from);
        var target = await Recall(targets) ?? await Brought(targets, words);
        using (Remember(targets, served: target)) await Empty(target, () => arrives(target));
        return target;
    }

    /// <summary>A spoonful for each of them, in the child's own order.</summary>
    public async Task FillsEach<T>(IEnumerable<T> targets, Func<T, Task> arrives) where T : Thing
    {
        for (var left = targets.ToList(); left.Count > 0;) left.Remove(await EmptiedOn(left, arrives));
    }

    /// <summary>Brought once, it goes to and fro by itself until so many spoonfuls are in. After the first the child may go on.</summary>
    public async Task Fills(Vessel bowl, Content content, Sound words, int spoonfuls = 2)
    {
        await Dip(From!);
        await Brought([bowl], words);
        await Give(1);
        if (spoonfuls > 1) Alongside(GoOn());

        Task Give(int spoonful) => Empty(bowl, () => content.Rise(0.4f, to: spoonful / (float)spoonfuls));

        async Task GoOn()
        {
            using Errand errand = new(this, bowl), waiting = new(From!, bowl);
            for (var spoonful = 2; spoonful <= spoonfuls; spoonful++)
            {
                await Dip(From!);
                await Give(spoonful);
            }
        }
    }

    Invitation<T> Brought<T>(IEnumerable<T> targets, Sound? words) where T : Thing =>
        Any(DroppedOn(OneOf(targets)), OneOf(targets).Pressed().TakesBack(),
            PressedFor(targets.First).TakesBack(), (From ?? this).PressedFor(targets.First).TakesBack()).Saying(words ?? Voices.FillIt);

    /// <summary>
    /// Who taps faster than it can pour is served in turn. A touch on the spoon or its bowl means the next place. Where there was never more
    /// than one, a tap on that is something else.
    /// </summary>
    Standing Remember(IEnumerable<Thing> targets, Thing? served = null)
    {
        hasChoice |= targets.Skip(1).Any();
        var free = targets.Where(target => !hasChoice || target != served && !wanted.Exists(wish => wish.Target == target));
        var calling = new[] { this, From ?? this }.Where(_ => free.Any());
        return Allow(Any(OneOf(free.Where(_ => hasChoice)).Pressed(), OneOf(calling).Pressed()).TakesBack(),
            touched => wanted.Add((touched == this || touched == From ? null : touched, Scene.Clock.Now + Patience)));
    }

    /// <summary>Where it is wanted since a moment ago. Who has it in the hand already carries it.</summary>
    async Task<T?> Recall<T>(IEnumerable<T> targets) where T : Thing
    {
        var (now, pointer) = (Scene.Clock.Now, Scene.Loop.Pointer);
        var wish = wanted.FindIndex(wish => wish.Until > now && (wish.Target is null || targets.Contains(wish.Target)));
        if (wish < 0 || pointer.Held == this) return null;
        var place = wanted[wish].Target;
        wanted.RemoveAt(wish);
        if (place is not null) return (T)place;
        var isPulled = pointer.IsDown;               // the finger was too fast for it, and is on its way to a place
        await Until(() => !pointer.IsDown);
        return targets.FirstOrDefault(target => isPulled && target.Covers(pointer.Place, Pointer.Finger))
            ?? targets.FirstOrDefault(target => !wanted.Exists(wish => wish.Target == target)) ?? targets.First();
    }

    /// <summary>Empties itself there. While it is on its way home it may be wanted again.</summary>
    public async Task Empty(Thing target, Func<Task> arrives)
    {
        var tilted = Vector2.Transform(Lip, Matrix3x2.CreateRotation(float.DegreesToRadians(Tilt)));
        await this.Reach(target.Place + new Vector2(0, Above) - tilted, with: default, turn: 0, seconds: 0.2f);
        await TurnTo(Tilt, 0.15f);
        Play(Sound);
        if (Powder is not null) (grains ??= new(Parent!, Sprays.Falling(Powder.Grains), order: Order)).Position = Parent!.ToLocal(ToScene(0, -0.35f * Height));
        grains?.Flows = true;
        var stream = Liquid is null ? null : new Trickle(target, Liquid, target.ToLocal(ToScene(Lip)), static () => 0);
        await Until(() => stream is null or { HasLanded: true });
        Alongside(Arrive(target, arrives));
        Picture = empty;
        var rest = new Image(this, Full, width: Width) { LetsPressesThrough = true };
        await rest.FadeTo(0, Running).AndGone();
        grains?.Flows = false;
        if (stream is not null) Alongside(stream.RunDry());
        PutDown();
    }

    /// <summary>Back to where it lay at first, and not over the bowl, where it was taken up last.</summary>
    internal void PutDown()
    {
        TurnTo(0, 0.3f);
        Home = rest;
        GoHome();
    }

    async Task Arrive(Thing target, Func<Task> arrives)
    {
        using var errand = new Errand(this, target);
        await arrives();
    }
}
