namespace Pipkin.Games.Snacks.Fries;

/// <summary>Three potatoes are peeled. The piglet is glad of the peel, and a naked potato is slippery.</summary>
sealed class Peeling(FriesGame game) : Panel<FriesGame>(game)
{
    static readonly Vector2[] hat = [new(-60, 208), new(62, 212), new(0, 275)];

    protected override async Task Steps()
    {
        var plate = new PotatoPlate(this, Vessels.PlateBlue, -690, Vegetables.Potato, Vegetables.PotatoPeeled);
        var board = new Item(this, Vessels.CuttingBoard, 170, -290, 760);
        var peeler = new Tool(this, Craft.Peeling with { Distance = 1000, Breadth = 48 }, 790, -190);
        var peeled = 0;
        ComeLater(peeler);
        Stand(pipkin: 330, guest: 700);
        await plate.EmptiedOn(board, Voices.Potato, async potato =>
        {
            await potato.JumpOnto(board, 0, 70, scale: 1.5f);
            await peeler.Enter();
            await peeler.WorkOn(potato);
            peeler.Leave();
            Alongside(InARow(board.Children.Where(static thing => thing.Name == Vegetables.PotatoPeel.Name).ToArray(), 0.15f, strip => Alongside(Game.Guest.Taste(strip))));
            await Slip(potato);
        });
        await Next();

        // Shoots up like wet soap, and stays on Pipkin's hat.
        async Task Slip(Food potato)
        {
            Play(Effects.Slurp);
            await Passing(potato).JumpOnto(Game.Pipkin, hat[peeled].X, hat[peeled].Y, scale: 0.7f, turn: 720);
            peeled++;
            Play(Effects.Boing);
            Game.Pipkin.Squash(0.1f);
            Cheer(potato);
        }
    }
}
