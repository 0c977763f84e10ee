namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>What the clock strikes: at one a cuckoo clock of toast, with an egg for its face, then a waffle with fruit for hours, and at last somebody in a bed of toast.</summary>
static class Strikes
{
    const int Hours = 12;
    static readonly Vector2 middle = new(30, 80);    // of the hands, seen from where they meet
    public static readonly (Picture Look, float Width)[] All = [(Toast(), 960), (Clock(), 860), (Bed(), 900)];

    /// <summary>With syrup and butter.</summary>
    public static Picture Waffle { get; } = new Collage("waffle with syrup", Pictures.GreatWaffle.Size, (Pictures.GreatWaffle, 0, 0, Pictures.GreatWaffle.Size.X),
        (Pictures.WaffleSyrup.Recoloured(Palette.Honey, Palette.Berry), 0, 0, Pictures.GreatWaffle.Size.X));

    static Collage Clock()
    {
        var (waffle, wide) = (Pictures.GreatWaffle, Pictures.GreatWaffle.Size.X);
        return new($"great {waffle.Name}", waffle.Size, [(waffle, 0, 0, wide), (Pictures.WaffleSyrup, 0, 0, wide),
            .. Enumerable.Range(0, Hours).Select(static hour => Fruit(hour)), Hands(0, 0, 0.85f), (Pantry.ButterPat, 0, 0, 190)]);
    }

    /// <summary>An egg sleeps there, under cheese and bacon, with a strawberry for a nightcap.</summary>
    static Collage Bed()
    {
        var bed = Pictures.ToastBed;
        return new("great bed of toast", bed.Size, (bed, 0, 0, bed.Size.X), (Sweets.Strawberry, 24, 286, 176),
            (Vegetables.CherryTomato, -372, 392, 130), (Vegetables.CherryTomato, 372, 392, 130));
    }

    static (Picture, float, float, float) Fruit(int hour)
    {
        const float round = 340;
        var (sine, cosine) = MathF.SinCos(hour * MathF.Tau / Hours);
        return hour % 3 == 0 ? (Sweets.Strawberry, round * sine, round * cosine, 112) : (Sweets.Blueberry, round * sine, round * cosine, 78);
    }

    static Collage Toast()
    {
        var toast = Pictures.ToastClock;
        return new("great clock of toast", toast.Size,
            (toast, 0, 0, toast.Size.X), (Pantry.EggFried, 0, -95, 430), Hands(0, -85, 0.5f), (Sweets.Strawberry, -120, -390, 104), (Sweets.Strawberry, 120, -440, 104));
    }

    static (Picture, float, float, float) Hands(float x, float y, float size) => (Pictures.BaconHands, x + size * middle.X, y + size * middle.Y, size * Pictures.BaconHands.Size.X);
}
