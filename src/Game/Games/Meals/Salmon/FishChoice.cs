namespace Pipkin.Games.Meals.Salmon;

/// <summary>Which fish is it today?</summary>
sealed class FishChoice : LookChoice
{
    readonly SalmonGame game;
    readonly Item Board;

    public FishChoice(SalmonGame game) : base(game, [.. SalmonGame.Fishes.Select(fish => Mains.SalmonFillet.Recoloured(Palette.Coral, fish))], "Fish",
        SalmonGame.Salver(SalmonGame.Fishes.Length))
    {
        this.game = game;
        Board = new(this, Vessels.CuttingBoard, 0, -285, 800);
        ComeLater(Board);
    }

    protected override Image Wearer => game.Fish;

    protected override async Task Steps()
    {
        game.Fish.PutOn(Board, 0, 70);
        game.Fish.IsVisible = true;
        await Board.Enter();
        Game.Speaker.Say(Voices.Welcome);
        await game.Bow();
        game.Carry();
        await base.Steps();
        await Game.Guest.Left.DrawBack();
    }

    protected override void Wear(TrayChoice choice) => game.Colour(SalmonGame.Fishes[choice.Index]);
}
