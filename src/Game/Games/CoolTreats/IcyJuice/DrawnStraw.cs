namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>It grows out of the glass behind a finger, with as many loops as that likes. Juice runs through all of them, and at last the straw is slurped up, too.</summary>
sealed class DrawnStraw : Thing
{
    const float Large = 2, Step = 5, Fine = 9;       // Fine: so far the finger goes from one corner to the next
    const float Longest = 1.1f, Slowest = 170, Gurgle = 30;      // in seconds, and in steps
    readonly List<Vector2> line = [];                // from the drink to a mouth, in steps of the same length
    readonly Tube straw = new(), juice = new();
    readonly Character[] friends;
    Vector2 corner;
    float head, tail, heard;
    bool isFull, isEaten;

    /// <param name="friends">They can't take their eyes off what runs through it.</param>
    public DrawnStraw(Vessel glass, Palette colour, Character[] friends) : base(glass)
    {
        (this.friends, juice.Colour) = (friends, colour.Base);
        (Scale, LetsPressesThrough) = (new Vector2(Large) / glass.ScaleInScene, true);
    }

    /// <summary>How far the finger has led it.</summary>
    public float Length { get; private set; }
    public Vector2 End => ToScene(line[^1]);

    public void GrowTo(Vector2 finger)
    {
        var place = ToLocal(finger);
        if (line.Count == 0) LeaveGlass(place);
        else if (Vector2.Distance(corner, place) is var way && way > Fine)
        {
            Tube.Bend(line, Step, line[^1], corner, corner, (corner + place) / 2);
            Length += Large * way;
        }
        else return;
        corner = place;
    }

    /// <summary>Over its rim, and to where the finger is.</summary>
    void LeaveGlass(Vector2 to)
    {
        const float deep = 32, high = 55, arch = 45;
        var glass = (Vessel)Parent!;
        var drink = ToLocal(glass.Level) - new Vector2(0, deep);
        var side = new Vector2(to.X < drink.X ? -arch : arch, 0);
        var top = new Vector2(drink.X, ToLocal(glass.ToScene(0, glass.Extent.Y)).Y + high) + side;
        Tube.Bend(line, Step, drink, drink + new Vector2(0, high), top - side, top);
        Tube.Bend(line, Step, top, top + side, to - side, to);
    }

    /// <summary>It reaches this mouth, wherever it has ended, and the juice takes all that way.</summary>
    public async Task Feed(Character friend)
    {
        const float ahead = 45;
        var (end, mouth) = (line[^1], ToLocal(friend.Mouth));
        var before = line[Math.Max(0, line.Count - 6)];
        Tube.Bend(line, Step, end, end + ahead * Vector2.Normalize(end - before), mouth + new Vector2(end.X < mouth.X ? -ahead : ahead, -ahead), mouth);
        Play(Effects.Thwip);
        isFull = true;
        await Until(() => head >= line.Count - 1);
        Play(Effects.Slurp);
        isEaten = true;
        await Until(() => tail >= line.Count - 1);
        Remove();
    }

    protected override void Advance(float seconds)
    {
        if (!isFull) return;
        var last = line.Count - 1;
        var step = MathF.Max(Slowest, last / Longest) * seconds;
        head = MathF.Min(last, head + step);
        if (isEaten) tail = MathF.Min(last, tail + 2 * step);
        var place = ToScene(line[(int)(isEaten ? tail : head)]);
        foreach (var friend in friends) friend.Glance(place, 0.2f);
        if (head - heard < Gurgle) return;
        heard = head;
        Play(Effects.Bubble, 0.6f, speed: 0.7f + 0.9f * head / last);
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        straw.Draw(painter.Canvas, line, (int)tail, line.Count - 1, isFull: false);
        if (isFull) juice.Draw(painter.Canvas, line, (int)tail, (int)head, isFull: true);
    }
}
