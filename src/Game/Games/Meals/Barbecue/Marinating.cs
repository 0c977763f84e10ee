namespace Pipkin.Games.Meals.Barbecue;

/// <summary>The marinade goes into a bowl. Two pieces of chicken are scored and dipped in it.</summary>
sealed class Marinating : Panel<BarbecueGame>
{
    readonly Vessel Bowl, Jug;
    readonly Content Marinade;
    readonly KnifeBoard Board;
    readonly Item Plate;

    public Marinating(BarbecueGame game) : base(game)
    {
        Bowl = game.Bowl = new(this, Ware.BowlTeal, -330, -250, 560);
        Marinade = Bowl.Holds(BarbecueGame.Fiery);
        Jug = Blender.JugOn(this, 480, -200);
        Jug.Holds(BarbecueGame.Fiery).Stand();
        Board = new(this, -330, -290, 760, 750, -240);
        Plate = new(this, Vessels.PlateWhite, 330, -330, 500);
        foreach (var (i, breast) in game.Breasts.Index())
        {
            breast.PutOn(Plate, 160 * i - 80, 60 - 30 * i);
            breast.Looks = [Pictures.BreastScored];
        }
        ComeLater(Bowl, Jug, Board, Plate, Board.Knife);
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
        await Each(Game.Breasts, left => OneOf(left).DroppedOn(Board).Saying(Voices.Chicken).Quietly(left.Count == 1),
            breast => breast.JumpOnto(Board, SideOf(breast) * 155, 40));
        Alongside(Plate.Leave());
        await Board.Knife.Enter();
        foreach (var breast in Game.Breasts)
        {
            await Board.Knife.WorkOn(breast);
            Game.Celebration.Burst(breast.Place, 8);
        }
        Alongside(Board.Knife.Leave());
        await Bowl.MoveTo(480, -260, 0);
        await Bowl.Enter();
        await Each(Game.Breasts, left => OneOf(left).DroppedOn(Bowl).Saying(Voices.DipIt).Quietly(left.Count == 1), Dip);
        await Board.Leave();
        Stand(pipkin: -430);
        await Bowl.SlideTo(x: 0);
        await Next();
    }

    int SideOf(Breast breast) => breast == Game.Breasts[0] ? -1 : 1;

    async Task Dip(Breast breast)
    {
        await breast.DipInto(Bowl, Pictures.BreastMarinated, Interface.OilDrop);
        breast.PutOn(Bowl.Inside);
        (breast.Order, breast.IsOnTop) = (Bowl.Inside.Children.Count, false);
        Alongside(breast.TurnTo(15 * SideOf(breast)));
        await breast.MoveTo(Bowl.Middle + new Vector2(75 * SideOf(breast), 20), 0.3f, ease: Ease.In);
        Game.Play(Effects.ButterPlop);
    }
}
