namespace Pipkin.Kit;

/// <summary>A thing and the air beside it: a small finger needn't hit anything.</summary>
sealed class Around(Thing parent, float y, Vector2 reach, int order) : Thing(parent, 0, y, order)
{
    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), reach);
}
