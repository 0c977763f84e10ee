namespace Pipkin.Kit;

/// <summary>A small bin at the edge of the table: each touch takes off again what came last.</summary>
public sealed class SecondThoughts
{
    readonly Image bin;
    readonly Stack<Func<Task>> laid = [];

    public SecondThoughts(Panel panel) => bin = new(panel, Interface.ButtonBin, -860, -440, 130, Layers.Controls) { IsVisible = false };

    public void Come()
    {
        Alongside(bin.PopUp());
        Allow(bin.Pressed().TakesBack(), TakeOff);
    }

    /// <summary>One more lies there.</summary>
    /// <param name="off">Takes it away.</param>
    public void Add(Func<Task> off) => laid.Push(off);

    /// <summary>There is but one of this kind: another one takes its turn.</summary>
    public void AddOnce(Func<Task> off)
    {
        if (!laid.Contains(off)) laid.Push(off);
    }

    public void Leave() => bin.ScaleTo(0, 0.2f);

    async Task TakeOff()
    {
        bin.Play(Effects.Pop);
        if (laid.TryPop(out var off)) await off();
    }
}
