namespace Pipkin.Games.Snacks;

/// <summary>A raw patty on a plate, and something hot.</summary>
abstract class PattyTable<T> : Panel<T> where T : Game
{
    protected PattyTable(T game, float plateX, Picture raw) : base(game)
    {
        RawPlate = new(this, Vessels.PlateBlue, plateX, -330, 420);
        Patty = new(RawPlate, raw, 0, 40, 260);
        ComeLater(RawPlate);
    }

    protected Item RawPlate { get; }
    protected Food Patty { get; }

    /// <summary>The child has brought it there.</summary>
    protected async Task PutIn(FryingPan pan)
    {
        await Patty.JumpOnto(pan.Bottom, 0, 10);
        RawPlate.Leave();
    }

    /// <summary>Another table brings it, ready to be laid.</summary>
    protected internal override void TidyUp() => Patty.Remove();
}
