using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>The pixels of one picture exactly as it lies, wherever it lies still: nobody has to turn or stretch them in every frame.</summary>
sealed class Stills(Picture picture, bool waits) : IDisposable
{
    const int Forgotten = 1000;                      // milliseconds after it was last asked for

    sealed record Still(Edges Edges, SKImage Image)
    {
        public long Asked = Environment.TickCount64;
        public bool IsForgotten => Environment.TickCount64 - Asked > Forgotten;
    }

    readonly List<Still> drawn = [];
    Task<Still>? coming;

    /// <summary>Nothing until it is drawn.</summary>
    public SKImage? Find(in Edges edges)
    {
        Take();
        var still = Known(edges);
        if (still is null && coming is null && edges.CanBeDrawn)
        {
            Start(edges);
            still = Known(edges);
        }
        if (still is null) return null;
        still.Asked = Environment.TickCount64;
        return still.Image;
    }

    /// <summary>Drops how it lay before. False if none is left.</summary>
    public bool Sweep()
    {
        Take();
        for (var i = drawn.Count - 1; i >= 0; i--)
        {
            if (!drawn[i].IsForgotten) continue;
            drawn[i].Image.Dispose();
            drawn.RemoveAt(i);
        }
        return drawn.Count > 0 || coming is not null;
    }

    public void Dispose()
    {
        foreach (var still in drawn) still.Image.Dispose();
    }

    Still? Known(in Edges edges)
    {
        foreach (var still in drawn)
            if (still.Edges == edges) return still;
        return null;
    }

    // By itself, or what it captures would be allocated in every frame.
    void Start(Edges edges)
    {
        coming = waits ? Task.FromResult(Draw(edges)) : Task.Run(() => Draw(edges));
        if (waits) Take();
    }

    void Take()
    {
        if (coming is not { IsCompleted: true } task) return;
        coming = null;
        drawn.Add(task.GetAwaiter().GetResult());
        Sweep();
    }

    Still Draw(Edges edges) => new(edges, edges.Draw(picture));
}
