namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Five paper cups hang on hair ties, are flung onto the tray, and a hand shower fills each of them with batter.</summary>
sealed class Filling(CreamCupcakeGame game) : Panel<CreamCupcakeGame>(game)
{
    const float Low = 20;                            // the front row
    static readonly Vector2[] places = [.. Enumerable.Range(0, 5).Select(static i => new Vector2(-284 + 142 * i, Low + 62 * (i % 2)))];

    protected override async Task Steps()
    {
        var landed = 0;
        List<PaperCup> cups = [];
        List<Vector2> free = [.. places];
        List<Chair> chairs = [];
        var tin = new Item(this, Vessels.BakingTray, -120, -240, 840);
        var shelf = new Tray(this, [.. CreamCupcakeGame.Papers.Select(PaperCup.Empty)], Comb.With(CreamCupcakeGame.Papers.Length, size: 150) with { Elastic = Palette.Plum })
            { Goal = tin };
        var bowl = new Vessel(this, CreamCupcakeGame.Basin, 660, -150, 400) { IsLoose = false };       // the shower is in it
        ComeLater(tin, bowl);
        bowl.Fill(Vessels.BowlFillBatter.Recoloured(Palette.Cream, Game.Flavour)).StandAt(1);
        var shower = new Image(bowl.Inside, Pictures.HandShower, 40, 135, 130, order: 50);
        _ = new Hose(this, bowl, shower);
        Stand(pipkin: -560, guest: 180);
        Alongside(Enter(tin, bowl));
        await shelf.TakeAll(Lay, Voices.TakeAllTheCups);
        await Until(() => landed == cups.Count);
        Cheer(tin);
        await shower.RunsOver(cups, bowl, tin, Game.Flavour, Seat, lean: -50);
        bowl.Leave();
        Alongside(Dismiss());
        await Next();

        async Task Seat(PaperCup cup)
        {
            await cup.Fill();
            chairs.Add(new(cup, 110));
            Alongside(chairs[^1].Rise());
        }

        // All five are done.
        async Task Dismiss()
        {
            await Until(() => chairs.Count == cups.Count);
            await After(1);
            foreach (var chair in chairs) Alongside(chair.Sink());
        }

        async Task Lay(TrayChoice choice)
        {
            var wish = choice.Dropped is { } dropped ? tin.ToLocal(dropped).X : places[choice.Index].X;
            var place = free.MinBy(place => MathF.Abs(place.X - wish));
            free.Remove(place);
            var cup = new PaperCup(tin, 0, 0, 255, order: place.Y > Low ? 2 : 3) { Colour = CreamCupcakeGame.Papers[choice.Index], Flavour = Game.Flavour,
                Position = tin.ToLocal(choice.Start) };
            cups.Add(cup);
            await cup.JumpTo(place, 120, choice.Dropped is null ? 0.6f : 0.3f);
            Play(Effects.DropSoft);
            landed++;
        }
    }
}
