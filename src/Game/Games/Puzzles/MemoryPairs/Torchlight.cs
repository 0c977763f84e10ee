namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>Where the finger is, there is light on the wall.</summary>
sealed class Torchlight : Image
{
    public Torchlight(Thing house) : base(house, Interface.Glow, width: 820) => (LetsPressesThrough, Opacity) = (true, 0.7f);

    protected override void Advance(float seconds) => Position = Vector2.Lerp(Position, Parent!.ToLocal(Scene.Loop.Pointer.Place), Ease.Follow(14 * seconds));
}
