namespace Pipkin.Games.Meals.Salmon;

/// <summary>Which fish is it today?</summary>
sealed class FishChoice(SalmonGame game) : LookChoice(game, [.. SalmonGame.Fishes.Select(fish => Mains.SalmonFillet.Recoloured(Palette.Coral, fish))], "Fish",
        SalmonGame.Salver(SalmonGame.Fishes.Length))
{
    protected override Image Wearer => game.Fish;

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard, 0, -285, 800);
        ComeLater(board);
        game.Fish.PutOn(board, 0, 40);
        game.Fish.IsVisible = true;
        await board.Enter();
        Game.Speaker.Say(Voices.Welcome);
        await game.Bow();
        game.Carry();
        await base.Steps();
        await Game.Guest.Left.DrawBack();
    }

    protected override void Wear(TrayChoice choice) => game.Fish.Colour(SalmonGame.Fishes[choice.Index]);
}
