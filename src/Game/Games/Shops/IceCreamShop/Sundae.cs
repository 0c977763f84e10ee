namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>The child builds it at the till: whatever has beeped becomes a part of it.</summary>
sealed class Sundae(Thing dish) : Thing(dish)
{
    const float Large = 290, Lift = 145;             // a scoop, and how far it lifts what leans on it
    // Scoops lie on each other, three, two and one, as the child brings them.
    static readonly Vector2[] heap = [new(-180, 140), new(180, 140), new(0, 125), new(-92, 268), new(92, 268), new(0, 395)];
    static readonly Dictionary<Picture, Picture[]> scoops = new()
    {
        [Pantry.MilkBottle] = [Sweets.IceCreamScoopVanilla],
        [Pantry.CreamCarton] = [Sweets.IceCreamScoopCookie],
        [Pantry.HoneyJar] = [Sweets.IceCreamScoopVanilla, Sweets.IceCreamSauceCaramel],
        [Sweets.Mango] = [Sweets.IceCreamScoopOrange],
        [Pantry.SprinklesJar] = [Sweets.IceCreamScoopStrawberry, Sweets.IceCreamSprinkles],
        [Pantry.ChocolateSauceBottle] = [Sweets.IceCreamScoopChocolate],
    };
    // All else stands behind them, or leans on them.
    static readonly Dictionary<Picture, (Picture Look, float X, float Y, float Width, float Turn, int Order)> others = new()
    {
        [Pantry.SugarPack] = (Sweets.CandyLollipop, -200, 332, 150, 14, -2), [Sweets.Banana] = (Sweets.Banana, -262, 245, 270, 12, -1),
        [Pictures.Cones] = (Sweets.ConeWaffle, 190, 345, 230, 195, -2), [Sweets.Pineapple] = (Sweets.PineappleSlice, 280, 205, 200, 0, -1),
        [Sweets.Strawberry] = (Sweets.Strawberry, 100, 100, 110, 12, heap.Length), [Sweets.Cherries] = (Sweets.Cherries, 0, 0, 165, 0, heap.Length),
    };
    readonly Image?[] waiting = new Image?[heap.Length];   // for the scoop they lean on: till then they stand on the dish
    Image? cherries;
    int count;

    /// <summary>The cherries lie on the last scoop, whichever that is.</summary>
    Vector2 Top => count > 0 ? heap[count - 1] + new Vector2(12, 165) : new(12, 70);

    public async Task Take(Article article)
    {
        var part = scoops.TryGetValue(article.Picture, out var looks) ? Scoop(looks) : Other(article.Picture);
        part.Scale = Vector2.Zero;
        if (part == cherries) part.Position = Top;
        else cherries?.JumpTo(Top, 120, 0.5f);
        await article.JumpOnto(this, part.Position.X, part.Position.Y, scale: 0.9f, height: 240);
        article.Remove();
        Play(Effects.ButterPlop);
        part.ScaleTo(1, 0.35f, ease: Ease.Back);
        await Squash(0.06f, 0.3f);
    }

    Image Scoop(Picture[] looks)
    {
        var scoop = new Image(this, looks[0], heap[count].X, heap[count].Y, Large, order: count++);
        foreach (var sauce in looks[1..]) _ = new Image(scoop, sauce, width: Large, order: 1);
        if (waiting[count - 1] is { } leaning) leaning.JumpTo(leaning.Position + new Vector2(0, Lift), 120, 0.5f);
        return scoop;
    }

    Image Other(Picture goods)
    {
        var (look, x, y, width, turn, order) = others[goods];
        var part = new Image(this, look, x, y, width, order) { Turn = turn };
        if (look == Sweets.Cherries) cherries = part;
        var scoop = x < 0 ? 0 : 1;
        if (order == -2 && count <= scoop) (waiting[scoop], part.Position) = (part, new(x, y - Lift));
        return part;
    }
}
