namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>The dough creeps out over both ends of the board, and the knife rattles over it five times: spaghetti.</summary>
sealed class Rolling : Panel
{
    readonly Item Board;
    readonly Food Dough;
    readonly Tool Pin, Knife;
    int squeaks;

    public Rolling(SpaghettiGame game) : base(game)
    {
        Board = new(this, Vessels.CuttingBoard, -60, -285, 800);
        Dough = new(Board, Pictures.Dough, 0, 12, 930) { Looks = [Pictures.DoughRolled1, Pictures.DoughRolled2, Pictures.DoughSheet] };
        Pin = new(this, Craft.Rolling, 640, -200);
        Knife = new(this, Craft.Cutting, 720, -220);
        ComeLater(Board, Pin, Knife);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -600);
        await Enter(Board, Pin);
        await Pin.WorkOn(Dough, each: Squeak);
        Alongside(Pin.Leave());
        await Knife.Enter();
        Dough.Looks = [Pictures.DoughSheetCut1, Pictures.DoughSheetCut2, Pictures.DoughSheetCut3, Pictures.DoughSheetCut4, Pictures.DoughSheetCut5];
        await Knife.WorkOn(Dough, cuts: [0.82f, 0.66f, 0.5f, 0.34f, 0.18f], chops: 5);
        Alongside(Knife.Leave());
        Cheer(Dough);
        await Next();
    }

    void Squeak()
    {
        if ((int)(Dough.Part * 9) > squeaks) Game.Speaker.Play(Effects.Squeak, speed: 0.8f + 0.05f * ++squeaks);
    }
}
