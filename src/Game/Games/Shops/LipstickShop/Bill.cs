namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>The sums in words, and below them what is to be given in coins, for those who can't read yet: pale until it has been.</summary>
sealed class Bill(Thing parent, float x, float y) : Image(parent, Interface.PanelPaperWide, x, y, Wide)
{
    const float Wide = 530, Room = 480, Large = 128, Pale = 0.35f;
    readonly List<(Money Kind, Image Picture)> coins = [];

    /// <summary>A line of it: it counts up or down.</summary>
    public Label Line(float x, float y) => new(this, "", x, y, 26, Palette.Plum.Base, Palette.White.Base, order: 1);

    public void Ask(int sum)
    {
        foreach (var (_, picture) in coins) picture.Remove();
        coins.Clear();
        Sketch(sum);
    }

    /// <summary>The picture of a coin that is given now. It may be another one than was drawn: then the rest is drawn anew.</summary>
    /// <param name="left">What is still to be given after it.</param>
    public Image PictureOf(Money kind, int left)
    {
        if (coins.Find(coin => coin.Kind == kind && coin.Picture.Opacity == Pale).Picture is not { } picture)
        {
            foreach (var (_, pale) in coins.Where(static coin => coin.Picture.Opacity == Pale)) pale.Remove();
            coins.RemoveAll(static coin => coin.Picture.Opacity == Pale);
            picture = Draw(kind);
            Sketch(left);
        }
        picture.Opacity = 2 * Pale;                  // it is on its way
        return picture;
    }

    void Sketch(int sum)
    {
        foreach (var kind in Money.Coins.Reverse())
            for (; sum >= kind.Value; sum -= kind.Value) Draw(kind);
        var each = MathF.Min(1.04f * Large, Room / coins.Count);
        foreach (var (i, (_, picture)) in coins.Index())
        {
            picture.Position = new((i - (coins.Count - 1) / 2f) * each, -8);
            picture.Scale = new(MathF.Min(1, 1.3f * each / Large));
        }
    }

    Image Draw(Money kind)
    {
        var picture = new Image(this, kind.Picture, width: Large, order: 1) { Opacity = Pale, LetsPressesThrough = true };
        coins.Add((kind, picture));
        return picture;
    }
}
