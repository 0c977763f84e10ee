namespace Pipkin.Games.Desserts.Donut;

/// <summary>It is hollow: a finger in its middle means it too.</summary>
sealed class Cutter(Thing parent, float x, float y, float width) : Item(parent, Vessels.CookieCutterRound, x, y, width, order: 5)
{
    protected override bool Shows(Vector2 local, float margin) => base.Shows(local, margin) || local.Length() < 0.4f * Width;
}
