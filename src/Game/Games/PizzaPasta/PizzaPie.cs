using Pipkin.Games.PizzaPasta.Pizza;
namespace Pipkin.Games.PizzaPasta;

/// <summary>The pizza as the child makes it. It lies flat on its tin.</summary>
sealed class PizzaPie : Thing
{
    public const float Wide = 780;
    public const float Topping = 160;
    /// <summary>They are small: three lie together.</summary>
    public static readonly Picture Olives = new Collage(Vegetables.OliveBlackRing.Name, new(400, 370),
        (Vegetables.OliveBlackRing, -95, 65, 200), (Vegetables.OliveBlackRing, 98, 45, 200), (Vegetables.OliveBlackRing, -8, -82, 200));
    /// <summary>What of this lies on a pizza.</summary>
    public static Picture Piece(Cuttable kind) => kind == Cuttable.Olive ? Olives : kind.Slice;

    readonly List<Image> spots;                      // free for toppings

    public PizzaPie(Thing tin) : base(tin, 0, 14, order: 1)
    {
        Scale = new(1, 0.4f);
        Base = new(this, Mains.DoughFlat1, 0, 0, Wide, order: 1) { Looks = [Mains.DoughFlat2, Mains.DoughFlat3, Mains.PizzaBase], HasShadow = false };
        Sauce = new(this, Mains.PizzaSauce, width: Wide, order: 2) { IsVisible = false };
        Cheese = new(this, Mains.PizzaCheese, 0, 0, Wide, order: 5) { Looks = [Mains.PizzaCheeseMelted], IsVisible = false, HasShadow = false };
        Heaps = [Heap(-100, 90), Heap(100, 105), Heap(-105, -95), Heap(105, -90)];
        Cuts = [Cut(turn: 0), Cut(turn: 90)];
        spots = [.. Enumerable.Range(0, 13).Select(Spot)];
    }

    // Nine round the edge, and four in the middle.
    Image Spot(int i)
    {
        var (angle, reach) = i < 9 ? (i * 2 * MathF.PI / 9, 0.255f * Wide) : ((i - 8.7f) * MathF.PI / 2, 0.1f * Wide);
        return new(this, Pictures.Spot, reach * MathF.Sin(angle), reach * MathF.Cos(angle), 116, order: 6) { IsVisible = false, LetsPressesThrough = true };
    }

    Image Heap(float x, float y) => new(this, Mains.PizzaCheese, x, y, 0.55f * Wide, order: 3) { IsVisible = false };
    // Lying flat, the one across would be thinner.
    Image Cut(float turn) =>
        new(this, Pictures.Cut, width: Wide, order: 40) { Turn = turn, Scale = new(turn == 0 ? 0.7f : 1.75f, 1), IsVisible = false, LetsPressesThrough = true };

    public Food Base { get; }
    public Image Sauce { get; }
    public Food Cheese { get; }
    public Image[] Heaps { get; }
    public Image[] Cuts { get; }

    /// <summary>Heap by heap cheese falls on it.</summary>
    public void Strew(float part)
    {
        for (var i = 0; i < Heaps.Length; i++)
        {
            var grown = Math.Clamp(part * Heaps.Length - i, 0, 1);
            (Heaps[i].IsVisible, Heaps[i].Scale) = (grown > 0, new(grown));
        }
    }

    /// <summary>The heaps of cheese run into one another.</summary>
    public async Task CoverWithCheese()
    {
        (Cheese.IsVisible, Cheese.Scale) = (true, new(0.7f));
        Alongside(Cheese.ScaleTo(1, 0.6f));
        foreach (var heap in Heaps) Alongside(heap.FadeTo(0, 0.5f));
        await After(0.6f);
    }

    /// <summary>Shows where there is room for toppings.</summary>
    public void ShowSpots()
    {
        foreach (var (i, spot) in spots.Index())
        {
            (spot.IsVisible, spot.Scale) = (true, Vector2.Zero);
            spot.ScaleTo(1, 0.3f, delay: 0.03f * i, ease: Ease.Back);
        }
    }

    public bool HasRoom => spots.Count > 0;

    /// <summary>The free spot nearest to this place in the scene: from now on it is taken.</summary>
    public Vector2 Take(Vector2 place)
    {
        var spot = spots.MinBy(spot => Vector2.Distance(spot.Place, place))!;
        spots.Remove(spot);
        spot.FadeTo(0, 0.4f);
        return spot.Position;
    }

    /// <summary>Cut twice: four pieces, each with sides of its own, and the empty tin beneath them.</summary>
    public Quarter[] Quarters(Panel panel, Item tin)
    {
        foreach (var cut in Cuts) cut.IsVisible = false;
        return Quarter.Of(panel, tin, this, Wide, filling: Palette.Red);
    }

    /// <summary>The same on its own tin.</summary>
    public Quarter[] FallApart()
    {
        foreach (var cut in Cuts) cut.IsVisible = false;
        var quarters = Quarter.Of(Parent!, this, Wide, filling: Palette.Red);
        IsVisible = false;
        return quarters;
    }

    /// <summary>A topping falls from this place in the scene.</summary>
    public async Task Catch(Picture topping, Vector2 from)
    {
        var place = Take(from);
        var piece = new Image(this, topping, width: topping.WidthIn(Topping), order: 10) { Position = ToLocal(from), IsOnTop = true };
        Alongside(Roll(piece));
        await piece.JumpTo(place, 200, 0.45f);
        piece.IsOnTop = false;
        Scene.Speaker.Play(Effects.DropSoft);
    }

    /// <summary>No two toppings lie alike.</summary>
    public static Motion Roll(Thing topping) => topping.TurnTo(100 * topping.Scene.Loop.Random.NextSingle() - 50, 0.4f);
}
