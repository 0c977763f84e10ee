namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>
/// Five paper cups hang on hair ties, and are flung onto a tray as wide as the table. Pipkin blows the batter into bubbles, and each one that bursts fills the cup
/// below it.
/// </summary>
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
        var tin = new Item(this, Vessels.BakingTray, 0, -235, 840) { Scale = new(1.5f) };
        var shelf = new Tray(this, [.. CreamCupcakeGame.Papers.Select(PaperCup.Empty)], Comb.With(CreamCupcakeGame.Papers.Length, size: 150) with { Elastic = Palette.Plum })
            { Goal = tin };
        ComeLater(tin);
        Stand(pipkin: -765, guest: 765);
        Alongside(Game.Guest.Enter());
        Alongside(tin.PopUp());
        await shelf.TakeAll(Lay, Voices.TakeAllTheCups);
        await Until(() => landed == cups.Count);
        cups.Sort(static (one, other) => one.Position.X.CompareTo(other.Position.X));
        Bubble[] bubbles = [.. cups.Select((cup, i) => new Bubble(this, cup.Place.X, i % 2 == 0 ? 165 : 330, Game.Flavour))];
        ComeLater(bubbles);
        await InARow(bubbles, 0.12f, Blow);
        await Each(bubbles, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(tin)).Saying(Voices.PressIt), async bubble =>
        {
            var cup = cups[Array.IndexOf(bubbles, bubble)];
            await bubble.Burst(cup, Game.Flavour);
            await Seat(cup);
        });
        Alongside(Dismiss());
        await Next();

        async Task Blow(Bubble bubble)
        {
            Game.Pipkin.OpenMouth(0.3f);
            Play(Effects.Bubble);
            await bubble.JumpOut(Game.Pipkin.Mouth, height: 120);
        }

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
