namespace Pipkin;

/// <summary>Lies unseen over a whole screen, so that a touch counts wherever it falls.</summary>
sealed class Everywhere(Screen screen) : Thing(screen, order: Layers.Controls)
{
    protected override bool Shows(Vector2 local, float margin) => true;
}
