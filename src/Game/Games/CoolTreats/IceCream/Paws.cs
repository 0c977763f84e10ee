namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Somebody who can't bear to look: the paws cover both eyes while the tower swings, and part as soon as it swings less.</summary>
sealed class Paws : Thing
{
    const float Apart = 13;
    readonly Tower tower;
    readonly Thing left, right;
    float up, shut;

    public Paws(Character somebody, Tower tower, Picture paw) : base(somebody, order: 1)
    {
        this.tower = tower;
        (left, right) = (Arm(1), Arm(-1));

        Thing Arm(int side)
        {
            var unit = somebody.Extent.X / 226;
            var arm = new Thing(this, -130 * side * unit, -300 * unit);
            _ = new Image(new Thing(arm) { Scale = new(side, 1) }, paw, 26 * unit, 190 * unit, 210 * unit);
            return arm;
        }
    }

    protected override void Advance(float seconds)
    {
        var isAfraid = tower.Unrest > 0.12f || Scene.Loop.Pointer.Hand is Scooper;
        var near = 1 - MathF.Exp(-12 * seconds);
        up = float.Lerp(up, isAfraid ? 1 : 0, near);
        shut = float.Lerp(shut, tower.Unrest > 0.5f ? 1 : 0, near);
        IsVisible = up > 0.1f;
        (left.Scale, right.Scale) = (new(1, up), new(1, up));
        (left.Turn, right.Turn) = (Apart * (1 - shut), -Apart * (1 - shut));
    }
}
