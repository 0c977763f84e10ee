namespace Pipkin.Kit;

/// <summary>The whole game is done: what the child has made stands large in the middle, and friends dance beside it and taste it, as long as the child plays with them.</summary>
sealed class Party(Game game, Thing? treat, Tasting? tasting, Character[] friends)
{
    const float Least = 1.5f, Patience = 5;
    const int Most = 2;                              // one in the mouth, and one for which it is open already
    const int Enough = 2;                            // so often a child has fed somebody when it knows how
    const int Polite = 2;                            // mouthfuls
    static readonly Vector2 beside = new(40, -70);   // what the hand shows
    readonly Seating seating = new(game, friends);
    readonly Dictionary<Character, int> bites = friends.ToDictionary(static friend => friend, static _ => 0);
    readonly Dictionary<Character, Queue<Vector2?>> hunger = friends.ToDictionary(static friend => friend, static _ => new Queue<Vector2?>());
    readonly Dictionary<Character, Queue<Thing>> brought = friends.ToDictionary(static friend => friend, static _ => new Queue<Thing>());
    readonly Queue<Vector2> touches = new();         // of the dish
    readonly Afters afters = new(game);
    float end, touched;                              // of what the child is at, and when it last did something
    int torn;                                        // pieces on their way to a mouth
    int fed, still;                                  // friends who look on while the last joke is told
    bool isBitten, isEaten, isSwallowed, isTold, isOver, isGreedy;

    public async Task Run()
    {
        end = game.Clock.Now + Least;
        Alongside(Shine());
        game.Celebration.Triumph();
        for (var i = 0; i < friends.Length; i++) Alongside(Join(i));
        if (treat is not null) seating.Place(treat);
        Alongside(Applaud());
        if (treat is not null) Alongside(ShowHow(treat));
        Alongside(Serve());
        if (tasting is Leading leading) Alongside(leading.Follow(game, Led));
        await Until(() => game.Clock.Now >= end);
        var button = new WayOn(game, Interface.ButtonNext);
        Alongside(StepAside(button));
        while (true)
        {
            while (!isOver) await GoOn(button);
            game.Play(Effects.Select);
            if (tasting is null || isTold || !await GobbleUp(button)) return;
            (isOver, button.IsVisible) = (false, true);
        }
    }

    /// <summary>Nobody misses the last joke: for who leaves before it, all is gone in no time. One more touch, and the child is out.</summary>
    /// <returns>Whether it touches what has come then, and so would like to stay.</returns>
    async Task<bool> GobbleUp(Image button)
    {
        const float hurry = 7, brisk = 1.5f, eating = 18, joke = 3.5f;      // how fast the clock runs, and for how long on it
        const float look = 1.5f;                     // at the great dish
        var (begun, latest) = (game.Clock.Now, game.Clock.Now + eating);
        isGreedy = true;
        button.IsVisible = false;
        game.Clock.Rate = hurry;
        while (!isSwallowed && IsWatching())
        {
            foreach (var friend in friends) Wish(friend, null);
            await After(0.2f);
        }
        (game.Clock.Rate, latest) = (brisk, game.Clock.Now + joke);
        await Until(() => isTold || !IsWatching());
        game.Clock.Rate = 1;
        if (!isTold) return false;
        var told = game.Clock.Now;
        await Until(() => touched >= told || game.Clock.Now >= told + look);
        return touched >= told;

        bool IsWatching() => touched < begun && game.Clock.Now < latest;
    }

    /// <summary>Who feeds them doesn't lead on by mistake, and nobody does while the last joke is told.</summary>
    async Task StepAside(Image button)
    {
        const float calm = 2;
        while (true)
        {
            await Until(IsFeeding);
            await button.ScaleTo(0, 0.2f);
            await Until(() => !IsFeeding());
            await button.ScaleTo(1, 0.3f, ease: Ease.Back);
        }

        bool IsFeeding() => fed > 0 && !isTold && (isEaten || game.Clock.Now < touched + calm);
    }

    /// <summary>Who plays isn't disturbed. Who has stopped is shown the way on, once nothing is left that it has begun to feed them.</summary>
    async Task GoOn(Image button)
    {
        using (Allow(button.Pressed().TakesBack(), () => isOver = true))
        {
            await Until(() => isOver || game.Clock.Now >= end);
            if (fed > 0 && !isEaten && tasting is not null) await EatUp();
        }
        if (!isOver && game.Clock.Now < end) return;
        var last = end;
        using (Allow(button.Pressed().Saying(Voices.LetsGoOn), () => isOver = true)) await Until(() => isOver || end > last);
    }

