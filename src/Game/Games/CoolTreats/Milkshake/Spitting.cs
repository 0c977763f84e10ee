namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// The whole counter is slippery by now: both slide past the glass and each other, faster every time. First they snatch what sits on it. By then the shake
/// is too thick to be sucked, and the straw spits it after them, lump by lump.
/// </summary>
sealed class Spitting(MilkshakeGame game, Character[] friends) : Tasting
{
    const int Lumps = 5;
    readonly Queue<Image> finery = new([game.Slice, game.Cherry, game.Cream]);
    readonly float full = game.Glass.Inside.Scale.Y;       // somebody has tasted it
    Task slide = Task.CompletedTask;
    int slides, spat, eaten;

    public override bool IsOver => eaten == Lumps;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (slide.IsCompleted) slide = Slide();
        await slide;
        if (finery.TryDequeue(out var piece)) { await friend.Taste(piece); return; }
        if (spat == Lumps) return;
        spat++;
        await Spit(friend, size: spat == Lumps ? 190 : 90);          // and the rest all at once
        friend.Thank();
        eaten++;
    }

    /// <summary>She closes her eyes: all this is just as she meant it. He doesn't.</summary>
    async Task Slide()
    {
        const float lean = 16;
        var seconds = MathF.Max(0.3f, 0.6f - 0.06f * slides++);
        game.Play(Effects.WhooshOut);
        game.Play(slides % 2 == 0 ? Effects.Squeak : Effects.Whee);
        foreach (var friend in friends)
        {
            var wind = new Image(friend, Pictures.SpeedLines, MathF.Sign(friend.Rest.X) * 300, -20, 330, order: -1) { LetsPressesThrough = true };
            wind.Scale = new(MathF.Sign(friend.Rest.X), 1);
            Alongside(wind.FadeTo(0, seconds).AndGone());
            friend.Turn = MathF.Sign(friend.Rest.X) * -lean;
            friend.TurnTo(0, seconds + 0.2f, ease: Ease.Back);
            friend.SlideTo(-friend.Rest.X, seconds, ease: Ease.InOut);
        }
        await After(seconds);
    }

    async Task Spit(Character friend, float size)
    {
        var straw = game.Straw;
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
