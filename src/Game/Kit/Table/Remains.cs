namespace Pipkin.Kit;

/// <summary>What is left of something that is eaten, looked up at a grid of points.</summary>
/// <param name="grain">From one point to the next: what is thinner is no mouthful.</param>
sealed class Remains(Thing food, float grain)
{
    const int Thin = 3, Tip = 5, Narrow = 8, Scrap = 60;       // points: nobody leaves a rest that is narrower or smaller, but the tip between two bites stays
    const int Tooth = 6;                             // points from one tooth to the next
    const float Last = 0.1f;                         // of all of it: that goes with one bite
    const float Strip = 0.17f;                       // of its height
    const int Step = 6;                              // points: what begins so much higher than what is beside it stands on nothing
    Vector2 low;
    int wide, high;
    int[] ground = [];                               // the lowest point of each column before the first bite, but for what juts out
    bool[] left = [], whole = [], eaten = [];        // now, before the first bite, and what bites have taken: the food may also sway

    /// <summary>Looks again: something may have been taken off it.</summary>
    public void Look()
    {
        if (!eaten.Contains(true)) Measure();        // it may sway until somebody bites
        for (var i = 0; i < left.Length; i++) left[i] = whole[i] && !eaten[i] && food.Covers(food.ToScene(PlaceOf(i)));
    }

    public void Forget() => eaten = [];

    /// <summary>How much of it is left, from 0 to 1.</summary>
    public float Part => Left.Count() / (float)Math.Max(1, whole.Count(static there => there));

    /// <summary>The nearest place where something is left, in the food's own space.</summary>
    public Vector2? Nearest(Vector2 finger) => Left.Select(PlaceOf).Cast<Vector2?>().DefaultIfEmpty().MinBy(place => Vector2.Distance(place ?? default, finger));

    /// <summary>
    /// Where the next bite goes, so that it sinks evenly: to the highest part of what is left, at most half of the food away from the finger. It goes on
    /// from where somebody has begun, so that nothing is left standing between two bites.
    /// </summary>
    /// <param name="size">From the middle of a bite to its edge: what isn't much wider is bitten in its middle.</param>
    public Vector2? Uppermost(Vector2 finger, float size)
    {
        if (Nearest(finger) is not { } near) return null;
        var reach = wide * grain / 2;
        int[] places = [.. Left.Where(i => MathF.Abs(PlaceOf(i).X - near.X) < reach)];
        // They run from the lowest to the highest, and nobody bites into the tip between two bites.
        var row = places.LastOrDefault(i => i % wide >= Narrow && left.AsSpan(i - Narrow + 1, Narrow).IndexOf(false) < 0, places[^1]) / wide;
        var top = PlaceOf(places.Where(i => i / wide == row).MinBy(i => MathF.Abs(PlaceOf(i).X - near.X)));
        var (from, to) = Reach(top, 1.5f * grain);
        if (to - from < 2 * size) return top with { X = (from + to) / 2 };
        var (isLeft, isRight) = (IsBitten(row, Column(from) - 1), IsBitten(row, Column(to) + 1));
        return top with { X = (isLeft == isRight ? near.X < (from + to) / 2 : isLeft) ? from + size : to - size };
    }

    /// <summary>How far the food goes to the left and to the right of a place without a gap.</summary>
    /// <param name="near">What is so much higher or lower counts too.</param>
    public (float Left, float Right) Reach(Vector2 at, float near)
    {
        var columns = Left.Where(i => MathF.Abs(PlaceOf(i).Y - at.Y) < near).Select(i => i % wide).ToHashSet();
        var middle = Column(at.X);
        var (from, to) = (middle, middle);
        while (columns.Contains(from - 1)) from--;
        while (columns.Contains(to + 1)) to++;
        return (low.X + from * grain, low.X + to * grain);
    }

    int Column(float x) => (int)MathF.Round((x - low.X) / grain);

    IEnumerable<int> Left => Enumerable.Range(0, left.Length).Where(i => left[i]);

    /// <summary>Takes a bite out of it, and what nobody would leave: towers that are higher than wide, scraps, what has nothing under it any more, and the last of all.</summary>
    /// <returns>All places where there is nothing any more, nor beside them, or null if nothing at all is left; where teeth have torn off what went along;
    /// and the middle of the bite.</returns>
    /// <param name="isHeld">It is bitten anywhere, and what is above holds together.</param>
    public (Vector2[]? Gone, Vector2[] Torn, Vector2 Middle) Take(Func<Vector2, bool> isBitten, bool isHeld)
    {
        int[] bitten = [.. Left.Where(i => isBitten(PlaceOf(i)))];
        var middle = bitten.Aggregate(Vector2.Zero, (sum, i) => sum + PlaceOf(i) / bitten.Length);
        foreach (var i in bitten) Eat(i);
        var torn = new SortedDictionary<int, int>();                 // the lowest of each column
        for (int[] rests = [.. Rests(isHeld)]; rests.Length > 0; rests = [.. Rests(isHeld)])
            foreach (var i in rests)
            {
                Eat(i);
                torn[i % wide] = Math.Min(i, torn.GetValueOrDefault(i % wide, i));
            }
        Vector2[] gone = [.. Enumerable.Range(0, left.Length).Where(i => IsNearBite(i) && !left[i] && !Around(i).Any(other => left[other])).Select(PlaceOf)];
        var teeth = torn.Values.Where((i, n) => n % Tooth == Tooth / 2 && i >= wide && left[i - wide]).Select(PlaceOf);
        return (Part < Last ? null : gone, [.. teeth], middle);
    }

