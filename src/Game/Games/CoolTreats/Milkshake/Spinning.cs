using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// At night the whole counter is a record with the glass on it, and everybody sits on that. A touch spins it, stools and all. The first time all that
/// sits on the glass is flung into their mouths. Then whoever the straw points at gets a lump of the shake, which is too thick to be sucked.
/// </summary>
sealed class Spinning : Tasting
{
    const int Lumps = 4;
    static readonly SKColor night = new(0xFF8C7AD6);
    readonly MilkshakeGame game;
    readonly Character[] friends;
    readonly Image record;
    readonly Vector2 home;                           // of the straw
    readonly float full;                             // somebody has tasted it
    Task spin = Task.CompletedTask;
    float angle;
    int spat, eaten;

    public Spinning(MilkshakeGame game, Character[] friends)
    {
        (this.game, this.friends, home, full) = (game, friends, game.Straw.Position, game.Glass.Inside.Scale.Y);
        record = new(new Thing(game, 0, -355, Layers.Friends - 1) { Scale = new(1, 0.2f) }, Pictures.Turntable, width: 1700) { LetsPressesThrough = true };
        foreach (var friend in friends) _ = new Raft(friend, Pictures.Stool, -283, 400);
        game.Darken(night);
    }

    public override bool IsOver => eaten == Lumps;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (spin.IsCompleted) spin = Spin(friend);
        await spin;
        Image[] finery = [game.Slice, game.Cherry, game.Cream];
        if (finery[0].Parent == game.Glass)
        {
            await Task.WhenAll(finery.Select((piece, i) => friends[i % friends.Length].Taste(piece)));
            return;
        }
        if (spat == Lumps) return;
        spat++;
        await Spit(friend, size: spat == Lumps ? 230 : 130);         // and the rest all at once
        friend.Thank();
        eaten++;
    }

    /// <summary>Round it goes, straw and all, and stops before somebody. That makes everybody dizzy.</summary>
    async Task Spin(Character friend)
    {
        const float seconds = 0.7f;
        var (from, begun) = (angle, game.Clock.Now);
        var to = 4 * MathF.PI + (friend.Place.X < 0 ? MathF.PI : 0);
        game.Play(Effects.Squeak);
        game.PlayOn();
        foreach (var other in friends) other.Wobble(12, seconds);
        Vector2[] seats = [.. friends.Select(static other => other.Position)];
        var size = friend.Scale.X;
        await Until(() =>
        {
            var part = MathF.Min(1, (game.Clock.Now - begun) / seconds);
            angle = float.Lerp(from, to, Ease.Out(part));
            record.Turn = float.RadiansToDegrees(angle);
            Face(MathF.Cos(angle));
            foreach (var (i, other) in friends.Index()) Ride(other, seats[i], size, 4 * MathF.PI * Ease.Out(part));
            return part == 1;
        });
        angle -= 4 * MathF.PI;
    }

    /// <summary>Behind the glass, before it, and home.</summary>
    static void Ride(Character friend, Vector2 seat, float size, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var near = -sin * MathF.Sign(seat.X);
        friend.Position = new(seat.X * cos, seat.Y - 70 * near);
        friend.Scale = new(size * (1 + 0.14f * near));
        friend.Order = near > 0.1f ? Layers.Controls - 3 : Layers.Friends;
    }

    /// <summary>Seen from the side, it gets narrow and wide again.</summary>
    void Face(float side)
    {
        var straw = game.Straw;
        (straw.Position, straw.Scale, straw.Turn) = (home * new Vector2(side, 1), new(side, 1), -12 * side);
    }

    async Task Spit(Character friend, float size)
    {
        var straw = game.Straw;
        Face(friend.Place.X < 0 ? -1 : 1);
        var lump = new Image(game, game.Fruit.Lump, width: size, order: Layers.Controls - 2) { Scale = new(0.1f), LetsPressesThrough = true };
        lump.Position = straw.ToScene(0.85f * straw.Extent);
        game.Play(Effects.Squeak, speed: 0.6f);
        game.Glass.Squash(0.12f, 0.5f);
        game.Glass.SinkTo(full * (1 - spat / (float)Lumps), seconds: 0.4f);
        await lump.ScaleTo(1, 0.25f, ease: Ease.In);
        game.Play(Effects.Thwip);
        await friend.Swallow(lump, height: 160, seconds: 0.35f);
        await friend.Munch();
    }
}
