namespace Pipkin.Kit;

/// <summary>A board with things to choose from. It slides in when there is something to choose.</summary>
public sealed class Tray : Thing
{
    const float Gap = 30, Frame = 90, Away = 900;
    readonly float restY;

    /// <param name="size">Units that each choice may fill.</param>
    public Tray(Thing parent, IReadOnlyList<Picture> choices, float y = 400, float size = 150) : base(parent, 0, Away, order: Layers.Controls - 1)
    {
        restY = y;
        var width = MathF.Max(500, choices.Count * (size + Gap) + Frame);
        var board = new Image(this, Interface.PanelShelfLow, width: width) { IsFixed = true };
        board.Scale = new(1, (size + Frame) / board.Height);
        Choices = [.. choices.Select((picture, i) => new TrayChoice(this, i, picture, (i - (choices.Count - 1) / 2f) * (size + Gap), size))];
    }

    public IReadOnlyList<TrayChoice> Choices { get; }
    /// <summary>What hasn't been ticked off.</summary>
    public IEnumerable<TrayChoice> Left => Choices.Where(choice => !choice.IsTaken);

    public Motion Open() => MoveTo(0, restY, 0.5f, ease: Ease.Back);
    public Motion Close() => MoveTo(0, Away);
}

/// <summary>One of the things on a tray.</summary>
public sealed class TrayChoice(Tray tray, int index, Picture picture, float x, float size)
    : Image(tray, picture, x, 4, size * MathF.Min(1, picture.Size.X / picture.Size.Y), order: 1)
{
    Image? present;

    /// <summary>Its number on the tray, from 0.</summary>
    public int Index => index;
    public bool IsTaken { get; private set; }

    /// <summary>Ticks it off: it can be taken once.</summary>
    public void Tick()
    {
        (IsTaken, Opacity) = (true, 0.6f);
        var tick = new Image(this, Interface.Tick, size * 0.25f, -size * 0.25f, size * 0.5f, order: 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        tick.ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    /// <summary>Puts a present before it.</summary>
    public void Lock()
    {
        Opacity = 0.7f;
        present = new(Parent!, Interface.PresentClosed, Position.X + size * 0.3f, -size * 0.28f, size * 0.42f, order: 2) { LetsPressesThrough = true };
    }

    /// <summary>True if it may be used: a locked one after its present was opened. It stays open for the visit.</summary>
    public async Task<bool> Unlock(App app)
    {
        if (present is not { } opened) return true;
        if (!await app.Backstage.Ads.OpenPresent()) return false;
        (present, Opacity) = (null, 1);
        Scene.Speaker.Play(Effects.Unlock);
        await opened.ScaleTo(0, 0.3f, ease: Ease.In);
        opened.Remove();
        return true;
    }
}
