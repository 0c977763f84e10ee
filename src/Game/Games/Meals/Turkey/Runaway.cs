namespace Pipkin.Games.Meals.Turkey;

/// <summary>One more pea gets out and plays hide-and-seek: at each touch it looks out somewhere else. The hungry mouths are always there a moment too late.</summary>
sealed class Runaway(Game game, Panel table)
{
    readonly Image pea = new(table, Vegetables.Pea, width: 84) { IsVisible = false, LetsPressesThrough = true };
    bool isCalled, isOut;
    int tries;

    /// <summary>The child touches something.</summary>
    public void Call() => isCalled = true;

    /// <summary>Wherever it is just now, it doesn't stay when the table goes.</summary>
    public void Leave() => pea.Remove();

    /// <summary>Pop! Once along the rim of the tin, and down behind it.</summary>
    public async Task Escape(Thing turkey, Vessel tin)
    {
        (isOut, pea.IsVisible) = (true, true);
        pea.PutOn(tin);
        (pea.Order, pea.Position) = (2, tin.ToLocal(turkey.Place));
        game.Play(Effects.Pop);
        var (wide, rim) = (tin.Surface / 2, tin.Middle.Y + 45);
        await pea.JumpTo(new(-wide, rim), 230, 0.45f);
        game.Play(Effects.Whee);
        pea.TurnTo(-720, 0.8f, ease: Ease.Linear);
        await pea.MoveTo(wide, rim, 0.8f, ease: Ease.In);
        Alongside(Snap(pea.Place));
        pea.Order = -2;
        await pea.JumpTo(new(wide + 40, rim - 150), 90, 0.35f);
        isOut = false;
    }

    /// <summary>These are its hideouts, as long as this table lasts.</summary>
    public async Task PlayBehind(params (Thing Screen, float X, float Y)[] places)
    {
        for (var next = 0; ; next = (next + 1) % places.Length)
        {
            isCalled = false;
            await Until(() => isCalled && !isOut);
            await LookOut(places[next].Screen, places[next].X, places[next].Y);
        }
    }

    /// <summary>Up it comes behind this, as far as this place of it, and down again: snap! Every third time it leaps away.</summary>
    public async Task LookOut(Thing screen, float x, float y)
    {
        if (isOut) return;
        (isOut, pea.IsVisible) = (true, true);
        pea.PutOn(screen);
        var deep = 110 / screen.ScaleInScene.Y;
        (pea.Order, pea.Position) = (-2, new(x, y - deep));
        game.Play(Effects.Pop);
        await pea.MoveTo(x, y, 0.25f, ease: Ease.Back);
        Alongside(Snap(pea.Place));
        await After(0.35f);
        if (tries % 3 == 0) await Leap();
        else await pea.MoveTo(x, y - deep, 0.12f, ease: Ease.In);
        (isOut, pea.IsVisible) = (false, false);
    }

    /// <summary>Whee! From one side of the table to the other.</summary>
    async Task Leap()
    {
        pea.PutOn(table);
        pea.IsOnTop = true;
        game.Play(Effects.Whee);
        var side = pea.Position.X > 0 ? -1 : 1;
        foreach (var friend in Friends) friend.Glance(new(200 * side, 400));
        await pea.JumpTo(new(side * 1050, -100), 420, 0.9f, turn: -720 * side);
        pea.IsOnTop = false;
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
        game.Play(Effects.Castanet);
        foreach (var hunter in hunters) hunter.ShakeHead();
    }
}
