namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>A drop of paint for each cup, and then its batter.</summary>
sealed class Loading : Panel<MuffinCupcakeGame>
{
    static readonly Palette[] colours = [Palette.Red, Palette.Sky, Palette.Butter, Palette.Leaf, Palette.Pink];
    readonly Tray Tanks;
    readonly Vessel Bowl;
    readonly Spoon Spoon;

    public Loading(MuffinCupcakeGame game) : base(game)
    {
        Tanks = new(this, [.. colours.Select(static colour => Pantry.ColourDropRed.Recoloured(Palette.Red, colour))], HighLine.Train(Pictures.TankWagon, colours.Length))
            { Goal = game.Train };
        Bowl = new(this, Ware.BowlTeal, 600, -40, 380, order: 2) { IsLoose = false };      // the spoon is in it
        Bowl.Holds(Vessels.BowlFillBatter).StandAt(1);
        Spoon = new(Bowl.Inside, Vessels.TableSpoon, Vessels.TableSpoonBatter, 40, 130, 110, order: 50) { From = Bowl, Turn = -15 };
        ComeLater(Bowl);
    }

    Train Train => Game.Train;
    // Any may be painted again, but the machine child, the hint and whoever only taps begin with those that have none.
    IEnumerable<Wagon> Barest => Train.Wagons.OrderBy(static wagon => wagon.Drops);
    IEnumerable<Wagon> Empty => Train.Wagons.Where(static wagon => !wagon.Cup.IsFull);

    protected override async Task Steps()
    {
        Stand(pipkin: -420, guest: 150);
        Train.PutOn(this, 0, 0);
        await Train.Enter();
        Train.Whistle();
        Alongside(Tanks.Open());
        using (Allow(OneOf(Tanks.Choices).Pressed().TakesBack(), drop => Paint(drop, Barest.First())))
        using (Allow(OneOf(Tanks.Choices).DroppedOn(OneOf(Barest)).Saying(Voices.ChooseOne).Quietly(), drop => Paint(drop.Item, drop.Target)))
            await Until(() => Train.Wagons.All(static wagon => wagon.IsPainted));
        Cheer(Train);
        Alongside(Tanks.Close());
        Stand(guest: -80);
        await Bowl.Enter();
        while (Empty.Any()) await Spoon.EmptiedOn(Empty, static wagon => wagon.Cup.Fill());
        await Bowl.Leave();
        Train.Whistle();
        await Next();
        Train.PutOn(Game);
    }

    /// <summary>Another drop lies ready in its tank at once.</summary>
    async Task Paint(TrayChoice drop, Wagon wagon)
    {
        Tanks.Take(drop);
        wagon.Drops++;
        (await drop.FlyTo(wagon, default, 100, order: 5)).Remove();
        wagon.Paint(colours[drop.Index]);
    }
}
