namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Goods trains cross the viaduct with what there is to choose from, one for each kind. Signals call them.</summary>
static class HighLine
{
    public const float Car = 182, Engine = 178, High = 450;
    const float First = -(5 * Car + Engine) / 2;     // all of them begin where the longest does
    static readonly Vector2 away = new(1900, 0);

    public static TabsLook Signals { get; } = new(Pictures.SignalDisc, 128, new(872, 0), new(1150, 0),
        [.. Enumerable.Range(0, 4).Select(static i => new Vector2(0, 225 - 138 * i))], Train);

    /// <summary>The next one comes from the left while the last one leaves.</summary>
    static TrayLook Train(int cars)
    {
        var length = cars * Car + Engine;
        Vector2[] places = [.. Enumerable.Range(0, cars).Select(i => new Vector2((i + 0.5f) * Car - length / 2, 10))];
        var picture = new Collage($"train of {cars}", new(length, 176), [.. places.Select(static place => (Pictures.Boxcar, place.X, 0f, Car)),
            (Pictures.Engine, (length - Engine) / 2, -4, Engine)]);
        var middle = new Vector2(First + length / 2, High);
        return new(picture, length, middle, middle - away, Size: 112, places) { Gone = middle + away, Noise = Effects.Whistle };
    }
}
