namespace Pipkin.Kit;

/// <summary>Cards, notes and coins lie flat on the table, and face the child in its hand.</summary>
sealed class Flat(Thing panel, Picture picture, float x, float y, float width) : Item(panel, picture, x, y, width, order: 2)
{
    internal const float Flattened = 0.6f;
    float height = Flattened;

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        height = float.Lerp(height, Parent is Panel or CashRack && !IsOnTop ? Flattened : 1, Ease.Follow(14 * seconds));
        Scale = Scale with { Y = height * Scale.X };
    }
}
