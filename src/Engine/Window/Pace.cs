using static SDL.SDL3;
namespace Pipkin.Engine;

/// <summary>Holds frames back where the screen doesn't, so that they don't keep a processor busy.</summary>
struct Pace
{
    const double Nanoseconds = 1e9, Slack = 0.95;    // a little early, so that it never delays what the screen has already paced
    ulong due;

    public void Wait(float framesPerSecond)
    {
        var now = SDL_GetTicksNS();
        if (now < due) SDL_DelayNS(due - now);
        due = Math.Max(now, due) + (ulong)(Nanoseconds * Slack / framesPerSecond);
    }
}
