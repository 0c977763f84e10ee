namespace Pipkin.Games.Meals.Salmon;

/// <summary>The smell of the rice goes out of the window, and the town wakes up.</summary>
sealed class Cooking(SalmonGame game) : RiceTable(game)
{
    Task bow = Task.CompletedTask;

    protected override bool IsLitFirst => true;
    protected override float Served => -480;
    protected override Task Simmer(Vessel pot) => game.Town.Wake(pot);

    protected override async Task Steps()
    {
        await base.Steps();
        await bow;
    }

    protected override async Task Finish()
    {
        await Task.WhenAll(Fetch(460, -304), Spoon.Enter());
        Spoon.From = Colander;
        await Spoon.EmptiedOn([Dish], async _ =>
        {
            await InARow(game.Rice, 0.1f, static heap => heap.PopUp());
            game.Steam.Flows = true;
        }, Voices.OnThePlate);
        Spoon.PutOn(Colander.Inside);
        await Spoon.MoveTo(Colander.Middle + new Vector2(0, 0.35f * Spoon.Height), 0.2f);
        Colander.Leave();
        await Dish.SlideTo(x: 0, delay: 0.25f);
        bow = game.Bow();
    }
}
