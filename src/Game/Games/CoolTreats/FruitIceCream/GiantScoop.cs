namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>As large as a cloud, and it is wound up like candy floss. However little of it is left, there is as much room to do that.</summary>
sealed class GiantScoop : Thing
{
    readonly Image ice;

    public GiantScoop(Panel panel, Picture look, Vector2 place) : base(panel, place.X, place.Y) => ice = new(this, look, width: 600);

    public override Vector2 Extent { get; } = new(300, 255);
    protected override bool Shows(Vector2 local, float margin) => (local / Extent).Length() < 1;

    /// <summary>From 0 to 1.</summary>
    public float Wound
    {
        get;
        set => (field, ice.Turn, ice.Scale) = (value, -900 * value, new(1 - 0.75f * value));
    }
}
