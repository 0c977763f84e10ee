namespace Pipkin.Games.Puzzles.Merges;

/// <summary>What is on it moves under the finger as the table says, and isn't carried away.</summary>
sealed class Plaything(Thing table, Action<Vector2> grab, Action<Vector2> drag, Action letGo) : Thing(table), IGrip
{
    public void Grab(Vector2 place) => grab(place);
    public void Drag(Vector2 place) => drag(place);
    public void LetGo() => letGo();
}
