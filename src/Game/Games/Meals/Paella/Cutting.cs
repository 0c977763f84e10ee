namespace Pipkin.Games.Meals.Paella;

/// <summary>Five cuts, and at each of them somebody knocks.</summary>
sealed class Cutting(PaellaGame game) : Panel<PaellaGame>(game)
{
    protected override async Task Steps()
    {
        var board = new KnifeBoard(this, -20, -275, 900, 720, -220);
        var meat = new Food(board, Mains.MeatBlock, 0, 95, 820)
        {
            Looks = [Mains.MeatBlockCut1, Mains.MeatBlockCut2, Mains.MeatBlockCut3, Mains.MeatBlockCut4, Mains.MeatBlockCut5],
        };
        ComeLater(board, board.Knife);
        Game.Crowd.MakeRoom(edge: 130, seconds: 0);
        await Enter(board, board.Knife);
        await board.Knife.WorkOn(meat, Game.Crowd.Call, cuts: [0.71f, 0.6f, 0.48f, 0.37f, 0.25f]);
        board.Knife.Leave();
        await Next();
    }
}
