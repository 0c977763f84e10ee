namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>They flicker, and grow and sink slowly.</summary>
sealed class Flames : Thing
{
    /// <param name="foot">How far that is below the picture's middle.</param>
    public Flames(Thing parent, Picture picture, float y, float foot, float width, int order) : base(parent, 0, y, order)
    {
        LetsPressesThrough = true;
        _ = new Image(this, picture, 0, foot, width);
    }

    public float Heat { get; set; } = 0.25f;

    protected override void Advance(float seconds)
    {
        var size = float.Lerp(Scale.X, Heat, Ease.Follow(6 * seconds));
        Scale = new(size, size * (1 + 0.1f * MathF.Sin(Scene.Clock.Now * 11)));
    }
}
