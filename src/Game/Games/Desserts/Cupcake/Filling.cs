namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Eight paper cups hop out of their tower, and a spoon leaps out of the drum to throw batter into each.</summary>
sealed class Filling : Panel<CupcakeGame>
{
    readonly List<Image> Free = [];
    readonly List<Cup> Tower = [];
    readonly Vessel Drum;
    readonly Image Spoon;

    public Filling(CupcakeGame game) : base(game)
    {
        for (var i = 0; i < Cup.Colours.Length; i++)
        {
            Free.Add(new(Dish, Pictures.Place, 8 + (i % 4 - 1.5f) * (i < 4 ? 148 : 166), i < 4 ? 65 : -50, 118));
            // Each stands in the one below it.
            Tower.Add(i == 0 ? new(this, Cup.Colours.Length - 1, 330, -380) : new(Tower[^1].Inside, Cup.Colours.Length - 1 - i, 0, 32));
        }
        Drum = new(this, CupcakeGame.Drum, 640, -250, 480);
        Spoon = new(Drum.Inside, Vessels.TableSpoon, -70, 130, 120, order: 900) { Turn = 18 };
        ComeLater(Tower[0], Drum);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 40);
        Drum.Holds(Vessels.BowlFillBatter.Recoloured(Palette.Cream, Game.Flavour)).Stand();
        Spoon.Picture = Vessels.TableSpoonBatter.Recoloured(Palette.Cream, Game.Flavour);
        Alongside(Enter(Tower[0], Drum));
        Alongside(Game.Conductor.Nibble());
        await Fetch(-330, -270);
        while (Tower.Count > 0)
        {
            // A tap anywhere on the tower sends the top one into the next place, or it is carried to one that the child likes.
            // Who takes several leaves the top one there.
            var top = Tower[^1];
            var (taken, place) = await Any([
                    top.PressedFor(() => (top, Free[0])), OneOf(Enumerable.Reverse(Tower)).DroppedOn(OneOf(Free)),
                    .. Tower.SkipLast(1).Select(lower => lower.PressedFor(() => (top, Free[0])).TakesBack()),
                ])
                .Saying(Voices.PutItIn).Quietly(Game.Cups.Count > 0);
            Alongside(Put(top, place));
            if (taken != top) Alongside(taken.GoHome());
        }
        await Each(Game.Cups, left => Any(OneOf(left).Played(), Spoon.DroppedOn(OneOf(left)), Drum.PressedFor(() => left[0]).TakesBack())
            .Saying(Voices.FillIt).Quietly(left.Count < Game.Cups.Count), Fill);
        Alongside(Drum.Leave());
        Alongside(RunUp());
        Allow(OneOf(Game.Cups).Played().TakesBack(), Ring);
        Alongside(Dish.SlideTo(x: 0));
        await Next();
    }

    /// <summary>It bounces once in its place and rings like a bell.</summary>
    async Task Put(Cup cup, Image place)
    {
        Tower.Remove(cup);
        Free.Remove(place);
        cup.Note = Game.Cups.Count;
        Game.Cups.Add(cup);
        cup.PutOn(Dish);
        cup.Order = place.Position.Y > 0 ? 1 : 2;
        var spot = place.Position + new Vector2(0, 45);
        await cup.JumpTo(spot, 260, 0.4f);
        Ring(cup);
        await cup.JumpTo(spot, 70, 0.3f);
        Game.Play(Effects.DropSoft);
    }

    /// <summary>A beat on the drum, and the spoon throws a dollop. Brought by hand, it lets it fall.</summary>
    async Task Fill(Cup cup)
    {
        Ring(cup);
        Drum.GiveSpoonful();
        Game.Speaker.Play(Effects.Drum);
        Alongside(Drum.Squash(0.06f, 0.25f));
        Alongside(Spoon.Hop(110, 0.3f));
        var from = Dish.ToLocal(Spoon.ToScene(0, -0.3f * Spoon.Height));
        var dollop = new Image(Dish, Pictures.Dollop.Recoloured(Palette.Cream, Game.Flavour), from.X, from.Y, 95, order: 9);
        if (Spoon.Home is not null) Alongside(Spoon.GoHome());
        await dollop.JumpTo(cup.Position + new Vector2(0, 30), 230, 0.5f);
        dollop.Remove();
        Game.Play(Effects.ButterPlop);
        Alongside(cup.Squash());
        await cup.Fill(Game.Flavour);
    }

    void Ring(Cup cup)
    {
        cup.Ring();
        Game.Conductor.Beat();
    }

    /// <summary>All eight, one after the other.</summary>
    Task RunUp() => InARow(Game.Cups.OrderBy(static cup => cup.Note), 0.14f, cup =>
    {
        Ring(cup);
        Alongside(cup.Hop(50, 0.3f));
    });
}
