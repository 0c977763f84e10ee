using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>From somebody's mouth over the rim into a glass, however far away that is.</summary>
sealed class LongStraw : Thing
{
    const float Step = 6, Pace = 3200, Deep = 20;    // below the drink's surface
    const int Grid = 12;                             // points that tell what colour a picture has
    readonly List<Vector2> line = [];                // from the mouth to the drink, in steps of the same length
    readonly Tube straw = new(), juice = new();
    readonly Vessel glass;
    readonly Character friend;
    float aim, end, drunk;                           // parts of its length

    public LongStraw(Vessel glass, Character friend) : base(glass, order: StrawIn(glass)?.Order ?? 0)
    {
        Own = StrawIn(glass);
        (this.glass, this.friend, Scale, LetsPressesThrough, juice.Colour) = (glass, friend, Vector2.One / glass.ScaleInScene, true, ColourOf(glass));
        if (Own is not null) straw.Wall = Pixels(Own.Picture).MaxBy(Vividness);
    }

    /// <summary>The one that the glass has itself.</summary>
    public Image? Own { get; }

    /// <summary>It grows until it is in the drink, and what is drunk runs through it.</summary>
    public async Task Reach()
    {
        Lay();
        Play(Effects.Thwip);
        aim = 1;
        await Until(() => end == aim);
        Play(Effects.Slurp);
        await Until(() => drunk == aim);
    }

    public async Task DrawBack()
    {
        aim = 0;
        await Until(() => end == 0);
        Remove();
    }

    // Whatever lies on top is what it looks like in the straw.
    static SKColor ColourOf(Vessel glass)
    {
        var drink = glass.Inside.All().OfType<Image>().Where(static part => part is { IsShown: true, Opacity: > 0 }).MaxBy(static part => part.Width)!.Picture;
        var pixels = Pixels(drink);                  // few, if it is flat
        return pixels.OrderBy(static pixel => pixel.Red + pixel.Green + pixel.Blue).ElementAtOrDefault(pixels.Length / 2);
    }

    /// <summary>The child has chosen one: everybody drinks through such a straw.</summary>
    static Image? StrawIn(Vessel glass) =>
        glass.All().OfType<Image>().FirstOrDefault(static part => part.IsVisible && part.Picture.Name.Split('/', '-').Contains("straw"));

    static SKColor[] Pixels(Picture picture) => [.. picture.Sample(Grid).Where(static pixel => pixel.Alpha > 250)];
    static int Vividness(SKColor colour) => Math.Max(colour.Red, Math.Max(colour.Green, colour.Blue)) - Math.Min(colour.Red, Math.Min(colour.Green, colour.Blue));

    /// <summary>It stays in the mouth, and below the surface of the drink, wherever both are by now.</summary>
    void Lay()
    {
        line.Clear();
        var (mouth, drink) = (ToLocal(friend.Mouth), ToLocal(glass.Level) - new Vector2(0, Deep));
        var rim = ToLocal(glass.ToScene(0, glass.Extent.Y)).Y;
        if (rim < mouth.Y && MathF.Abs(drink.X - mouth.X) < 1.5f * friend.Extent.X)        // right below: not round the nose
        {
            Tube.Bend(line, Step, mouth, new(drink.X, mouth.Y - 30), new(drink.X, rim), drink);
            return;
        }
        var top = MathF.Max(mouth.Y, rim) + 130;
        var aside = 130 * friend.ScaleInScene.X * MathF.Sign(drink.X - mouth.X);         // round an eye, however large it is
        Tube.Bend(line, Step, mouth, mouth + new Vector2(aside, -30), new(mouth.X + aside, top), new(float.Lerp(mouth.X, drink.X, 0.6f), top));
        Tube.Bend(line, Step, line[^1], new(drink.X, top), drink + new Vector2(0, 260), drink);
    }

    protected override void Advance(float seconds)
    {
        Lay();
        var way = Pace / Step * seconds / line.Count;
        if (aim == 1 && end == 1) drunk = MathF.Min(1, drunk + way);
        end = end < aim ? MathF.Min(aim, end + way) : MathF.Max(aim, end - way);
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        var last = line.Count - 1;
        straw.Draw(painter.Canvas, line, 0, (int)(end * last), isFull: false);
        if (aim == 1) juice.Draw(painter.Canvas, line, (int)((1 - drunk) * last), (int)(end * last), isFull: true);
    }
}
