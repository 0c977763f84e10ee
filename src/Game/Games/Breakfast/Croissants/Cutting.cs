namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>The dough is rolled out, and two cuts make three triangles of it.</summary>
sealed class Cutting(CroissantsGame game) : Panel<CroissantsGame>(game)
{
    /// <summary>Near enough to see that the moon does the same.</summary>
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard.Recoloured(Palette.Crust, Palette.Chocolate), -125, -352, 900) { Scale = new(1.08f, 0.8f) };        // seen from so low
        var dough = new Food(board, Pictures.Dough, 0, -4, 620) { Looks = [Pictures.DoughRolled1, Pictures.DoughRolled2, Pictures.DoughSheet] };
        var pin = new Tool(this, Craft.Rolling, 643, -345);
        var feather = new Tool(this, Game.Blade, 740, -250);
        ComeLater(board, pin, feather);
        Stand(pipkin: -650, guest: 650);
        await Enter(board, pin);
        await pin.WorkOn(dough, each: () => Game.Moon.Flatten(dough.Part));
        pin.Leave();
        await feather.Enter();
        dough.Looks = [Pictures.DoughSheetCut1, Pictures.DoughSheetCut2];
        await feather.WorkOn(dough, each: Game.Moon.Flinch, cuts: [0.39f, 0.61f], lean: 31);
        feather.Leave();
        await Next(dough);
    }
}
