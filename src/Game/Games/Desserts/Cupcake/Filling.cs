namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Eight paper cups and eight spoons of batter: each plays the next note.</summary>
sealed class Filling : Panel
{
    const int Wanted = 8;
    readonly CupcakeGame game;
    readonly List<Image> Free = [];
    readonly List<Cup> Stack = [];
    readonly Vessel Bowl;

    public Filling(CupcakeGame game) : base(game)
    {
        this.game = game;
        for (var i = 0; i < Wanted; i++)
        {
            Free.Add(new(Dish, Pictures.Place, (i % 4 - 1.5f) * (i < 4 ? 155 : 175), i < 4 ? 65 : -50, 130));
            // Each stands in the one below it.
            Stack.Add(i == 0 ? new(this, Wanted - 1, 560, -380) : new(Stack[^1].Inside, Wanted - 1 - i, 0, 32));
        }
        Bowl = new(this, CupcakeGame.Drum, 560, -250, 480);
        Wait(Stack[0], Bowl);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -480));
        Alongside(Game.Guest.SlideTo(x: 130));
        await Fetch(-330, -270);
        await Stack[0].Enter();
        while (Stack.Count > 0)
        {
            // Carried to a place that the child likes, or tapped into the next one.
            var (taken, place) = await Any([OneOf(Enumerable.Reverse(Stack)).DroppedOn(OneOf(Free)), .. Stack.Select(cup => cup.PressedFor(() => (cup, Free[0])).TakesBack())])
                .Saying(Voices.PutItIn);
            var putting = Put(OffTheTop(taken), place);
            if (Stack.Count > 0) Alongside(putting);
            else await putting;
        }
        var flavour = game.Flavour;
        Bowl.Holds(Vessels.BowlFillBatter.Recoloured(Palette.Cream, flavour)).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonBatter.Recoloured(Palette.Cream, flavour), 205, -330, 110)
        {
            From = Bowl,
            Liquid = Liquid.Thick(flavour),
            IsVisible = false,
        };
        await Enter(Bowl, spoon);
        for (var note = 0; note < Wanted; note++)
            await spoon.EmptiedOn(game.Cups.Where(static cup => !cup.IsFull), cup => Fill(cup, note));
        await Leave(spoon, Bowl);
        await Dish.SlideTo(x: 0);
        await RunUp();
        Allow(OneOf(game.Cups).Pressed().TakesBack(), Ring);
        await Next();
    }

    /// <summary>Whoever takes several at once leaves the top one there, and the others fly back.</summary>
    Cup OffTheTop(Cup taken)
    {
        var top = Stack[^1];
        Stack.Remove(top);
        if (taken != top) Alongside(taken.GoHome());
        return top;
    }

    /// <summary>It bounces once in its place and rings like a bell.</summary>
    async Task Put(Cup cup, Image place)
    {
        Free.Remove(place);
        cup.Note = game.Cups.Count;
        game.Cups.Add(cup);
        cup.PutOn(Dish);
        cup.Order = place.Position.Y > 0 ? 1 : 2;
        var spot = place.Position + new Vector2(0, 45);
        await cup.MoveTo(spot, 0.15f, ease: Ease.In);
        Ring(cup);
        await cup.JumpTo(spot, 70, 0.35f);
        Game.Play(Effects.DropSoft);
    }

    async Task Fill(Cup cup, int note)
    {
        cup.Note = note;
        await cup.Fill(game.Flavour);
        Ring(cup);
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
            await After(0.14f);
        }
    }
}
