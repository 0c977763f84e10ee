namespace Pipkin.Kit;

/// <summary>All mixers on a tray. The one that is chosen comes down to the bowl, and the stored values remember it.</summary>
public sealed class MixerGrid
{
    const string Key = "PizzaMachine";               // an odd one, but the pizza was first
    public static readonly MixingTool[] Mixers = [MixingTool.Whisk, MixingTool.HandMixer, MixingTool.Spoon];
    readonly Panel panel;
    readonly Game game;
    readonly Tray tray;

    /// <param name="forgets">Whether the child's last mixer, of whatever game, is forgotten as soon as this table is laid.</param>
    public MixerGrid(Panel panel, Game game, bool forgets = true)
    {
        (this.panel, this.game) = (panel, game);
        tray = new(panel, [.. Mixers.Select(mixer => mixer.Picture)], y: 330, size: 250);
        if (forgets) game.Stored.Set(Key, 0);
    }

    /// <summary>Hears how far the mixing has come, from 0 to 1.</summary>
    public Action<float>? Filling { get; init; }

    /// <summary>The child chooses one, and mixes with it.</summary>
    public async Task Mix(Vessel bowl, Picture splash, params Content[] looks)
    {
        await tray.Open();
        var choice = await OneOf(tray.Choices).Pressed().Saying(Voices.ChooseOne);
        game.Stored.Set(Key, choice.Index);
        choice.Tick();
        await After(0.5f);
        var place = panel.ToLocal(choice.Place);
        var mixing = new Mixing(panel, Mixers[choice.Index], bowl, place.X, place.Y, looks) { Splash = splash, Filling = Filling };
        (mixing.Tool.IsVisible, mixing.Tool.IsOnTop, choice.IsVisible) = (true, true, false);
        panel.Scene.Speaker.Play(Effects.WhooshOut);
        await tray.Close();
        await mixing.Mix();
        await mixing.Tool.ScaleTo(0, 0.4f, ease: Ease.In);
    }
}
