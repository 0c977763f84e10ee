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
        for (var left = Plate.Potatoes.ToList(); left.Count > 0;)
        {
            var potato = await OneOf(left).DroppedOn(Board).Saying(Voices.Potato).Quietly(left.Count < Plate.Potatoes.Count);
            left.Remove(potato);
            potato.PutOn(Board);
            Alongside(potato.ScaleTo(1.5f, 0.3f));
            await potato.MoveTo(0, 70, 0.3f);
            await Peeler.Enter();
            await Peeler.WorkOn(potato);
            Alongside(Peeler.Leave());
            Alongside(EatPeel());
            if (!PeeledPlate.IsVisible) await PeeledPlate.Enter();
            await Slip(potato);
        }
        await Leave(Plate, Board);
        await PeeledPlate.Present();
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
        var strips = Board.Children.Where(static thing => thing.Name == Vegetables.PotatoPeel.Name).ToArray();
        foreach (var strip in strips)
        {
            strip.PutOn(Game.Guest);
            strip.Order = 3;
            Alongside(strip.ScaleTo(0.4f, 0.4f));
            Alongside(strip.JumpTo(Game.Guest.ToLocal(Game.Guest.Mouth), 120, 0.4f));
            await After(0.15f);
        }
        await After(0.4f);
        foreach (var strip in strips[1..]) strip.Remove();
        await Game.Guest.Eat(strips[0]);
    }
}
