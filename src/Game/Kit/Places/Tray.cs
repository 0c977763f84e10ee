namespace Pipkin.Kit;

/// <summary>A board with things to choose from. It slides in when there is something to choose.</summary>
public sealed class Tray : Thing
{
    const float Gap = 30, Frame = 90, Away = 900, Widest = 1400;
    readonly float restX, restY;

    /// <param name="size">Units that each choice may fill.</param>
    public Tray(Thing parent, IReadOnlyList<Picture> choices, float y = 400, float size = 150, float x = 0) : base(parent, x, Away, order: Layers.Controls - 1)
    {
        (restX, restY) = (x, y);
        size = MathF.Min(size, (Widest - Frame) / choices.Count - Gap);
        var width = MathF.Max(500, choices.Count * (size + Gap) + Frame);
        var board = new Image(this, Interface.PanelShelfLow, width: width) { IsFixed = true };
        board.Scale = new(1, (size + Frame) / board.Height);
        Extent = new(width / 2, (size + Frame) / 2);
        (Scene as Game)?.Trays.Add(this);
        Choices = [.. choices.Select((picture, i) => new TrayChoice(this, i, picture, (i - (choices.Count - 1) / 2f) * (size + Gap), size))];
    }

    public override Vector2 Extent { get; }
    public IReadOnlyList<TrayChoice> Choices { get; }
    /// <summary>What hasn't been ticked off.</summary>
    public IEnumerable<TrayChoice> Left => Choices.Where(choice => !choice.IsTaken);

    public Motion Open() => MoveTo(restX, restY, 0.5f, ease: Ease.Back);
    public Motion Close() => MoveTo(restX, Away);

    /// <summary>So many of the last choices wait behind a present.</summary>
    public void Lock(int last)
    {
        foreach (var choice in Choices.TakeLast(last)) choice.Lock();
    }

    /// <summary>The child chooses one.</summary>
    public async Task<TrayChoice> Choose(Sound? words = null)
    {
        await Open();
        TrayChoice choice;
        do choice = await OneOf(Left).Pressed().Saying(words ?? Voices.ChooseOne);
        while (!await choice.Unlock(((Game)Scene).App));
        await Close();
        return choice;
    }

    /// <summary>The child chooses one, and opens its present first if it is locked.</summary>
    public async Task<TrayChoice> ChooseOpen(App app, Sound? words = null)
    {
        await Open();
        TrayChoice choice;
        do choice = await OneOf(Left).Pressed().Saying(words ?? Voices.ChooseOne);
        while (!await choice.Unlock(app));
        Alongside(Close());
        return choice;
    }

    /// <summary>The child takes one after the other, until none is left.</summary>
    public async Task TakeAll(Func<TrayChoice, Task> lay)
    {
        await Open();
        while (Left.Any())
        {
            var taken = await OneOf(Left).Pressed().Saying(Voices.DecorateIt);
            taken.Tick();
            Alongside(lay(taken));
        }
        await Close();
    }

    /// <summary>Each press lays one more wherever there is room. The first one leads on, and the others may follow.</summary>
    public async Task<Standing> Strew(Places places, float width, int order = 20)
    {
        await Open();
        Lay(await OneOf(Left).Pressed().Saying(Voices.DecorateIt));
        return Allow(OneOf(Left).Pressed(), Lay);

        void Lay(TrayChoice choice) => Alongside(choice.FlyTo(places, width, order));
    }
}
