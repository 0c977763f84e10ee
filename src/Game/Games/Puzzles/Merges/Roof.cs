namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// Some stand side by side on the back of somebody who snores. Whoever is held rises like dough, fatter and fatter, and then whizzes off like a balloon: onto his
/// twin, or once round and home again. Who is left over comes as soon as there is room.
/// </summary>
sealed class Roof(BakeryMerge game, int number, bool isFirst) : MergePuzzle(game, number, isFirst)
{
    const int Most = 5;
    const float Wide = 1340, Large = 1.12f;
    static readonly Vector2 fat = new(1, 0.55f);     // by so much more
    static readonly Sound[] farts = [Effects.RudeSqueaky, Effects.RudeLittle, Effects.RudeStutter, Effects.RudeTrumpet, Effects.RudeDeep];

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
        while (true)
        {
            var all = OneOf(Pieces.Take(Most).ToArray(), goodMove: Riser);
            var piece = await all.HeldFor(Swift(0.4f), filling: Swell).OrPressed(all).Saying(Voices.FindTheTwin).Quietly(Merges > 0);
            Game.Loop.Pointer.LetGo();
            if (piece == Twin) (Pieces[0], Pieces[1]) = (Twin, Riser);
            var isRight = piece == Riser;
            await Whizz(piece, isRight ? Twin : piece);
            if (!isRight) continue;
            piece.Lot = Twin.Lot;
            return;
        }
    }

    /// <summary>Those beside him have to move over.</summary>
    void Swell(float part)
    {
        if (Game.Loop.Pointer.Held is not MergePiece piece) return;
        piece.Scale = Vector2.One + part * fat;
        piece.Position = piece.Spot + new Vector2(0, part * fat.Y * piece.Height / 2);
        piece.Turn = 4 * part * MathF.Sin(50 * Scene.Clock.Now);
        foreach (var other in Pieces.Take(Most))
            if (other != piece) other.Position = other.Spot + new Vector2(MathF.CopySign(0.4f * part * piece.Width, other.Spot.X - piece.Spot.X), 0);
    }

    /// <summary>All air goes out of him, down past the windows and up again.</summary>
    Task Whizz(MergePiece piece, MergePiece goal)
    {
        const float round = 150;
        var (seconds, from) = (Swift(0.26f), piece.Position - goal.Spot);
        Play(farts[Merges % farts.Length], speed: 1.3f);
        piece.IsOnTop = true;
        piece.ScaleTo(1, seconds);
        piece.Turn = 0;
        piece.TurnTo(MathF.CopySign(360, from.X), seconds);
        return piece.ApproachTo(goal.Spot, part =>
        {
            var (up, side) = MathF.SinCos(MathF.Tau * part);
            return (1 - part) * from + round * new Vector2(-up, side - 1);
        }, seconds).Yields();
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
