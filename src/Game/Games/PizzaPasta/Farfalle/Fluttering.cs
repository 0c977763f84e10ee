namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>The child turns a flower round, and butterflies come out. The cat leaps, and one settles under her chin.</summary>
sealed class Fluttering(FarfalleGame game) : Panel<FarfalleGame>(game)
{
    // They make a heap on the plate, the first ones below.
    static readonly (float X, float Y, float Turn)[] heap =
    [
        (-200, 34, 16), (-104, 14, -14), (4, 26, 8), (108, 12, -20), (204, 36, -12),
        (-150, 66, -26), (-52, 60, 20), (58, 68, -10), (150, 62, 28),
        (-96, 108, 14), (6, 104, -18), (98, 110, -30),
        (-2, 150, 12),
    ];

    /// <summary>From a little above: the meadow is wide, and faces are near.</summary>
    protected internal override View View { get; } = new(35, new(1.15f, 1.45f), 1.08f);

    protected override async Task Steps()
    {
        List<Butterfly> swarm = [];
        var machine = new DoughMachine(this, -480, -30, Palette.Leaf, Pictures.Pinwheel) { Scale = new(1.15f) };
        var flower = new Image(machine, Pictures.FlowerPress, 0, 0, 540, order: 1) { LetsPressesThrough = true };
        var lump = new Item(this, Mains.DoughBall, 380, -130, 400, order: 3);
        ComeLater(machine, lump);
        Stand(pipkin: 60, guest: 580);
        Alongside(Game.Guest.Enter());
        Serve(380, -260, scale: 1.08f);
        await Enter(machine, lump);
        await machine.Takes(lump);
        using (Allow(OneOf(swarm.Where(static butterfly => butterfly.Flies)).Pressed().TakesBack(), static butterfly => butterfly.Catch()))
        {
            await machine.Cranked(heap.Length + 1, number => Alongside(Fly(number)));
            foreach (var butterfly in swarm) butterfly.Tire();           // and nobody has to wait for them
        }
        Cheer(Dish);
        machine.Leave();
        Dish.SlideTo(x: 0);
        await Next();

        Task Fly(int number)
        {
            Play(Effects.Pop);
            flower.Squash(0.1f, 0.25f);
            var butterfly = new Butterfly(this, machine.Position + new Vector2(0, -60));
            swarm.Add(butterfly);
            if (number == heap.Length) return Settle(butterfly);
            if (number % 4 == 1)
            {
                Game.Guest.OpenMouth(0.5f);
                Alongside(Game.Guest.Jump());
            }
            var (x, y, turn) = heap[number];
            return butterfly.Flutter(Dish, new(x, y), 0.64f, turn);
        }
    }

    protected internal override void TidyUp() => Game.Tie.IsVisible = true;

    /// <summary>A bow tie. She holds quite still, for it suits her.</summary>
    async Task Settle(Butterfly butterfly)
    {
        await butterfly.Flutter(Game.Guest, new(0, -128), 0.6f);
        butterfly.Remove();
        Game.Tie.IsVisible = true;
        Game.Guest.Cheer(2);
    }
}
