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
        Potatoes = [.. new[] { -70, 70, 0 }.Select((x, i) =>
            new Food(Bowl.Inside, Vegetables.Potato, x, 70 + 30 * (i / 2), PotatoFriesGame.Potato, order: i) { Looks = [Vegetables.PotatoPeeled] })];
        Board = new(this, Vessels.CuttingBoard, -60, -290, 600);
        Peeler = new(this, Craft.Peeling with { Strips = 0 }, 345, -330);
        PeeledPlate = new(this, Vessels.PlateWhite, 695, -300, 460);
        ComeLater(Peeler, PeeledPlate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -330, guest: 430);
        await Enter(Peeler, PeeledPlate);
        var left = Potatoes.Reverse().ToList();
        foreach (var (x, y) in ((float, float)[])[(0, 80), (-100, 50), (100, 50)])
        {
            flown = 0;
            var potato = await OneOf(left).DroppedOn(Board).Saying(Voices.Potato).Quietly(left.Count < Potatoes.Length);
            left.Remove(potato);
            await potato.JumpOnto(Board, 0, 70, scale: 1.2f);
            await Peeler.WorkOn(potato, () => Peel(potato));
            Alongside(game.Streamers.Wrap(potato.Place));
            await potato.JumpOnto(PeeledPlate, x, y, height: 260);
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
