namespace Pipkin.Games.Meals.Salmon;

/// <summary>Wherever a finger runs through it, it comes apart, and at last its slices lie there as a hand of cards.</summary>
sealed class Fillet : Food
{
    const int Count = 5;
    const float Wide = 470, Radius = 270, Step = 15, Gap = 5;
    readonly Drawing whole, slice;
    readonly Crop[] parts;
    readonly Image[] slices;
    Palette colour = Palette.Coral;

    /// <param name="cuts">How often it can be cut through.</param>
    public Fillet(Thing parent, Drawing whole, Drawing slice, int cuts = Count - 1) : base(parent, whole, 0, 0, Wide)
    {
        (this.whole, this.slice) = (whole, slice);
        var share = Wide / (cuts + 1);
        parts = [.. Enumerable.Range(0, cuts + 1).Select(i => new Crop(this, share * (i - cuts / 2f), 0, share, 2 * Height) { IsVisible = false })];
        foreach (var part in parts)
        {
            _ = new Image(part, whole, -part.Position.X, 0, Wide);
            if (part != parts[0]) _ = new Image(part, Vegetables.CutGuide, 9 - share / 2, 0, 16, order: 1) { LetsPressesThrough = true };
        }
        slices = [.. Enumerable.Range(0, Count).Select(i => new Image(this, slice, Wide / Count * (i - Count / 2), 0, 125, order: i) { IsVisible = false })];
        Colour(Palette.Coral);
    }

    /// <summary>What Pipkin calls it.</summary>
    public Sound Called { get; set; } = Voices.Fish;
    /// <summary>One of its slices, in its own colour.</summary>
    public Picture Sliced => slices[0].Picture;
    /// <summary>Each begins where it can be cut through.</summary>
    public IEnumerable<Crop> Parts => parts.Skip(1);

    public void Colour(Palette colour)
    {
        this.colour = colour;
        Called = colour == Palette.Shell ? Voices.Fish : Voices.Salmon;
        Picture = whole.Recoloured(Palette.Coral, colour);
        foreach (var part in parts) ((Image)part.Children[0]).Picture = Picture;
        foreach (var one in slices) one.Picture = slice.Recoloured(Palette.Coral, colour);
    }

    /// <summary>From now on it can be cut.</summary>
    public void ShowCuts()
    {
        Tint = colour.Line;                          // so deep are they
        foreach (var part in parts) part.IsVisible = true;
    }

    /// <summary>All on one side of the cut moves away from what is on the other, and each cut has its own sound, like a string.</summary>
    public void Cut(Crop at)
    {
        var cut = Array.IndexOf(parts, at);
        at.Children[1].IsVisible = false;
        foreach (var (i, part) in parts.Index()) part.MoveTo(part.Rest + new Vector2(i < cut ? -Gap : Gap, 0), 0.2f, ease: Ease.Back);
        Play(Effects.CardSlide, speed: 0.8f + 0.15f * cut);
    }

    public void FanOut()
    {
        (Fill, Tint) = (0, new(0xFFFFFFFF));
        foreach (var part in parts) part.IsVisible = false;
        foreach (var (i, one) in slices.Index())
        {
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
