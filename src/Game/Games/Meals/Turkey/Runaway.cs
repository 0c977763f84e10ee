namespace Pipkin.Games.Meals.Turkey;

/// <summary>One more pea gets out and plays hide-and-seek: at each touch it looks out somewhere else. The hungry mouths are always there a moment too late.</summary>
sealed class Runaway : Image
{
    readonly Game game;
    readonly Panel table;
    bool isOut;
    int tries;

    public Runaway(Game game, Panel table) : base(table, Vegetables.Pea, width: 84) => (this.game, this.table, IsVisible, LetsPressesThrough) = (game, table, false, true);

    /// <summary>Pop! Once over this hill, so wide and so high, and down behind it.</summary>
    public async Task Escape(Thing turkey, Thing hill, float wide, float high)
    {
        (isOut, IsVisible) = (true, true);
        PutOn(hill);
        (Order, Position) = (4, hill.ToLocal(turkey.Place));
        Play(Effects.Pop);
        await JumpTo(new(-wide, high), 230, 0.45f);
        Play(Effects.Whee);
        TurnTo(-720, 0.8f, ease: Ease.Linear);
        await JumpTo(new(wide, high), 70, 0.8f);
        Alongside(Snap(Place));
        Order = -4;
        await JumpTo(new(wide - 60, high - 130), 90, 0.35f);
        isOut = false;
    }

    /// <summary>These are its hideouts, as long as this table lasts.</summary>
    public async Task PlayBehind(params (Thing Screen, float X, float Y)[] places)
    {
        for (var next = 0; ; next = (next + 1) % places.Length)
        {
            await Until(() => !game.Loop.Pointer.IsDown);
            await Until(() => game.Loop.Pointer.IsDown && !isOut);
            await LookOut(places[next].Screen, places[next].X, places[next].Y);
        }
    }

    /// <summary>Up it comes behind this, as far as this place of it, and down again: snap! Every third time it leaps away.</summary>
    public async Task LookOut(Thing screen, float x, float y)
    {
        if (isOut) return;
        (isOut, IsVisible) = (true, true);
        PutOn(screen);
        var deep = 110 / screen.ScaleInScene.Y;
        (Order, Position) = (-4, new(x, y - deep));
        Play(Effects.Pop);
        await MoveTo(x, y, 0.25f, ease: Ease.Back);
        Alongside(Snap(Place));
        await After(0.35f);
        if (tries % 3 == 0) await Leap();
        else await MoveTo(x, y - deep, 0.12f, ease: Ease.In);
        (isOut, IsVisible) = (false, false);
    }

    /// <summary>Whee! From one side of the table to the other.</summary>
    async Task Leap()
    {
        PutOn(table);
        IsOnTop = true;
        Play(Effects.Whee);
        var side = Position.X > 0 ? -1 : 1;
        foreach (var friend in Friends) friend.Glance(new(200 * side, 400));
        await JumpTo(new(side * 1050, -100), 420, 0.9f, turn: -720 * side);
        IsOnTop = false;
    }

    Character[] Friends => [game.Guest, game.Pipkin];

    /// <summary>Whoever is nearest tries it, as far as the other one leaves room, and every third time both do. Nobody hunts on the way to his place.</summary>
    async Task Snap(Vector2 there)
    {
        const float farthest = 150, apart = 310, peak = 0.58f;       // of how far a dodge could lead
        var ready = Friends.Where(static friend => friend.Rest == friend.Position);
        var hunters = ready.OrderBy(friend => MathF.Abs(friend.Rest.X - there.X)).Take(++tries % 3 == 0 ? 2 : 1).ToArray();
        foreach (var hunter in hunters)
        {
            var other = Friends.First(friend => friend != hunter).Rest.X - hunter.Rest.X;
            var way = Math.Clamp(there.X - hunter.Rest.X, -farthest, farthest);
            if (way * other > 0) way = MathF.Sign(way) * MathF.Min(MathF.Abs(way), MathF.Max(0, MathF.Abs(other) - apart));
            hunter.Glance(there);
            hunter.OpenMouth(0.5f);
            hunter.Dodge(way / peak, 1.3f);
        }
        await After(0.5f);
        Play(Effects.Castanet);
        foreach (var hunter in hunters) hunter.ShakeHead();
    }
}
