namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Dough in, noodles out.</summary>
sealed class Cutting : Panel
{
    readonly DoughMachine Machine;
    readonly Item Lump;
    readonly Image Noodles;
    readonly Stopwatch Stopwatch;

    public Cutting(NoodlesGame game) : base(game)
    {
        Machine = DoughMachine.ForNoodles(this, -360, -160);
        Lump = new(this, Mains.DoughBall, 560, -320, 260);
        Noodles = new(Dish, Mains.NoodlesCooked, 0, 96, 420, order: 3) { IsVisible = false };
        Stopwatch = new(this, 10, -350);
        Wait(Machine, Lump, Stopwatch);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 80));
        Alongside(Game.Guest.Enter());
        await Enter(Machine, Lump);
        await Machine.Takes(Lump);
        await Fetch(430, -322, scale: 0.9f);
        await Stopwatch.PopUp();
        await Machine.Cranked(6, _ => Stopwatch.Runs = true);
        await Machine.DropOnto(Noodles);
        Cheer(Dish);
        Alongside(Machine.Leave());
        await Next();                                // nobody stops the clock
    }
}
