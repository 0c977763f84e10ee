namespace Pipkin.Games.PizzaPasta;

/// <summary>The pizza as the child makes it. It lies flat on its tin.</summary>
sealed class PizzaPie : Thing
{
    public const float Wide = 780, Topping = 160;
    // They are small: three lie together.
    static readonly Picture olives = new Collage(Vegetables.OliveBlackRing.Name, new(400, 370),
        (Vegetables.OliveBlackRing, -95, 65, 200), (Vegetables.OliveBlackRing, 98, 45, 200), (Vegetables.OliveBlackRing, -8, -82, 200));
    readonly List<Image> spots;                      // free for toppings

    public PizzaPie(Thing tin) : base(tin, 0, 14, order: 1)
    {
        Scale = new(1, 0.4f);
        Base = new(this, Mains.DoughFlat1, 0, 0, Wide, order: 1) { Looks = [Mains.DoughFlat2, Mains.DoughFlat3, Mains.PizzaBase], HasShadow = false };
        Sauce = new(this, Mains.PizzaSauce, width: Wide, order: 2) { IsVisible = false };
        Cheese = new(this, Mains.PizzaCheese, 0, 0, Wide, order: 5) { Looks = [Mains.PizzaCheeseMelted], Opacity = 0, HasShadow = false };
        Cuts = [Cut(turn: 0), Cut(turn: 90)];
        spots = [.. Enumerable.Range(0, 13).Select(Spot)];
    }

    // Lying flat, the one across would be thinner.
    Image Cut(float turn) => new(this, Pizza.Pictures.Cut, width: Wide, order: 40)
    {
        Turn = turn, Scale = new(turn == 0 ? 0.7f : 1.75f, 1), IsVisible = false, LetsPressesThrough = true,
    };

    // Nine round the edge, and four in the middle.
    Image Spot(int i)
    {
        var (angle, reach) = i < 9 ? (i * 2 * MathF.PI / 9, 0.255f * Wide) : ((i - 8.7f) * MathF.PI / 2, 0.1f * Wide);
        return new(this, Pizza.Pictures.Spot, reach * MathF.Sin(angle), reach * MathF.Cos(angle), 116, order: 6) { IsVisible = false, LetsPressesThrough = true };
    }

    public Food Base { get; }
    public Image Sauce { get; }
    public Food Cheese { get; }
    /// <summary>From the back to the front, and across.</summary>
    public Image[] Cuts { get; }

    /// <summary>What of this slice lies on a pizza.</summary>
    public static Picture Piece(Picture slice) => slice == Vegetables.OliveBlackRing ? olives : slice;

    /// <summary>So much of this cheese has fallen, from 0 to 1: it grows from the middle.</summary>
    public static void Strew(Image cheese, float part) => (cheese.Opacity, cheese.Scale) = (MathF.Min(1, 4 * part), new(0.3f + 0.7f * part));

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

    /// <summary>The free spot nearest to this place in the scene: from now on it is taken. On a full pizza there is always room for one more.</summary>
    public Vector2 Take(Vector2 place)
    {
        var random = Scene.Loop.Random;
        if (!HasRoom) return Vector2.Transform(new(0, 0.3f * Wide * random.NextSingle()), Matrix3x2.CreateRotation(MathF.Tau * random.NextSingle()));
        var spot = spots.MinBy(spot => Vector2.Distance(spot.Place, place))!;
        spots.Remove(spot);
        spot.FadeTo(0, 0.4f);
        return spot.Position;
    }

    /// <summary>A slice falls from this place in the scene, to where there is room near the goal.</summary>
    public Task Catch(Picture slice, Vector2 from) => Lay(slice, from, Take(from));

    /// <summary>It lies just there.</summary>
    public async Task Lay(Picture slice, Vector2 from, Vector2 place)
    {
        var picture = Piece(slice);
        var piece = new Image(this, picture, width: picture.WidthIn(Topping), order: 10) { Position = ToLocal(from), IsOnTop = true };
        Roll(piece);
        await piece.JumpTo(place, 200, 0.45f);
        piece.IsOnTop = false;
        Play(Effects.DropSoft);
    }

    /// <summary>No two toppings lie alike.</summary>
    public static Motion Roll(Thing topping) => topping.TurnTo(100 * topping.Scene.Loop.Random.NextSingle() - 50, 0.4f);

    /// <summary>The child brings the wheel for each of two cuts.</summary>
    public async Task IsCutWith(CutterWheel wheel)
    {
        await wheel.Enter();
        foreach (var cut in Cuts) await wheel.Cuts(Parent!, cut);
        wheel.Leave();
    }

    /// <summary>In its place lie its four pieces, each with sides of its own.</summary>
    public Quarter[] FallApart()
    {
        foreach (var cut in Cuts) cut.IsVisible = false;
        var quarters = Quarter.Of(Parent!, this, Wide, filling: Palette.Red);
        IsVisible = false;
        return quarters;
    }
}
