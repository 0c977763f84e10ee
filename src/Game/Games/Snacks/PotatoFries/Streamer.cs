namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>A paper streamer that hangs by its upper end. In the warmth it rolls up, and then it can toot.</summary>
sealed class Streamer : Thing
{
    const float Long = 186;
    readonly Image paper, roll;

    public Streamer(Thing on, Vector2 place, Palette colour) : base(on, place.X, place.Y)
    {
        paper = new(this, Pictures.Streamer.Recoloured(Palette.Coral, colour), y: -Long / 2, width: 60) { LetsPressesThrough = true };
        roll = new(this, Pictures.StreamerRoll.Recoloured(Palette.Coral, colour), y: -30, width: 54) { IsVisible = false, LetsPressesThrough = true };
        LetsPressesThrough = true;
    }

    public async Task RollUp()
    {
        await ScaleTo(new Vector2(1, 0.3f), 0.3f, ease: Ease.In);
        Show(roll);
        Squash();
    }

    /// <summary>It shoots down, and springs back to where it was.</summary>
    public void Toot(float pitch)
    {
        Show(paper);
        Play(Effects.NoseTrumpet, speed: pitch);
        Grow(0.5f, 0.7f);
    }

    void Show(Image look) => (paper.IsVisible, roll.IsVisible, Scale) = (look == paper, look == roll, Vector2.One);
}
