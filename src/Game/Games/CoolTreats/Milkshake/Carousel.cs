using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// At night the record is a roundabout, and the shake its spindle. Everybody rides round it in a giant's roller skate. A finger turns it to and fro, and first all that sits
/// on the glass is flung into their mouths, then lumps of the shake, which is too thick to be sucked.
/// </summary>
sealed class Carousel : Leading
{
    const int Lumps = 6;
    const float Wild = 2.7f, Seat = 262, Groove = 0.13f, Bite = 1.1f;        // so far it turns, in radians, until it scratches, and until somebody gets a bite
    static readonly SKColor night = new(0xFFB4A0F0);
    readonly MilkshakeGame game;
    readonly float full;                             // somebody has tasted it
    int spat, eaten, fed;
    float scratched, turned;
    Turning grip;

    public Carousel(MilkshakeGame game, Character[] riders)
    {
        (this.game, full) = (game, game.Glass.Inside.Scale.Y);
        Ride = new(game, -112) { Drift = 0.2f };
        foreach (var rider in riders) Ride.TakeOn(rider, Pictures.SkateFront, Seat, Pictures.SkateBack);
        game.Darken(night);
    }

    /// <summary>Round and round with all that is on it.</summary>
    public Roundabout Ride { get; }
    public override bool IsOver => eaten == Lumps;

    protected override Vector2[] Way => [new(-640, -260), new(-420, -390), new(0, -440), new(420, -390), new(640, -260)];
    protected override Character Next(Game game) => this.game.Riders[fed++ % this.game.Riders.Length];
    protected override void Rest() => grip = default;

    /// <summary>It goes round with the finger, this way or that, and scratches as a record does.</summary>
    protected override bool Lead(Vector2 finger)
    {
        var step = float.DegreesToRadians(grip.Of(Ride.Record, isHeld: true, finger)!.Value);
        Ride.Spin(step);
        (scratched, turned) = (scratched + MathF.Abs(step), turned + MathF.Abs(step));
        if (scratched > Groove)
        {
            scratched = 0;
            game.Play(Effects.Squeak, 0.5f, speed: step > 0 ? 1.5f : 0.9f);
        }
        if (turned < Bite) return false;
        turned = 0;
        game.PlayOn();
        return true;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (!IsLed) Whirl();
        await After(0.3f);
        Image[] finery = [game.Slice, game.Cherry, game.Cream];
        if (finery[0].Parent == game.Glass)
        {
            await Task.WhenAll(finery.Zip(game.Riders, static (piece, rider) => rider.Taste(piece)));
            return;
        }
        if (spat == Lumps) return;
        spat++;
        game.Folds.FadeTo(0, 0.3f);                  // they would hang in the air
        await Spit(friend, size: spat == Lumps ? 230 : 130);         // and the rest all at once
        friend.Thank();
        eaten++;
    }

    /// <summary>The record scratches, and off they go with a shout.</summary>
    public void Whirl()
    {
        Ride.Whirl(Wild);
        game.Play(Effects.Squeak);
        game.PlayOn();
        Ride.Rock();
    }

    async Task Spit(Character friend, float size)
    {
        var straw = game.Straw;
        var side = friend.Place.X < 0 ? -1 : 1;
        (straw.Position, straw.Scale, straw.Turn) = (new(side * MathF.Abs(straw.Position.X), straw.Position.Y), new(side, 1), -12 * side);
        var lump = new Image(game, game.Fruit.Lump, width: size, order: Layers.Controls - 2) { Scale = new(0.1f), LetsPressesThrough = true };
        lump.Position = straw.ToScene(0.85f * straw.Extent);
        game.Play(Effects.Squeak, speed: 0.6f);
        game.Glass.Squash(0.12f, 0.5f);
        game.Glass.SinkTo(full * MathF.Sqrt(1 - spat / (float)Lumps), seconds: 0.4f);
        await lump.ScaleTo(1, 0.2f, ease: Ease.In);
        game.Play(Effects.Thwip);
        await friend.Swallow(lump, height: 160, seconds: 0.35f);
        await friend.Munch();
    }
}
