namespace Pipkin.Games.Puzzles.Merges;

/// <summary>The guest has stolen two of them, and one is the twin. Shaken to and fro, paw and all, it comes loose.</summary>
sealed class Thief(MergeGame game, int number, bool isFirst) : MergePuzzle(game, number, isFirst)
{
    static readonly Vector2 high = new(410, 150);    // where she holds them up
    readonly MergePiece?[] loot = new MergePiece?[2];
    Thing? shaken;
    Vector2 grip;                                    // from the finger to its middle
    readonly Vector2[] paws = [new(-high.X, 0), new(high.X, 0)];

    protected internal override View View => View.Closer;
    protected override (Vector2 Ground, float Size) Front => (new(0, -490), 1.1f + 0.03f * Merges);

    protected override void Arrange()
    {
        MergePiece[] all = [.. Others];
        Game.Loop.Random.Shuffle(all);
        for (var side = 0; side < 2; side++) Hold(side, SideOf(Twin) == side ? Twin : Array.Find(all, piece => SideOf(piece) == side));
        base.Arrange();
    }

    void Hold(int side, MergePiece? piece)
    {
        loot[side] = piece;
        if (piece is null) Alongside(ArmAt(side).DrawBack());
    }

    Arm ArmAt(int side) => side == 0 ? Game.Guest.Left : Game.Guest.Right;
    static int SideOf(MergePiece piece) => (int)piece.Lot % 2;

    /// <summary>In one row, as in a shop window. The thief has hers in her paws.</summary>
    protected override void Seat(MergePiece piece)
    {
        var (paw, side) = (Array.IndexOf(loot, piece), SideOf(piece));
        var place = Others.Except(loot).Count(other => other!.Lot < piece.Lot && SideOf(other) == side);
        piece.Stand(paw < 0 ? new((2 * side - 1) * (245 + 205 * place), -480) : high * new Vector2(2 * paw - 1, 1), 0.95f + 0.03f * Merges);
        piece.HasShadow = paw < 0;
    }

    protected override async Task Bring()
    {
        await Any(Twin.RubbedOn(Twin, 260), Riser.DroppedOn(Twin).TakesBack()).Saying(Voices.FindTheTwin).Quietly(Merges > 0);
        Game.Loop.Pointer.LetGo();
        await Twin.JumpTo(Riser.Spot, 60, Swift(0.25f));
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