    /// <summary>The child is shown the dish once more, and then friends help themselves: so it sees how all this ends.</summary>
    async Task EatUp()
    {
        var last = touched;
        if (fed >= Enough) Alongside(Show(treat!, feeds: false));      // until then the other hand shows it
        await Pause(Patience);
        for (var turn = 0; IsWatching(); turn++)
        {
            hunger[friends[turn % friends.Length]].Enqueue(null);
            await Pause(1);
        }

        bool IsWatching() => !isOver && !isEaten && touched == last;

        async Task Pause(float seconds)
        {
            var begun = game.Clock.Now;
            await Until(() => !IsWatching() || game.Clock.Now >= begun + seconds);
        }
    }

    /// <summary>A hand taps the dish, and at last somebody takes a bite: so may the child. Until it has done so, nothing points to the way on.</summary>
    async Task ShowHow(Thing dish)
    {
        const int times = 3;
        const float pause = 2.5f;
        await After(1.5f);                           // it is seen whole before anybody bites
        for (var time = 0; fed < Enough && !isOver && !isEaten && time < times; time++)
        {
            await Show(dish, feeds: time == 1);      // who still waits sees what it is good for
            game.Loop.Hints?.Wait(pause);
            await After(pause);
            await Until(() => fed >= Enough || game.Clock.Now >= touched + pause);
        }
    }

    async Task Show(Thing dish, bool feeds)
    {
        var begun = game.Clock.Now;
        var hand = new ShowingHand(game, 260, -700, Layers.Controls);
        var (low, high) = dish.Outline();
        var middle = dish.IsFixed ? default : dish.ToScene((low + high) / 2);
        var place = tasting?.Nearest(middle) ?? middle;
        await hand.MoveTo(place + beside, 0.4f);
        if (touched < begun)
        {
            game.Loop.Hints?.Wait(2);
            await (tasting?.Shown(hand) ?? (game.IsFedByHand && TearOff(place) is { } piece ? Bring(piece, hand) : Tap(place, hand, feeds, begun)));
        }
        await hand.FadeTo(0, 0.3f).AndGone();
    }

    async Task Tap(Vector2 place, Thing hand, bool feeds, float begun)
    {
        const int taps = 4;
        for (var tap = 1; touched < begun && !isOver && tap <= taps; tap++)
        {
            game.Loop.Hints?.Wait(1);
            await hand.MoveTo(place, 0.12f, ease: Ease.In);
            if (feeds && tap == 1) hunger[friends[^1]].Enqueue(null);      // the rest is for the child
            await hand.MoveTo(place + beside, 0.25f);
            await After(0.2f);
        }
    }

    async Task Bring(Thing piece, Thing hand)
    {
        piece.PutOn(hand, 0, 0);
        await hand.MoveTo(friends[^1].Mouth, 0.9f, ease: Ease.InOut);
        piece.PutOn(game);
        brought[friends[^1]].Enqueue(piece);
    }

    /// <summary>When all has been said.</summary>
    async Task Applaud()
    {
        await After(2.3f);
        foreach (var friend in friends.Take(2)) Alongside(friend.Clap());
    }

    /// <summary>Every touch is a firework and makes somebody jump. On a friend it is a bite for him, and on the dish for whoever is nearest.</summary>
    public void Touch(Thing? thing, Vector2 place)
    {
        Stay();
        var friend = friends.FirstOrDefault(friend => thing?.IsPartOf(friend) == true);
        var isMeant = friend is null && (isTold || treat?.IsFixed == true || treat?.Frames(place) == true);        // where all is eaten, a finger still means the dish
        if (treat is not null && (isMeant || thing?.IsPartOf(treat) == true || afters.Has(thing)))
        {
            fed++;
            touches.Enqueue(place);
        }
        else if (friend is not null && treat is not null)
        {
            fed++;
            Wish(friend, null);
        }
        if (isTold && friend is null && !afters.Has(thing)) Tickle(thing);
        friend ??= friends.MinBy(friend => Vector2.Distance(friend.Place, place))!;
        game.Celebration.Burst(place, 24);
        friend.Cheer();
        friend.Hop(50);
    }

    /// <summary>As long as the child does something.</summary>
    void Stay() => (touched, end) = (game.Clock.Now, MathF.Max(end, game.Clock.Now + Patience));

    /// <summary>A bite on the finger's way. To whoever leads something over the dish nobody shows how, and the end doesn't wait until the finger is lifted.</summary>
    async Task Led(Character friend, Vector2 place)
    {
        if (game.Loop.Pointer.IsDown)
        {
            fed++;
            Stay();
        }
        Begin();
        await tasting!.Give(friend, place);
        Finish();
    }

    /// <summary>Whatever belongs to the last joke is glad to be touched.</summary>
    void Tickle(Thing? thing)
    {
        if (thing is null or { IsFixed: true }) return;
        while (thing.Parent is not Screen and { IsFixed: false } holder && holder != treat) thing = holder;      // a star, and not the whole sky
        game.Play(Effects.Boing);
        thing.Squash(0.15f);
        thing.Wobble();
    }

