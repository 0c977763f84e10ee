using Pipkin.Games.PizzaPasta.Pizza;
namespace Pipkin.Games.PizzaPasta;

/// <summary>The pizza as the child makes it. It lies flat on its tin.</summary>
sealed class PizzaPie : Thing
{
    public const float Wide = 780;
    readonly List<Image> spots = [];                 // free for toppings

    public PizzaPie(Thing tin) : base(tin, 0, 14, order: 1)
    {
        Scale = new(1, 0.4f);
        Base = new(this, Mains.DoughFlat1, 0, 0, Wide, order: 1) { Looks = [Mains.DoughFlat2, Mains.DoughFlat3, Mains.PizzaBase], HasShadow = false };
        Sauce = new(this, Mains.PizzaSauce, width: Wide, order: 2) { IsVisible = false };
        Cheese = new(this, Mains.PizzaCheese, 0, 0, Wide, order: 5) { Looks = [Mains.PizzaCheeseMelted], IsVisible = false, HasShadow = false };
        Heaps = [Heap(-100, 90), Heap(100, 105), Heap(-105, -95), Heap(105, -90)];
        Cuts = [Cut(turn: 0), Cut(turn: 90)];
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

    /// <summary>Shows where there is room for toppings: nine round the edge, four in the middle.</summary>
    public void ShowSpots()
    {
        for (var i = 0; i < 13; i++)
        {
            var (angle, reach) = i < 9 ? (i * 2 * MathF.PI / 9, 0.265f * Wide) : ((i - 8.5f) * MathF.PI / 2, 0.11f * Wide);
            var spot = new Image(this, Pictures.Spot, reach * MathF.Sin(angle), reach * MathF.Cos(angle), 116, order: 6) { Scale = Vector2.Zero, LetsPressesThrough = true };
            spot.ScaleTo(1, 0.3f, delay: 0.03f * i, ease: Ease.Back);
            spots.Add(spot);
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
}
