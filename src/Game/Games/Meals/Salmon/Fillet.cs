namespace Pipkin.Games.Meals.Salmon;

/// <summary>One stroke of the knife, and its slices slide apart like a hand of cards.</summary>
sealed class Fillet : Food
{
    /// <summary>How large it is on the dish.</summary>
    public const float Served = 0.6f;
    const int Count = 5;
    const float Wide = 470, Radius = 350, Step = 15;
    readonly Drawing whole, slice;
    readonly Image[] slices;

    public Fillet(Thing parent, Drawing whole, Drawing slice) : base(parent, whole, 0, 0, Wide)
    {
        (this.whole, this.slice, Looks) = (whole, slice, [whole]);
        slices = [.. Enumerable.Range(0, Count).Select(i => new Image(this, slice, Near(i), 0, 125, order: i) { IsVisible = false })];
    }

    /// <summary>What Pipkin calls it.</summary>
    public Sound Called { get; set; } = Voices.Fish;

    static float Near(int i) => 82 * (i - Count / 2);

    public void Colour(Palette colour)
    {
        Called = colour == Palette.Coral ? Voices.Salmon : Voices.Fish;
        Picture = whole.Recoloured(Palette.Coral, colour);
        Looks = [Picture];
        foreach (var one in slices) one.Picture = slice.Recoloured(Palette.Coral, colour);
    }

    public async Task FanOut()
    {
        Fill = 0;
        foreach (var (i, one) in slices.Index())
        {
            var turn = Step * (i - Count / 2);
            var (sin, cos) = MathF.SinCos(turn * (MathF.PI / 180));
            one.IsVisible = true;
            Alongside(one.TurnTo(-turn, 0.5f, ease: Ease.Back));
            Alongside(one.MoveTo(Radius * sin, Radius * (cos - 1) + 25, 0.5f, ease: Ease.Back));
            Scene.Speaker.Play(Effects.CardSlide, speed: 0.9f + 0.1f * i, delay: 0.06f * i);
        }
        await After(0.5f);
    }
}
