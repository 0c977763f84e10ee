namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Every curl of peel flies off and decorates the fair.</summary>
sealed class Peeling : Panel
{
    const int Curls = 4;
    readonly PotatoFriesGame game;
    readonly Item Board, PeeledPlate;
    readonly Vessel Bowl;
    readonly Food[] Potatoes;
    readonly Tool Peeler;
    int flown;

    public Peeling(PotatoFriesGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, Ware.BowlRed, -690, -250, 430);
        Potatoes = [.. new[] { -70, 70, 0 }.Select((x, i) => new Food(Bowl.Inside, Vegetables.Potato, x, 70 + 30 * (i / 2), 180, order: i) { Looks = [Vegetables.PotatoPeeled] })];
        Board = new(this, Vessels.CuttingBoard, -60, -290, 600);
        Peeler = new(this, Craft.Peeling with { Strips = 0 }, 350, -310);
        PeeledPlate = new(this, Vessels.PlateWhite, 650, -230, 420);
        ComeLater(Peeler, PeeledPlate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -330, guest: 430);
        await Enter(Peeler, PeeledPlate);
        var left = Potatoes.Reverse().ToList();
        foreach (var x in (int[])[-120, 120, 0])
        {
            flown = 0;
            var potato = await OneOf(left).DroppedOn(Board).Saying(Voices.Potato).Quietly(x != -120);
            left.Remove(potato);
            await potato.JumpOnto(Board, 0, 70, scale: 1.6f);
            await Peeler.WorkOn(potato, () => Peel(potato));
            Alongside(game.Streamers.Wrap(potato.Place));
            await potato.JumpOnto(PeeledPlate, x, 70, height: 260);
            Cheer(PeeledPlate);
        }
        await Next();
    }

    void Peel(Food potato)
    {
        if (potato.Part * (Curls + 0.5f) < flown + 1) return;
        flown++;
        Alongside(game.Streamers.Fly(potato.Place));
    }
}
