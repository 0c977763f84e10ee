namespace Pipkin.Games.Meals.Salmon;

/// <summary>Two fish and a roll of crab, a stroke for each.</summary>
sealed class Cutting : Panel
{
    readonly SalmonGame game;
    readonly Item Board;
    readonly Tool Knife;

    public Cutting(SalmonGame game) : base(game)
    {
        this.game = game;
        Board = new(this, Vessels.CuttingBoard, -380, -290, 780);
        Knife = new(this, Craft.Cutting, 130, -105);
        ComeLater(Board, Knife);
    }

    protected override async Task Steps()
    {
        await Enter(Board, Knife);
        await Fetch(540, -320, scale: 0.8f);
        foreach (var fillet in new[] { game.Fish, game.OtherFish, game.Crab })
        {
            fillet.PutOn(Board, 0, 70);
            (fillet.Scale, fillet.IsVisible) = (Vector2.One, false);
            await fillet.DropIn();
            Game.Speaker.Say(fillet.Called);
            await Knife.WorkOn(fillet);
            await fillet.FanOut();
            await fillet.DroppedOn(Dish).Saying(Voices.OnThePlate);
            await game.Lay(fillet);
            Cheer(Dish);
        }
        Alongside(Leave(Board, Knife));
        await Dish.SlideTo(x: 0, delay: 0.25f);
        await game.Bow();
        await Next();
    }
}
