/*
 * Runs the step in which paper cups are seated and filled with batter. Lay puts each cup taken
 * from the shelf on a free chair, and the hoods come down only when all have landed. Each hood
 * over a cup then works once, chosen in any order, and with it the hoods over both friends, who
 * change size. TidyUp gives the friends back to the game.
 */
namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>
/// Seven salon chairs in a row, each under its own hood. Five paper cups are flung into them on hair ties, and get their batter out of the hoods. In the other two sit
/// friends, and what is washed too hot shrinks.
/// </summary>
sealed class Filling(CreamCupcakeGame game) : Panel<CreamCupcakeGame>(game, Pictures.SalonRow)
{
    const float Apart = 268, Seat = -165, Usual = 0.82f;
    /// <summary>
    /// Chairs 1 and 5 are left out for the friends. Cups are numbered by their place in this list,
    /// so cups[1] stands on chair 2.
    /// </summary>
    static readonly int[] free = [0, 2, 3, 4, 6];
    static readonly Picture[] moods = [Pictures.FaceCucumber, Pictures.FaceFoam, Pictures.FaceAsleep, Pictures.FaceGlad, Pictures.FaceVain];     // while they wait
    /// <summary>
    /// One pair for each cup filled, in order; the last brings both friends back to their usual
    /// size.
    /// </summary>
    static readonly (float Pipkin, float Guest)[] shrunk = [(0.4f, Usual), (1.1f, 0.4f), (0.35f, 0.35f), (0.3f, 1.2f), (Usual, Usual)];

    protected override async Task Steps()
    {
        var (landed, filled) = (0, 0);
        var row = new Around(this, 0, new(950, 300), order: 0);
        for (var chair = 0; chair < 7; chair++)
            foreach (var (part, order) in new[] { (Pictures.SeatBack, 1), (Pictures.SeatFront, 4) })
                _ = new Image(row, part, PlaceOf(chair), -190, 270, order) { LetsPressesThrough = true };
        var cups = new PaperCup?[free.Length];
        var shelf = new Tray(this, [.. CreamCupcakeGame.Papers.Select(PaperCup.Empty)], Comb.With(free.Length, size: 150) with { Elastic = Palette.Plum }) { Goal = row };
        Sit(Game.Pipkin, 1);
        Sit(Game.Guest, 5);
        Alongside(Game.Guest.Says(PaperCup.Empty(CreamCupcakeGame.Papers[0]), Voices.TakeAllTheCups));
        await shelf.TakeAll(Lay, Voices.TakeAllTheCups);
        // Lay counts a cup only after its jump, so no hood drops while one is still in the air.
        await Until(() => landed == cups.Length);
        Dryer[] hoods = [.. Enumerable.Range(0, 7).Select(chair => new Dryer(row, PlaceOf(chair), Game.Flavour))];
        ComeLater(hoods);
        await InARow(hoods, 0.06f, static hood => hood.DropIn());
        Dryer[] full = [.. free.Select(chair => hoods[chair])];
        await Each(full, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(row)).Saying(Voices.PressIt), async hood =>
        {
            // Both arrays follow the order of free, so the hood's index finds its cup.
            var cup = cups[Array.IndexOf(full, hood)]!;
            var (pipkin, guest) = shrunk[filled++];
            // If this hood is still down from the cup before, Cover changes the size at once and
            // doesn't move.
            Alongside(hoods[1].Cover(40, () => Game.Pipkin.GrowTo(pipkin)));
            Alongside(hoods[5].Cover(40, () => Game.Guest.GrowTo(guest)));
            await hood.Cover(-5, () => Alongside(cup.Fill()));
            cup.Squash(0.15f);
        });
        await Next();

        // Chair 3 is in the middle at 0, chair 0 at -804 and chair 6 at 804.
        static float PlaceOf(int chair) => Apart * (chair - 3);

        void Sit(Character friend, int chair)
        {
            friend.PutOn(row, PlaceOf(chair), Seat + 150);
            (friend.Order, friend.Scale, friend.IsVisible) = (2, new(Usual), true);
        }

        async Task Lay(TrayChoice choice)
        {
            var wish = choice.Dropped?.X ?? PlaceOf(free[choice.Index]);
            // The nearest empty chair wins: a cup dropped at -500 goes to chair 2 at -268, or to
            // chair 0 if that is taken. The place is filled before the jump, so the next cup can't
            // choose it meanwhile.
            var place = Enumerable.Range(0, cups.Length).Where(i => cups[i] is null).MinBy(i => MathF.Abs(PlaceOf(free[i]) - wish));
            var cup = cups[place] = new(row, choice.Start.X, choice.Start.Y, 245, order: 5)
                { Colour = CreamCupcakeGame.Papers[choice.Index], Flavour = Game.Flavour };
            await cup.JumpTo(new(PlaceOf(free[place]), Seat + 30), 120, choice.Dropped is null ? 0.6f : 0.3f);
            Play(Effects.Boing);
            Alongside(new Image(cup, moods[landed++], 0, -84, 118, order: 8) { LetsPressesThrough = true }.PopUp());
        }
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.ComeBack(Game, -775);
        Game.Guest.ComeBack(Game, 775);
    }
}
