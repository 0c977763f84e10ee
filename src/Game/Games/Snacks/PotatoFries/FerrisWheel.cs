namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>It stands behind the sink, and its gondolas hang upright, however it is turned. One potato rides up into the air and down into the water.</summary>
sealed class FerrisWheel : Image
{
    const float Wide = 500, Rim = Wide * 262 / 600, Aside = 172, Pace = 430;       // of the tap; degrees a second
    static readonly Palette[] colours = [Palette.Sky, Palette.Butter, Palette.Teal, Palette.Plum, Palette.Leaf, Palette.Coral];
    readonly Sink sink;
    readonly Image[] gondolas;
    readonly Noise noise;
    Food? rider;
    Vector2 water;
    float goal;                                      // how far the child has turned it, from 0 to 1

    public FerrisWheel(Sink sink) : base(sink, Pictures.FerrisWheel, Aside, 67 + Rim, Wide, order: -5)
    {
        this.sink = sink;
        noise = new(this, Loops.Stir);
        _ = new Image(sink, Pictures.FerrisStand, Aside, 130, 360, order: -6) { LetsPressesThrough = true };
        gondolas = [.. colours.Select(colour => new Image(this, Pictures.Gondola.Recoloured(Palette.Coral, colour), width: 165) { LetsPressesThrough = true })];
        Advance(0);
    }

    /// <summary>The child turns it once round, and what floats in the sink gets its last look on the way.</summary>
    public async Task Rides(Food potato, bool isKnown)
    {
        await potato.SlideTo(x: Aside, seconds: 0.2f);
        (rider, water, goal, Turn) = (potato, potato.Position, 0, 0);
        await OneOf<Thing>([this, potato, sink]).HeldFor(1.2f, filling: part => goal = part, doing: isHeld => noise.IsOn = isHeld, round: new(Rim))
            .Saying(Voices.TurnIt).Quietly(isKnown);
        await Until(() => rider is null);
        sink.Splash(20);
    }

    /// <summary>Who can't wait takes it for a ride without any potato.</summary>
    public void Spin()
    {
        Play(Effects.Whee);
        TurnTo(Turn + 361, 1.2f, ease: Ease.InOut);
    }

    protected override void Advance(float seconds)
    {
        if (rider is not null) Carry(rider, MathF.Min(goal, Turn / 360 + Pace / 360 * seconds));
        for (var i = 0; i < gondolas.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / gondolas.Length);
            (gondolas[i].Turn, gondolas[i].Position) = (-Turn, Rim * new Vector2(sin, -cos));
        }
    }

    void Carry(Food potato, float part)
    {
        var (aside, near) = MathF.SinCos(MathF.Tau * part);
        var up = (1 - near) / 2;                     // there it sits in a gondola
        (potato.Position, potato.Scale) = (water + new Vector2(Rim * aside, (2 * Rim + 42) * up), new(1 - 0.35f * up));
        (Turn, potato.Part, sink.Dirt) = (360 * part, part, part);
        if (part == 1) rider = null;
    }
}
