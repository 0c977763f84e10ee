namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>The child turns the machine on, and butterflies come out. The cat leaps, and one settles under her chin.</summary>
sealed class Fluttering : Panel
{
    static readonly int[] rows = [5, 4, 3, 1];
    readonly DoughMachine Machine;
    readonly Item Lump;
    readonly List<Butterfly> Swarm = [];

    public Fluttering(FarfalleGame game) : base(game)
    {
        Machine = DoughMachine.ForPasta(this, -360, -160);
        Machine.Result.IsVisible = false;            // no sheet: it has wings
        Lump = new(this, Mains.DoughBall, 250, -350, 260);
        Wait(Machine, Lump);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 80));
        Alongside(Game.Guest.Enter());
        await Enter(Machine, Lump);
        await Machine.Takes(Lump);
        await Fetch(420, -306);
        await Machine.TurnedOn();
        Alongside(Machine.Work(4));
        await using (Allow(OneOf(Swarm.Where(static butterfly => butterfly.Flies)).Pressed().TakesBack(), static butterfly => butterfly.Catch()))
            await SetFree();
        await Machine.TurnedOff();
        Cheer(Dish);
        await Machine.Leave();
        Alongside(Dish.SlideTo(x: 0));
        await Next();
    }

    /// <summary>Those that are tired make a heap on the plate, the first ones at the back.</summary>
    async Task SetFree()
    {
        var flights = new List<Task>();
        for (var row = 0; row < rows.Length; row++)
            for (var i = 0; i < rows[row]; i++)
            {
                flights.Add(Release().Flutter(Dish, new(100 * (i - (rows[row] - 1) / 2f), 30 + 46 * row), 0.64f));
                if (i == 1) Alongside(Leap());
                await After(0.28f);
            }
        flights.Add(Settle(Release()));
        await Task.WhenAll(flights);
    }

    Butterfly Release()
    {
        Game.Play(Effects.Pop);
        var butterfly = new Butterfly(this, Machine.Position + new Vector2(0, -60));
        Swarm.Add(butterfly);
        return butterfly;
    }

    async Task Leap()
    {
        Game.Guest.OpenMouth(0.5f);
        await Game.Guest.Jump();
    }

    /// <summary>A bow tie. She holds quite still, for it suits her.</summary>
    async Task Settle(Butterfly butterfly)
    {
        await butterfly.Flutter(Game.Guest, new(0, -128), 0.6f);
        butterfly.Turn = 0;
        Game.Guest.Cheer(2);
    }
}
