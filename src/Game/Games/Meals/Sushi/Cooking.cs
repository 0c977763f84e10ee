namespace Pipkin.Games.Meals.Sushi;

/// <summary>Rice for two rolls.</summary>
sealed class Cooking(SushiGame game) : RiceTable(game)
{
    protected override async Task Steps()
    {
        Stand(pipkin: 130);
        Alongside(Game.Guest.Enter());
        await base.Steps();
    }

    protected override Task Finish()
    {
        Alongside(game.PandaRoll.Collect(Pantry.RiceHeapCooked, Colander.Place));
        return Task.CompletedTask;
    }
}
