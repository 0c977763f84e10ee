namespace Pipkin.Games.Meals.Salmon;

/// <summary>It is a pack of cards: slice after slice is dealt, and at last they lie there as a hand.</summary>
sealed class Fillet : Food
{
    const int Count = 5;
    const float Wide = 470, Radius = 270, Step = 15, Gap = 12;
    readonly Drawing whole, slice;
    readonly Crop[] parts;
    readonly Image[] slices;
    Palette colour = Palette.Coral;

    /// <param name="cards">How many it has.</param>
    public Fillet(Thing parent, Drawing whole, Drawing slice, int cards = Count) : base(parent, whole, 0, 0, Wide)
    {
        (this.whole, this.slice) = (whole, slice);
        var share = Wide / cards;
        parts = [.. Enumerable.Range(0, cards).Select(i => new Crop(this, share * (i - (cards - 1) / 2f), 0, share, 2 * Height) { IsVisible = false })];
        foreach (var part in parts) _ = new Image(part, whole, -part.Position.X, 0, Wide);
        slices = [.. Enumerable.Range(0, Count).Select(i => new Image(this, slice, Wide / Count * (i - Count / 2), 0, 125, order: i) { IsVisible = false })];
        Colour(Palette.Coral);
    }

    /// <summary>What Pipkin calls it.</summary>
    public Sound Called { get; set; } = Voices.Fish;
    /// <summary>One of its slices, in its own colour.</summary>
    public Picture Sliced => slices[0].Picture;
    public IReadOnlyList<Crop> Parts => parts;

    public void Colour(Palette colour)
    {
        this.colour = colour;
        Called = colour == Palette.Shell ? Voices.Fish : Voices.Salmon;
        Picture = whole.Recoloured(Palette.Coral, colour);
        foreach (var part in parts) ((Image)part.Children[0]).Picture = Picture;
        foreach (var one in slices) one.Picture = slice.Recoloured(Palette.Coral, colour);
    }

    /// <summary>Rrrip: from now on it can be dealt.</summary>
    public void ComeApart()
    {
        Fill = 0;
        Play(Effects.Shuffle);
        foreach (var part in parts)
        {
            part.IsVisible = true;
            part.MoveTo(part.Rest * (1 + Gap * parts.Length / Wide), 0.3f, ease: Ease.Back);
        }
    }

    public void FanOut()
    {
        Fill = 0;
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
