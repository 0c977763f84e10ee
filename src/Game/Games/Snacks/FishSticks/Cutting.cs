namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>At last a fish hangs on the hook. Four cuts through it: its tail and its end stay, three fingers go on.</summary>
sealed class Cutting : Panel
{
    static readonly float[] cuts = [0.71f, 0.57f, 0.43f, 0.28f];
    readonly Item board;
    readonly Food fish;
    readonly Tool knife;

    public Cutting(FishSticksGame game) : base(game)
    {
        board = new(this, Vessels.CuttingBoard, -230, -280, 820);
        fish = new(board, Mains.FishBlock, 20, 35, 620) { Looks = [Mains.FishBlockCut1, Mains.FishBlockCut2, Mains.FishBlockCut3, Mains.FishBlockCut4] };
        knife = new(this, game.Blade, 470, -230);
        _ = new Thief(this, game.Guest, board, fish);
        ComeLater(board, fish, knife);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 200, guest: 620);
        await Enter(board, knife);
        await fish.Enter();
        await knife.WorkOn(fish, cuts: cuts);
        Cheer(fish);
        await Next();
    }
}
