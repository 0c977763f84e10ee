namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Eight paper cups hop out of their tower, and batter hops out of the drum into each. The child begins, and the others have got the tune.</summary>
sealed class Filling : Panel
{
    const float Beat = 0.14f;
    readonly CupcakeGame game;
    readonly List<Image> Free = [];
    readonly List<Cup> Tower = [];
    readonly Vessel Drum;

    public Filling(CupcakeGame game) : base(game)
    {
        this.game = game;
        for (var i = 0; i < Cup.Colours.Length; i++)
        {
            Free.Add(new(Dish, Pictures.Place, 8 + (i % 4 - 1.5f) * (i < 4 ? 148 : 166), i < 4 ? 65 : -50, 118));
            // Each stands in the one below it.
            Tower.Add(i == 0 ? new(this, Cup.Colours.Length - 1, 330, -380) : new(Tower[^1].Inside, Cup.Colours.Length - 1 - i, 0, 32));
        }
        Drum = new(this, CupcakeGame.Drum, 640, -250, 480);
        ComeLater(Tower[0], Drum);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 40);
        Drum.Holds(Vessels.BowlFillBatter.Recoloured(Palette.Cream, game.Flavour)).Stand();
        Alongside(Tower[0].Enter());
        Alongside(game.Conductor.Nibble());
        await Fetch(-330, -270);
        foreach (var many in new[] { 1, 2, 5 })
        {
            await Tower[0].Pressed().Saying(Voices.PutItIn);
            if (many == Tower.Count) Alongside(Drum.Enter());
            for (var i = 0; i < many; i++)
            {
                Alongside(Put(Tower[^1], Free[0]));
                await After(Beat);
            }
        }
        await FillAll();
        Alongside(Drum.Leave());
        await Dish.SlideTo(x: 0);
        Alongside(RunUp());
        Allow(OneOf(game.Cups).Played().TakesBack(), Ring);
        await Next();
    }

    /// <summary>It bounces once in its place and rings like a bell.</summary>
    async Task Put(Cup cup, Image place)
    {
        Tower.Remove(cup);
        Free.Remove(place);
        cup.Note = game.Cups.Count;
        game.Cups.Add(cup);
        cup.PutOn(Dish);
        cup.Order = place.Position.Y > 0 ? 1 : 2;
        var spot = place.Position + new Vector2(0, 45);
        await cup.JumpTo(spot, 260, 0.4f);
        Ring(cup);
        await cup.JumpTo(spot, 70, 0.3f);
        Game.Play(Effects.DropSoft);
    }

    /// <summary>The child plays three of them, one by one or in a run.</summary>
    async Task FillAll()
    {
        var empty = game.Cups.ToList();
        while (empty.Count > game.Cups.Count - 3) Fill(await Any(OneOf(empty).Played(), Drum.PressedFor(() => empty[0]).TakesBack()).Saying(Voices.FillIt));
        while (empty.Count > 0)
        {
            await After(Beat);
            Fill(empty[0]);
        }
        await Until(() => game.Cups.All(static cup => cup.IsFull));

        void Fill(Cup cup)
        {
            empty.Remove(cup);
            Alongside(HopInto(cup));
        }
    }

    /// <summary>A beat on the drum, and a dollop hops out of it.</summary>
    async Task HopInto(Cup cup)
    {
        Ring(cup);
        Alongside(Drum.Squash(0.06f, 0.25f));
        Drum.GiveSpoonful();
        Game.Speaker.Play(Effects.Drum);
        var dollop = new Image(Dish, Pictures.Dollop.Recoloured(Palette.Cream, game.Flavour), width: 95, order: 9) { Position = Dish.ToLocal(Drum.ToScene(Drum.Middle)) };
        await dollop.JumpTo(cup.Position + new Vector2(0, 30), 230, 0.5f);
        dollop.Remove();
        Game.Play(Effects.ButterPlop);
        Alongside(cup.Squash());
        await cup.Fill(game.Flavour);
    }

    void Ring(Cup cup)
    {
        cup.Ring();
        game.Conductor.Beat();
    }

    /// <summary>All eight, one after the other.</summary>
    async Task RunUp()
    {
        foreach (var cup in game.Cups.OrderBy(cup => cup.Note))
        {
            Ring(cup);
            Alongside(cup.Hop(50, 0.3f));
            await After(Beat);
        }
    }
}
