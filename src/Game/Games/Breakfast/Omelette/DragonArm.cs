namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>One of the baby dragon's arms. It is as long as it has to be.</summary>
/// <param name="side">-1 is the left one, and 1 the right one.</param>
sealed class DragonArm(Thing dragon, int side)
{
    static readonly Vector2 shoulder = new(118, -60);
    readonly Band sleeve = new(dragon, Palette.Leaf, 55, order: -2) { LetsPressesThrough = true };
    readonly Image paw = new(dragon, Pictures.DragonPaw, width: 100, order: 4) { LetsPressesThrough = true };

    public int Side => side;
    public bool IsVisible { set => sleeve.IsVisible = paw.IsVisible = value; }
    /// <summary>Where its paw is.</summary>
    public Vector2 Paw
    {
        get => paw.Position;
        set
        {
            paw.Position = value;
            sleeve.Lie(shoulder * new Vector2(side, 1), new(1.2f * value.X, shoulder.Y), value);
        }
    }

    public static DragonArm[] Both(Thing dragon) => [new(dragon, -1), new(dragon, 1)];
}
