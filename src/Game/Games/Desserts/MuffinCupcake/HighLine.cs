namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>What there is to choose from: paint comes in tank wagons over the viaduct, and all else in the gates of a wash hall, which signals call.</summary>
static class HighLine
{
    const float Car = 182, Engine = 178, High = 450;
    const float First = -(5 * Car + Engine) / 2;     // all of them begin where the longest does

    // Without its handle: that is for stirring.
    static readonly Picture disc = new Collage("signal", new(240, 240), (Pictures.SignalDisc, 0, 158, Pictures.SignalDisc.Size.X));

    public static TabsLook Signals { get; } = new(disc, 128, new(-590, -430), new(-590, -700), TrayLook.Row(4, 165), Gate);

    /// <summary>The beam of a gate in the wash hall, with mops below: what hangs there soaks as long as it is held, until it falls.</summary>
    static TrayLook Gate(int count)
    {
        var bay = Pictures.Bay;
        var places = TrayLook.Row(count, bay.Size.X);
        var picture = new Collage($"{count} bays", new(count * bay.Size.X, bay.Size.Y), [.. places.Select(place => (bay, place.X, 0f, bay.Size.X))]);
        return new(picture, picture.Size.X, new(0, 425), new(0, 900), Size: 120, [.. places.Select(static place => place + new Vector2(0, 16))])
            { Noise = Effects.Lever, IsHeld = true };
    }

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
