namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>At last a fish hangs on the hook. Four cuts through it: its tail and its end stay, three fingers go on.</summary>
sealed class Cutting(FishSticksGame game) : Panel(game)
{
    static readonly float[] cuts = [0.71f, 0.57f, 0.43f, 0.28f];

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard, -230, -280, 820);
        var fish = new Food(board, Mains.FishBlock, 20, 35, 620) { Looks = [Mains.FishBlockCut1, Mains.FishBlockCut2, Mains.FishBlockCut3, Mains.FishBlockCut4] };
        var knife = new Tool(this, Game.Blade, 470, -230);
        _ = new Thief(this, Game.Guest, board, fish);
        ComeLater(board, fish, knife);
        Stand(pipkin: 200, guest: 620);
        await Enter(board, knife);
        await fish.Enter();
        await knife.WorkOn(fish, cuts: cuts);
        await Next(fish);
    }
}
