namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Whirls its fruit until it is gone, and purrs.</summary>
sealed class Whirler(Panel panel, float x, float y) : JuiceMachine(panel, x, y, Palette.Coral, Loops.Blender)
{
    protected override async Task Crush(Image whole)
    {
        var drops = new Particles(Jar, Sprays.Chips(whole.Picture), y: -30, order: 2) { Flows = true };
        Alongside(whole.TurnTo(whole.Turn - 1440, BlendSeconds));
        await whole.ScaleTo(0, BlendSeconds, ease: Ease.Linear);
        drops.Remove();
    }

    protected override void Advance(float seconds)
    {
        var shake = IsOn ? MathF.Sin(Scene.Clock.Now * 60) : 0;
        (Switch.Turn, Lid.Turn) = (4 * shake, Whole is null || IsOn ? 1.5f * shake : Lid.Turn);
    }
}
