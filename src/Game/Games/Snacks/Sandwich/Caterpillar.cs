namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>It lies on the bread in a ring, and grows by all that the child finds for it, until it has its own tail before its mouth.</summary>
sealed class Caterpillar : Image
{
    const float Small = 0.6f, Round = 16.5f;        // of what it has found; parts all round
    const int Own = 2;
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