    // What was never bitten keeps its outline.
    bool IsNearBite(int i) => IsEaten(i) || Around(i).Any(other => IsEaten(other) || Around(other).Any(IsEaten));
    bool IsEaten(int i) => eaten[i];
    void Eat(int i) => (left[i], eaten[i]) = (false, true);

    IEnumerable<int> Rests(bool isHeld) => [.. Towers(isHeld), .. Loose(), .. Slivers()];

    /// <summary>What is too thin below a bite.</summary>
    IEnumerable<int> Slivers()
    {
        for (var x = 0; x < wide; x++)
            for (var row = 0; row < high; row++)
            {
                var from = row;
                while (row < high && left[row * wide + x]) row++;
                if (row > from && row - from < Thin && IsBitten(row, x))
                    for (var i = from; i < row; i++) yield return i * wide + x;
            }
    }

    /// <summary>Rows beside a bite that carry more than they can.</summary>
    IEnumerable<int> Towers(bool isHeld)
    {
        var above = new int[wide];                   // how high it stands on each point of the row above
        for (var row = high - 1; row >= 0; row--)
        {
            var next = new int[wide];
            for (var x = 0; x < wide; x++)
            {
                var from = x;
                while (x < wide && left[row * wide + x]) x++;
                if (x == from) continue;
                var tall = above[from..x].Max() + 1;
                Array.Fill(next, tall, from, x - from);
                var bites = (IsBitten(row, from - 1) ? 1 : 0) + (IsBitten(row, x) ? 1 : 0);
                if (x - from < Math.Max(Narrow, isHeld ? 0 : tall) && (bites == 1 || bites == 2 && tall > Tip))
                    for (var i = from; i < x; i++) yield return row * wide + i;
            }
            above = next;
        }
    }

    bool IsBitten(int row, int x) => x >= 0 && x < wide && row < high && IsEaten(row * wide + x);

    IEnumerable<int> Loose()
    {
        var seen = new bool[left.Length];
        foreach (var first in Left)
        {
            if (seen[first]) continue;
            var piece = Piece(first, seen);
            var isBitten = piece.Exists(i => Around(i).Any(IsEaten));
            if (isBitten && (piece.Count < Scrap || IsFlat(piece)) || !piece.Exists(i => i / wide <= ground[i % wide] + 1))
                foreach (var i in piece) yield return i;
        }
    }

    // Of something high nobody leaves a strip on the plate.
    bool IsFlat(List<int> piece) => piece.CountBy(i => i % wide).Max(static column => column.Value) < Strip * high;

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
        low -= new Vector2(grain / 2);               // none of them lies just on its edge, where it would come and go as the food moves
        (wide, high) = ((int)((top.X - low.X) / grain) + 2, (int)((top.Y - low.Y) / grain) + 2);
        (left, eaten) = (new bool[wide * high], new bool[wide * high]);
        whole = [.. Enumerable.Range(0, left.Length).Select(i => food.Covers(food.ToScene(PlaceOf(i))))];
        ground = [.. Enumerable.Range(0, wide).Select(x => Enumerable.Range(0, high).FirstOrDefault(row => whole[row * wide + x], -1))];
        var lowest = Array.IndexOf(ground, ground.Where(static row => row >= 0).DefaultIfEmpty(-1).Min());
        FindFeet(lowest, 1);
        FindFeet(lowest, -1);
    }

    /// <summary>What juts out, as the hook of a cane does, doesn't stand on the ground.</summary>
    void FindFeet(int lowest, int way)
    {
        var (last, foot) = (ground[lowest], ground[lowest]);
        for (var x = lowest; x >= 0 && x < wide; x += way)
            if (ground[x] < 0) last = high;          // beside a gap something else stands
            else if (ground[x] - last > Step || last < high && ground[x] - foot > high / 6) ground[x] = -1;
            else (foot, last) = (last == high ? ground[x] : Math.Min(foot, ground[x]), ground[x]);
    }

    Vector2 PlaceOf(int i) => low + grain * new Vector2(i % wide, i / wide);
}
