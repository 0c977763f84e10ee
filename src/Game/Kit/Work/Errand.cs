namespace Pipkin.Kit;

/// <summary>What a thing still does while the child already takes the next one: a jug pours, a bowl is emptied, a shaker is shaken.</summary>
sealed class Errand(Thing by, Thing at) : Thing(by.Scene), IDisposable
{
    /// <summary>Whether it concerns this thing, or something on it.</summary>
    public bool Concerns(Thing thing) => by.IsPartOf(thing) || at.IsPartOf(thing);

    public void Dispose() => Remove();
}

/// <summary>How a script waits for what goes on beside it.</summary>
public static class Errands
{
    extension(Thing thing)
    {
        /// <summary>Whether something still runs out of it or into it, or it is about to leave.</summary>
        public bool IsBusy => thing.Scene.Children.Any(child => child is Errand errand && errand.Concerns(thing));

        /// <summary>All is in that the child has brought to it, and all out that it gives.</summary>
        public Moment Done() => Until(() => !thing.IsBusy);
    }
}
