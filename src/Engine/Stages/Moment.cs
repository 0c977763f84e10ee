using System.Runtime.CompilerServices;
namespace Pipkin.Engine;

/// <summary>Something that a script awaits. The loop asks it whether it has come; it calls nobody back.</summary>
public abstract class Moment
{
    internal abstract bool HasCome { get; }
    /// <summary>Whose script waits for it.</summary>
    internal Stage? AwaitedBy { get; set; }
    internal virtual void Close() { }
    public Awaiter GetAwaiter() => new(this);

    /// <summary>So that `Alongside` and handlers take a motion as they take a script.</summary>
    public static implicit operator Task(Moment moment)
    {
        return Wait();
        async Task Wait() => await moment;
    }
}

/// <summary>A moment that brings something along.</summary>
public abstract class Answer<T> : Moment
{
    internal abstract bool IsGiven { get; }
    internal abstract T Value { get; }
}

sealed class Condition(Func<bool> holds) : Moment
{
    internal override bool HasCome => holds();
}

/// <summary>Parks the script with its stage. Never completes on the spot, so that no script can outrun the loop.</summary>
public readonly struct Awaiter(Moment moment) : ICriticalNotifyCompletion
{
    readonly Stage stage = Stage.Current;
    public bool IsCompleted => false;
    public void OnCompleted(Action next) => UnsafeOnCompleted(next);
    public void UnsafeOnCompleted(Action next) => stage.Scene.Loop.Park(stage, moment, next);
    public void GetResult()
    {
        moment.Close();
        if (stage.IsOver) throw new StageOver();
    }
}

public readonly struct Awaiter<T>(Answer<T> answer) : ICriticalNotifyCompletion
{
    readonly Awaiter inner = new(answer);
    public bool IsCompleted => false;
    public void OnCompleted(Action next) => inner.UnsafeOnCompleted(next);
    public void UnsafeOnCompleted(Action next) => inner.UnsafeOnCompleted(next);
    public T GetResult() { inner.GetResult(); return answer.Value; }
}

/// <summary>Unwinds a script whose stage has ended. As a cancellation it is never an unobserved exception.</summary>
public sealed class StageOver : OperationCanceledException;
