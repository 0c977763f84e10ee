namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Some stand side by side on the back of somebody who snores, and ride up and down. Who is left over comes as soon as there is room.</summary>
sealed class Roof(BakeryMerge game, int number, bool isFirst) : MergePuzzle(game, number, isFirst)
{
    const int Most = 5;
    const float Wide = 1340, Large = 1.12f;

    protected override void Arrange()
    {
        var many = Math.Min(Most, Pieces.Count);
        foreach (var (place, piece) in Pieces.Take(Most).OrderBy(static piece => piece.Lot).Index())
        {
            piece.Lot = place;
            Stand(piece, Wide / Most * (place - (many - 1) / 2f));
        }
        foreach (var piece in Pieces.Skip(Most)) Stand(piece, piece.Level % 2 == 0 ? Outside : -Outside);
    }

    static void Stand(MergePiece piece, float x)
    {
        piece.Stand(new(x, HollowLoaf.RoofAt(x) - 12), Large);
        (piece.Order, piece.HasShadow) = ((int)piece.Lot, false);
    }

    protected override async Task Bring()
    {
        MergePiece[] pair = [Riser, Twin];
        var (piece, twin) = await OneOf(pair).DroppedOn(OneOf(pair)).Saying(Voices.FindTheTwin).Quietly(Merges > 0);
        Game.Loop.Pointer.LetGo();
        (Pieces[0], Pieces[1], piece.Lot) = (piece, twin, twin.Lot);
        piece.MoveTo(piece.Spot, 0.15f);
    }

    protected override Task Finish()
    {
        game.MoveOut();
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        Position = new(0, 14 * MathF.Sin(2 * Scene.Clock.Now));      // as it breathes
        base.Advance(seconds);
    }
}
