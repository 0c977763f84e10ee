/*
 * Shows one helping either as a whole piece or as five slices, which are its children and stay
 * hidden until FanOut. Colour repaints both forms together, and Slice deals out extra pictures
 * without taking any from the fan.
 */
namespace Pipkin.Games.Meals.Salmon;

/// <summary>In slices it lies there as a hand of cards.</summary>
sealed class Fillet : Food
{
    const int Count = 5;
    const float Wide = 470, Radius = 270, Step = 15;
    readonly Drawing whole, slice;
    readonly Image[] slices;

    public Fillet(Thing parent, Drawing whole, Drawing slice) : base(parent, whole, 0, 0, Wide)
    {
        (this.whole, this.slice) = (whole, slice);
        slices = [.. Enumerable.Range(0, Count).Select(i => new Image(this, slice, Wide / Count * (i - Count / 2), 0, 125, order: i) { IsVisible = false })];
        Colour(Palette.Coral);
    }

    /// <summary>What Pipkin calls it.</summary>
    public Sound Called { get; set; } = Voices.Fish;
    /// <summary>One of its slices, in its own colour.</summary>
    public Picture Sliced => slices[0].Picture;
    public Palette Hue { get; private set; } = Palette.Coral;

    public void Colour(Palette colour)
    {
        Hue = colour;
        // This overwrites Called, so a name of one's own, such as the crab's, has to be set after
        // the last colouring.
        Called = colour == Palette.Shell ? Voices.Fish : Voices.Salmon;
        Picture = whole.Recoloured(Palette.Coral, colour);
        foreach (var one in slices) one.Picture = slice.Recoloured(Palette.Coral, colour);
    }

    public void FanOut()
    {
        // Empties the whole picture but leaves the item itself visible, as its slices hang on it.
        Fill = 0;
        foreach (var (i, one) in slices.Index())
        {
            // Turns run from -30 to 30; the last slice lands at about (135, -11), the middle one
            // at (0, 25).
            var turn = Step * (i - Count / 2);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn));
            one.IsVisible = true;
            one.TurnTo(-turn, 0.5f, ease: Ease.Back);
            one.MoveTo(Radius * sin, Radius * (cos - 1) + 25, 0.5f, ease: Ease.Back);
            Play(Effects.CardSlide, speed: 0.9f + 0.1f * i, delay: 0.06f * i);
        }
    }

    /// <summary>One more from this hand, for somebody else.</summary>
    public Image Slice()
    {
        Play(Effects.CardSlide);
        return new(Scene, Sliced, Place.X, Place.Y, 75);
    }
}
