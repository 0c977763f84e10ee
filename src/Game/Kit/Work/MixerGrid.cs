namespace Pipkin.Kit;

/// <summary>Some tools to mix with, on a tray. The one that was taken last is in the bowl, and the child may change it until it mixes.</summary>
public sealed class MixerGrid
{
    public const string Key = "PizzaMachine";               // an odd one, but the pizza was first
    public static readonly MixingTool[] Mixers = [MixingTool.Whisk, MixingTool.HandMixer, MixingTool.Spoon];
    readonly Panel panel;
    readonly MixingTool[] tools;

    /// <summary>The child's last one, in whatever game, is forgotten as soon as this table is laid.</summary>
    /// <param name="own">Three out of the game's own story, if not those that every kitchen has.</param>
    /// <param name="look">On what they lie, if not as everything does there.</param>
    public MixerGrid(Panel panel, Game game, MixingTool[]? own = null, TrayLook? look = null)
    {
        (this.panel, tools) = (panel, own is null ? Mixers : [.. own.Select(static tool => tool with { IsSolid = true })]);
        Tray = new(panel, [.. tools.Select(static mixer => mixer.Picture)], look ?? TrayLook.Board(panel, tools.Length, size: 190)) { Key = Key };
        game.Stored.Set(Key, 0);
    }

    Tray Tray { get; }
    /// <summary>Hears how far the mixing has come, from 0 to 1.</summary>
    public Action<float>? Filling { get; init; }

    /// <summary>For how long the child stirs.</summary>
    public float Seconds { get; init; } = 4;

    /// <summary>What mixes, if not the child's hand: this tells how far it has come, from 0 to 1.</summary>
    public Func<Action<float>, Task>? Drive { get; init; }

    /// <summary>The child chooses one, and mixes with it.</summary>
    public async Task Mix(Vessel bowl, Picture splash, params Content[] looks)
    {
        Mixing? mixing = null;
        Trying? trying = null;
        Tray.Goal = bowl;
        trying = await Tray.TryOn(Take);
        await mixing!.Mix(Seconds);
        mixing.Tool.ScaleTo(0, 0.4f, ease: Ease.In);       // nobody waits for that

        async Task Take(TrayChoice choice)
        {
            var place = panel.ToLocal(choice.Start);
            mixing ??= new(panel, tools[choice.Index], bowl, place.X, place.Y, looks) { Splash = splash, Filling = Begin, Drive = Drive };
            (mixing.Kind, mixing.Tool.IsVisible, mixing.Tool.IsOnTop) = (tools[choice.Index], true, true);
            panel.Play(Effects.WhooshOut);
        }

        void Begin(float part)
        {
            if (trying is not null) Alongside(trying.End());
            trying = null;
            Filling?.Invoke(part);
        }
    }
}
