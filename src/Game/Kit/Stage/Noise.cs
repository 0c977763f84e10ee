namespace Pipkin.Kit;

/// <summary>The loop that a thing makes. It is heard only while the thing is there, so it leaves with it. What drones on steps back.</summary>
public sealed class Noise(Thing source, Sound loop, float volume = 1) : Thing(source)
{
    const float News = 5, Sinking = 2, Last = 0.33f;       // seconds, and what is left of it then
    Playing? playing;
    float heard;

    public bool IsOn { get; set; }

    protected override void Advance(float seconds)
    {
        var isHeard = IsOn && IsShown && MathF.Abs(Place.X) < 1300;
        heard = isHeard ? heard + seconds : 0;
        playing?.Volume = volume * float.Lerp(1, Last, Math.Clamp((heard - News) / Sinking, 0, 1));
        if (isHeard == playing is not null) return;
        playing?.Stop();
        playing = isHeard ? Scene.Speaker.Loop(loop, volume) : null;
    }
}
