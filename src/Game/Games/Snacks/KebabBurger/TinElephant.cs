namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>An elephant out of a toy box, as large as a real one. Its ears and its trunk hang on hinges.</summary>
class TinElephant : Thing
{
    public TinElephant(Thing parent, float x = 0, float y = 0, int order = 0) : base(parent, x, y, order)
    {
        Ears = [.. new[] { 1, -1 }.Select(side => new Thing(this, -side * 225, 40, order: -3) { Scale = new(side, 1) })];
        foreach (var ear in Ears) _ = new Image(ear, Pictures.TinEar, -145, -5, 330);
        Head = new(this, Pictures.TinElephant, 0, 106, 560, order: -1);
        Trunk = new(this, 0, 40, order: 1) { Turn = -38 };
        _ = new Image(Trunk, Pictures.TinTrunk, -110, -135, 420);
    }

    protected internal Thing[] Ears { get; }
    protected internal Image Head { get; }
    protected internal Thing Trunk { get; }
}
