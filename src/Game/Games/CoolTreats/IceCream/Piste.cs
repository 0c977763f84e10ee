using SkiaSharp;
namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// With a flag the child draws a track in the snow, as winding as it likes, and what stands at its beginning sledges along all of it into the tub.
/// </summary>
sealed class Piste : Thing
{
    const float Step = 26, Fast = 2600;
    static readonly Vector2 start = new(-640, -385);
    static readonly SKPaint brush = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    /// <summary>Two runners: what is between them is snow again.</summary>
    static readonly (SKColor Colour, float Width)[] strokes = [(Palette.Sky.Shade, 66), (Palette.Sky.Light, 56), (Palette.Sky.Shade, 40), (Palette.White.Base, 32)];
    readonly IceCreamGame game;
    readonly Vessel tub;
    readonly int marmots;
    readonly Image sledge;
    readonly SKPathBuilder pen = new();
    readonly List<Vector2> line = [];
    Item? flag;
    bool isDrawn;

    /// <param name="marmots">So many of them ride along.</param>
    public Piste(Panel panel, IceCreamGame game, Vessel tub, Ingredient kind, int marmots) : base(panel, order: 0)
    {
        (this.game, this.tub, this.marmots, LetsPressesThrough) = (game, tub, marmots, true);
        Rider = Portion.Standing(panel, kind, tub, start.X, start.Y + 35, order: 3);
        sledge = new(Rider, Pictures.SledgeFront, 0, 12 - Rider.Height / 2, 1.5f * Rider.Width, order: 2) { LetsPressesThrough = true };
    }

    public Portion Rider { get; }

    /// <summary>The child draws, and off it goes: nobody waits until it is there.</summary>
    public async Task<Task> Drawn()
    {
        flag = new(Parent!, Sweets.FlagRed, start.X + 230, start.Y + 105, 160, order: 4) { IsVisible = false };
        Alongside(flag.PopUp());
        await Any(flag.DroppedOn(tub), Any(OneOf<Thing>([Rider, flag]).Pressed(), Rider.DroppedOn(tub)).TakesBack()).Saying(Rider.Kind.Name).ShownAtOnce(marmots == 0);
        flag.Remove();
        flag = null;
        if (line.Count < 8) Loop();
        return Ride();
    }

    async Task Ride()
    {
        Image[] along = [.. Enumerable.Range(0, marmots).Select(i => new Image(Rider, Pictures.Marmot, -100 - 75 * i, 50 - Rider.Height / 2, 105, order: 1))];
        Play(Effects.Whee, speed: 0.9f + 0.15f * marmots);
        Alongside(Dust());
        await Rider.MoveAlong([.. line.Select(place => place + new Vector2(0, Rider.Height / 2 + 20))], Math.Clamp(line.Count * Step / Fast, 0.45f, 1), ease: Ease.In);
        foreach (var passenger in along.Append(sledge)) Alongside(passenger.HopOff());
        Alongside(FadeTo(0, 0.3f).AndGone());
        await Rider.Somersault(height: 200, seconds: 0.4f);
    }

    async Task Dust()
    {
        for (var i = 0; i < 8; i++)
        {
            game.Dust(Rider.ToScene(0, -Rider.Extent.Y));
            await After(0.07f);
        }
    }

    /// <summary>Who draws nothing sees how it is done: with two loops.</summary>
    void Loop()
    {
        const int steps = 48;
        var end = tub.Position - new Vector2(0.9f * tub.Extent.X, 130);
        Begin();
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(2 * MathF.Tau * i / steps);
            Add(Vector2.Lerp(start, end, i / (float)steps) + new Vector2(105 * sin, 95 - 95 * cos));
        }
    }

    void Begin()
    {
        pen.Detach().Dispose();
        line.Clear();
        Add(start);
    }

    void Add(Vector2 place)
    {
        if (line.Count == 0) pen.MoveTo(place.X, -place.Y);
        else pen.LineTo(place.X, -place.Y);
        line.Add(place);
    }

    protected override void Advance(float seconds)
    {
        var (before, pointer) = (isDrawn, Scene.Loop.Pointer);
        isDrawn = flag is not null && pointer.Held == flag;
        if (!isDrawn) return;
        if (!before) Begin();
        var place = flag!.Position - new Vector2(0.8f * flag.Extent.X, flag.Extent.Y);
        if (Vector2.Distance(line[^1], place) > Step) Add(place);
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        using var path = pen.Snapshot();
        painter.Enter(world);
        foreach (var (colour, width) in strokes)
        {
            (brush.Color, brush.StrokeWidth) = (colour.WithAlpha((byte)(255 * opacity)), width);
            painter.Canvas.DrawPath(path, brush);
        }
    }
}
