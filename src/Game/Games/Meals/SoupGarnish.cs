namespace Pipkin.Games.Meals;

/// <summary>What swims on a soup, from behind to the front.</summary>
/// <param name="pieces">How wide each is and where, as parts of the surface.</param>
sealed class SoupGarnish(Vessel soup, params (Picture Picture, float Width, float X, float Y)[] pieces)
{
    public Content[] Floating { get; } = [.. pieces.Select(piece => soup.Piece(piece.Picture, piece.Width * soup.Surface, new Vector2(piece.X, piece.Y) * soup.Surface))];

    /// <summary>One after the other falls in and comes up, with a ring round it.</summary>
    public Task Float() => InARow(Floating, 0.1f, static piece =>
    {
        if (piece.Children.Count == 0) _ = new Image(piece, Interface.Ripple, 0, -0.25f * piece.Height, 1.3f * piece.Width) { LetsPressesThrough = true };
        piece.Stand();
        Alongside(piece.Dive(Interface.OilDrop));
    });
}
