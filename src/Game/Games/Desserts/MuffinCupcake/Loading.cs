namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>A drop of paint for each cup, and then its batter.</summary>
sealed class Loading : Panel<MuffinCupcakeGame>
{
    static readonly Palette[] colours = [Palette.Red, Palette.Sky, Palette.Butter, Palette.Leaf, Palette.Pink];
    readonly Supply[] Pots;
    readonly Thing Tanks;
    readonly Vessel Bowl;
    readonly Spoon Spoon;
    readonly List<Wagon> awaiting = [];              // a drop that is on its way

    public Loading(MuffinCupcakeGame game) : base(game)
    {
        Tanks = new(this, -HighLine.Engine / 2, HighLine.High);
        _ = new Image(Tanks, Pictures.Engine, 2.5f * HighLine.Car + HighLine.Engine / 2, -4, HighLine.Engine) { IsFixed = true };
        Pots = [.. colours.Select((colour, i) =>
            new Supply(Tanks, Pantry.ColourDropRed.Recoloured(Palette.Red, colour), HighLine.Car * (i - 2), 0, HighLine.Car, Pictures.TankWagon))];
        Bowl = new(this, Ware.BowlTeal, 600, -40, 380, order: 2) { IsLoose = false };      // the spoon is in it
        Bowl.Holds(Vessels.BowlFillBatter).StandAt(1);
        Spoon = new(Bowl.Inside, Vessels.TableSpoon, Vessels.TableSpoonBatter, 40, 130, 110, order: 50) { From = Bowl, Turn = -15 };
        ComeLater(Tanks, Bowl);
    }

    Train Train => Game.Train;

    protected override async Task Steps()
    {
        Stand(pipkin: -420);
        Game.Guest.Position = new(150, 150);
        Alongside(Game.Guest.Enter());
        Train.PutOn(this, 0, 0);
        await Train.Enter();
        Train.Whistle();
        await Tanks.SlideIn(0.8f);
        using (Allow(OneOf(Paints).Pressed().TakesBack(), paint => Alongside(Drip(paint))))
        using (Allow(OneOf(Paints).DroppedOn(OneOf(Unpainted)).Saying(Voices.ChooseOne).Quietly(),
            drop => Splash(drop.Item, TakenFrom(drop.Item), drop.Target)))
            await Until(() => awaiting.Count == 0 && Train.Wagons.All(static wagon => wagon.IsPainted));
        Cheer(Train);
        Alongside(Tanks.SlideTo(x: 1900, 0.8f, ease: Ease.In));
        Stand(guest: -80);
        await Bowl.Enter();
        while (Empty.Any()) await Spoon.EmptiedOn(Empty, static wagon => wagon.Fill());
        await Bowl.Leave();
        Train.Whistle();
        await Next();
        Train.PutOn(Game);
    }

    /// <summary>A drop that is only tapped finds a wagon by itself.</summary>
    async Task Drip(Image paint)
    {
        var (wagon, colour) = (Unpainted.First(), TakenFrom(paint));
        awaiting.Add(wagon);
        paint.LetsPressesThrough = true;                             // nobody catches it on its way
        await paint.JumpTo(paint.Parent!.ToLocal(wagon.Place), 60, 0.45f);
        awaiting.Remove(wagon);
        Splash(paint, colour, wagon);
    }

    /// <summary>The colour of its tank, where the next drop lies ready at once.</summary>
    Palette TakenFrom(Image paint)
    {
        var tank = Array.FindIndex(Pots, pot => pot.Ready == paint);
        Pots[tank].Refill();
        return colours[tank];
    }

    static void Splash(Image paint, Palette colour, Wagon wagon)
    {
        paint.Remove();
        wagon.Paint(colour);
    }

    IEnumerable<Image> Paints => Pots.Select(static pot => pot.Ready);
    // The machine child and the hint begin with those that have none; any may be painted again.
    IEnumerable<Wagon> Unpainted => Train.Wagons.OrderBy(wagon => wagon.IsPainted || awaiting.Contains(wagon));
    IEnumerable<Wagon> Empty => Train.Wagons.Where(static wagon => !wagon.Cup.IsFull);
}
