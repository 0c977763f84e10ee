namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>One level: all fruit of a kind must come to its layer of the frog's cake before the next kind may begin.</summary>
sealed class Pond : Panel
{
    const float Large = 1.2f;                        // the frog
    /// <summary>What floats here takes turns, so that no two rounds running are alike.</summary>
    static readonly Picture[][] food =
    [
        [Sweets.Strawberry, Sweets.LemonSlice, Sweets.KiwiHalf, Sweets.Blueberry, Sweets.Orange],
        [Sweets.Cherries, Sweets.Pineapple, Sweets.GrapesPurple, Sweets.AppleGreen, Sweets.Peach],
    ];

    /// <summary>How many kinds there are, how many of each, what the water does with them, and whether some hide under their leaves.</summary>
    static readonly (int Kinds, int Each, Water Water, bool IsShy)[] levels =
        [(3, 3, Water.Whirl, false), (3, 3, Water.Current, false), (3, 4, Water.Still, true), (4, 3, Water.Waves, false), (4, 4, Water.Current, true), (5, 4, Water.Whirl, false)];

    const int Easy = 2;                              // levels, in which all of a kind shine as soon as one is chosen
    const float Patience = 5;

    /// <summary>They sit on the frog's eyes, then between them.</summary>
    static readonly Vector2[] ducks = [new(-70, 160), new(70, 160), new(0, 132)];

    readonly TileMatchGame game;
    readonly Levels progress;
    readonly Character frog;
    readonly Tongue tongue;
    readonly Thing finger;                           // to which his tongue reaches
    readonly Particles drops;
    readonly Image hintButton, shine;                // shine: of all that is on the cake
    readonly Vector2[] way = new Vector2[5];         // to who is next
    readonly List<Tier> cake = [];                   // what isn't iced yet
    readonly Tile[] tiles;
    readonly List<(Tile Tile, Tier Tier, int Place, bool IsLast)> bunch = [];           // what sticks to his tongue
    Tile[] strangers = [];                           // two kinds, and all that must go back
    Tile? met;                                       // by the finger
    int ducklings;                                   // on his head
    Task landing = Task.CompletedTask;               // of the last one
    Picture? kind;                                   // the one that is being collected

    public Pond(TileMatchGame game) : base(game)
    {
        var random = game.App.Loop.Random;
        this.game = game;
        _ = new Image(this, Pictures.StarPlank, 585, 476, 710, order: 1) { LetsPressesThrough = true };
        progress = new(this, game.App, "TileLevels", levels.Length, x: 585, y: 476);
        var (kinds, each, water, isShy) = levels[progress.Current];
        Picture[] shown = [.. food[progress.Current % food.Length]];
        random.Shuffle(shown);
        frog = game.Guest;
        frog.PutOn(this, 0, 140);                    // and all flowers are round him
        frog.Scale = new(Large);
        (frog.IsVisible, game.Pipkin.IsVisible) = (true, false);
        Serve(0, -390);
        Dish.HasShadow = false;                      // it floats
        _ = new Image(this, Pictures.Pad, 0, -330, 880, order: Layers.Friends - 1) { IsFixed = true, Scale = new(1, 0.4f) };        // he sits on it
        game.Treat = new Thing(game, order: 3) { IsFixed = true };           // the frog's head
        foreach (var (i, picture) in shown.Take(kinds).Index())
            cake.Add(new(Dish, picture, each, i, progress.Current, (740 - 60 * kinds) * (1 - 0.12f * i), cake.LastOrDefault()?.Ground ?? 12));
        var parts = Enumerable.Range(0, kinds * each).ToArray();
        random.Shuffle(parts);
        // No two beside each other hide: a leaf would cover the neighbour's fruit, too.
        tiles = [.. parts.Select((part, i) => new Tile(this, shown[i % kinds], part, parts.Length, random)
            { Water = water, Hides = isShy && part / 2 % 2 == 0, Patience = progress.Current < Easy ? 0 : Patience })];
        hintButton = new(this, Interface.ButtonHint, 830, -430, 130);
        tongue = new(frog);
        finger = new(this) { LetsPressesThrough = true };
        shine = new(this, Interface.Glow, 0, -130, 1500, order: Layers.Friends - 2) { Opacity = 0, Scale = new(0.4f), Tint = new(255, 196, 96), LetsPressesThrough = true };
        drops = new(this, Sprays.Spatter(Interface.WaterDrop), order: 51);
    }

