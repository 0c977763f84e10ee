namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>What swims on the soup.</summary>
sealed class Garnish(Vessel vessel)
{
    readonly Content[] pieces =
    [
        Piece(vessel, Vegetables.TomatoSlice, 0.22f, -0.22f, 0.01f), Piece(vessel, Vegetables.SpringOnionSlice, 0.15f, 0, 0.04f),
        Piece(vessel, Vegetables.OnionSlice, 0.2f, 0.22f, 0), Piece(vessel, Vegetables.SpringOnionSlice, 0.15f, 0.04f, -0.07f),
    ];

    // All as parts of the surface.
    static Content Piece(Vessel vessel, Picture picture, float width, float x, float y) => vessel.Holds(picture, width * vessel.Surface, new Vector2(x, y) * vessel.Surface);

    /// <summary>One after the other comes up.</summary>
    public async Task Float()
    {
        foreach (var piece in pieces)
        {
            piece.Stand();
            Alongside(piece.Dive(Interface.OilDrop));
            await After(0.15f);
        }
    }
}
