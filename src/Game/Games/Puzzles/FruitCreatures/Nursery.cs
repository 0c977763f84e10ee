namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>The inside of a fruit, as large as the picture. Its wall is soft: whoever knocks has a hole to look through.</summary>
sealed class Nursery : Thing
{
    const float Wide = 2120, Hole = 285, Floor = -335;
    readonly Bites wall;

    /// <param name="soft">Where somebody looks in already.</param>
    public Nursery(Thing panel, Shell shell, Vector2[] soft) : base(panel)
    {
        wall = new(this, 0, 0, 130) { Crumb = Palette.Cream };
        _ = new Image(wall, Pictures.InsideWall.Recoloured(Palette.Orange, shell.Wall), width: Wide) { IsFixed = true };
        foreach (var place in soft) _ = new Image(wall, Pictures.Peephole, place.X, place.Y, 170) { LetsPressesThrough = true };
        Baby = new(this, shell.Skin, 0, Floor + 170, 500, order: 2);
        foreach (var (i, snack) in shell.Feast.Index())         // in bed with him
            _ = new Image(this, snack, 110 * (i - 1.5f) + 115 * MathF.Sign(i - 1.5f), Floor + 90, snack.WidthIn(175), order: 2) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.LeafBed, 0, Floor - 30, 720, order: 3) { LetsPressesThrough = true };
    }

    public Thing Wall => wall;
    public Baby Baby { get; }

    public void Open(Vector2 place) => wall.Open(wall.ToLocal(place), Hole);

    /// <summary>The wall is gone, and the sun shines in.</summary>
    public async Task Uncover()
    {
        Play(Effects.Pop, speed: 0.6f);
        wall.ScaleTo(1.15f, 0.35f);
        await wall.FadeTo(0, 0.35f);
        IsVisible = false;
    }
}
