namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>What the cow sees from up there: with every layer even the highest mountains sink a little deeper.</summary>
sealed class Alps : Crop
{
    const float High = 540 - Tabletop.Back, Drift = 24;          // over the table's back edge lies snow
    readonly Image peaks;

    public Alps(Thing wall) : base(wall, 0, 540 - (High - Drift) / 2, 1920, High - Drift, order: 1) =>
        peaks = new(this, Pictures.Alps, 0, -60, 1920) { LetsPressesThrough = true };

    public void Sink() => peaks.MoveTo(0, peaks.Rest.Y - 32, 0.8f);
}
