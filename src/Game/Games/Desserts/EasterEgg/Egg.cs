using SkiaSharp;
namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>It giggles and wriggles under the brush, and leans away where it tickles most.</summary>
sealed class Egg : Thing
{
    const float Wide = 400, Round = 90, Ticklish = 18;
    static readonly (float X, float Y)[] pattern = [(44, 190), (-126, -34), (126, -34), (0, -90)];       // the left of its top shines
    readonly Dictionary<Image, SKColor> paint = [];
    readonly Thing foot;                             // the middle of its round end, about which it leans in the cup
    readonly Image pupils;
    readonly Mask skin;                              // what is stuck on ends where the shell ends
    readonly Layer face;
    float tickled, lean, next;
    int stickers;

    public Egg(Thing plate, float x, float y) : base(plate, x, y, order: 3)
    {
        var cup = new Vessel(this, new(Vessels.EggCupBack, Vessels.EggCupFront), 0, -215, 330);
        foot = new(this, 0, -Round);
        Shell = new(foot, 0, Round);
        Parts = [.. new[] { Pictures.EggPart1, Pictures.EggPart2, Pictures.EggPart3 }.Select(part => new Image(Shell, part, width: Wide))];
        var shape = new Collage("shell", Pictures.EggPart1, Pictures.EggPart2, Pictures.EggPart3);
        var painted = new Mask(Shell, shape, width: Wide, order: 1);
        Pattern = [.. pattern.Select(place => new Image(painted, Pictures.Dot, place.X, place.Y, 122) { IsVisible = false })];
        _ = new Image(Shell, Pictures.EggOutline, width: Wide, order: 2) { LetsPressesThrough = true };
        face = new(Shell, 0, 65, 250, order: 3) { LetsPressesThrough = true };
        pupils = new(Shell, Pictures.Pupils, 0, 65, 250, order: 4) { IsVisible = false, LetsPressesThrough = true };
        skin = new(Shell, shape, width: Wide, order: 5);
        foot.PutOn(cup.Inside);
    }

    public Thing Shell { get; }
    public Image[] Parts { get; }
    public Image[] Pattern { get; }
    public override Vector2 Extent => new(Wide / 2, 0.64f * Wide);

    /// <summary>From now on it looks at the finger, and laughs out loud.</summary>
    public async Task Wear(Picture look)
    {
        face.Wear(look);
        pupils.IsVisible = true;
        await Laugh();
    }

    /// <summary>Whoever has a face feels what is stuck on. Every third sticker tickles so much that it turns a somersault in its cup.</summary>
    public void Notice(Bit sticker)
    {
        sticker.PutOn(skin);
        if (!pupils.IsVisible) return;
        Alongside(Laugh());
        if (++stickers % 3 > 0) return;
        Play(Effects.Boing);
        Shell.Hop(260, 0.7f);
        Shell.TurnTo(120 * stickers, 0.7f);
    }

    public async Task Laugh()
    {
        for (var i = 0; i < 3; i++)
        {
            Play(Effects.Giggle, speed: 1.1f + 0.1f * i);
            await Shell.Squash(0.12f, 0.3f);
        }
    }

    /// <summary>The wet tip of a brush is here: what is nearest takes its colour.</summary>
    /// <param name="done">From 0 to 1: by then the paint has run over as many parts, wherever the child rubs.</param>
    public void Brush(Image[] parts, Vector2 tip, SKColor colour, float done)
    {
        Dye(parts);
        Image[] bare = [.. parts.Where(part => !paint.ContainsKey(part))];
        if (parts.Length - bare.Length < done * parts.Length) Dye(bare);
        var way = Shell.ToLocal(tip) / new Vector2(Wide / 2);
        (tickled, lean) = (0.25f, way.X > 0 ? Ticklish : -Ticklish);
        lean *= 1.3f - MathF.Min(1, MathF.Abs(way.Y));       // its belly is the worst

        void Dye(Image[] some)
        {
            if (Nearest(some, tip) is { } part && paint.GetValueOrDefault(part) != colour) part.TintTo(paint[part] = colour, 0.35f);
        }
    }

    static Image? Nearest(Image[] parts, Vector2 tip)
    {
        for (var margin = Pointer.Finger / 2; margin <= Wide; margin *= 2)
            if (Array.Find(parts, part => part.Covers(tip, margin)) is { } part) return part;
        return null;
    }

    protected override void Advance(float seconds)
    {
        tickled -= seconds;
        var now = Scene.Clock.Now;
        var goal = tickled > 0 ? lean + 4 * MathF.Sin(now * 25) : 0;
        foot.Turn = float.Lerp(foot.Turn, goal, 1 - MathF.Exp(-9 * seconds));
        if (pupils.IsVisible)
        {
            var way = Shell.ToLocal(Scene.Loop.Pointer.Place);
            pupils.Position = Vector2.Lerp(pupils.Position, new Vector2(0, 65) + way / MathF.Max(way.Length(), 250) * 14, 1 - MathF.Exp(-10 * seconds));
        }
        if (tickled <= 0 || now < next) return;
        next = now + 0.45f;
        Play(MathF.Abs(lean) > 14 ? Effects.Squeak : Effects.Giggle, speed: 1.2f);
    }
}
