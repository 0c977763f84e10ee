namespace Pipkin.Engine;

/// <summary>How a motion gathers and loses speed: from the part of its time to the part of its way.</summary>
public static class Ease
{
    /// <summary>The part of the way that something has made up after this time if it follows a goal, however many frames that were.</summary>
    public static float Follow(float time) => 1 - MathF.Exp(-time);

    public static readonly Func<float, float> Linear = part => part;
    public static readonly Func<float, float> In = part => part * part;
    public static readonly Func<float, float> Out = part => 1 - (1 - part) * (1 - part);
    public static readonly Func<float, float> InOut = part => part < 0.5f ? 2 * part * part : 1 - 2 * (1 - part) * (1 - part);
    /// <summary>Goes a little too far and comes back.</summary>
    public static readonly Func<float, float> Back = part => 1 + 2.7f * MathF.Pow(part - 1, 3) + 1.7f * MathF.Pow(part - 1, 2);
    public static readonly Func<float, float> Bounce = part => part switch
    {
        < 1 / 2.75f => 7.5625f * part * part,
        < 2 / 2.75f => 7.5625f * (part -= 1.5f / 2.75f) * part + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (part -= 2.25f / 2.75f) * part + 0.9375f,
        _ => 7.5625f * (part -= 2.625f / 2.75f) * part + 0.984375f,
    };
}
