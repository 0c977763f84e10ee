namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Somebody's paw on the counter. A finger leads it wherever it likes, and an arm comes along, as long as it has to be.</summary>
sealed class Paw : Image
{
    const float Wide = 110;
    readonly Character owner;
    readonly Vector2 home;
    bool isAway;

    public Paw(Panel panel, Character owner) : base(panel, owner.Left.Lying, width: Wide, order: 5)
    {
        this.owner = owner;
        Position = home = panel.ToLocal(owner.ToScene(owner.Left.Resting));
    }

    /// <summary>In the hint it reaches for something: as it lies on the counter it would be a spot on a fruit.</summary>
    protected override void Pose(bool isHeld) => (Picture, Width) = isHeld ? (owner.Left.Open, 185) : (owner.Left.Lying, Wide);

    protected override void Advance(float seconds)
    {
        var wasAway = isAway;
        isAway = Vector2.Distance(Position, home) > 20;
        Opacity = isAway ? 0 : 1;
        if (!isAway && !wasAway) return;
        var arm = owner.ArmTowards(Place);
        (arm == owner.Left ? owner.Right : owner.Left).Lift(0, 0, part: 0);
        if (isAway) arm.Creep(Place, 1);
        else arm.Lift(0, 0, part: 0);
    }
}
