namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>What hangs on a sail of the mill, and stays upright however that turns.</summary>
sealed class Gondola(Thing wheel, int order) : Thing(wheel, order: order)
{
    static readonly Vector2 inSack = new(0, -228);

    /// <summary>Friends sit in an open sack of flour.</summary>
    public static Image[] Sack(Character friend) =>
        [.. new[] { (Pictures.FlourSackBack, -5), (Pictures.FlourSackFront, 3) }.Select(part =>
            new Image(friend, part.Item1, inSack.X, inSack.Y, 390, part.Item2) { LetsPressesThrough = true })];

    /// <summary>Hangs on the end of an arm as long as this, at this angle.</summary>
    public void Hang(Vector2 middle, float arm, float degrees)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(degrees));
        Position = middle + arm * new Vector2(sine, cosine);
    }
}
