namespace Pipkin.Kit;

/// <summary>A thing and the air beside it, or what is left of it: a small finger needn't hit anything.</summary>
sealed class Around(Thing parent, float y, Vector2 reach, int order) : Thing(parent, 0, y, order)
{
    public override Vector2 Extent => reach;
    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), reach + new Vector2(margin));
}
