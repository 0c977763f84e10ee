namespace Pipkin.Games.Meals.Salmon;

/// <summary>With each stroke of the knife a slice slides off like a card, and at last all of them lie there as a hand of cards.</summary>
sealed class Fillet : Food
{
    const int Count = 5;
    const float Wide = 470, Radius = 270, Step = 15, Share = Wide / Count;
    readonly Drawing whole, slice;
    readonly int cuts;
    Palette colour = Palette.Coral;
    readonly Image[] slices;
    int left = Count;                                // which slices haven't been cut off

    /// <param name="cuts">With fewer than four, the last stroke cuts all that is left.</param>
    public Fillet(Thing parent, Drawing whole, Drawing slice, int cuts = Count - 1) : base(parent, whole, 0, 0, Wide)
    {
        (this.whole, this.slice, this.cuts, FillFrom) = (whole, slice, cuts, FillFrom.Left);
        slices = [.. Enumerable.Range(0, Count).Select(i => new Image(this, slice, Share * (i - Count / 2), 0, 125, order: i) { IsVisible = false })];
        Colour(Palette.Coral);
    }

    /// <summary>What Pipkin calls it.</summary>
    public Sound Called { get; set; } = Voices.Fish;

    public void Colour(Palette colour)
    {
        this.colour = colour;
        Called = colour == Palette.Shell ? Voices.Fish : Voices.Salmon;
        Picture = whole.Recoloured(Palette.Coral, colour);
        Looks = [.. Enumerable.Repeat(Picture, cuts)];
        foreach (var one in slices) one.Picture = slice.Recoloured(Palette.Coral, colour);
    }

    /// <summary>One more slice, from the right. It leans away from the fish.</summary>
    public void CutOff()
    {
        var one = slices[--left];
        Fill = left / (float)Count;
        one.IsVisible = true;
        one.TurnTo(-Step, 0.3f, ease: Ease.Back);
        one.MoveTo(one.Rest + new Vector2(40, -6), 0.3f, ease: Ease.Back);
        Play(Effects.CardSlide, speed: 1.4f - 0.1f * left);
    }

    public void FanOut()
    {
        Fill = 0;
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

    /// <summary>Like a hand of cards it closes again, and is a fine fish.</summary>
    public void Close()
    {
        foreach (var one in slices) one.IsVisible = false;
        (Picture, Fill, Width, HasShadow) = (Pictures.SalmonServed.Recoloured(Palette.Coral, colour), 1, 1.12f * Wide, false);     // it lies on rice
        this.Squash();
        Play(Effects.CardSlide);
    }
}
