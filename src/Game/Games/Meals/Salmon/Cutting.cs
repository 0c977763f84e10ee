namespace Pipkin.Games.Meals.Salmon;

/// <summary>Two fish and a roll of crab, four strokes for each fish and a great one for the crab.</summary>
sealed class Cutting : Panel<SalmonGame>
{
    readonly Item Board;
    readonly Tool Knife;

    public Cutting(SalmonGame game) : base(game)
    {
        Board = new(this, Vessels.CuttingBoard, -440, -290, 680);
        Knife = new(this, Craft.Cutting, -95, -132);
        ComeLater(Board, Knife);
    }

    protected override async Task Steps()
    {
        const float size = 0.75f;                    // little larger than on the dish
        Alongside(Fetch(490, -320, scale: 0.92f));
        await Enter(Board, Knife);
        var laid = Task.CompletedTask;
        foreach (var fillet in new[] { Game.Fish, Game.OtherFish, Game.Crab })
        {
            fillet.PutOn(Board, 0, 70);
            (fillet.Scale, fillet.IsVisible) = (new(size), false);
            Game.Speaker.Say(fillet.Called);
            await fillet.DropIn();
            await Knife.WorkOn(fillet, fillet.CutOff);
            fillet.FanOut();
            await fillet.DroppedOn(Dish).Saying(Voices.OnThePlate);
            laid = Game.Lay(fillet);
            Cheer(Dish);
        }
        await laid;
        Alongside(Leave(Board, Knife));
        await Dish.SlideTo(x: 0, delay: 0.25f);
        Alongside(Game.Bow());
        await Next();
    }
}
