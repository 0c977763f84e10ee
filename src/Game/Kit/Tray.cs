namespace Pipkin.Kit;

/// <summary>A shelf with things to choose from. It slides in when there is something to choose.</summary>
public sealed class Tray : Thing
{
    readonly float restY;

    /// <param name="size">Units that each choice may fill.</param>
    public Tray(Thing parent, IReadOnlyList<Picture> choices, float y = 400, float size = 150) : base(parent, 0, 900, order: Layers.Controls - 1)
    {
        restY = y;
        var width = MathF.Max(500, choices.Count * (size + 30) + 90);
        _ = new Image(this, Interface.PanelShelfLow, width: width) { Scale = new(1, (size + 90) / (width * 280 / 1200)), IsFixed = true };
        Choices = [.. choices.Select((picture, i) => new TrayChoice(this, picture, (i - (choices.Count - 1) / 2f) * (size + 30), size))];
    }

    public IReadOnlyList<TrayChoice> Choices { get; }
    public IEnumerable<TrayChoice> Left => Choices.Where(choice => !choice.IsTaken);

    public Motion Open() => MoveTo(0, restY, 0.5f, ease: Ease.Back);
    public Motion Close() => MoveTo(0, 900);
}

/// <summary>One of the things on a tray.</summary>
public sealed class TrayChoice(Tray tray, Picture picture, float x, float size)
    : Image(tray, picture, x, 4, size * MathF.Min(1, picture.Size.X / picture.Size.Y), order: 1)
{
    public bool IsTaken { get; private set; }

    /// <summary>Ticks it off: it can be taken once.</summary>
    public void Tick()
    {
        IsTaken = true;
        Opacity = 0.6f;
        var tick = new Image(this, Interface.Tick, size * 0.25f, -size * 0.25f, size * 0.5f, order: 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        tick.ScaleTo(1, 0.4f, ease: Ease.Back);
    }
}
