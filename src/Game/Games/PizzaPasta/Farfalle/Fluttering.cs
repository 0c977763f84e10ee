namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>The child turns the machine on, and butterflies come out. The cat leaps, and one settles under her chin.</summary>
sealed class Fluttering : Panel
{
    const int Count = 14;
    readonly DoughMachine Machine;
    readonly Item Lump;

    public Fluttering(FarfalleGame game) : base(game)
    {
        Machine = DoughMachine.ForPasta(this, -360, -160);
        Lump = new(this, Mains.DoughBall, 250, -350, 260);
        Wait(Machine, Lump);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 80));
        Alongside(Game.Guest.Enter());
        await Enter(Machine, Lump);
        await Machine.Takes(Lump);
        await Fetch(420, -330);
        await Machine.TurnedOn();
        Alongside(Machine.Work(4));
        var flights = new List<Task>();
        for (var i = 0; i < Count; i++)
        {
            await After(0.28f);
            Game.Play(Effects.Pop);
            flights.Add(Send(i));
        }
        await Task.WhenAll(flights);
        await Machine.TurnedOff();
        Cheer(Dish);
        await Machine.Leave();
        Alongside(Dish.SlideTo(x: 0));
        await Next();
    }

    async Task Send(int number)
    {
        var butterfly = new Butterfly(this, Machine.Position + new Vector2(0, -60));
        if (number % 4 == 1) Alongside(Leap());
        if (number == Count - 1) await Settle(butterfly);
        else await butterfly.Flutter(Dish, new(-190 + 95 * (number % 5), 40 + 42 * (number / 5)), 0.9f);
        butterfly.Order = 20 - number / 5;
    }

    async Task Leap()
    {
        Game.Guest.OpenMouth(0.5f);
        await Game.Guest.Jump();
    }

    /// <summary>A bow tie. She holds quite still, for it suits her.</summary>
    async Task Settle(Butterfly butterfly)
    {
        await butterfly.Flutter(Game.Guest, new(0, -128), 0.85f);
        butterfly.Turn = 0;
        Game.Guest.Cheer(2);
    }
}
