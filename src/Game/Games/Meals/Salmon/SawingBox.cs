namespace Pipkin.Games.Meals.Salmon;

/// <summary>A conjurer's box on wheels. Whoever lies in it looks out at one end and waves at the other, and both go on when it is sawn through.</summary>
sealed class SawingBox : Thing
{
    const float Wide = 188, Gap = 44, High = 110;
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
        saw = new(this, Pictures.Saw, order: 5) { Position = Above(0) };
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

    // The tail comes off first.
    Vector2 Above(int cut) => new(parts[^(cut + 1)].Rest.X - Wide / 2, 240);

    /// <summary>Ritsch, ratsch! It tickles, and each time more.</summary>
    public async Task Saw()
    {
        const float stroke = 0.07f;
        var cut = sawn++;
        var place = Above(cut);
        saw.Position = place;
        Play(Effects.SawCut, speed: 0.9f + 0.1f * cut);
        for (var i = 0; i < 2; i++)
        {
            await saw.MoveTo(place - new Vector2(0, 190), stroke);
            await saw.MoveTo(place - new Vector2(0, 90), stroke);
        }
        Play(Effects.Giggle, speed: 1 + 0.12f * cut);
        head.Squash(0.1f + 0.06f * cut, 0.5f);
        foreach (var (i, part) in parts.Index()) part.MoveTo(part.Rest + new Vector2(i < parts.Length - sawn ? -Gap / 2 : Gap / 2, 0), 0.25f, ease: Ease.Back);
        LookOut(parts[^sawn]);
        if (sawn < parts.Length - 1)
        {
            saw.MoveTo(Above(sawn), 0.2f);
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

    /// <summary>Where has it got its tail? Oh, there!</summary>
    async Task Muddle()
    {
        saw.FadeTo(0, 0.2f);
        var (first, last) = (parts[0].Rest, parts[^1].Rest);
        Play(Effects.Whee);
        parts[^1].JumpTo(first, High, 0.4f);
        await parts[0].JumpTo(last, 2 * High, 0.4f);
        Play(Effects.Boing);
    }

    /// <summary>Ta-da! The boxes are empty, and somebody without a middle is off before anybody changes his mind.</summary>
    public async Task Open()
    {
        const float seconds = 0.9f;
        Play(Effects.StarBurst);
        foreach (var one in slices) one.IsVisible = false;           // they lie on the plate now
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
