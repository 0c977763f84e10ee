namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>
/// It lies on the bread in a ring, and grows by all that the child finds for it, until it has its own tail before its mouth. Meanwhile it burps, gets boots, and a crown, for it is
/// the longest in the world.
/// </summary>
sealed class Caterpillar : Image
{
    const float Small = 0.6f, Round = 16.5f;        // of what it has found; parts all round
    const int Own = 2, Burps = 3, Shod = 6, Crowned = 11;        // slices that it has found by then
    static readonly Vector2 ring = new(222, 196);
    readonly List<Image> body = [];
    Vector2 middle;

    public Caterpillar(Panel leaf, float x, float y) : base(leaf, Pictures.CaterpillarHead, x, y, 225, order: 60)
    {
        for (var part = 1; part <= Own; part++) body.Add(new(leaf, Pictures.CaterpillarPart, x - 78 * part, y - 25, 135, order: 60 - part) { LetsPressesThrough = true });
    }

    /// <summary>All that comes behind its head.</summary>
    public IEnumerable<Image> Body => body;

    // From the front edge of the bread, where its head is, all round.
    Vector2 Lying(int part)
    {
        var (sin, cos) = MathF.SinCos(part * MathF.Tau / Round);
        return middle - ring * new Vector2(sin, cos);
    }

    public async Task LieOn(Vector2 bread)
    {
        middle = bread;
        Play(Effects.Whee, speed: 1.3f);
        foreach (var (i, part) in body.Index()) part.JumpTo(Lying(i + 1), 90, 0.4f);
        await JumpTo(Lying(0), 130, 0.4f);
    }

    /// <summary>One more part. From there a wave runs all along it, and the longer it is, the higher.</summary>
    public async Task Find(Image slice)
    {
        slice.LetsPressesThrough = true;
        slice.Order = 59 - body.Count;
        body.Add(slice);
        slice.ScaleTo(Small, 0.35f);
        await slice.JumpTo(Lying(body.Count), 150, 0.35f);
        await InARow(body.ToArray().Reverse(), 0.02f, part => part.Hop(12 + 3 * body.Count, 0.3f));
        Squash(0.15f, 0.3f);
        var found = body.Count - Own;
        ScaleTo(1 + 0.025f * found, 0.3f);           // its cheeks get round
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

    /// <summary>On its outer side.</summary>
    void PutBootOn(Image part)
    {
        const float size = 82;
        var way = Vector2.Normalize(part.Rest - middle);
        var scale = part.FullScale.X;
        Alongside(new Image(part, Pictures.Boot, 62 * way.X / scale, (62 * way.Y - 18) / scale, size / scale, order: 1) { LetsPressesThrough = true }.PopUp());
    }

    /// <summary>What is that before its mouth? It tastes good. Ouch!</summary>
    public async Task BiteItself()
    {
        await MoveTo(Position + new Vector2(50, 15), 0.15f);
        Play(Effects.BiteCrunchy);
        foreach (var part in body) part.Hop(90, 0.4f);
        await JumpTo(Lying(0), 170, 0.4f);
        Play(Effects.Squeak);
    }

    /// <summary>All of it lies elsewhere now.</summary>
    public void LetGo() => body.Clear();
}
