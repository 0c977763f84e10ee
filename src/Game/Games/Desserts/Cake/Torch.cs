namespace Pipkin.Games.Desserts.Cake;

/// <summary>It is dark, and the finger is a torch. Nobody holds it: it shines on the cake.</summary>
sealed class Torch : Image
{
    readonly Thing cake;

    public Torch(Panel panel, Thing cake) : base(panel, Pictures.Darkness, width: 3840, order: Layers.Controls - 5) =>
        (this.cake, Position, LetsPressesThrough, IsFixed) = (cake, panel.ToLocal(cake.Place), true, true);

    /// <summary>Lights on!</summary>
    public Motion GoOut() => FadeTo(0, 0.4f);

    protected override void Advance(float seconds)
    {
        const float album = -250;                    // up to there that lies, and can be seen
        var place = Scene.Loop.Pointer is { IsDown: true, Place: { X: > album } finger } ? finger : cake.Place;
        Position = Vector2.Lerp(Position, Parent!.ToLocal(place), Ease.Follow(10 * seconds));
    }
}
