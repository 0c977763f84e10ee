namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Knitted from noodles: round the sheep's neck, over the counter, and at last round Pipkin's.</summary>
sealed class Scarf : Thing
{
    const float Length = 600;
    readonly Character sheep, pipkin;
    readonly Image first, bridge, last;
    readonly Image[] needles;
    float busy;
    bool isSuckedIn;

    public Scarf(Game game) : base(game, order: Layers.Friends - 1)
    {
        (sheep, pipkin) = (game.Guest, game.Pipkin);
        bridge = new(this, Pictures.ScarfBridge, width: Length) { Fill = 0, FillFrom = FillFrom.Right };
        (first, last) = (Ring(sheep), Ring(pipkin));
        needles = [Needle(sheep.Left, -1), Needle(sheep.Right, 1)];
    }

    static Image Needle(Arm arm, int side) => new(arm, Pictures.KnittingSkewer, -48 * side, -20, 34, order: -1) { IsVisible = false };
    static Image Ring(Character neck) => new(neck, Pictures.ScarfRing, 0, -128, 250, order: 1) { Fill = 0 };

    /// <summary>One needle more, and it grows by a fifth.</summary>
    public async Task Grow(int needle)
    {
        if (needle == 1) TakeNeedles();
        busy = 1.5f;
        for (var stitch = 0; stitch < 7; stitch++) Play(Effects.Tick, speed: 0.9f + 0.06f * stitch, delay: 0.2f * stitch);
        if (needle == 1) await first.FillTo(1, 1.4f);
        else if (needle < 5)
        {
            bridge.FillTo((needle - 1) / 3f, 1.4f);       // the next needle may come before it is there
            await After(1.4f);
        }
        else
        {
            await last.FillTo(1, 1);
            pipkin.Cheer();
            pipkin.Squash(0.12f);
        }
    }

    /// <summary>Its rings slip off both necks, and its ends hang in two mouths.</summary>
    public void IsSuckedIn()
    {
        foreach (var ring in (Image[])[first, last]) ring.FadeTo(0, 0.2f);
        (isSuckedIn, Order) = (true, Layers.Controls - 2);
    }

    void TakeNeedles()
    {
        foreach (var stick in needles) stick.IsVisible = true;
        foreach (var (arm, side) in new[] { (sheep.Left, -1), (sheep.Right, 1) })
        {
            arm.IsClosed = true;
            Alongside(arm.Raise(122 * side, -130));
        }
    }

    protected override void Advance(float seconds)
    {
        busy = MathF.Max(0, busy - seconds);
        var click = busy > 0 ? 16 * MathF.Sin(Scene.Clock.Now * 22) : 0;
        (needles[0].Turn, needles[1].Turn) = (72 + click, -72 + click);
        // It hangs between the two, however far apart they stand.
        var (from, to) = isSuckedIn ? (ToLocal(pipkin.Mouth), ToLocal(sheep.Mouth)) : (ToLocal(pipkin.ToScene(70, -125)), ToLocal(sheep.ToScene(-70, -125)));
        var way = to - from;
        (bridge.Position, bridge.Turn) = ((from + to) / 2 - new Vector2(0, isSuckedIn ? 0 : 30), float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        bridge.Scale = new(MathF.Max(0.1f, way.Length() / Length), 1);
    }
}
