namespace Pipkin.Games.Meals.Paella;

/// <summary>Five cuts, and at each of them somebody knocks.</summary>
sealed class Cutting : Panel<PaellaGame>
{
    readonly KnifeBoard Board;
    readonly Food Meat;

    public Cutting(PaellaGame game) : base(game)
    {
        Board = new(this, -130, -270, 800, 622, -220);
        Meat = new(Board, Mains.MeatBlock, 0, 70, 560)
        {
            Looks = [Mains.MeatBlockCut1, Mains.MeatBlockCut2, Mains.MeatBlockCut3, Mains.MeatBlockCut4, Mains.MeatBlockCut5],
        };
        ComeLater(Board, Board.Knife);
    }

    protected override async Task Steps()
    {
        Game.Crowd.MakeRoom(edge: 130, seconds: 0);
        await Enter(Board, Board.Knife);
        await Board.Knife.WorkOn(Meat, Game.Crowd.Call, cuts: [0.71f, 0.6f, 0.48f, 0.37f, 0.25f]);
        Alongside(Board.Knife.Leave());
        await Next();
    }
}
