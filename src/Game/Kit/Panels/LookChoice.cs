namespace Pipkin.Kit;

/// <summary>One look after the other can be tried on, the last two of them behind presents. The game goes on with what is worn then.</summary>
public abstract class LookChoice : Panel
{
    readonly Tray looks;

    /// <param name="key">Under which the stored values know what is worn.</param>
    /// <param name="tray">On what they are offered, if not on a board.</param>
    protected LookChoice(Game game, Picture[] looks, string key, TrayLook? tray = null) : base(game)
    {
        this.looks = new(this, looks, tray ?? TrayLook.Board(this, looks.Length, size: 170)) { Key = key };
        this.looks.Lock(last: 2);
    }

    /// <summary>What is seen to change.</summary>
    protected abstract Image Wearer { get; }
    /// <summary>Whether the finished dish is seen here.</summary>
    protected virtual bool HasCamera => false;

    protected override async Task Steps()
    {
        await using (await looks.TryOn(Try)) await Next(HasCamera);
    }

    Task Try(TrayChoice choice)
    {
        Wear(choice);
        Play(Effects.DropPlate);
        Cheer(Wearer);
        Wearer.Hop();
        return Task.CompletedTask;
    }

    protected abstract void Wear(TrayChoice choice);
}
