namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>The dough creeps out over both ends of the board, and five cuts make it spaghetti.</summary>
sealed class Rolling : Panel
{
    static readonly float[] cuts = [0.67f, 0.545f, 0.42f, 0.3f, 0.16f];
    readonly Item Board;
    readonly Food Ball, Sheet;
    readonly Tool Pin, Knife;
    int squeaks;

    public Rolling(SpaghettiGame game) : base(game)
    {
        Board = new(this, Vessels.CuttingBoard, -60, -295, 760);
        Ball = new(Board, Mains.DoughBall, 0, 50, 420) { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3] };
        Sheet = new(Board, Mains.PastrySheet, 0, 30, 900)
        {
            Looks = [Mains.PastrySheetCut1, Mains.PastrySheetCut2, Mains.PastrySheetCut3, Mains.PastrySheetCut4, Mains.PastrySheetCut5],
            Scale = new(1, 0.42f),
        };
        Pin = new(this, Craft.Rolling, 640, -200);
        Knife = new(this, Craft.Cutting, 720, -220);
        Wait(Board, Sheet, Pin, Knife);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -600));
        await Enter(Board, Pin);
        await Pin.WorkOn(Ball, each: Flatten);
        Alongside(Pin.Leave());
        (Ball.IsVisible, Sheet.IsVisible) = (false, true);
        await Sheet.Squash(0.15f);
        await Knife.Enter();
        await Knife.WorkOn(Sheet, cuts: cuts);
        await Knife.Leave();
        Cheer(Sheet);
        await Next();
    }

    void Flatten()
    {
        Ball.Scale = new(1 + 1.15f * Ball.Part, 1 - 0.25f * Ball.Part);
        if ((int)(Ball.Part * 9) <= squeaks) return;
        Game.Speaker.Play(Effects.Squeak, speed: 0.8f + 0.05f * ++squeaks);
    }
}
