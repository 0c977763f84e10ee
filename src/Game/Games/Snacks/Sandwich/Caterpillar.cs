namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>It crawls wherever the finger is, and grows by all that it finds there.</summary>
sealed class Caterpillar : Image
{
    const float Short = 78, Long = 112;              // from part to part: of its own, and of what it has found
    const int Own = 2;
    readonly List<Image> body = [];
    Vector2 goal;

    public Caterpillar(Panel leaf, float x, float y) : base(leaf, Pictures.CaterpillarHead, x, y, 265, order: 40)
    {
        goal = Position;
        for (var part = 1; part <= Own; part++) body.Add(new(leaf, Pictures.CaterpillarPart, x - part * Short, y - 25, 145, order: 40 - part) { LetsPressesThrough = true });
    }

    /// <summary>It has slept until now.</summary>
    public bool IsLed { get; set; }
    /// <summary>All that comes behind its head.</summary>
    public IEnumerable<Image> Body => body;

    /// <summary>It hops for joy. The longer it is, the higher flies its tail.</summary>
    public void Find(Image slice)
    {
        slice.LetsPressesThrough = true;
        slice.Order = 39 - body.Count;
        body.Add(slice);
        Squash(0.15f, 0.3f);
        for (var part = 0; part < body.Count; part++) body[part].Hop(8 * (part + 1), 0.3f);
    }

    /// <summary>All of it lies elsewhere now.</summary>
    public void LetGo() => body.Clear();

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (body.Count == 0) return;
        var pointer = Scene.Loop.Pointer;
        if (IsLed && pointer.IsDown) goal = Vector2.Min(Parent!.ToLocal(pointer.Place), new(float.MaxValue, 60));
        if (pointer.Held != this) Position += (goal - Position) * Ease.Follow(17 * seconds);
        var (before, number) = (Position - new Vector2(0, 25), 0);
        foreach (var part in body)
        {
            var (way, gap) = (part.Position - before, number++ < Own ? Short : Long);
            if (way.Length() > gap) part.Position -= way * (1 - gap / way.Length()) * Ease.Follow(22 * seconds);
            before = part.Position;
        }
    }
}
