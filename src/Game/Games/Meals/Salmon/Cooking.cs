namespace Pipkin.Games.Meals.Salmon;

/// <summary>The smell of the rice goes out of the window, and the town wakes up.</summary>
sealed class Cooking(SalmonGame game) : RiceTable(game)
{
    protected override bool IsLitFirst => true;
    protected override float Served => -480;
    protected override Task Simmer(Vessel pot) => game.Town.Wake(pot);

    protected override async Task Finish()
    {
        await Task.WhenAll(Fetch(460, -304), Spoon.Enter());
        Spoon.From = Colander;
        await Spoon.EmptiedOn([Dish], async _ =>
        {
            await game.Lay(game.Rice);
            await game.Rice.PopUp();
            game.Steam.Flows = true;
        }, Voices.OnThePlate);
        Alongside(Leave(Colander, Spoon));
        await Dish.SlideTo(x: 0, delay: 0.25f);
        Alongside(game.Bow());
    }
}
