namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>The frog practises being a prince: price plates on his head make a crown, and each coin sets a jewel in it.</summary>
sealed class PaperCrown(Character frog) : Thing(frog, y: 190, order: 3)
{
    const float Wide = 84, Rise = 70;                // of all rows: a high crown stays in the picture, too
    const int Row = 3;                               // who buys more has a higher crown
    readonly List<Image> points = [];
    int adorned;

    /// <summary>It hops after what was bought, and sticks: tap. He sits up straighter.</summary>
    public async Task Add(Image plate)
    {
        points.Add(plate);
        frog.Resize(frog.Scale.X * new Vector2(1, 1 + 0.015f * points.Count));
        plate.PutOn(this);
        plate.ScaleTo(1, 0.5f);
        (plate.Order, plate.IsOnTop) = (-(points.Count - 1) / Row, true);
        await plate.JumpTo(PlaceOf(points.Count - 1), 240, 0.5f, turn: 0);
        (plate.Picture, plate.Width, plate.IsOnTop) = (Pictures.PaperPoint, Wide, false);
        plate.Children[0].Scale = new(1.05f);        // its price
        Scene.PlayNote(Effects.KnockOnce, points.Count);
        plate.Squash(0.3f);
        if (points.Count == Row) Alongside(new Image(this, Pictures.CrownBand, 0, -56, 0.9f * Row * Wide + 22, order: 1) { LetsPressesThrough = true }.PopUp());
        foreach (var (i, point) in points.Index())
            if (!point.IsOnTop) point.MoveTo(PlaceOf(i), 0.2f);
    }

    Vector2 PlaceOf(int number)
    {
        if (points.Count == 1) return new(-75, 0);   // on one eye: between them is nothing to stand on
        var (row, column) = Math.DivRem(number, Row);
        return new((column - (Math.Min(Row, points.Count - row * Row) - 1) / 2f) * 0.9f * Wide, Rise * row / Math.Max(1, (points.Count - 1) / Row));
    }

    /// <summary>Each coin is good for the next point, and the last coin for all that are left.</summary>
    public Task Adorn(Vector2 coin, bool isLast)
    {
        var next = points.Skip(adorned).Take(isLast ? points.Count : 1).ToArray();
        adorned += next.Length;
        return InARow(next, 0.08f, point => Adorn(point, coin));
    }

    /// <summary>A glint flies up, and it has a jewel: ting.</summary>
    async Task Adorn(Image point, Vector2 coin)
    {
        var glint = new Image(Scene, Interface.Sparkle, coin.X, coin.Y, 80, Layers.Celebration) { LetsPressesThrough = true };
        await glint.JumpTo(point.Place, 120, 0.35f, turn: 180).AndGone();
        _ = new Image(point, Interface.Heart, 0, 0.5f * point.Height, 0.5f * Wide, order: 3) { LetsPressesThrough = true };
        Scene.PlayNote(Effects.GlassRing, points.IndexOf(point) + 1);
        point.Squash(0.3f);
    }

    /// <summary>There is a real one now. So somebody else is a prince, after all.</summary>
    public async Task HopTo(Character friend)
    {
        PutOn(friend);
        ScaleTo(0.6f, 0.6f);                         // he has a hat already
        await JumpTo(new(0, 0.64f * friend.Extent.Y), 260, 0.6f, turn: 0);
        Play(Effects.Boing);
        friend.Cheer();
    }
}
