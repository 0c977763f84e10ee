namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Who is round can roll: the child bowls the one in front at his twin. All others are the pins, and a stranger sends him back.</summary>
sealed class Alley(MergeGame game, int number, bool isFirst) : MergePuzzle(game, number, isFirst)
{
    float Size => Pieces.Count switch { > 7 => 0.9f, > 4 => 1.1f, _ => 1.3f };

    /// <summary>In two rows, those in front before the gaps. The last three stand side by side, so that nobody hides the middle one.</summary>
    protected override void Seat(MergePiece piece) =>
        piece.Stand(new(450 * Across(piece), Pieces.Count == 4 || Others.Count(other => other.Lot < piece.Lot) % 2 == 0 ? -70 : -240), Size);

    protected override (Vector2 Ground, float Size) Front => (new(0, -460), Size);

    protected override async Task Bring()
    {
        MergePiece hit;
        do
        {
            var touched = await Any(Riser.DroppedOn(Twin), Riser.PulledOut(), OneOf<Thing>(Others).Pressed().TakesBack()).Saying(Voices.FindTheTwin).Quietly(Merges > 0);
            hit = touched == Riser ? Ahead() : (MergePiece)touched;
            await Roll(hit);
        }
        while (hit != Twin);
    }

    /// <summary>At whom he is thrown. The child needn't aim well.</summary>
    MergePiece Ahead()
    {
        var way = Vector2.Normalize(Riser.Position - Riser.Spot);
        return Others.MaxBy(piece => Vector2.Dot(way, Vector2.Normalize(piece.Spot - Riser.Spot)) + (piece == Twin ? 0.1f : 0))!;
    }

    async Task Roll(MergePiece at)
    {
        const float seconds = 0.22f;
        Play(Effects.WhooshOut);
        Riser.TurnTo(at.Position.X < Riser.Position.X ? 360 : -360, seconds);
        await Riser.MoveTo(at.Position - new Vector2(0, 40), seconds, ease: Ease.In);
        Riser.Turn = 0;
        if (at == Twin) return;
        Play(Effects.Boing);
        at.Hop(90);
    }
}
