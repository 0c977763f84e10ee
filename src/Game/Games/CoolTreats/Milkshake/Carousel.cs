using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// At night the record is a roundabout, and the shake its spindle. Everybody rides round it, small behind and large before it. A touch whirls them, and first all
/// that sits on the glass is flung into their mouths, then lumps of the shake, which is too thick to be sucked.
/// </summary>
sealed class Carousel : Tasting
{
    const int Lumps = 6;
    const float Calm = 0.2f, Wild = 6;               // radians a second
    static readonly SKColor night = new(0xFFB4A0F0);
    /// <summary>How far from the spindle they ride, and how large they are behind and before it.</summary>
    static readonly Vector2 round = new(690, 285), size = new(0.5f, 0.98f);
    readonly MilkshakeGame game;
    readonly Image record;
    readonly Thing[] tubs;
    readonly float full;                             // somebody has tasted it
    float way = 0.35f, pace = Calm;
    int spat, eaten;

    public Carousel(MilkshakeGame game, Character[] riders)
    {
        (this.game, full) = (game, game.Glass.Inside.Scale.Y);
        Ride = new Turning(game, Go) { IsFixed = true };
        record = new(new Thing(Ride, order: -9) { Scale = new(1, 0.43f) }, Pictures.Turntable, width: 1900) { IsFixed = true };
        tubs = [.. riders.Select(TakeOn)];
        game.Darken(night);
        Go(0);
    }

    /// <summary>Round and round with all that is on it.</summary>
    public Thing Ride { get; }
    public override bool IsOver => eaten == Lumps;

    public override async Task Give(Character friend, Vector2? near)
    {
        Whirl();
        await After(0.3f);
        Image[] finery = [game.Slice, game.Cherry, game.Cream];
        if (finery[0].Parent == game.Glass)
        {
            await Task.WhenAll(finery.Zip(game.Riders, static (piece, rider) => rider.Taste(piece)));
            return;
        }
        if (spat == Lumps) return;
        spat++;
        await Spit(friend, size: spat == Lumps ? 230 : 130);         // and the rest all at once
        friend.Thank();
        eaten++;
    }

    /// <summary>The record scratches, and off they go with a shout.</summary>
    public void Whirl()
    {
        pace = Wild;
        game.Play(Effects.Squeak);
        game.PlayOn();
        foreach (var tub in tubs) tub.Wobble(7, 0.7f);
    }

    Thing TakeOn(Character rider)
    {
        const float low = -262, wide = 440;
        var tub = new Thing(Ride);
        rider.PutOn(tub, 0, -low);
        (rider.IsVisible, rider.Scale, rider.Turn) = (true, Vector2.One, 0);
        _ = new Image(tub, Interface.Shadow, 0, -80, 1.1f * wide, order: -2) { LetsPressesThrough = true };
        _ = new Image(rider, Pictures.TubBack, 0, low, wide, order: -3) { LetsPressesThrough = true };
        _ = new Raft(rider, Pictures.TubFront, low, wide);
        return tub;
    }

    void Go(float seconds)
    {
        pace = float.Lerp(pace, Calm, Ease.Follow(2.2f * seconds));
        way += pace * seconds;
        record.Turn = float.RadiansToDegrees(way);
        for (var i = 0; i < tubs.Length; i++)
        {
            var place = MathF.Tau * i / tubs.Length + MathF.PI / 4 + way - 0.24f * MathF.Sin(4 * way);      // they linger where the spindle hides nobody
            var (sin, cos) = MathF.SinCos(place);
            tubs[i].Position = round * new Vector2((1 - 0.2f * sin) * cos, sin);      // what is farther away is nearer to the middle
            tubs[i].Scale = new(float.Lerp(size.Y, size.X, (1 + sin) / 2));
            tubs[i].Order = (int)(-5 * sin);
        }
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
        game.Glass.SinkTo(full * (1 - spat / (float)Lumps), seconds: 0.4f);
        await lump.ScaleTo(1, 0.2f, ease: Ease.In);
        game.Play(Effects.Thwip);
        await friend.Swallow(lump, height: 160, seconds: 0.35f);
        await friend.Munch();
    }

    sealed class Turning(Game game, Action<float> go) : Thing(game, 0, -150)
    {
        protected override void Advance(float seconds) => go(seconds);
    }
}
