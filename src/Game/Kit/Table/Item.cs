namespace Pipkin.Kit;

/// <summary>Something that stands on the table, with whatever lies on it.</summary>
public class Item : Image
{
    /// <summary>How a knife or a spoon lies.</summary>
    public const float Lying = 74;
    const float GettingUp = 600;
    readonly Shadow shadow;
    readonly Thing table;

    public Item(Thing parent, Picture picture, float x, float y, float width, int order = 1) : base(parent, picture, x, y, width, order)
    {
        IsLoose = parent is Panel;                   // what stands on a plate goes with the plate
        (table, shadow) = (parent, new(this, this));
    }

    /// <summary>What hangs, or lies in something else, casts none.</summary>
    public bool HasShadow { set => shadow.Casts = value; }

    /// <summary>By how many degrees it is turned while it lies on the table. It gets up when it is used: a tool doesn't stand on its tip.</summary>
    public float Lies
    {
        get;
        init
        {
            field = value;
            if (IsLying) Slant = value;
        }
    }

    /// <summary>It is a tool, and nobody uses it. Above the table it hangs ready.</summary>
    internal bool IsLying => LiesDown && shadow.IsNeeded;
    bool LiesDown => Lies != 0 && Parent == table && (table is not Panel || Rest.Y < Tabletop.BackOf(this));

    protected override void Pose(bool isHeld) => Slant = !isHeld && IsLying ? Lies : 0;

    protected override void Advance(float seconds)
    {
        var slant = IsLying || LiesDown && IsFlyingHome ? Lies : 0;
        Slant += Math.Clamp(slant - Slant, -GettingUp * seconds, GettingUp * seconds);
    }
}
