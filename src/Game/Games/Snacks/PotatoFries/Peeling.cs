namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Every curl of peel flies off as a paper streamer, and decorates the fair.</summary>
sealed class Peeling(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    const int Curls = 4;

    protected override async Task Steps()
    {
        var flown = 0;
        var plate = new PotatoPlate(this, Vessels.PlateDots, -690, PotatoFriesGame.Potato, Vegetables.PotatoPeeled);
        var board = new Item(this, Vessels.CuttingBoard.Recoloured(Palette.Crust, Palette.Pink), -100, -290, 600);
        var peeler = new Tool(this, Craft.Peeling with { Strips = 0 }, 790, -190);
        var peeledPlate = new PotatoPlate(this, Vessels.PlateWhite, 490);
        ComeLater(peeler, peeledPlate);
        Stand(pipkin: -330, guest: 430);
        await Enter(peeler, peeledPlate);
        await plate.EmptiedOn(board, Voices.Potato, async potato =>
        {
            flown = 0;
            await potato.JumpOnto(board, 0, 70, scale: 1.2f);
            await peeler.WorkOn(potato, () => Peel(potato));
            Alongside(Game.Streamers.Wrap(potato.Place));
            await peeledPlate.Lay(potato);
            Cheer(peeledPlate);
        });
        await Next();

        void Peel(Food potato)
        {
            if (potato.Part * (Curls + 0.5f) < flown + 1) return;
            flown++;
            Alongside(Game.Streamers.Fly(potato.Place));
        }
    }
}