    public Queue<Vector2> Touches { get; } = [];
    IEnumerable<Tile> Afloat => tiles.Where(static tile => tile.IsAfloat);

    protected override async Task Steps()
    {
        game.GrowLate(0);
        Game.Say(Voices.LetsPlay);
        Alongside(Splash());
        await InARow(tiles, 0.08f, static tile => tile.Bloom());
        Allow(hintButton.Pressed().TakesBack(), () =>
        {
            Point();
            Game.Loop.Hints?.Wait(-60);              // it has been waited for long enough
        });
        Alongside(Lick());
        Allow(OneOf(Afloat).Pressed().TakesBack(), tile => met = tile);
        while (cake.Count > 0)
        {
            await Until(() => strangers.Length == 0 && Afloat.Any());
            var next = Afloat.FirstOrDefault(tile => tile.Kind == kind) ?? Afloat.First();
            Aim(next);
            var lick = frog.Traced(frog, way).Saying(Voices.ChooseOne).Quietly().ShownAtOnce(kind is null && ducklings == 0);
            using (Allow(lick, _ => met ??= next)) await Until(() =>
            {
                Aim(next);
                return (met ??= Met()) is not null;
            });
            Choose(met!);
            met = null;
        }
        hintButton.Leave();                          // Next comes to its place
        await Until(() => tiles.All(static tile => tile.Parent is Tier));
        await landing;
        frog.Cheer(3);
        var star = progress.Award(from: Vector2.Zero);       // nobody has to wait for it
        await Next();
        await star;
    }

    /// <summary>The hand shows where it is now: it drifts on.</summary>
    void Aim(Tile tile)
    {
        for (var i = 0; i < way.Length; i++) way[i] = Vector2.Lerp(frog.ToLocal(frog.Mouth), frog.ToLocal(tile.Place), i / (way.Length - 1f));
    }

    /// <summary>A finger that runs over the water takes along what belongs together, and nothing else.</summary>
    Tile? Met() => Game.Loop.Pointer is { IsDown: true, IsTap: false } ? Afloat.FirstOrDefault(IsMet) : null;
    bool IsMet(Tile tile) => (kind is null || tile.Kind == kind) && tile.Covers(Game.Loop.Pointer.Place, Pointer.Finger);

    /// <summary>It counts at once, however far his tongue still has to go.</summary>
    void Choose(Tile tile)
    {
        tile.IsAfloat = false;
        tile.Wobble();
        finger.Position = tile.Position;
        var isFirst = kind is null;
        kind ??= tile.Kind;
        var (tier, isGood) = (cake.Single(tier => tier.Kind == kind), tile.Kind == kind);
        bunch.Add((tile, tier, isGood ? tier.Reserve(tile) : 0, tier.IsFull));
        if (!isGood) strangers = [tile, .. tier.Clear()];
        if (tier.IsFull) cake.Remove(tier);
        if (tier.IsFull || !isGood)
        {
            kind = null;
            Game.Loop.Pointer.LetGo();               // and back it snaps
        }
        if (isFirst && progress.Current < Easy) Point();             // "we belong to him!"
        foreach (var other in tiles)
        {
            other.IsCalm = kind is not null;
            other.Call(other.Kind == kind);
        }
        foreach (var other in cake) other.Call(kind is null || other.Kind == kind);
    }

    /// <summary>His tongue is as long as the finger likes, and all sorts of things stick to it. Let go, it snaps back with the whole bunch.</summary>
    async Task Lick()
    {
        const float seconds = 0.3f;                  // as long as the tongue takes
        var pointer = Game.Loop.Pointer;
        while (true)
        {
            await Until(() => !tongue.IsVisible && (bunch.Count > 0 || cake.Count > 0 && pointer is { IsDown: true, IsTap: false }));
            tongue.Hold(finger);
            await Until(() => !pointer.IsDown && Vector2.Distance(tongue.Place, finger.Place) < 40);
            var (all, back) = (bunch.ToArray(), strangers);
            bunch.Clear();
            tongue.LetGo();
            frog.OpenMouth(0.6f);
            foreach (var (tile, _, _, _) in all)
            {
                tile.IsOnTop = true;
                tile.ScaleTo(0.45f, seconds);
                tile.MoveToPlace(frog.Mouth, seconds, ease: Ease.In);
            }
            await Until(() => !tongue.IsVisible);
            Alongside(landing = InARow(all.Where(one => !back.Contains(one.Tile)).ToArray(), 0.1f, one => Collect(one.Tile, one.Tier, one.Place, one.IsLast)));
            if (back.Length > 0) await Sneeze(back);
        }
    }

