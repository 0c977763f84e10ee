namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>Whatever tickles a piglet comes on feathers. Each has an eye that is large enough for something sweet, and is rubbed to and fro.</summary>
static class Feathers
{
    /// <summary>Three for what is cut from the dough.</summary>
    public static TrayLook Few { get; } = InVase(Pictures.ThreeFeathers, -696, size: 120, -24, 0, 24);

    static readonly TrayLook fan = InVase(Pictures.Feathers, 572, size: 128, -44, -22, 0, 22, 44) with { IsSpread = true };

    /// <summary>A little pail for each kind, at the foot of the fan.</summary>
    public static TabsLook Pails { get; } = new(Pictures.Pail, 152, new(455, -345), new(1500, -345), [new(-152, 0), new(0, 0), new(152, 0)], static _ => fan)
        { Icon = 78, Stand = true };

    static TrayLook InVase(Picture feathers, float x, float size, params float[] degrees)
    {
        const float length = 400, vase = 210;        // so far below the middle of the picture they meet
        return new(Standing(feathers, -285, 210), feathers.Size.X, new(x, -5), new(MathF.Sign(x) * 1500, -5), size,
            [.. degrees.Select(static angle => MathF.SinCos(float.DegreesToRadians(angle))).Select(static way => new Vector2(length * way.Sin, length * way.Cos - vase))]);
    }

    /// <param name="foot">How high it is, seen from the middle.</param>
    static Collage Standing(Picture picture, float foot, float shadow) => new(picture.Name, picture.Size, (Interface.Shadow, 0, foot, shadow), (picture, 0, 0, picture.Size.X));
}
