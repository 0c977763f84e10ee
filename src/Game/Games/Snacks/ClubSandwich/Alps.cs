namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>What the penguin sees from up there: with every layer even the highest mountains sink a little deeper.</summary>
sealed class Alps : Crop
{
    const float High = 540 - Tabletop.Back;
    readonly Image peaks;

    public Alps(Game game) : base(game, 0, 540 - High / 2, 1920, High, Layers.Backdrop)
    {
        IsVisible = false;
        _ = new Image(this, Pictures.AlpineSky, width: 1920) { LetsPressesThrough = true };
        peaks = new(this, Pictures.Alps, 0, -90, 1920) { LetsPressesThrough = true };
    }

    public void Sink() => peaks.MoveTo(0, peaks.Rest.Y - 32, 0.8f);
}
