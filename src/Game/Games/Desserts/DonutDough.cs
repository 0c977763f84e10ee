namespace Pipkin.Games.Desserts;

/// <summary>Dough is rolled flat on a board, and the child chooses the shape of the three donuts that are cut from it.</summary>
abstract class DonutDough : Panel
{
    /// <summary>How high something round is that lies on the table, if it is one wide.</summary>
    public const float Flat = 0.62f;
    readonly Tool pin;
    readonly DonutShape[] shapes;

    /// <param name="dough">Its colour.</param>
    /// <param name="rolled">How far the pin has to go until it is flat.</param>
    /// <param name="more">Shapes that only this game has.</param>
    /// <param name="ball">What it looks like before, if not like a lump.</param>
    /// <param name="craft">What flattens it, if not a pin.</param>
    /// <param name="look">On what so many shapes are offered, if not on a board.</param>
    protected DonutDough(Game game, Palette dough, float rolled = 2000, DonutShape[]? more = null, Func<int, TrayLook>? look = null, Picture? ball = null,
        Craft? craft = null) : base(game)
    {
        shapes = [.. more ?? [], .. DonutShape.Of(dough)];
        Board = new(this, Vessels.CuttingBoard, 0, -268, 900);
        Dough = new(Board, ball ?? Of(Mains.DoughBall), 0, ball is null ? 40 : -15, 420)
            { Looks = [Of(Mains.DoughFlat1), Of(Mains.DoughFlat2), Of(Mains.DoughFlat3)], Scale = new(1, 0.6f) };
        pin = new(this, (craft ?? Craft.Rolling) with { Distance = rolled }, 0, -385);
        Shapes = new(this, [.. shapes.Select(static shape => shape.Raw)], look?.Invoke(shapes.Length) ?? TrayLook.Board(this, shapes.Length, size: 170)) { Goal = Board };
        Cut = [.. new[] { -198, 0, 198 }.Select(x => new Image(Board, Sweets.DonutRingRaw, x, 36, 196, order: 2) { Scale = new(1, Flat), IsVisible = false })];
        ComeLater(Board, pin);

        Picture Of(Drawing raw) => raw.Recoloured(Palette.Cream, dough);
    }

    protected Item Board { get; }
    protected Food Dough { get; }
    protected Tray Shapes { get; }
    /// <summary>Where the donuts lie once they are cut.</summary>
    protected Image[] Cut { get; }

    protected DonutShape ShapeOf(TrayChoice choice) => shapes[choice.Index];

    /// <param name="choose">Shows the shape that was chosen.</param>
    protected async Task<Trying> Roll(Func<TrayChoice, Task> choose)
    {
        Stand(pipkin: -300);
        await Flatten(pin);
        Dough.ScaleTo(new Vector2(1.76f, 0.69f), ease: Ease.Back);
        Dough.MoveTo(0, 40);
        pin.Leave();
        Cheer(Board);
        return await Shapes.TryOn(choose);
    }

    /// <summary>While the guest looks on.</summary>
    protected virtual async Task Flatten(Tool pin)
    {
        Alongside(Game.Guest.Enter());
        await Enter(Board, pin);
        await pin.WorkOn(Dough);
    }
}
