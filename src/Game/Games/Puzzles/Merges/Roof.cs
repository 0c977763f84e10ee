namespace Pipkin.Games.Puzzles.Merges;

/// <summary>All ride past, and have to be caught, each time anew.</summary>
sealed class Belt(MergeGame game, int number, bool isFirst) : MergePuzzle(game, number, isFirst)
{
    protected internal override View View => View.Down;

    /// <summary>Round the table: along its front to the right, and back behind.</summary>
    Vector2 Way(MergePiece piece)
    {
        var part = piece.Lot + 0.025f * Scene.Clock.Now;
        part += 0.05f * MathF.Cos(MathF.Tau * part);             // most of them are where there is most room
        var near = Math.Clamp(6 * Wave(part + 0.25f), -1, 1);
        return new((690 + 60 * near) * Math.Clamp(1.2f * Wave(part), -1, 1), -200 - 240 * near);

        static float Wave(float part) => 1 - 4 * MathF.Abs(part - MathF.Floor(part) - 0.5f);
    }

    protected override void Arrange()
    {
        var size = Pieces.Count > 5 ? 1.1f : 1.3f;
        foreach (var (place, piece) in Pieces.OrderBy(static piece => piece.Lot).Index())
        {
            piece.Lot = (float)place / Pieces.Count;
            piece.Stand(Way(piece), size);
        }
    }

    protected override async Task Bring()
    {
        MergePiece[] pair = [Riser, Twin];
        var (piece, twin) = await OneOf(pair).DroppedOn(OneOf(pair)).Saying(Voices.FindTheTwin).Quietly(Merges > 0);
        Game.Loop.Pointer.LetGo();
        (Pieces[0], Pieces[1], piece.Lot) = (piece, twin, twin.Lot);
        piece.MoveTo(piece.Spot, 0.15f);
    }

    protected override void Advance(float seconds)
    {
        foreach (var piece in Pieces) (piece.Ground, piece.Order) = (Way(piece), 2 - (int)piece.Ground.Y / 10);
        base.Advance(seconds);
    }
}
