namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>One level: all pictures of a kind must come to their log before the next kind may begin.</summary>
sealed class Pond : Panel
{
    const float Wide = 950, High = 860;
    /// <summary>What floats here takes turns, so that no two rounds running are alike.</summary>
    static readonly Picture[][] food =
    [
        [Sweets.Strawberry, Vegetables.Carrot, Pantry.CheeseWedge, Sweets.GrapesPurple, Sweets.Pineapple],
        [Sweets.Banana, Vegetables.Cucumber, Pantry.EggFried, Sweets.Orange, Sweets.Cherries],
    ];

    /// <summary>How many kinds there are, and how many of each.</summary>
    static readonly (int Kinds, int Each)[] levels = [(2, 3), (3, 3), (3, 4), (4, 3), (4, 4), (5, 4)];

    readonly Levels progress;
    readonly Character frog;
    readonly Tongue tongue;
    readonly Particles drops;
    readonly Image hintButton;
    readonly List<Row> rows;
    readonly Tile[] tiles;
    int kept;                                        // kinds on the frog's plate
    int chosen, fetched;                             // tiles: a quick child is ahead of the frog
    Task landing = Task.CompletedTask;               // of the last one
    Picture? kind;                                   // the one that is being collected

    public Pond(TileMatchGame game) : base(game)
    {
        var random = game.App.Loop.Random;
        progress = new(this, game.App, "TileLevels", levels.Length, x: -60, y: 476);
        var (kinds, each) = levels[progress.Current];
        Picture[] shown = [.. food[progress.Current % food.Length]];
        random.Shuffle(shown);
        frog = game.Guest;
        frog.PutOn(this, -745, -150);
        (frog.IsVisible, game.Pipkin.IsVisible) = (true, false);
        Serve(-745, -379);
        Dish.HasShadow = false;                      // it floats
        game.Treat = Dish;
        rows = [.. shown.Take(kinds).Select((picture, i) => new Row(this, picture, each, 700, 330 - 150 * i))];
        var places = Spread(kinds * each, out var width);
        random.Shuffle(places);
        tiles = [.. places.Select((place, i) => new Tile(this, shown[i % kinds], place, width, random))];
        hintButton = new(this, Interface.ButtonHint, 830, -430, 130);
        tongue = new(frog);
        drops = new(this, Sprays.Spatter(Interface.WaterDrop), order: 51);
    }

    IEnumerable<Tile> Afloat => tiles.Where(static tile => tile.IsAfloat);

    protected override async Task Steps()
    {
        Game.Say(Voices.LetsPlay);
        await InARow(tiles, 0.08f, static tile => tile.Bloom());
        Allow(hintButton.Pressed().TakesBack(), Point);
        while (rows.Count > 0)
        {
            await Until(() => Afloat.Any());
            var tile = await OneOf(Afloat, goodMove: Afloat.FirstOrDefault(tile => tile.Kind == kind)).Pressed().Saying(Voices.ChooseOne).Quietly();
            if (!Choose(tile)) await Until(() => fetched == chosen);
        }
        hintButton.Leave();                          // Next comes to its place
        await Until(() => fetched == chosen);
        await landing;
        frog.Cheer(3);
        await progress.Award(from: Vector2.Zero);
        await Next();
    }

    /// <summary>It counts at once, however many the frog still has to fetch. False for another kind.</summary>
    bool Choose(Tile tile)
    {
        tile.IsAfloat = false;
        tile.Wobble();
        var isFirst = kind is null;
        kind ??= tile.Kind;
        var (row, isGood) = (rows.Single(row => row.Kind == kind), tile.Kind == kind);
        if (isGood)
        {
            var (place, isFull) = (row.Reserve(tile), row.IsFull);
            if (isFull) (_, kind) = (rows.Remove(row), null);
            Alongside(Fetch(tile, () =>
            {
                Alongside(landing = Collect(tile, row, place, isFull));
                return Task.CompletedTask;
            }));
        }
        else
        {
            Tile[] back = [tile, .. row.Clear()];
            kind = null;
            Alongside(Fetch(tile, () => Sneeze(back)));
        }
        if (isFirst) Point();                        // "we belong to him!"
        return isGood;
    }

    async Task Fetch(Tile tile, Func<Task> then)
    {
        var turn = chosen++;
        await Until(() => fetched == turn);
        frog.OpenMouth(0.6f);
        await tongue.Fetch(tile, pace: chosen - fetched);
        await then();
        fetched++;
    }

    async Task Collect(Tile tile, Row row, int place, bool isLast)
    {
        await row.Take(tile, place);
        if (!isLast) return;
        Game.Celebration.Burst(row.Place);
        frog.Cheer();
        Alongside(row.Merge());
        Alongside(Keep(row.Kind));
    }

    /// <summary>All of a kind land on the frog's plate: one pile beside the other, and the last on top.</summary>
    async Task Keep(Picture food)
    {
        var (kinds, each) = levels[progress.Current];
        const float size = 85;                       // small enough to be eaten whole
        var (pile, width) = (kept++ - (kinds - 1) / 2f, size * MathF.Min(1.4f, MathF.Sqrt(food.Size.X / food.Size.Y)));       // what is long is as large as what is round
        for (var i = 0; i < each; i++)
        {
            var beside = i + 1 == each && i % 2 == 0 ? 0 : i % 2 - 0.5f;
            var place = new Vector2(pile * 225 / kinds + 0.6f * size * beside, 28 + 0.45f * width * food.Size.Y / food.Size.X * (i / 2));
            var copy = new Item(Dish, food, 0, 0, width, order: 100 - (int)place.Y) { Position = Dish.ToLocal(new(700, 0)) };
            copy.JumpTo(place, 250, 0.7f);
            await After(0.1f);
        }
        await After(0.6f);
        Play(Effects.DropSoft);
    }

    /// <summary>Two kinds on one tongue: that tickles, and everything flies back.</summary>
    async Task Sneeze(Tile[] back)
    {
        frog.HoldBreath(0.3f);
        Play(Effects.Wrong);
        back[0].Wobble();
        frog.Shake(10, 0.3f);
        await After(0.3f);
        frog.OpenMouth(0.6f);
        Play(Effects.Sneeze);
        await frog.ScaleTo(1.12f, 0.25f);
        drops.Position = frog.Mouth;
        drops.Burst(30);
        frog.ScaleTo(1, 0.2f, ease: Ease.Back);
        frog.Shake(20);
        await Task.WhenAll([.. back.Select(static tile => tile.Return())]);
    }

    /// <summary>All that look like one of those that are left swing together.</summary>
    void Point()
    {
        if (Afloat.FirstOrDefault(tile => kind is null || tile.Kind == kind) is not { } one) return;
        foreach (var tile in Afloat.Where(tile => tile.Kind == one.Kind)) tile.Wobble(14, 1.2f);
    }

    /// <summary>Places all over the water, not quite in rows.</summary>
    static Vector2[] Spread(int count, out float width)
    {
        var columns = (int)MathF.Ceiling(MathF.Sqrt(count * Wide / High));
        var rows = (count + columns - 1) / columns;
        var step = new Vector2(Wide / columns, High / rows);
        width = MathF.Min(250, 0.78f * MathF.Min(step.X, step.Y));
        return [.. Enumerable.Range(0, count).Select(i => new Vector2(-60, -50)
            + step * new Vector2(i % columns - (columns - 1) / 2f, i / columns - (rows - 1) / 2f + 0.12f * (i % columns % 2 * 2 - 1)))];
    }
}
