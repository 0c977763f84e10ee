using System.Collections.Concurrent;
namespace Pipkin.Engine;

/// <summary>One frame after the other: time passes, then every script goes as far as it can.</summary>
public sealed class Loop
{
    readonly record struct Parked(Stage Stage, Moment Moment, Action Next);
    const int Patience = 1000;
    const float LongestFrame = 0.1f;

    readonly List<Parked> parked = [];
    readonly ConcurrentQueue<(Stage Stage, Action Next)> posted = new();
    readonly List<Scene> scenes = [];
    readonly Action<string> log;
    Func<Scene>? next;
    bool isSettling;

    public Loop(Mixer mixer, Action<string>? log = null) => (Mixer, this.log, Pointer) = (mixer, log ?? (static _ => { }), new(this));

    public Mixer Mixer { get; }
    public Pointer Pointer { get; }
    public Hints? Hints { get; set; }
    /// <summary>For whatever a child could stumble over: with the same seed a game goes the same way again.</summary>
    public Random Random { get; init; } = new();
    public Scene? Top => scenes.Count == 0 ? null : scenes[^1];
    public IReadOnlyList<Scene> Scenes => scenes;
    /// <summary>What was shown before it was left for the present scene.</summary>
    public IReadOnlyList<Scene> Left { get; private set; } = [];
    /// <summary>For how long the lowest of the present scenes has been there, whatever has opened over it since.</summary>
    public float SinceChange { get; private set; }
    public int Waiting => parked.Count;
    /// <summary>What went wrong. The child gets out of the game; a test fails.</summary>
    public List<Exception> Errors { get; } = [];

    /// <summary>Told after each frame how long it really took, however slowly the scenes go.</summary>
    public event Action<float>? Passed;

    /// <summary>Leaves all scenes for this one, as soon as the scripts have come to rest.</summary>
    public void GoTo(Func<Scene> scene)
    {
        next = scene;
        Settle();
    }

    /// <summary>The scene beneath keeps its offers but stands still until this one closes.</summary>
    public Moment Open(Scene scene)
    {
        Pointer.LetGo();
        if (Top is { } beneath) beneath.Speaker.IsPaused = true;
        scenes.Add(scene);
        scene.Open(this);
        Settle();
        return new Condition(() => !scene.IsOpen);
    }

    public void Frame(float seconds)
    {
        if (seconds <= 0) return;                    // how fast does a thing go in no time? None has to ask
        var step = Math.Min(seconds, LongestFrame / (Top?.Clock.Rate ?? 1));
        SinceChange += step;
        Top?.AdvanceTime(step);
        Pointer.Advance(step);
        Settle();
        Hints?.Advance(Top, Pointer, step);
        Passed?.Invoke(seconds);
    }

    /// <summary>The key that leads back was pressed.</summary>
    public void Back()
    {
        Pointer.LetGo();
        Top?.Back();
        Settle();
    }

    public void Log(string line) => log(line);

    /// <summary>Something went wrong outside of all scripts: the stage that is shown has failed, too.</summary>
    public void Fail(Exception error)
    {
        if (Top?.Fail(error) != true) Report(new(error.Message, error));
        Settle();
    }

    internal void Report(InvalidOperationException error)
    {
        Errors.Add(error);
        log($"error: {error.Message}\n{error.InnerException?.StackTrace}");
    }

    /// <summary>Called after every pointer event and every step of time: nothing is ever answered behind a script's back.</summary>
    internal void Settle()
    {
        if (isSettling) return;                      // a script opened a popup: the settling under way sees to it
        isSettling = true;
        try { for (Resume(); Change(); Resume()) { } }
        finally { isSettling = false; }
        Pointer.KeepOnlyWhatIsFree();
    }

    bool Change()
    {
        if (next is { } make)
        {
            next = null;
            Pointer.LetGo();
            (Left, SinceChange) = ([.. scenes], 0);
            scenes.Clear();
            foreach (var scene in Left) scene.Close();
            Resume();                                // their scripts unwind before the next scene is built
            Open(make());
            return true;
        }
        if (Top is not { IsBetweenStages: true } top) return false;
        if (top.NextStage()) return true;
        Pointer.LetGo();
        scenes.Remove(top);
        top.Close();
        if (Top is { } beneath) beneath.Speaker.IsPaused = false;
        return true;
    }

    void Resume()
    {
        while (posted.TryDequeue(out var call)) call.Stage.Run(call.Next);
        for (int i = 0, steps = 0; i < parked.Count;)
        {
            var (stage, moment, next) = parked[i];
            if (!stage.IsOver && (stage.Scene != Top || !HasCome(stage, moment))) { i++; continue; }
            parked.RemoveAt(i);
            if (++steps == Patience) stage.Fail(new InvalidOperationException("A script goes round without waiting."));
            stage.Run(next);
            i = 0;
        }
        if (!posted.IsEmpty) Resume();
    }

    static bool HasCome(Stage stage, Moment moment)
    {
        try { return moment.HasCome; }
        catch (Exception error) { stage.Fail(error); return true; }
    }

    internal void Park(Stage stage, Moment moment, Action next)
    {
        moment.AwaitedBy = stage;
        parked.Add(new(stage, moment, next));
    }

    internal void Post(Stage stage, Action next) => posted.Enqueue((stage, next));
}
