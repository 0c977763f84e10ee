namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>It stands beside the sink, clear of the tap, and its gondolas hang upright, however it is turned. One potato rides once round and jumps into the water.</summary>
sealed class FerrisWheel : Image
{
    const float Wide = 480, Rim = Wide * 262 / 600, Aside = 465, Pace = 430;       // of the sink; degrees a second
    static readonly Palette[] colours = [Palette.Sky, Palette.Butter, Palette.Teal, Palette.Plum, Palette.Leaf, Palette.Coral];
    readonly Sink sink;
    readonly Image[] gondolas;
    readonly Noise noise;
    Food? rider;
    float goal;                                      // how far the child has turned it, from 0 to 1

    public FerrisWheel(Thing parent, Sink sink) : base(parent, Pictures.FerrisWheel, sink.Position.X + Aside, sink.Position.Y + 67 + Rim, Wide, order: -5)
    {
        this.sink = sink;
        noise = new(this, Loops.Stir);
        _ = new Image(parent, Pictures.FerrisStand, Position.X, sink.Position.Y + 130, 360, order: -6) { LetsPressesThrough = true };
        gondolas = [.. colours.Select(colour => new Image(this, Pictures.Gondola.Recoloured(Palette.Coral, colour), width: 165) { LetsPressesThrough = true })];
        Advance(0);
    }

    /// <summary>The child turns it once round, and what rides in it gets its last look in the water.</summary>
    public async Task Rides(Food potato, bool isKnown)
    {
        var water = potato.Position;
        potato.PutOn(sink);                          // unlike what floats, it doesn't rock
        Turn = 0;
        potato.ScaleTo(0.65f, 0.4f);
        await potato.JumpTo(Seat(0), 150, 0.4f);
        (rider, goal) = (potato, 0);
        await OneOf<Thing>([this, potato, sink]).HeldFor(1.2f, filling: part => goal = part, doing: isHeld => noise.IsOn = isHeld, round: new(Rim))
            .Saying(Voices.TurnIt).Quietly(isKnown);
        await Until(() => rider is null);
        potato.ScaleTo(1, 0.4f);
        await potato.JumpTo(water + new Vector2(0, 42), 150, 0.4f);
        (potato.Part, sink.Dirt) = (1, 1);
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
        (Turn, potato.Position, potato.Part) = (360 * part, Seat(part), part / 2);       // the water does the rest
        if (part == 1) rider = null;
    }

    /// <summary>Where the potato sits in its gondola, after this part of a turn.</summary>
    Vector2 Seat(float part)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * part);
        return sink.ToLocal(Place + new Vector2(Rim * sin, 42 - Rim * cos));
    }
}
