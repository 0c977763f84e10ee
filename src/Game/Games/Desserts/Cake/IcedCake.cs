namespace Pipkin.Games.Desserts.Cake;

/// <summary>The cake, its cream, and whatever sticks to it.</summary>
sealed class IcedCake : Thing
{
    const float Wide = 500, Foot = -134;
    readonly Image sponge, ribbon, behind;
    readonly Thing whole;                            // what is lifted off its ribbon

    public IcedCake(Thing on, float x, float y) : base(on, x, y, order: 2)
    {
        whole = new(this);
        sponge = new(this, Sweets.CakeSpongePlain, width: Wide);
        Cream = new(this, Pictures.Icing, width: Wide, order: 1) { Fill = 0, FillFrom = FillFrom.Top, IsSoft = true };
        (behind, ribbon) = (new(this, Pictures.RibbonBack, 0, Foot, 1.1f * Wide, order: -1), new(this, Pictures.Ribbon, 0, Foot, 1.1f * Wide, order: 1));
    }

    public static readonly Picture[] Candles = [Sweets.CandlePink, Sweets.CandleBlue, Sweets.CandleYellow, Sweets.CandleGreen];

    public Image Cream { get; }
    /// <summary>Between its layers.</summary>
    public Palette Filling { set => sponge.Picture = Pictures.Layers.Recoloured(Palette.Pink, value); }
    /// <summary>A ribbon round its foot, in the colour of the tin that the child has chosen.</summary>
    public Palette Ribbon { set => (behind.Picture, ribbon.Picture) = (Pictures.RibbonBack.Recoloured(Palette.Steel, value), Pictures.Ribbon.Recoloured(Palette.Steel, value)); }
    /// <summary>One on each candle that the child has stuck on it.</summary>
    public Flame[] Lit() => [.. Children.OfType<Bit>().Where(static bit => Candles.Contains(bit.Picture)).Select(static candle => new Flame(candle))];
    /// <summary>What hangs over its edge slides back until all of it sticks.</summary>
    public Motion Hold(Bit sticker) => sticker.MoveToPlace(sponge.NearestPlace(sticker.Place, inside: 0.5f * sticker.Width * ScaleInScene.X), 0.15f);
    public override Vector2 Extent => sponge.Extent;

    /// <summary>All but its ribbon is gone for a while. When it comes again its candles burn.</summary>
    public void Hide()
    {
        _ = Lit();
        whole.IsVisible = false;
        foreach (var part in Children.Where(part => part != whole && part != ribbon && part != behind).ToArray()) part.PutOn(whole);
    }

    /// <summary>A hat, for who has birthday.</summary>
    public void LieOn(Character friend)
    {
        whole.PutOn(friend, 0, 1.03f * friend.Extent.Y);
        (whole.IsVisible, whole.Scale, whole.Order) = (true, new(0.72f), 9);
    }
}
