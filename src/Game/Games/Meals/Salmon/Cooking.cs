namespace Pipkin.Games.Meals.Salmon;

/// <summary>The smell of the rice goes out of the window, and the town wakes up.</summary>
sealed class Cooking : RiceTable
{
    readonly SalmonGame game;
    readonly Spoon spoon;
    Task bow = Task.CompletedTask;

    public Cooking(SalmonGame game) : base(game)
    {
        (this.game, spoon) = (game, Spoonfuls.SpoonOn(this, 25, -260));
        ComeLater(spoon);
    }

    protected override bool IsLitFirst => true;
    protected override float Served => -480;

    protected override Task Simmer(Vessel pot)
    {
        Alongside(spoon.Enter());
        return game.Town.Wake(pot);
    }

    protected override Task Take(int helping, Vessel pot, Content cooked)
    {
        Alongside(spoon.Scoop(helping, pot, cooked));
        return spoon.EmptiedOn([Colander], _ => Drain(helping), Voices.PutItIn);
    }

    protected override async Task Steps()
    {
        await base.Steps();
        await bow;
    }

    protected override async Task Finish()
    {
        await Fetch(460, -304);
        spoon.From = Colander;
        await spoon.EmptiedOn([Dish], async _ =>
        {
            await InARow(game.Rice, 0.1f, static heap => heap.PopUp());
            game.Steam.Flows = true;
        }, Voices.OnThePlate);
        spoon.PutOn(Colander.Inside);
        await spoon.MoveTo(Colander.Middle + new Vector2(0, 0.35f * spoon.Height), 0.2f);
        Colander.Leave();
        await Dish.SlideTo(x: 0, delay: 0.25f);
        bow = game.Bow();
    }
}
