namespace Pipkin.Kit;

/// <summary>The loop that a thing makes. It is heard only while the thing is there, so it leaves with it.</summary>
public sealed class Noise(Thing source, Sound loop, float volume = 1) : Thing(source)
{
    Playing? playing;

    public bool IsOn { get; set; }

    protected override void Advance(float seconds)
    {
        var isHeard = IsOn && IsShown && MathF.Abs(Place.X) < 1300;
        if (isHeard == playing is not null) return;
        playing?.Stop();
        playing = isHeard ? Scene.Speaker.Loop(loop, volume) : null;
    }
}
