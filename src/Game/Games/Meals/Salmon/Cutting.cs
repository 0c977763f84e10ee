namespace Pipkin.Games.Meals.Salmon;

/// <summary>Two fish and a roll of crab, four strokes for each fish and a great one for the crab.</summary>
sealed class Cutting(SalmonGame game) : Panel<SalmonGame>(game)
{
    protected override async Task Steps()
    {
        var board = new KnifeBoard(this, -440, -290, 680, -95, -132);
        ComeLater(board, board.Knife);
        const float size = 0.75f;                    // little larger than on the dish
        Alongside(Fetch(490, -320, scale: 0.92f));
        await Enter(board, board.Knife);
        var laid = Task.CompletedTask;
        foreach (var fillet in new[] { Game.Fish, Game.OtherFish, Game.Crab })
        {
            fillet.PutOn(board, 0, 70);
            (fillet.Scale, fillet.IsVisible) = (new(size), false);
            Game.Speaker.Say(fillet.Called);
            await fillet.DropIn();
            await board.Knife.WorkOn(fillet, fillet.CutOff);
            fillet.FanOut();
            await fillet.DroppedOn(Dish).Saying(Voices.OnThePlate);
            laid = Game.Lay(fillet);
            Cheer(Dish);
        }
        await laid;
        Alongside(Leave(board, board.Knife));
        await Dish.SlideTo(x: 0, delay: 0.25f);
        Alongside(Game.Bow());
        await Next();
    }
}
