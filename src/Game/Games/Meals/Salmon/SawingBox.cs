namespace Pipkin.Games.Meals.Salmon;

/// <summary>A conjurer's box on wheels. Whoever lies in it looks out at one end and waves at the other, and both go on when it is sawn through, wherever they are.</summary>
sealed class SawingBox : Thing
{
    const float Wide = 188, Gap = 44, High = 110;
    static readonly Vector2 mirror = new(-1, 1);
    readonly Thing[] parts;
    readonly Thing head, tail;
    readonly Image saw;
    readonly Picture slice;
    readonly List<Image> slices = [];                // those that look out
    int sawn;

    public SawingBox(Panel table, Picture head, Picture tail, Picture slice, int parts) : base(table, 0, -85, order: 2)
    {
        this.slice = slice;
        this.parts = [.. Enumerable.Range(0, parts).Select(i => new Thing(this, (i - (parts - 1) / 2f) * Wide))];
        foreach (var part in this.parts) _ = new Image(part, Pictures.BoxPart, 0, -25, Wide);
        (this.head, this.tail) = (End(this.parts[0], head, -1), End(this.parts[^1], tail, 1));
        this.tail.Scale = new(head == tail ? -1 : 1, 1);             // a crab has the same at both ends
        saw = new(this, Pictures.Saw, order: 5) { Position = Above(this.parts[^1]) };
        (IsLoose, Scale) = (true, new(1.1f));
    }

    static Thing End(Thing part, Picture look, int side)
    {
        var end = new Thing(part, 0.4f * side * Wide, 20, order: -1);
        _ = new Image(end, look, 0, 0, 230) { Position = new(look == Pictures.CrabClaw ? -115 : 105 * side, 0) };
        return end;
    }

    /// <summary>A finger may run along them.</summary>
    public IReadOnlyList<Thing> Parts => parts;

    static Vector2 Above(Thing part) => new(part.Rest.X - Wide / 2, 240);

    /// <summary>Ritsch, ratsch! It tickles, and each time more.</summary>
    /// <param name="off">What is sawn off and goes aboard, until the last is. Else the tail comes off first, and all stay in their row.</param>
    public async Task Saw(Thing? off = null)
    {
        const float stroke = 0.07f;
        var cut = sawn++;
        var part = off ?? parts[^sawn];
        var place = Above(part);
        saw.Position = place;
        Play(Effects.SawCut, speed: 0.9f + 0.1f * cut);
        for (var i = 0; i < 2; i++)
        {
            await saw.MoveTo(place - new Vector2(0, 190), stroke);
            await saw.MoveTo(place - new Vector2(0, 90), stroke);
        }
        Play(Effects.Giggle, speed: 1 + 0.12f * cut);
        head.Squash(0.1f + 0.06f * cut, 0.5f);
        LookOut(part);
        if (off is null) foreach (var (i, one) in parts.Index()) one.MoveTo(one.Rest + new Vector2(i < parts.Length - sawn ? -Gap / 2 : Gap / 2, 0), 0.25f, ease: Ease.Back);
        if (sawn < parts.Length - 1)
        {
            if (off is null) saw.MoveTo(Above(parts[^(sawn + 1)]), 0.2f);
            else Alongside(Embark(off, seat: cut));
            return;
        }
        LookOut(parts[0]);
        await Muddle();
    }

    /// <summary>What is sawn off opens, and a slice jumps up in it, each higher than the one before.</summary>
    void LookOut(Thing part)
    {
        var one = new Image(part, slice, 0, 0, 125, order: -1) { LetsPressesThrough = true };
        slices.Add(one);
        Play(Effects.Pop, speed: 0.9f + 0.1f * slices.Count);
        one.MoveTo(0, 92 + 16 * slices.Count, 0.3f, ease: Ease.Back);
    }

    /// <summary>Into the boat behind, one beside the other, and whatever is in it enjoys the trip.</summary>
    async Task Embark(Thing part, int seat)
    {
        Play(Effects.Whee, speed: 1 + 0.15f * seat);
        part.ScaleTo(0.55f, 0.4f);
        part.JumpTo(ToLocal(new(330 - 230 * seat, 190)), 180, 0.4f);         // the last cut may call it back meanwhile
        await After(0.4f);
        Play(Effects.KnockOnce, speed: 1 + 0.15f * seat);
    }

    /// <summary>All aboard come back. Where has it got its tail? Oh, there!</summary>
    async Task Muddle()
    {
        const float seconds = 0.4f;
        saw.FadeTo(0, 0.2f);
        Play(Effects.Whee);
        foreach (var (i, part) in parts.Index())
        {
            var place = i == 0 ? parts.Length - 1 : i == parts.Length - 1 ? 0 : i;
            part.ScaleTo(1, seconds);
            part.JumpTo(new((place - (parts.Length - 1) / 2f) * (Wide + Gap), 0), i == 0 ? 2 * High : High, seconds);
        }
        TurnRound();
        await After(seconds);
        Play(Effects.Boing);
    }

    /// <summary>Head and tail look out of their boxes on the other side.</summary>
    void TurnRound()
    {
        foreach (var end in (Thing[])[head, tail])
        {
            var look = end.Children[0];
            (look.Position, look.Scale, end.Position) = (look.Position * mirror, look.Scale * mirror, end.Position * mirror);
        }
    }

    /// <summary>Ta-da! The boxes are empty, and somebody without a middle is off before anybody changes his mind.</summary>
    public async Task Open()
    {
        const float seconds = 0.9f;
        Play(Effects.StarBurst);
        foreach (var one in slices) one.IsVisible = false;           // they lie on the plate now
        TurnRound();
        foreach (var (i, part) in parts.Index()) Alongside(part.JumpTo(part.Position + new Vector2(400 * (i - (parts.Length - 1) / 2f), 900), 0, 0.6f, turn: 300).AndGone());
        var fish = new Thing(Parent!, -200, -60, order: 9) { LetsPressesThrough = true };
        foreach (var end in new[] { head, tail })
        {
            end.PutOn(fish, 0, 0);
            (end.Scale, end.Turn) = (0.8f * new Vector2(end.Scale.X < 0 ? -1 : 1, 1), 0);
        }
        Play(Effects.Whee, speed: 1.3f);
        await fish.JumpTo(new(-1250, -100), 420, seconds, turn: 360).AndGone();
        Play(Effects.Splash);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        tail.Turn = 17 * MathF.Sin(8 * now);
        head.Turn = 4 * MathF.Sin(3 * now);
    }
}
