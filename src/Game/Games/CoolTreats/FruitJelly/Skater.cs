namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The penguin on his skates: round and round whatever stands in the middle. While somebody leaves the door open he stops, and is cross.</summary>
sealed class Skater : Image
{
    const float Laps = 2.1f, Whirl = 17, Stamp = 11, Narrowest = 0.8f;
    readonly Vector2 middle, reach;
    readonly Func<bool> isWarm;
    Vector2 finger;
    float angle, speed = Laps, still;

    /// <summary>He goes wherever the finger leads him.</summary>
    public bool IsLed { get; init; }

    /// <param name="middle">Where that stands...</param>
    /// <param name="reach">... and how far round it he skates.</param>
    public Skater(Thing ice, Vector2 middle, Vector2 reach, float width, Func<bool> isWarm) : base(ice, Pictures.Skater, middle.X, middle.Y, width) =>
        (this.middle, this.reach, this.isWarm, WhenTouched) = (middle, reach, isWarm, () => Play(Effects.Whistle));

    protected override void Advance(float seconds)
    {
        var isCross = isWarm();
        if (isCross && Picture == Pictures.Skater) Play(Effects.NoseTrumpet, speed: 1.5f);
        Picture = isCross ? Pictures.SkaterCross : Pictures.Skater;
        speed = float.Lerp(speed, isCross ? 0 : Laps, Ease.Follow(5 * seconds));
        if (!IsLed || !Follows(seconds)) angle += speed * seconds;
        if (isCross) Scold(seconds);
        else Skate();
    }

    // A finger that is still only keeps him going.
    bool Follows(float seconds)
    {
        var place = Scene.Loop.Pointer.Place;
        still = place == finger ? still + seconds : 0;
        finger = place;
        if (still > 0.3f || !Scene.Loop.Pointer.IsDown) return false;
        var way = (Parent!.ToLocal(place) - middle) / reach;
        angle += MathF.IEEERemainder(MathF.Atan2(way.Y, way.X) - angle, MathF.Tau) * Ease.Follow(10 * seconds);
        return true;
    }

    // Who touches his ice sees him turn on the spot.
    void Skate()
    {
        var (sin, cos) = MathF.SinCos(angle);
        var size = 1 - 0.14f * sin;
        var turn = Scene.Loop.Pointer.IsDown ? MathF.Cos(Whirl * Scene.Clock.Now) : Math.Clamp(3 * sin, -1, 1);
        Order = sin < 0 ? 2 : 0;
        Turn = 7 * cos;
        Scale = new(size * MathF.CopySign(MathF.Max(Narrowest, MathF.Abs(turn)), turn), size);
        Position = middle + new Vector2(reach.X * cos, reach.Y * sin + size * Height / 2);
    }

    void Scold(float seconds)
    {
        (Order, Turn, Scale) = (2, 0, Vector2.One);
        var stamp = 9 * MathF.Abs(MathF.Sin(Stamp * Scene.Clock.Now));
        Position = Vector2.Lerp(Position, middle + new Vector2(-reach.X, -reach.Y + Height / 2 + stamp), Ease.Follow(12 * seconds));
    }
}
