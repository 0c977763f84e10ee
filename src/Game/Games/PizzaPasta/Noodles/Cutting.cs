namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Dough in, noodles out, and the frog can't wait.</summary>
sealed class Cutting : Panel
{
    readonly DoughMachine Machine;
    readonly Item Lump;
    readonly Image Noodles;
    readonly Stopwatch Stopwatch;

    public Cutting(NoodlesGame game) : base(game)
    {
        Machine = DoughMachine.ForNoodles(this, -400, -160);
        Lump = new(this, Mains.DoughBall, 560, -320, 260);
        Noodles = new(Dish, Mains.NoodlesCooked, 0, 96, 420, order: 3) { IsVisible = false };
        Stopwatch = new(this, -20, -350);
        Wait(Machine, Lump, Stopwatch);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 600));
        Alongside(Game.Guest.SlideTo(x: 100));
        await Enter(Machine, Lump);
        await Machine.Takes(Lump);
        Alongside(Fetch(420, -322, scale: 0.8f));
        Alongside(Stopwatch.PopUp());
        await Machine.Cranked(6, Comes);
        await Machine.DropOnto(Noodles);
        Cheer(Dish);
        Alongside(Machine.Leave());
        await Next();                                // nobody stops the clock
    }

    /// <summary>The first for the plate, the next one for the frog.</summary>
    void Comes(int turn)
    {
        Stopwatch.Runs = true;
        if (turn % 2 == 1) Alongside(LongNoodle.Slurp(Game.Guest, Machine));
    }
}
