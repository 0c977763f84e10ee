namespace Pipkin.Kit;

/// <summary>One kind of thing on a dish, a sauce or a napkin: what comes later replaces what was there.</summary>
public sealed class Layer : Image
{
    readonly Vector2 spot;                           // where it lies best

    /// <param name="room">How wide and high it may become.</param>
    public Layer(Thing on, float x, float y, float room, int order = 1) : base(on, Interface.Shadow, x, y, room, order) =>
        (Room, spot, Spot, IsVisible) = (room, new(x, y), new(x, y), false);

    internal float Room { get; }
    internal Vector2 Spot { get; private set; }
    /// <summary>An oval on which it lies wherever the child lets it go, if it hasn't a place of its own.</summary>
    public (Vector2 Middle, Vector2 Half)? Ground { get; init; }

    /// <summary>What is replaced fades where it lies, and doesn't hop off.</summary>
    public bool Sticks { get; init; }
    /// <summary>What else becomes of what is replaced.</summary>
    public Func<Image, Task>? Sheds { get; init; }

    /// <summary>What comes next lies as near to this place of the scene as it can, or where it lies best.</summary>
    internal void LieAt(Vector2? place)
    {
        Spot = spot;
        if (place is not { } wanted || Ground is not var (middle, half)) return;
        var way = (Parent!.ToLocal(wanted) - middle) / half;
        Spot = middle + half * way / MathF.Max(1, way.Length());
    }

    /// <summary>Shows this from now on.</summary>
    public void Wear(Picture picture)
    {
        if (IsVisible && Picture != picture)
        {
            var old = new Image(Parent!, Picture, Position.X, Position.Y, Width, Order) { Turn = Turn, Scale = Scale };
            Alongside(Sheds?.Invoke(old) ?? (Sticks ? old.FadeTo(0, 0.3f).AndGone() : old.HopOff()));
        }
        Keep(picture);
        Scale = new(0.6f);
        ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    /// <summary>The dish hops, and lands on this cloth with its shadow.</summary>
    public async Task SlideUnder(Picture cloth)
    {
        Play(Effects.WhooshIn);
        Parent!.Hop(90);
        if (!IsVisible && Parent is Item dish)
        {
            var (x, y, width) = Shadow.FootOf(dish);
            dish.HasShadow = false;                  // that would lie under the cloth
            _ = new Image(this, Interface.Shadow, x - Spot.X, y - Spot.Y, width) { Scale = new(1, Shadow.Flat), LetsPressesThrough = true };
        }
        Wear(cloth);
        await After(0.45f);
        Play(Effects.DropPlate);
    }

    /// <summary>It has come to lie there already.</summary>
    internal void Keep(Picture picture)
    {
        (Picture, Width, IsVisible) = (picture, picture.WidthIn(Room), true);
        (Position, Fill, Scale) = (Spot, 1, Vector2.One);
    }
}
