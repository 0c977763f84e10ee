namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>The dough is rolled out, and two cuts make three triangles of it.</summary>
sealed class Cutting(CroissantsGame game) : Panel<CroissantsGame>(game)
{
    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard.Recoloured(Palette.Crust, Palette.Chocolate), -255, -268, 900) { Scale = new(1.4f, 1) };
        var dough = new Food(board, Pictures.Dough, 0, -4, 720) { Looks = [Pictures.DoughRolled1, Pictures.DoughRolled2, Pictures.DoughSheet] };
        _ = new Image(dough, Pictures.MoonFaceShut, 0, 6, 165, order: 1) { LetsPressesThrough = true };         // it still sleeps
        var pin = new Tool(this, Craft.Rolling, 635, -340);
        var feather = new Tool(this, Game.Blade, 740, -230);
        ComeLater(board, pin, feather);
        Stand(pipkin: -650, guest: 650);
        await Enter(board, pin);
        await pin.WorkOn(dough, each: () => Game.Moon.Flatten(dough.Part));
        pin.Leave();
        await feather.Enter();
        dough.Looks = [Pictures.DoughSheetCut1, Pictures.DoughSheetCut2];
        await feather.WorkOn(dough, each: Flinch, cuts: [0.39f, 0.61f], lean: 31);
        feather.Leave();
        await Next(dough);
    }

    /// <summary>The moon was nearly cut, and whoever has wool thinks of shears.</summary>
    void Flinch()
    {
        Game.Moon.Flinch();
        Game.Guest.Duck();
        Play(Effects.Squeak);
    }
}
