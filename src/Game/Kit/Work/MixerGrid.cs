using Pipkin.Services;
namespace Pipkin.Kit;

/// <summary>Something to mix with, and how it sounds and looks while it runs.</summary>
public sealed record MixingTool(Picture Picture, float Width, Sound Sound, Picture? Running = null)
{
    public static readonly IReadOnlyList<MixingTool> All =
    [
        new(Vessels.Whisk, 190, Loops.Whisk),
        new(Vessels.HandMixer, 330, Loops.MixerMotor, Vessels.HandMixerSpin),
        new(Vessels.WoodenSpoon, 170, Loops.Stir),
    ];
}

/// <summary>All mixers on a tray. The one that is chosen comes down to the bowl, and the stored values remember it.</summary>
public sealed class MixerGrid
{
    readonly Panel panel;
    readonly Tray tray;
    readonly GlobalValues values;

    public MixerGrid(Panel panel, GlobalValues values)
    {
        (this.panel, this.values) = (panel, values);
        tray = new(panel, [.. MixingTool.All.Select(mixer => mixer.Picture)], y: 330, size: 250);
        values.PizzaMachine = 0;
    }

    /// <summary>What kind it is, and the thing itself.</summary>
    public async Task<(MixingTool Kind, Image Tool)> Choose()
    {
        await tray.Open();
        var choice = await OneOf(tray.Choices).Pressed().Saying(Voices.ChooseOne);
        values.PizzaMachine = choice.Index;
        var kind = MixingTool.All[choice.Index];
        choice.Tick();
        await After(0.5f);
        var tool = new Image(panel, kind.Picture, width: kind.Width, order: 5) { Position = panel.ToLocal(choice.Place) };
        choice.IsVisible = false;
        panel.Scene.Speaker.Play(Effects.WhooshOut);
        await tray.Close();
        return (kind, tool);
    }
}
