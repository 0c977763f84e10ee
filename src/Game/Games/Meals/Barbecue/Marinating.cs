namespace Pipkin.Games.Meals.Barbecue;

/// <summary>The marinade goes into a bowl. Two pieces of chicken are scored and dipped in it.</summary>
sealed class Marinating : Panel
{
    readonly Vessel Bowl, Jug;
    readonly Content Marinade;
    readonly Item Board, Plate;
    readonly Tool Knife;
    readonly Breast[] Breasts;

    public Marinating(BarbecueGame game) : base(game)
    {
        Bowl = game.Bowl = new(this, Ware.BowlTeal, -330, -250, 560);
        Marinade = Bowl.Holds(BarbecueGame.Fiery);
        Jug = Blender.JugOn(this, 480, -200);
        Jug.Holds(BarbecueGame.Fiery).Stand();
        Board = new(this, Vessels.CuttingBoard, -330, -290, 760);
        Plate = new(this, Vessels.PlateWhite, 330, -330, 500);
        Breasts = game.Breasts;
        for (var i = 0; i < Breasts.Length; i++)
        {
            Breasts[i].PutOn(Plate, 160 * i - 80, 60 - 30 * i);
            Breasts[i].Looks = [Pictures.BreastScored];
        }
        Knife = new(this, Craft.Cutting, 750, -240);
        ComeLater(Bowl, Jug, Board, Plate, Knife);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 130);
        await Enter(Bowl, Jug);
        await Jug.DroppedOn(Bowl).Saying(Voices.PourItIn);
        await Jug.PourInto(Bowl, Liquid.Thick(BarbecueGame.Fiery), Marinade, seconds: 0.5f);
        Game.Celebration.Burst(Bowl.Place);
        await Leave(Bowl, Jug);
        await Enter(Board, Plate);
        await Each(Breasts, left => OneOf(left).DroppedOn(Board).Saying(Voices.Chicken).Quietly(left.Count == 1),
            breast => breast.JumpOnto(Board, breast == Breasts[0] ? -155 : 155, 40));
        Alongside(Plate.Leave());
        await Knife.Enter();
        foreach (var breast in Breasts)
        {
            await Knife.WorkOn(breast);
            Game.Celebration.Burst(breast.Place, 8);
        }
        Alongside(Knife.Leave());
        await Bowl.MoveTo(480, -260, 0);
        await Bowl.Enter();
        await Each(Breasts, left => OneOf(left).DroppedOn(Bowl).Saying(Voices.DipIt).Quietly(left.Count == 1), Dip);
        await Board.Leave();
        Stand(pipkin: -430);
        await Bowl.SlideTo(x: 0);
        await Next();
    }

    async Task Dip(Breast breast)
    {
        var x = breast == Breasts[0] ? -75 : 75;
        await breast.DipInto(Bowl, Pictures.BreastMarinated, Interface.OilDrop);
        breast.PutOn(Bowl.Inside);
        (breast.Order, breast.IsOnTop) = (Bowl.Inside.Children.Count, false);
        Alongside(breast.TurnTo(x / 5));
        await breast.MoveTo(Bowl.Middle + new Vector2(x, 20), 0.3f, ease: Ease.In);
        Game.Play(Effects.ButterPlop);
    }
}
