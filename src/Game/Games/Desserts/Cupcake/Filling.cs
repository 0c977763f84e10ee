namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Eight paper cups hop out of their tower. Then Pipkin has the drum before him, and each beat throws batter up into the air, down into one of them.</summary>
sealed class Filling(CupcakeGame game) : Panel<CupcakeGame>(game)
{
    protected override async Task Steps()
    {
        List<Image> free = [];
        List<Cup> tower = [];
        for (var i = 0; i < Cup.Colours.Length; i++)
        {
            free.Add(new(Dish, Pictures.Place, 8 + (i % 4 - 1.5f) * (i < 4 ? 148 : 166), i < 4 ? 65 : -50, 118));
            // Each stands in the one below it.
            tower.Add(i == 0 ? new(this, Cup.Colours.Length - 1, 815, -390) : new(tower[^1].Inside, Cup.Colours.Length - 1 - i, 0, CupcakeGame.Folded));
        }
        var drum = new Vessel(this, CupcakeGame.Drum, -20, -335, 500, order: 4);
        var spoon = new Image(drum.Inside, Vessels.TableSpoon, -80, 125, 118, order: Layers.Surface) { Turn = 18 };
        ComeLater(tower[0], drum);
        Stand(pipkin: -740, guest: 740);
        drum.Fill(Vessels.BowlFillBatter.Recoloured(Palette.Cream, Game.Flavour)).Stand();
        spoon.Picture = Vessels.TableSpoonBatter.Recoloured(Palette.Cream, Game.Flavour);
        Alongside(Enter(tower[0], drum));
        Alongside(Game.Conductor.Nibble());
        await Fetch(-20, -20, scale: 1.32f);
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
        Alongside(InARow(Game.Cups.OrderBy(static cup => cup.Note), 0.14f, cup => { Ring(cup); cup.Hop(50, 0.3f); }));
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

        // A beat on the drum, and the spoon throws a dollop, every third one by way of Pipkin's hat. Brought by hand, it lets it fall.
        async Task Fill(Cup cup)
        {
            Ring(cup);
            drum.GiveSpoonful();
            Play(Effects.Drum);
            drum.Squash(0.12f, 0.25f);
            Dish.Hop(24, 0.25f);
            var isHeld = Game.Loop.Pointer.Held == spoon;
            if (!isHeld) spoon.Hop(110, 0.3f);
            var from = Dish.ToLocal(spoon.ToScene(0, -0.3f * spoon.Height));
            var dollop = new Image(Dish, Pictures.Dollop.Recoloured(Palette.Cream, Game.Flavour), from.X, from.Y, 95, order: 9);
            if (!isHeld && spoon.Home is not null) spoon.GoHome();
            else if (!isHeld && cup.Note % 3 == 2)
            {
                await dollop.JumpTo(Dish.ToLocal(Game.Pipkin.ToScene(0, 1.2f * Game.Pipkin.Extent.Y)), 80, 0.35f);
                Play(Effects.Boing);
                Game.Pipkin.Squash(0.15f, 0.3f);
            }
            await dollop.JumpTo(cup.Position + new Vector2(0, 30), 230, 0.5f).AndGone();
            Play(Effects.ButterPlop);
            cup.Squash();
            await cup.GetsBatter(Game.Flavour);
        }
    }

    void Ring(Cup cup)
    {
        cup.Ring();
        Game.Conductor.Beat();
    }
}
