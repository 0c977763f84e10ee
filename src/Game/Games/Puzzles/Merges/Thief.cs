namespace Pipkin.Games.Puzzles.Merges;

/// <summary>The guest has stolen two of them, and one is the twin. Shaken to and fro, paw and all, it comes loose.</summary>
sealed class Thief(MergeGame game, int number, bool isFirst) : MergePuzzle(game, number, isFirst)
{
    readonly MergePiece?[] loot = new MergePiece?[2];
    const int Most = 6;                              // with her two: the others are still in the oven
    Thing? shaken;
    Vector2 grip;                                    // from the finger to its middle
    readonly Vector2[] paws = [new(-300, 0), new(300, 0)];

    protected internal override View View => View.Closer;
    /// <summary>Where she holds them up: she grows.</summary>
    Vector2 High => new(330 + 13 * Merges, 40 + 14 * Merges);
    protected override (Vector2 Ground, float Size) Front => (new(0, -490), 1.35f);

    protected override void Arrange()
    {
        MergePiece[] all = [.. Others.Take(Most - 1)];
        Game.Loop.Random.Shuffle(all);
        for (var side = 0; side < 2; side++)
            Hold(side, SideOf(Twin) == side ? Twin : all.Contains(loot[side]) ? loot[side] : Array.Find(all, piece => SideOf(piece) == side));
        base.Arrange();
    }

    void Hold(int side, MergePiece? piece)
    {
        loot[side] = piece;
        if (piece is null) Alongside(ArmAt(side).DrawBack());
    }

    Arm ArmAt(int side) => side == 0 ? Game.Guest.Left : Game.Guest.Right;
    /// <summary>Nobody is carried past her face.</summary>
    static int SideOf(MergePiece piece) => piece.Position.X == 0 ? (int)piece.Lot % 2 : piece.Position.X < 0 ? 0 : 1;

    /// <summary>In one row, as in a shop window. The thief has hers in her paws.</summary>
    protected override void Seat(MergePiece piece)
    {
        var (paw, side) = (Array.IndexOf(loot, piece), SideOf(piece));
        var next = Others.Take(Most).Except(loot).Where(other => SideOf(other!) == side).ToArray();
        var place = Array.IndexOf(next, piece);
        piece.Stand(paw < 0 ? new((2 * side - 1) * (place is 0 or 1 ? 335 + 285 * place : Outside), -480) : High * new Vector2(2 * paw - 1, 1), 1.2f);
        piece.HasShadow = paw < 0;
    }

    protected override async Task Bring()
    {
        var (isLoose, calls) = (false, 0);
        using (Allow(Riser.Pressed().TakesBack(), Call))
        using (Allow(Riser.DroppedOn(Twin).TakesBack(), _ => isLoose = true))
        using (Allow(Twin.RubbedOn(Twin, 260).Saying(Voices.FindTheTwin).Quietly(Merges > 0), () => isLoose = true)) await Until(() => isLoose);
        Game.Loop.Pointer.LetGo();
        await Twin.JumpTo(Riser.Spot, 60, Swift(0.16f));

        // Who waits calls, and on the second call his twin comes by itself.
        void Call()
        {
            const int enough = 2;
            Riser.Hop(60);
            Twin.Wobble(30, 0.8f);
            isLoose |= ++calls == enough;
        }
    }

    protected override Task Finish()
    {
        for (var side = 0; side < 2; side++) Hold(side, null);
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var finger = Game.Loop.Pointer;
        if (finger.Held != shaken) (shaken, grip) = (finger.Held, (finger.Held?.Place ?? default) - finger.Place);
        if (shaken is not null && loot.Contains(shaken)) shaken.Position = finger.Place + grip;
        for (var side = 0; side < 2; side++)
        {
            if (loot[side] is not { } piece) continue;
            paws[side] = Vector2.Lerp(paws[side], piece.Place - new Vector2(0, 0.42f * piece.Height), Ease.Follow(20 * seconds));
            ArmAt(side).IsClosed = true;
            ArmAt(side).Creep(paws[side], 1);
        }
    }
}
