namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>The dough is rolled out, and two cuts make three triangles of it.</summary>
sealed class Cutting : Panel<CroissantsGame>
{
    readonly Item Board;
    readonly Food Dough;
    readonly Tool Pin, Knife;

    public Cutting(CroissantsGame game) : base(game)
    {
        Board = new(this, Vessels.CuttingBoard, -220, -265, 840);
        Dough = new(Board, Pictures.Dough, 0, -4, 690) { Looks = [Pictures.DoughRolled1, Pictures.DoughRolled2, Pictures.DoughSheet] };
        Pin = new(this, Craft.Rolling, 590, -300);
        Knife = new(this, Craft.Cutting, 720, -220);
        ComeLater(Board, Pin, Knife);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -420);
        await Enter(Board, Pin);
        await Pin.WorkOn(Dough, each: () => Game.Moon.Flatten(Dough.Part));
        Alongside(Pin.Leave());
        await Knife.Enter();
        Dough.Looks = [Pictures.DoughSheetCut1, Pictures.DoughSheetCut2];
        await Knife.WorkOn(Dough, each: Game.Moon.Flinch, cuts: [0.39f, 0.61f], lean: 31);
        Alongside(Knife.Leave());
        Cheer(Dough);
        await Next();
    }
}
