namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// The choir carries the baking tray on its heads. Eight paper cups are put onto it, and whatever the drum throws up falls into one of them, or onto somebody's nose first.
/// </summary>
sealed class Filling(CupcakeGame game) : Panel<CupcakeGame>(game)
{
    readonly List<Character> choir = [];

    /// <summary>Below the tray, with just enough table for the drum.</summary>
    protected internal override View View { get; } = new(-262, new(1.35f), 0.74f);

    protected override async Task Steps()
    {
        List<Image> free = [];
        List<Cup> tower = [];
        for (var i = 0; i < Cup.Colours.Length; i++)
        {
            free.Add(new(Dish, Pictures.Place, 8 + (i % 4 - 1.5f) * (i < 4 ? 148 : 166), i < 4 ? 65 : -50, 118));
            // Each stands in the one below it.
            tower.Add(i == 0 ? new(this, Cup.Colours.Length - 1, 800, -420) : new(tower[^1].Inside, Cup.Colours.Length - 1 - i, 0, CupcakeGame.Folded));
        }
        var drum = new Vessel(this, CupcakeGame.Drum, 62, -378, 390, order: 4);
        var spoon = new Image(drum.Inside, Vessels.TableSpoon, -80, 125, 118, order: Layers.Surface) { Turn = 18 };
        ComeLater(tower[0], drum);
        Stand(pipkin: -325, guest: -555);
        choir.Add(Game.Pipkin);
        foreach (var (i, faces) in CupcakeGame.Choir.Index())
            choir.Add(new(this, faces, 215 * i - 110, Game.Pipkin.Position.Y, 330, order: -1) { Scale = new(View.Friend) });
        Dish.HasShadow = false;                      // it lies on their heads, and they hold it
        foreach (var friend in choir.Append(Game.Guest))
            foreach (var arm in new[] { friend.Left, friend.Right })
                if (arm != Game.Pipkin.Left && MathF.Abs(friend.Position.X + 90 * arm.Side) < 600) arm.Lift(arm.Side * 118, 150);        // the baton is in that one
        drum.Fill(Vessels.BowlFillBatter.Recoloured(Palette.Cream, Game.Flavour)).Stand();
        spoon.Picture = Vessels.TableSpoonBatter.Recoloured(Palette.Cream, Game.Flavour);
        Alongside(Enter(tower[0], drum));
        Alongside(Game.Conductor.Breathe());
        await Fetch(0, 203, scale: 1.2f);
        while (tower.Count > 0)
        {
            // A tap anywhere on the tower sends the top one into the next place, or it is carried to one that the child likes.
            // Who takes several leaves the top one there.
            var top = tower[^1];
            var (taken, place) = await Any([
                    top.PressedFor(() => (top, free[0])), OneOf(Enumerable.Reverse(tower)).DroppedOn(OneOf(free)),
                    .. tower.SkipLast(1).Select(lower => lower.PressedFor(() => (top, free[0])).TakesBack()),
                ])
                .Saying(Voices.PutItIn).Quietly(Game.Cups.Count > 0);
            Alongside(Put(top, place));
            if (taken != top) taken.GoHome();
        }
        var (empty, filling) = (Game.Cups.ToList(), new List<Task>());
        Alongside(Sweep());
        while (empty.Count > 0)
            Serve(await Any(drum.PressedFor(() => empty[0]), OneOf(empty).Played(), spoon.DroppedOn(OneOf(empty))).Saying(Voices.FillIt).Quietly(empty.Count < Game.Cups.Count));
        await Task.WhenAll(filling);
        Alongside(Leap());
        Allow(OneOf(Game.Cups).Played().TakesBack(), Ring);
        await Next();

        // It bounces once in its place and rings like a bell.
        async Task Put(Cup cup, Image place)
        {
            tower.Remove(cup);
            free.Remove(place);
            cup.Note = Game.Cups.Count;
            Game.Cups.Add(cup);
            cup.PutOn(Dish);
            cup.ScaleTo(1, 0.3f);
            cup.Order = place.Position.Y > 0 ? 1 : 2;
            var spot = place.Position + new Vector2(0, 45);
            await cup.JumpTo(spot, 260, 0.4f);
            Ring(cup);
            await cup.JumpTo(spot, 70, 0.3f);
            Play(Effects.DropSoft);
        }

        void Serve(Cup cup)
        {
            empty.Remove(cup);
            filling.Add(Fill(cup));
        }

        // Whatever the spoon is led over gets some. The last one takes it out of the child's hand.
        async Task Sweep()
        {
            while (empty.Count > 1)
            {
                await Until(() => empty.Count <= 1 || Below() is not null);
                if (Below() is { } cup) Serve(cup);
            }
        }

        Cup? Below() => Game.Loop.Pointer is var pointer && pointer.Held == spoon && empty.Count > 1 ? empty.Find(cup => cup.Covers(pointer.Place)) : null;

        // The last one was so heavy that the tray sinks. Up it goes again, and all of them fly, and land in one great chord.
        async Task Leap()
        {
            foreach (var singer in choir) singer.Squash(0.3f, 0.5f);
            await Dish.MoveTo(Dish.Position - new Vector2(0, 45), 0.2f);
            Dish.MoveTo(Dish.Position + new Vector2(0, 45), 0.25f, ease: Ease.Back);
            Play(Effects.Boing);
            await InARow(Game.Cups.OrderBy(static cup => cup.Note), 0.05f, cup => { Ring(cup); cup.Hop(110 + 15 * cup.Note, 0.6f); });
        }

        // A beat on the drum, and the spoon throws a dollop, every third one by way of somebody's nose. Brought by hand, it lets it fall. Each is fatter than the last.
        async Task Fill(Cup cup)
        {
            var filled = Game.Cups.Count - empty.Count;
            Ring(cup);
            drum.GiveSpoonful();
            Play(Effects.Drum);
            drum.Squash(0.05f + 0.03f * filled, 0.25f);
            Dish.Hop(10 + 6 * filled, 0.25f);
            var isHeld = Game.Loop.Pointer.Held == spoon;
            if (!isHeld) spoon.Hop(110, 0.3f);
            var from = Dish.ToLocal(spoon.ToScene(0, -0.3f * spoon.Height));
            var dollop = new Image(Dish, Pictures.Dollop.Recoloured(Palette.Cream, Game.Flavour), from.X, from.Y, 75 + 11 * filled, order: 9);
            if (!isHeld && spoon.Home is not null) spoon.GoHome();
            else if (!isHeld && cup.Note % 3 == 2)
            {
                var singer = choir[cup.Note % choir.Count];
                await dollop.JumpTo(Dish.ToLocal(singer.ToScene(0, -20)), 80, 0.35f);
                Play(Effects.Boing);
                singer.Squash(0.15f, 0.3f);
            }
            await dollop.JumpTo(cup.Position + new Vector2(0, 30), 230, 0.5f).AndGone();
            Play(Effects.ButterPlop);
            cup.Squash(0.1f + 0.04f * filled);
            await cup.GetsBatter(Game.Flavour);
        }
    }

    void Ring(Cup cup)
    {
        cup.Ring();
        Game.Conductor.Beat();
        var singer = choir[cup.Note % choir.Count];
        singer.OpenMouth(0.4f);
        singer.Squash(0.1f, 0.3f);
    }

    protected internal override void TidyUp()
    {
        Dish.HasShadow = true;
        foreach (var arm in new[] { Game.Pipkin.Right, Game.Guest.Right }) Alongside(arm.DrawBack());
    }
}
