namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Goods trains cross the viaduct with what there is to choose from, one for each kind. Signals call them.</summary>
static class HighLine
{
    const float Car = 182, Engine = 178, High = 450;
    const float First = -(5 * Car + Engine) / 2;     // all of them begin where the longest does

    /// <summary>Below which a wagon gets what this one holds.</summary>
    public static float Below(TrayChoice load) => First + (load.Index + 0.5f) * Car;

    // Without its handle: that is for stirring.
    static readonly Picture disc = new Collage("signal", new(240, 240), (Pictures.SignalDisc, 0, 158, Pictures.SignalDisc.Size.X));

    public static TabsLook Signals { get; } = new(disc, 128, new(872, 0), new(1150, 0),
        [.. Enumerable.Range(0, 4).Select(static i => new Vector2(0, 225 - 138 * i))], static cars => Train(Pictures.Boxcar, cars));

    /// <summary>Its engine pushes it in from the right, and a crane lifts the last one off the rails.</summary>
    public static TrayLook Train(Picture car, int cars)
    {
        var length = cars * Car + Engine;
        var places = TrayLook.Row(cars, Car, x: -Engine / 2, y: 10);
        var picture = new Collage($"{cars} {car.Name}", new(length, 176), [.. places.Select(place => (car, place.X, 0f, Car)),
            (Pictures.Engine, (length - Engine) / 2, -4, Engine)]);
        var middle = new Vector2(First + length / 2, High);
        return new(picture, length, middle, middle + new Vector2(1900, 0), Size: 112, places) { Gone = middle + new Vector2(0, 250), Noise = Effects.Whistle };
    }
}
