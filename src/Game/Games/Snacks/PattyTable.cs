namespace Pipkin.Games.Snacks;

/// <summary>A stove with its pan, oil, and a raw patty on a plate.</summary>
abstract class PattyTable<T> : Panel<T> where T : Game
{
    protected PattyTable(T game, float stoveX, float plateX, Picture raw) : base(game)
    {
        Stove = new(this, stoveX, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 330, -200);
        RawPlate = new(this, Vessels.PlateBlue, plateX, -330, 420);
        Patty = new(RawPlate, raw, 0, 40, 260);
        ComeLater(Stove, Oil, RawPlate);
    }

    protected Stove Stove { get; }
    protected FryingPan Pan { get; }
    protected Portion Oil { get; }
    protected Item RawPlate { get; }
    protected Food Patty { get; }

    /// <summary>The child has brought it to the pan.</summary>
    protected async Task PutIn()
    {
        await Patty.JumpOnto(Pan.Bottom, 0, 10);
        RawPlate.Leave();
    }

    /// <summary>Another table brings it, ready to be laid.</summary>
    protected internal override void TidyUp() => Patty.Remove();
}
