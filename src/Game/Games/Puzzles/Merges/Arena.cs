namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Wherever a finger is in it, something goes there.</summary>
/// <param name="half">How far it reaches to each side.</param>
sealed class Arena(Thing table, float half, float top, Action<Vector2> steer) : Thing(table), IGrip
{
    public override Vector2 Extent => new(half, 540);
    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < half && local.Y < top;
    public void Grab(Vector2 place) => steer(place);
    public void Drag(Vector2 place) => steer(place);
    public void LetGo() { }
}
