namespace Pipkin.Engine;

/// <summary>A screen of the game: its things, their clock, and the stages that follow one another in it.</summary>
public abstract class Scene : Thing
{
    const float Instant = 0.001f;
    IEnumerator<Func<Task>>? stages;
    Stage? stage;

    public Loop Loop { get; private set; } = null!;
    public Clock Clock { get; } = new();
    public Speaker Speaker { get; private set; } = null!;
    public string StageName => stage?.Name ?? "";
    /// <summary>Counted from 1.</summary>
    public int StageNumber { get; private set; }
    public bool IsOpen { get; private set; }
    internal List<Offer> Offers { get; } = [];

    /// <summary>The scripts that a child plays through, one after the other. The scene closes after the last one.</summary>
    protected abstract IEnumerable<Func<Task>> Stages { get; }

    /// <summary>What the hint hand shows: first what the script waits for, then what it allows, if there is any of it.</summary>
    public Offer? Hint => Offers.Find(static offer => offer.IsForward && !offer.IsStanding)
        ?? Offers.Find(static offer => offer.IsForward && offer.Things.Any());

    /// <summary>A press that nothing waits for is answered all the same.</summary>
    protected internal virtual void Touched(Thing? thing, Vector2 place) => thing?.Wobble();
    /// <summary>The finger has come down on a panel or slider, or on something on it. Whether it presses or pulls is still open.</summary>
    protected internal virtual void Felt(Thing thing) { }
    /// <summary>The child has taken this in its hand.</summary>
    protected internal virtual void TakenUp(Thing item) { }
    /// <summary>The child has brought this where it isn't wanted, or not yet. It is on its way home.</summary>
    protected internal virtual void Refused(Thing item) { }

    /// <summary>What a touch sets off may wait, as the scripts of the stage do.</summary>
    protected void RunInStage(Action act)
    {
        if (stage is null) act();
        else stage.Run(act);
    }

    /// <summary>The child has done what was offered.</summary>
    protected internal virtual void Answered(Offer offer) { }
    /// <summary>The key that leads back was pressed.</summary>
    public virtual void Back() { }
    /// <summary>A stage has failed, and the next one can't build on it. True if the child was led out; else that one begins all the same.</summary>
    protected virtual bool Flee() => false;
    /// <summary>It is about to be shown; its stages haven't begun.</summary>
    protected virtual void Opened() { }
    protected virtual void Closed() { }

    /// <summary>The oldest offer of this thing that is open.</summary>
    internal Offer? OfferOf(Thing thing, Gesture? gesture = null)
    {
        foreach (var offer in Offers)
            if ((gesture is null || offer.Gesture == gesture) && offer.Has(thing)) return offer;
        return null;
    }

    internal void Open(Loop loop)
    {
        (Loop, Speaker, IsOpen) = (loop, loop.Mixer.Open(), true);
        Opened();
        AdvanceTime(Instant);                        // all is in its place when it is first drawn
    }

    internal void Close()
    {
        IsOpen = false;
        stage?.End();
        Speaker.Dispose();
        Closed();
    }

    /// <summary>False before its first stage has begun.</summary>
    internal bool Fail(Exception error)
    {
        stage?.Fail(error);
        return stage is not null;
    }

    internal bool IsBetweenStages => stage is null or { IsOver: true };

    internal bool NextStage()
    {
        if (stage is { HasFailed: true } && Flee()) return true;
        stages ??= Stages.GetEnumerator();
        if (!IsOpen || !stages.MoveNext()) return false;
        var script = stages.Current;
        StageNumber++;
        // A stage is a method of its scene, or has a class of its own.
        stage = new(this, script.Target is { } owner && owner != this ? owner.GetType().Name : script.Method.Name);
        stage.Start(script);
        return true;
    }

    internal void AdvanceTime(float seconds) => AdvanceAll(Clock.Advance(seconds));

    internal override void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        base.DrawAll(painter, parent, opacity);
        DrawOnTop(painter, opacity);
    }

    public Thing? TopmostAt(Vector2 point) => FindOnTopAt(point) ?? FindAt(point);
}
