namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>What the clock strikes: at one a cuckoo clock of toast, with an egg for its face, and then waffles with fruit for hours.</summary>
static class Strikes
{
    const int Hours = 12;
    static readonly Vector2 middle = new(30, 80);    // of the hands, seen from where they meet
    public static readonly (Picture Look, float Width)[] All = [(Toast(), 960), (Waffle(Palette.Crust, Palette.Honey), 860), (Waffle(Palette.Brownie, Palette.Berry), 860)];

    static Collage Waffle(Palette dough, Palette syrup)
    {
        var (waffle, wide) = (Pictures.GreatWaffle.Recoloured(Palette.Crust, dough), Pictures.GreatWaffle.Size.X);
        return new($"great {waffle.Name}", waffle.Size, [(waffle, 0, 0, wide), (Pictures.WaffleSyrup.Recoloured(Palette.Honey, syrup), 0, 0, wide),
            .. Enumerable.Range(0, Hours).Select(static hour => Fruit(hour)), Hands(0, 0, 0.85f), (Pantry.ButterPat, 0, 0, 190)]);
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
