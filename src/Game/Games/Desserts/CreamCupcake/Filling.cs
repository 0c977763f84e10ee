namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Five paper cups take their places on the tray, and batter by the spoonful.</summary>
sealed class Filling : Panel<CreamCupcakeGame>
{
    const float Low = 20;                            // the front row
    static readonly Vector2[] Places = [.. Enumerable.Range(0, 5).Select(static i => new Vector2(-272 + 136 * i, Low + 50 * (i % 2)))];
    readonly Tray Shelf;
    readonly Item Tin;
    readonly List<PaperCup> Cups = [];
    readonly List<Vector2> Free = [.. Places];
    readonly Vessel Bowl;
    readonly List<Chair> Chairs = [];
    int Landed;

    public Filling(CreamCupcakeGame game) : base(game)
    {
        Shelf = new(this, [.. CreamCupcakeGame.Papers.Select(PaperCup.Empty)], Comb.With(CreamCupcakeGame.Papers.Length, size: 150));
        Tin = new(this, Vessels.BakingTray, -120, -240, 840);
        Shelf.Goal = Tin;
        Bowl = new(this, CreamCupcakeGame.Basin, 660, -150, 400) { IsLoose = false };       // the spoon is in it
        ComeLater(Tin, Bowl);
    }

    protected override async Task Steps()
    {
        Bowl.Holds(Vessels.BowlFillBatter.Recoloured(Palette.Cream, Game.Flavour)).StandAt(1);
        var spoon = new Spoon(Bowl.Inside, Vessels.TableSpoon, Vessels.TableSpoonBatter.Recoloured(Palette.Cream, Game.Flavour), 40, 135, 120, order: 50)
            { From = Bowl, Turn = -15 };
        Stand(pipkin: -480, guest: 180);
        Alongside(Enter(Tin, Bowl));
        await Shelf.TakeAll(Lay, Voices.TakeAllTheCups);
        await Until(() => Landed == Cups.Count);
        Cheer(Tin);
        while (Empty.Any()) await spoon.EmptiedOn(Empty, Seat);
        Bowl.Leave();
        Alongside(Dismiss());
        await Next();
    }

    IEnumerable<PaperCup> Empty => Cups.Where(static cup => !cup.IsFull);

    async Task Seat(PaperCup cup)
    {
        await cup.Fill();
        Chairs.Add(new(cup, 110));
        Alongside(Chairs[^1].Rise());
    }

    /// <summary>All five are done.</summary>
    async Task Dismiss()
    {
        await Until(() => Chairs.Count == Cups.Count);
        await After(1);
        foreach (var chair in Chairs) Alongside(chair.Sink());
    }

    async Task Lay(TrayChoice choice)
    {
        var wish = choice.Dropped is { } dropped ? Tin.ToLocal(dropped).X : Places[choice.Index].X;
        var place = Free.MinBy(place => MathF.Abs(place.X - wish));
        Free.Remove(place);
        var cup = new PaperCup(Tin, 0, 0, 210, order: place.Y > Low ? 2 : 3) { Colour = CreamCupcakeGame.Papers[choice.Index], Flavour = Game.Flavour,
            Position = Tin.ToLocal(choice.Start) };
        Cups.Add(cup);
        await cup.JumpTo(place, 120, choice.Dropped is null ? 0.6f : 0.3f);
        Game.Play(Effects.DropSoft);
        Landed++;
    }
}
