namespace Pipkin.Games.Puzzles.Merges;

/// <summary>All stand side by side on the back of somebody who snores, and ride up and down.</summary>
sealed class Roof(MergeGame game, int number, bool isFirst) : MergePuzzle(game, number, isFirst)
{
    const float Wide = 1850, Room = 300;

    protected override void Arrange()
    {
        var room = MathF.Min(Room, Wide / Pieces.Count);
        foreach (var (place, piece) in Pieces.OrderBy(static piece => piece.Lot).Index())
        {
            piece.Lot = place;
            piece.Stand(Seat(piece, room), 0.005f * room - 0.1f);
            (piece.Order, piece.HasShadow) = (place, false);
        }
    }

    Vector2 Seat(MergePiece piece, float room)
    {
        var x = room * (piece.Lot - (Pieces.Count - 1) / 2f);
        return new(x, HollowLoaf.RoofAt(x) - 12);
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
        Position = new(0, 14 * MathF.Sin(2 * Scene.Clock.Now));      // as it breathes
        base.Advance(seconds);
    }
}
