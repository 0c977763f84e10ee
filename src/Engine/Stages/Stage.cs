namespace Pipkin.Engine;

/// <summary>The life of one stage's scripts. Being their synchronisation context, it is found by every await in them.</summary>
public sealed class Stage(Scene scene, string name) : SynchronizationContext
{
    static readonly AsyncLocal<Standing?> handling = new();
    readonly List<Standing> standing = [];

    public static new Stage Current => SynchronizationContext.Current as Stage
        ?? throw new InvalidOperationException("Only the script of a stage can wait for this.");

    public Scene Scene => scene;
    public string Name => name;
    public bool IsOver { get; private set; }
    internal bool HasFailed { get; private set; }
    /// <summary>What the child chose beside the script is still happening.</summary>
    internal bool IsServing => standing.Exists(static offer => offer.IsServing);

    public void Start(Func<Task> script) => Run(async void () => { await Watched(script()); End(); });

    public void Alongside(Task script) => _ = Watched(script);

    public Standing Allow<T>(Invitation<T> invitation, Func<T, Task> handler)
    {
        var offer = new Standing();
        if (!invitation.LeadsOut) standing.Add(offer);
        offer.Script = Watched(Keep());
        return offer;

        async Task Keep()
        {
            handling.Value = offer;
            for (var isKnown = false; !offer.IsClosed; isKnown = true)
            {
                var answer = invitation.Open(this, new(IsStanding: true, IsQuiet: isKnown));
                offer.Answer = answer;
                await answer;
                if (!answer.IsGiven) continue;
                offer.IsServing = true;
                await handler(answer.Value);
                offer.IsServing = false;
            }
            standing.Remove(offer);
        }
    }

    public async Task CloseOffers()
    {
        if (handling.Value is not null) throw new InvalidOperationException("The handler of an offer can't wait for the end of all offers.");
        Standing[] closing = [.. standing];
        foreach (var offer in closing) offer.Dispose();
        foreach (var offer in closing) await offer.Script;
    }

    public void End()
    {
        IsOver = true;
        for (var i = scene.Offers.Count - 1; i >= 0; i--)
            if (scene.Offers[i].Stage == this) scene.Offers[i].Close();
    }

    internal void Fail(Exception error)
    {
        Report(error);
        HasFailed = true;
        End();
    }

    /// <summary>Tells of a fault with which the stage can go on.</summary>
    internal void Report(Exception error) => scene.Loop.Report(new($"{scene.Name}, {name}: {error.Message}", error));

    internal void Run(Action act) => Run(static act => act(), act);

    /// <summary>Whatever a stage hands out to be called, a script or a listener, runs as a part of it.</summary>
    internal void Run<T>(Action<T> act, T with)
    {
        var before = SynchronizationContext.Current;
        SetSynchronizationContext(this);
        try { act(with); }
        catch (StageOver) { }
        catch (Exception error) { Fail(error); }
        finally { SetSynchronizationContext(before); }
    }

    public override void Post(SendOrPostCallback act, object? with) => scene.Loop.Post(this, () => act(with));

    async Task Watched(Task script)
    {
        try { await script; }
        catch (StageOver) { }
        catch (Exception error) { Fail(error); }
    }
}

/// <summary>An offer beside the script. `using` closes it; `await using` also waits for its handler.</summary>
public sealed class Standing : IDisposable, IAsyncDisposable
{
    internal Task Script = Task.CompletedTask;
    internal Moment? Answer;
    internal bool IsServing;
    internal bool IsClosed { get; private set; }
    public void Dispose() { IsClosed = true; Answer?.Close(); }
    public async ValueTask DisposeAsync() { Dispose(); await Script; }
}
