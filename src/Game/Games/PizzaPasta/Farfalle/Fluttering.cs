namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>The child turns the crank, and butterflies come out. The cat leaps, and one settles under her chin.</summary>
sealed class Fluttering(FarfalleGame game) : Panel<FarfalleGame>(game)
{
    // They make a heap on the plate, the first ones at the back.
    static readonly Vector2[] heap = [.. new[] { 5, 4, 3, 1 }.SelectMany(static (count, row) =>
        Enumerable.Range(0, count).Select(i => new Vector2(100 * (i - (count - 1) / 2f), 30 + 46 * row)))];

    protected override async Task Steps()
    {
        List<Butterfly> swarm = [];
        var machine = new DoughMachine(this, -360, -160);
        var lump = new Item(this, Mains.DoughBall, 250, -350, 260);
        ComeLater(machine, lump);
        Stand(pipkin: 80);
        Alongside(Game.Guest.Enter());
        await Enter(machine, lump);
        await machine.Takes(lump);
        await Fetch(420, -306);
        using (Allow(OneOf(swarm.Where(static butterfly => butterfly.Flies)).Pressed().TakesBack(), static butterfly => butterfly.Catch()))
        {
            var flights = new List<Task>();
            await machine.Cranked(heap.Length + 1, number => flights.Add(Fly(number)));
            foreach (var butterfly in swarm) butterfly.Tire();
            await Task.WhenAll(flights);
        }
        Cheer(Dish);
        machine.Leave();
        Dish.SlideTo(x: 0);
        await Next();

        Task Fly(int number)
        {
            Play(Effects.Pop);
            var butterfly = new Butterfly(this, machine.Position + new Vector2(0, -60));
            swarm.Add(butterfly);
            if (number == heap.Length) return Settle(butterfly);
            if (number % 4 == 1)
            {
                Game.Guest.OpenMouth(0.5f);
                Alongside(Game.Guest.Jump());
            }
            return butterfly.Flutter(Dish, heap[number], 0.64f);
        }
    }

    /// <summary>A bow tie. She holds quite still, for it suits her.</summary>
    async Task Settle(Butterfly butterfly)
    {
        await butterfly.Flutter(Game.Guest, new(0, -128), 0.6f);
        butterfly.Remove();
        Game.Tie.IsVisible = true;
        Game.Guest.Cheer(2);
    }
}
