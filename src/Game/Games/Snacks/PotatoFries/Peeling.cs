namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Every curl of peel flies off as a paper streamer, and decorates the fair.</summary>
sealed class Peeling : Panel<PotatoFriesGame>
{
    const int Curls = 4;
    readonly PotatoPlate Plate, PeeledPlate;
    readonly Item Board;
    readonly Tool Peeler;
    int flown;

    public Peeling(PotatoFriesGame game) : base(game)
    {
        Plate = new(this, Vessels.PlateBlue, -690, Vegetables.Potato, Vegetables.PotatoPeeled);
        Board = new(this, Vessels.CuttingBoard, -30, -290, 600);
        Peeler = new(this, Craft.Peeling with { Strips = 0 }, 355, -330);
        PeeledPlate = new(this, Vessels.PlateWhite, 690);
        ComeLater(Peeler, PeeledPlate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -330, guest: 430);
        await Enter(Peeler, PeeledPlate);
        await Plate.EmptiedOn(Board, Voices.Potato, async potato =>
        {
            flown = 0;
            await potato.JumpOnto(Board, 0, 70, scale: 1.2f);
            await Peeler.WorkOn(potato, () => Peel(potato));
            Alongside(Game.Streamers.Wrap(potato.Place));
            await PeeledPlate.Lay(potato);
            Cheer(PeeledPlate);
        });
        await Next();
    }

    void Peel(Food potato)
    {
        if (potato.Part * (Curls + 0.5f) < flown + 1) return;
        flown++;
        Alongside(Game.Streamers.Fly(potato.Place));
    }
}
