namespace Pipkin.Kit;

/// <summary>A finger that turns something round, as one turns a wheel.</summary>
public struct Turning
{
    float? before;                                   // in which direction of the middle it was

    /// <summary>By how many degrees it has gone round the middle of this thing since it was asked last, or nothing while it doesn't hold on.</summary>
    /// <param name="shown">Where the hand is that shows it, if that holds on.</param>
    public float? Of(Thing wheel, bool isHeld, Vector2? shown = null)
    {
        var way = wheel.Parent!.ToLocal(shown ?? wheel.Scene.Loop.Pointer.Place) - wheel.Position;        // it may lie flat
        var (last, now) = (before, isHeld ? float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) : (float?)null);
        before = now;
        return now is null ? null : MathF.IEEERemainder(now.Value - (last ?? now.Value), 360);
    }
}