    async Task Collect(Tile tile, Tier tier, int place, bool isLast)
    {
        Alongside(Glow());
        await tier.Take(tile, place);
        var part = tiles.Count(static one => one.Parent is Tier) / (float)tiles.Length;
        shine.FadeTo(0.3f + 0.5f * part, 0.4f);
        shine.ScaleTo(0.4f + 0.5f * part, 0.4f, ease: Ease.Back);
        frog.Hop(90 * part);
        if (!isLast) return;
        Game.Celebration.Burst(tier.Place);
        frog.Cheer();
        Play(Effects.Burp, speed: 1.6f);             // a croak
        Alongside(tier.Ice());
        Alongside(CatchDuckling());
        game.GrowLate(ducklings);
    }

    /// <summary>Whoever has a lantern in his mouth shines.</summary>
    async Task Glow()
    {
        var light = new Image(frog, Interface.Glow, 0, 0, 640, order: -1) { Opacity = 0.7f, LetsPressesThrough = true };
        await light.FadeTo(0, 0.7f).AndGone();
    }

    /// <summary>Who swims by sticks to his tongue, too: one more duckling for his head.</summary>
    async Task CatchDuckling()
    {
        var (row, place) = Math.DivRem(ducklings++, 3);
        var duckling = new Image(this, Pictures.Duck, -1050, 170, 120, order: 2);
        Play(Effects.Squeak, speed: 1.3f);
        await duckling.MoveTo(-480, 150, 0.5f, ease: Ease.Linear);
        await tongue.Fetch(duckling);
        if (frog.Parent != this)                     // at the party there is a cake on it
        {
            await game.Bathe(duckling);
            return;
        }
        frog.HoldBreath(0.3f);
        duckling.PutOn(frog);
        duckling.IsOnTop = true;
        duckling.ScaleTo(0.75f, 0.4f);
        await duckling.JumpTo(new(ducks[place].X / (1 + row), ducks[place].Y + 62 * row), 120, 0.4f).Yields();
        duckling.IsOnTop = false;
        Play(Effects.Squeak, speed: 1.5f);
        frog.Squash(0.08f);
    }

    /// <summary>Whoever touches the water sees who lives in it.</summary>
    async Task Splash()
    {
        for (; ; Alongside(Leap(Touches.Dequeue()))) await Until(() => Touches.Count > 0);
    }

    async Task Leap(Vector2 place)
    {
        var side = place.X < 0 ? 1 : -1;
        var fish = new Image(this, Pictures.Fish, place.X, place.Y, 130, order: 50) { Scale = new(side, 1), Turn = 50 * side, LetsPressesThrough = true };
        Play(Effects.Splash);
        drops.Burst(12, place - drops.Position);
        frog.Glance(place, 1);
        await fish.JumpTo(place + new Vector2(260 * side, 0), 240, 0.8f, turn: -50 * side);
        drops.Burst(12, fish.Position - drops.Position);
        fish.Remove();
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
        await frog.ScaleTo(1.12f * Large, 0.25f);
        drops.Position = frog.Mouth;
        drops.Burst(30);
        frog.ScaleTo(Large, 0.2f, ease: Ease.Back);
        frog.Shake(20);
        await Task.WhenAll([.. back.Select(static tile => tile.Return())]);
        strangers = [];
    }

    /// <summary>All that look like one of those that are left swing together.</summary>
    void Point()
    {
        if (Afloat.FirstOrDefault(tile => kind is null || tile.Kind == kind) is not { } one) return;
        foreach (var tile in Afloat.Where(tile => tile.Kind == one.Kind)) tile.Wobble(14, 1.2f);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (Game.Loop.Pointer is not { IsDown: true } pointer) return;
        finger.Position = ToLocal(pointer.Place);
        for (var i = 0; i < bunch.Count; i++)        // like beads, the latest at its tip
        {
            var place = Vector2.Lerp(finger.Position, ToLocal(frog.Mouth), 0.13f * (bunch.Count - 1 - i));
            bunch[i].Tile.Position = Vector2.Lerp(bunch[i].Tile.Position, place, Ease.Follow(14 * seconds));
        }
    }
}
