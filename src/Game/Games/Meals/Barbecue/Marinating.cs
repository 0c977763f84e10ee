namespace Pipkin.Games.Meals.Barbecue;

/// <summary>The marinade goes into a bowl. Two pieces of chicken are scored and dipped in it.</summary>
sealed class Marinating(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    protected override async Task Steps()
    {
        var bowl = Game.Bowl = new(this, Ware.Bowl(Palette.Cream, Pictures.StumpFront), -330, -250, 560);
        var marinade = bowl.Fill(BarbecueGame.Fiery);
        var jug = Blender.JugOn(this, 160, -200);
        jug.Ware = jug.Ware with { Front = BarbecueGame.Jar.Front };
        jug.Fill(BarbecueGame.Fiery).Stand();
        var board = new KnifeBoard(this, -330, -290, 760, 700, -150);
        var plate = new Item(this, Vessels.PlateWhite, 330, -330, 500);
        foreach (var (i, breast) in Game.Breasts.Index())
        {
            breast.PutOn(plate, 160 * i - 80, 60 - 30 * i);
            breast.Looks = [Pictures.BreastScored];
        }
        ComeLater(bowl, jug, board, plate, board.Knife);
        var marshmallow = Passing(new Marshmallow(Game.Guest.Right.Paw));
        Stand(pipkin: -600);
        await Enter(bowl, jug);
        await jug.DroppedOn(bowl).Saying(Voices.PourItIn);
        await jug.PourInto(bowl, Liquid.Thick(BarbecueGame.Fiery), marinade, seconds: 0.5f);
        Game.Celebration.Burst(bowl.Place);
        Leave(bowl, jug);
        await bowl.Done();
        Alongside(board.Knife.Enter());
        await Enter(board, plate);
        await Each(Game.Breasts, left => OneOf(left).DroppedOn(board).Saying(Voices.Chicken).Quietly(left.Count == 1),
            breast => breast.JumpOnto(board, SideOf(breast) * 155, 40));
        plate.Leave();
        foreach (var breast in Game.Breasts)
        {
            await board.Knife.WorkOn(breast);
            Game.Celebration.Burst(breast.Place, 8);
        }
        board.Knife.Leave();
        await bowl.MoveTo(480, -260, 0);
        Alongside(Game.Guest.Right.Raise(180, -30));
        await bowl.Enter();
        await Each(Game.Breasts, left => OneOf(left).DroppedOn(bowl).Saying(Voices.DipIt).Quietly(left.Count == 1), Dip);
        Alongside(Try());
        board.Leave();
        Stand(pipkin: -430);
        await bowl.SlideTo(x: 0);
        await Next();

        async Task Dip(Breast breast)
        {
            await breast.DipInto(bowl, Pictures.BreastMarinated, Interface.OilDrop, seconds: 0.7f);
            breast.PutOn(bowl.Inside);
            (breast.Order, breast.IsOnTop) = (bowl.Inside.Children.Count, false);
            breast.TurnTo(15 * SideOf(breast));
            await breast.MoveTo(bowl.Middle + new Vector2(75 * SideOf(breast), 20), 0.3f, ease: Ease.In);
            Play(Effects.ButterPlop);
            marshmallow.Roast();
        }

        // Lukewarm.
        async Task Try()
        {
            await After(0.5f);
            await marshmallow.GoTo(Game.Guest);
            Alongside(Game.Guest.Right.DrawBack());
            Game.Guest.ShakeHead();
        }
    }

    int SideOf(Breast breast) => breast == Game.Breasts[0] ? -1 : 1;
}
