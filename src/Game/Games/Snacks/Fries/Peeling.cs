namespace Pipkin.Games.Snacks.Fries;

/// <summary>Three potatoes are peeled. The piglet is glad of the peel, and a naked potato is slippery.</summary>
sealed class Peeling : Panel
{
    readonly PotatoPlate Plate, PeeledPlate;
    readonly Item Board;
    readonly Tool Peeler;

    public Peeling(FriesGame game) : base(game)
    {
        Plate = new(this, Vessels.PlateBlue, -690, Vegetables.Potato, Vegetables.PotatoPeeled);
        Board = new(this, Vessels.CuttingBoard, 0, -290, 640);
        Peeler = new(this, Craft.Peeling, 350, -130);
        PeeledPlate = new(this, Vessels.PlateWhite, 690);
        ComeLater(Peeler, PeeledPlate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -420, guest: 420);
        await Plate.EmptiedOn(Board, Voices.Potato, async potato =>
        {
            await potato.JumpOnto(Board, 0, 70, scale: 1.5f);
            await Enter(Peeler, PeeledPlate);
            await Peeler.WorkOn(potato);
            Alongside(Peeler.Leave());
            Alongside(EatPeel());
            await Slip(potato);
        });
        await Next();
    }

    /// <summary>Shoots up like wet soap, onto Pipkin's hat, and from there to the plate.</summary>
    async Task Slip(Food potato)
    {
        Game.Play(Effects.Slurp);
        potato.PutOn(this);
        potato.IsOnTop = true;
        Alongside(potato.TurnTo(720, 0.7f));
        await potato.JumpTo(Game.Pipkin.Position + new Vector2(0, 230), 120, 0.7f);
        Game.Play(Effects.Boing);
        Alongside(Game.Pipkin.Squash(0.1f));
        await PeeledPlate.Lay(potato);
        Cheer(potato);
    }

    async Task EatPeel()
    {
        foreach (var strip in Board.Children.Where(static thing => thing.Name == Vegetables.PotatoPeel.Name).ToArray())
        {
            Alongside(Game.Guest.Taste(strip));
            await After(0.15f);
        }
    }
}
