namespace Pipkin.Games.Snacks.Fries;

/// <summary>Three potatoes are peeled. The piglet is glad of the peel, and a naked potato is slippery.</summary>
sealed class Peeling(FriesGame game) : Panel<FriesGame>(game)
{
    protected override async Task Steps()
    {
        var plate = new PotatoPlate(this, Vessels.PlateBlue, -690, Vegetables.Potato, Vegetables.PotatoPeeled);
        var board = new Item(this, Vessels.CuttingBoard, -75, -290, 640);
        var peeler = new Tool(this, Craft.Peeling with { Distance = 1000, Breadth = 48 }, 790, -190);
        var peeledPlate = new PotatoPlate(this, Vessels.PlateWhite, 495);
        ComeLater(peeler, peeledPlate);
        Stand(pipkin: -420, guest: 420);
        await plate.EmptiedOn(board, Voices.Potato, async potato =>
        {
            await potato.JumpOnto(board, 0, 70, scale: 1.5f);
            await Enter(peeler, peeledPlate);
            await peeler.WorkOn(potato);
            peeler.Leave();
            Alongside(InARow(board.Children.Where(static thing => thing.Name == Vegetables.PotatoPeel.Name).ToArray(), 0.15f, strip => Alongside(Game.Guest.Taste(strip))));
            await Slip(potato);
        });
        await Next();

        // Shoots up like wet soap, onto Pipkin's hat, and from there to the plate.
        async Task Slip(Food potato)
        {
            Play(Effects.Slurp);
            potato.PutOn(this);
            potato.IsOnTop = true;
            potato.TurnTo(720, 0.7f);
            await potato.JumpTo(Game.Pipkin.Position + new Vector2(0, 230), 120, 0.7f);
            Play(Effects.Boing);
            Game.Pipkin.Squash(0.1f);
            await peeledPlate.Lay(potato);
            Cheer(potato);
        }
    }
}