    /// <summary>Who only taps feeds whoever is hungriest. Who pulls tears a piece off, and it goes to whomever the finger leads.</summary>
    async Task Serve()
    {
        const float least = 40;                      // so far it has to be pulled
        for (var pointer = game.Loop.Pointer; ;)
        {
            await Until(() => touches.Count > 0 && !(pointer.IsDown && pointer.IsTap));
            var place = touches.Dequeue();
            if (pointer.IsDown && TearOff(place) is { } piece)
            {
                await Lead(piece, pointer);
                continue;
            }
            await Until(() => !pointer.IsDown);
            var way = (pointer.Place.X - place.X) * (tasting?.Swing ?? 0);
            var meant = MathF.Abs(way) > least ? friends[way > 0 ? ^1 : 0] : friends.FirstOrDefault(friend => friend.Covers(pointer.Place));
            Wish(meant ?? friends.OrderBy(friend => hunger[friend].Count).ThenBy(friend => friends.Length > 2 ? bites[friend] : 0)         // in a crowd all have a turn
                .ThenBy(friend => Vector2.Distance(friend.Place, place)).First(), place);
        }
    }

    Thing? TearOff(Vector2 place)
    {
        var piece = !isEaten ? tasting?.Take(place) : isTold ? afters.Take(place, friends.MinBy(friend => Vector2.Distance(friend.Mouth, place))!) : null;
        if (piece is null) return null;
        piece.PutOn(game);
        (piece.IsOnTop, piece.LetsPressesThrough) = (true, true);
        torn++;
        game.Play(Effects.Pop);
        return piece;
    }

    /// <summary>It hangs from the finger, and mouths open where it comes near. Let go anywhere, it is for whoever is nearest.</summary>
    async Task Lead(Thing piece, Pointer pointer)
    {
        const float near = 450;
        var nearest = friends[0];
        await Until(() =>
        {
            (piece.Position, touched) = (pointer.Place, game.Clock.Now);
            nearest = friends.MinBy(friend => Vector2.Distance(friend.Mouth, pointer.Place))!;
            if (Vector2.Distance(nearest.Mouth, pointer.Place) < near) nearest.OpenMouth(0.2f);
            return !pointer.IsDown;
        });
        brought[nearest].Enqueue(piece);
    }

    async Task Enjoy(Character friend, Thing piece)
    {
        piece.IsOnTop = false;
        torn--;
        Begin();
        await friend.Taste(piece);
        Finish();
    }

    void Wish(Character friend, Vector2? place)
    {
        if (hunger[friend].Count < Most) hunger[friend].Enqueue(place);
    }

    async Task Join(int i)
    {
        var friend = friends[i];
        friend.Likes = static _ => false;
        await seating.Seat(i);
        while (!isEaten)
            if (brought[friend].TryDequeue(out var piece)) await Enjoy(friend, piece);
            else if (tasting is not null && hunger[friend].TryPeek(out var wish)) await Feed(friend, wish, tasting);
            else await friend.Jump();
        still++;
        await Until(() => isTold);
        for (hunger[friend].Clear(); ;)
            if (friend.IsAsleep) await friend.Squash(0.04f, 1);      // until it is touched
            else if (brought[friend].TryDequeue(out var piece)) await Enjoy(friend, piece);
            else if (hunger[friend].TryDequeue(out var wish) && afters.IsServed) await afters.Give(friend, wish);
            else await friend.Jump();
    }

    async Task Feed(Character friend, Vector2? wish, Tasting tasting)
    {
        Begin();
        var greed = !tasting.ComesInPieces ? 0 : isGreedy ? Polite : bites.Values.Sum() / Polite;     // the longer it takes, the more goes in at once
        bites[friend]++;
        await Task.WhenAll(Enumerable.Range(0, game.AtOnce + greed).Select(_ => tasting.Give(friend, wish)));
        hunger[friend].Dequeue();
        Finish();
    }

    void Begin()
    {
        if (!isBitten) Alongside(game.FirstBite());
        isBitten = true;
    }

    void Finish()
    {
        if (isEaten || torn > 0 || !tasting!.IsOver) return;
        isEaten = true;
        Alongside(ClearAway());
    }

    /// <summary>Where nothing is left, nobody has to look for the way on.</summary>
    async Task ClearAway()
    {
        await Until(() => still == friends.Length);
        isSwallowed = true;
        await game.LastBite();
        isTold = true;
        game.Celebration.Cheer();
        afters.Serve();
        end = game.Clock.Now;
    }

    /// <summary>The room celebrates behind them all, and not on the table.</summary>
    Task Shine()
    {
        const float top = 540;
        return (game.Kitchen.Festival ?? Festivals.Sun)(new Crop(game, 0, (game.View.Back + top) / 2, 1920, top - game.View.Back, Layers.Backdrop) { LetsPressesThrough = true });
    }
}
