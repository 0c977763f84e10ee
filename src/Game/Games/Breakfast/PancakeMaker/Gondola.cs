namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>What hangs on a sail of the mill, and stays upright however that turns.</summary>
sealed class Gondola(Thing wheel, int order) : Thing(wheel, order: order)
{
    /// <summary>Hangs on the end of an arm as long as this, turned by this angle.</summary>
    public void Hang(Vector2 middle, float arm, float degrees)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(degrees));
        Position = middle + arm * new Vector2(-sine, cosine);
    }
}
