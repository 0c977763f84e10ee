namespace Pipkin.Games.Meals.Salmon;

/// <summary>Two fish and a roll of crab, four strokes for each fish and a great one for the crab.</summary>
sealed class Cutting : Panel<SalmonGame>
{
    readonly KnifeBoard Board;

    public Cutting(SalmonGame game) : base(game)
    {
        Board = new(this, -440, -290, 680, -95, -132);
        ComeLater(Board, Board.Knife);
    }

    protected override async Task Steps()
    {
        const float size = 0.75f;                    // little larger than on the dish
        Alongside(Fetch(490, -320, scale: 0.92f));
        await Enter(Board, Board.Knife);
        var laid = Task.CompletedTask;
        foreach (var fillet in new[] { Game.Fish, Game.OtherFish, Game.Crab })
        {
            fillet.PutOn(Board, 0, 70);
            (fillet.Scale, fillet.IsVisible) = (new(size), false);
            Game.Speaker.Say(fillet.Called);
            await fillet.DropIn();
            await Board.Knife.WorkOn(fillet, fillet.CutOff);
            fillet.FanOut();
            await fillet.DroppedOn(Dish).Saying(Voices.OnThePlate);
            laid = Game.Lay(fillet);
            Cheer(Dish);
        }
        await laid;
        Alongside(Leave(Board, Board.Knife));
        await Dish.SlideTo(x: 0, delay: 0.25f);
        Alongside(Game.Bow());
        await Next();
    }
}
