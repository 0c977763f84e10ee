namespace Pipkin.Games.Desserts.Cake;

/// <summary>The cake, its cream, and whatever sticks to it.</summary>
sealed class IcedCake : Thing
{
    const float Wide = 500;
    readonly Image sponge, tinBack, tinFront;

    public IcedCake(Thing on, float x, float y) : base(on, x, y, order: 2)
    {
        sponge = new(this, Sweets.CakeSpongePlain, width: Wide);
        Cream = new(this, Sweets.CakeIcingPink, width: Wide, order: 1) { Fill = 0, FillFrom = FillFrom.Top, IsSoft = true };
        (tinBack, tinFront) = (Ring(Vessels.CakeTinBack, order: -1), Ring(Vessels.CakeTinFront, order: 1));

        Image Ring(Picture half, int order) => new(this, half, 0, -100, 1.1f * Wide, order) { Scale = new(1, 0.5f) };
    }

    public static readonly Picture[] Candles = [Sweets.CandlePink, Sweets.CandleBlue, Sweets.CandleYellow, Sweets.CandleGreen];

    public Image Cream { get; }
    /// <summary>The child has chosen its colour, and it stays round the foot of the cake.</summary>
    public Ware Tin { set => (tinBack.Picture, tinFront.Picture) = (value.Back, value.Front); }
    /// <summary>One on each candle that the child has stuck on it.</summary>
    public Flame[] Lit() => [.. Children.OfType<Bit>().Where(static bit => Candles.Contains(bit.Picture)).Select(static candle => new Flame(candle))];
    /// <summary>What hangs over its edge slides back until all of it sticks.</summary>
    public Motion Hold(Bit sticker) => sticker.MoveToPlace(sponge.NearestPlace(sticker.Place, inside: 0.5f * sticker.Width * ScaleInScene.X), 0.15f);
    public override Vector2 Extent => sponge.Extent;
}
