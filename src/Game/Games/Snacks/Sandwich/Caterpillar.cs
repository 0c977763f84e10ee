namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>
/// It creeps round the bread, and grows by all that the child finds for it, until it has its own tail before its mouth. Meanwhile it burps, gets boots, and a crown, for it is the
/// longest in the world.
/// </summary>
sealed class Caterpillar : Image
{
    const float Small = 0.55f, Round = 16.5f, Step = Round / 14;         // of what it has found; parts all round, and how far it creeps each time
    const int Own = 2, Burps = 3, Shod = 6, Crowned = 11;        // slices that it has found by then
    static readonly Vector2 ring = new(222, 196);
    readonly List<Image> body = [];
    readonly Dictionary<Image, Image> boots = [];    // of each part
    Vector2 middle;
    float way, goal;                                 // parts that it has crept on
    bool isAtHome = true;                            // on the leaf, or after something else than food

    public Caterpillar(Panel leaf, float x, float y) : base(leaf, Pictures.CaterpillarHead, x, y, 225, order: 60)
    {
        for (var part = 1; part <= Own; part++) body.Add(new(leaf, Pictures.CaterpillarPart, x - 78 * part, y - 25, 135, order: 60 - part) { LetsPressesThrough = true });
    }

    /// <summary>All that comes behind its head.</summary>
    public IEnumerable<Image> Body => body;

    // From its head, which was at the front edge of the bread at first, all round.
    Vector2 Lying(float part)
    {
        var (sin, cos) = MathF.SinCos((part - goal) * MathF.Tau / Round);
        return middle - ring * new Vector2(sin, cos);
    }

    public async Task LieOn(Vector2 bread)
    {
        middle = bread;
        Play(Effects.Whee, speed: 1.3f);
        foreach (var (i, part) in body.Index()) part.JumpTo(Lying(i + 1), 90, 0.4f);
        await JumpTo(Lying(0), 130, 0.4f);
        isAtHome = false;
    }

    /// <summary>One more part. It creeps on by one and is fatter, and a wave runs all along it: the longer it is, the higher.</summary>
    public async Task Find(Image slice)
    {
        slice.LetsPressesThrough = true;
        slice.Order = 59 - body.Count;
        body.Add(slice);
        var found = body.Count - Own;
        goal += Step;
        foreach (var part in body.Skip(Own)) part.ScaleTo(Small + 0.014f * found, 0.35f);
        await slice.JumpTo(Lying(body.Count), 150, 0.35f);
        await InARow(body.ToArray().Reverse(), 0.02f, part => part.Hop(12 + 3 * body.Count, 0.3f));
        Squash(0.15f, 0.3f);
        ScaleTo(1 + 0.02f * found, 0.3f);            // its cheeks get round
        if (found == Burps) Burp();
        else if (found == Shod) foreach (var part in body) PutBootOn(part);
        else if (found > Shod) PutBootOn(slice);
        if (found == Crowned) Alongside(new Image(this, Pictures.OnionDaisy, 0, 92, 150, order: 1) { LetsPressesThrough = true }.PopUp());
    }

    void Burp()
    {
        Play(Effects.Burp, speed: 1.4f);
        Squash(0.4f, 0.5f);
        foreach (var part in body) part.Hop(60, 0.4f);
    }

    void PutBootOn(Image part)
    {
        const float size = 82;
        if (boots.ContainsKey(part)) return;
        Alongside((boots[part] = new(part, Pictures.Boot, width: size / part.FullScale.X, order: 1) { LetsPressesThrough = true }).PopUp());
    }

    /// <summary>What is that before its mouth? Round and round it runs after it. It tastes good. Ouch!</summary>
    public async Task BiteItself()
    {
        Play(Effects.Whee, speed: 1.3f);
        goal += Round;
        await After(0.5f);
        isAtHome = true;
        Play(Effects.BiteCrunchy);
        foreach (var part in body) part.Hop(90, 0.4f);
        await JumpTo(Lying(0), 170, 0.4f);
        Play(Effects.Squeak);
    }

    /// <summary>All of it lies elsewhere now.</summary>
    public void LetGo() => body.Clear();

    protected override void Advance(float seconds)
    {
        const float boot = 62;                       // from the middle of a part, on its outer side
        if (isAtHome) return;
        way = float.Lerp(way, goal, Ease.Follow(9 * seconds));
        Position = Lying(goal - way);
        foreach (var (i, part) in body.Index())
        {
            if (!part.IsJumping) part.Position = Lying(i + 1 + goal - way);
            if (!boots.TryGetValue(part, out var shoe)) continue;
            shoe.Position = (boot * Vector2.Normalize(part.Position - middle) - new Vector2(0, 18)) / part.Scale.X;
        }
    }
}
