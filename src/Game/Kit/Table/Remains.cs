namespace Pipkin.Kit;

/// <summary>What is left of something that is eaten, looked up at a grid of points.</summary>
/// <param name="grain">From one point to the next: what is thinner is no mouthful.</param>
sealed class Remains(Thing food, float grain)
{
    const int Shred = 6, Scrap = 45;                 // points
    const float Steep = 0.35f;                       // of its width: what is higher than that above its foot stands on nothing
    static readonly (int X, int Y)[] around = [.. from x in Enumerable.Range(-1, 3) from y in Enumerable.Range(-1, 3) select (x, y)];
    Vector2 low;
    int wide, high;
    int[] ground = [];                               // the lowest point of each column before the first bite, but for what juts out
    bool[] left = [], whole = [];                    // now, and before the first bite

    /// <summary>Looks again after a bite.</summary>
    public void Look()
    {
        if (ground.Length == 0) Measure();
        for (var i = 0; i < left.Length; i++) left[i] = food.Covers(food.ToScene(PlaceOf(i)));
    }

    public void Forget() => ground = [];

    /// <summary>The nearest place where something is left, in the food's own space.</summary>
    public Vector2? Nearest(Vector2 finger) => Left.Select(PlaceOf).Cast<Vector2?>().DefaultIfEmpty().MinBy(place => Vector2.Distance(place ?? default, finger));

    /// <summary>The uppermost place above or below the finger, or as near to that as something is left.</summary>
    public Vector2? Uppermost(Vector2 finger) => Nearest(finger) is not { } near ? null
        : PlaceOf(Left.Where(i => MathF.Abs(PlaceOf(i).X - near.X) < grain / 2).Max());

    IEnumerable<int> Left => Enumerable.Range(0, left.Length).Where(i => left[i]);

    /// <summary>Each piece that has nothing under it any more, the scraps that nobody would leave, and the shreds round a bite: the places where they are.</summary>
    public IEnumerable<Vector2[]> Loose(Vector2 bite, float reach)
    {
        int[] thin = [.. Left.Where(i => !IsSolid(i) && Vector2.Distance(PlaceOf(i), bite) < reach)];
        foreach (var i in thin) left[i] = false;
        if (thin.Length > 0) yield return [.. thin.Select(PlaceOf)];
        var seen = new bool[left.Length];
        foreach (var first in Left)
        {
            if (seen[first]) continue;
            var piece = Piece(first, seen);
            if (piece.Count < Shred || piece.Count < Scrap && piece.Exists(IsBitten) || !piece.Exists(i => i / wide <= ground[i % wide])) yield return [.. piece.Select(PlaceOf)];
        }
    }

    bool IsBitten(int i) => Around(i).Any(other => whole[other] && !left[other]);

    List<int> Piece(int first, bool[] seen)
    {
        List<int> piece = [first];
        seen[first] = true;
        for (var next = 0; next < piece.Count; next++)
            foreach (var other in Around(piece[next]))
            {
                if (seen[other] || !left[other]) continue;
                seen[other] = true;
                piece.Add(other);
            }
        return piece;
    }

    /// <summary>Where nothing is left round a bite, row by row: the grid may have missed some specks there.</summary>
    public IEnumerable<(Vector2 From, Vector2 To)> Gaps(Vector2 bite, float reach)
    {
        for (var row = 0; row < high; row++)
            for (var x = 0; x < wide; x++)
            {
                var from = x;
                while (x < wide && IsEmpty(row * wide + x) && Vector2.Distance(PlaceOf(row * wide + x), bite) < reach) x++;
                if (x > from) yield return (PlaceOf(row * wide + from), PlaceOf(row * wide + x - 1));
            }
    }

    bool IsEmpty(int i) => !Array.Exists(around, step => IsLeft(i, step.X, step.Y));

    // It belongs to a square of nine points that are all there.
    bool IsSolid(int i) => Array.Exists(around, middle => Array.TrueForAll(around, step => IsLeft(i, middle.X + step.X, middle.Y + step.Y)));
    bool IsLeft(int i, int x, int y) => i % wide + x >= 0 && i % wide + x < wide && i + x + y * wide >= 0 && i + x + y * wide < left.Length && left[i + x + y * wide];

    IEnumerable<int> Around(int i)
    {
        if (i % wide > 0) yield return i - 1;
        if (i % wide < wide - 1) yield return i + 1;
        if (i >= wide) yield return i - wide;
        if (i < left.Length - wide) yield return i + wide;
    }

    void Measure()
    {
        (low, var top) = food.Outline();
        low -= new Vector2(grain);                   // nothing of it lies outside
        (wide, high) = ((int)((top.X - low.X) / grain) + 2, (int)((top.Y - low.Y) / grain) + 2);
        left = new bool[wide * high];
        whole = [.. Enumerable.Range(0, left.Length).Select(i => food.Covers(food.ToScene(PlaceOf(i))))];
        ground = new int[wide];
        for (var x = 0; x < wide; x++)
            while (ground[x] < high - 1 && !whole[ground[x] * wide + x]) ground[x]++;
        var highest = ground.Min() + Steep * wide;
        for (var x = 0; x < wide; x++) ground[x] = ground[x] <= highest ? ground[x] + 1 : -1;
    }

    Vector2 PlaceOf(int i) => low + grain * new Vector2(i % wide, i / wide);
}
