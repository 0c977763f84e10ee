namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Two scoops become one, and a cup is left over. On top of these cups stands who waits for the next, larger and larger.</summary>
sealed class Tower(MergeGame game, bool isFirst) : MergePuzzle(game, 0, isFirst)
{
    const int Most = 5;                              // cups
    const float Side = 300, Ground = -455, Step = 27, Wide = 125;
    readonly List<(Image Back, Image Front)> cups = [];
    float grown;                                     // of all others, times as large as usual
    bool isAway;                                     // who waits has gone to his twin, and comes back as the next
    float fright;                                    // how much more it sways since somebody landed on it

    protected override void Arrange()
    {
        Gather();
        var high = Riser.Level - 1;
        if (cups.Count < Math.Min(high, Most)) cups.Add((Cup(Vessels.EggCupBack, 100 + high), Cup(Vessels.EggCupFront, 300 - high)));
        isAway = false;
        Riser.Stand(new(Side, Ground + Step * cups.Count), 1 + 0.4f * Riser.Part);
        Riser.Order = 200;                           // its foot is in the uppermost
    }

    /// <summary>As in a photograph, the large ones stand behind the small ones, each before a gap. The fewer they are, the larger they grow.</summary>
    void Gather()
    {
        var (rows, size) = (Pieces.Count - 1) switch { > 9 => ((int[])[5, 5, 4], 1f), > 7 => ([5, 4], 1.05f), > 4 => ([4, 3], 1.2f), > 2 => ([2, 2], 1.4f), _ => ([2], 1.45f) };
        if (grown == size) return;
        grown = size;
        var all = Others.ToList();
        foreach (var (row, wide) in rows.Index())
        {
            var (left, right) = row == rows.Length - 1 && row > 0 ? (-490, row > 1 ? 230 : 10) : (-900, 480);      // at the back the friends look on
            foreach (var (place, piece) in all.Take(wide).OrderBy(static piece => piece.Lot).Index())
            {
                var x = float.Lerp(left, right, (place + 0.5f * (1 + row % 2)) / wide);
                piece.Stand(new(x > 100 && right == 480 ? x + 370 : x, Ground + 150 * row), size);          // on either side of the tower
            }
            all.RemoveRange(0, Math.Min(wide, all.Count));
        }
    }

    Image Cup(Picture part, int order) => new(this, part, Side, 0, Wide, order);

    /// <summary>Pulled out of its row and let go, a twin flies up there. Two others may meet, too, and become one.</summary>
    protected override async Task Bring()
    {
        while (true)
        {
            var twins = Others.Where(piece => piece.Level == Riser.Level).ToArray();
            var pair = Others.GroupBy(static piece => piece.Level).FirstOrDefault(same => same.Count() > 1 && same.Key != Riser.Level)?.ToArray() ?? [];
            var way = 0.4f * (Riser.Ground - (twins.FirstOrDefault() ?? Riser).Ground);
            var piece = await Any(OneOf(twins).Flung(way), OneOf([Riser]).DroppedOn(twins).TakesBack(), OneOf(pair).DroppedOn(pair))
                .Saying(Voices.FindTheTwin).Quietly(Riser.Level > 1);
            Game.Loop.Pointer.LetGo();
            piece.IsOnTop = false;
            isAway = piece == Riser;
            var goal = isAway ? twins[0] : twins.Contains(piece) ? Riser : pair.First(other => other != piece);
            if (isAway) Riser.Ground = goal.Ground;
            await piece.JumpTo(goal.Spot + new Vector2(0, 50), goal == Riser ? 220 : 60, goal == Riser ? 0.3f : 0.15f);
            if (isAway || goal == Riser)
            {
                var twin = isAway ? goal : piece;
                Pieces.Remove(twin);
                Pieces.Insert(1, twin);
                fright = 25;
                return;
            }
            await Merge(goal, piece);
        }
    }

    /// <summary>It bows to all sides, and goes cup by cup.</summary>
    protected override Task Finish()
    {
        fright = 120;
        Alongside(InARow(Enumerable.Reverse(cups).ToArray(), 0.08f, cup =>
        {
            Play(Effects.GlassRing, 0.6f);
            foreach (var part in (Image[])[cup.Back, cup.Front]) Alongside(part.HopOff());
        }));
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        fright *= MathF.Exp(-1.5f * seconds);
        var lean = (2 * cups.Count + fright) * MathF.Sin(2.5f * Scene.Clock.Now);
        for (var i = 0; i < cups.Count; i++)
        {
            var (part, (back, front)) = (MathF.Pow((i + 1f) / cups.Count, 1.5f), cups[i]);
            back.Position = front.Position = new(Side + part * lean, Ground + Step * i + back.Height / 2);
            back.Turn = front.Turn = -0.1f * part * lean;
        }
        if (Pieces.Count > 0 && !isAway) Riser.Ground = Riser.Ground with { X = Side + lean };
        base.Advance(seconds);
    }
}
