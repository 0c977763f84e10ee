namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Dough in, noodles out.</summary>
sealed class Cutting : Panel
{
    readonly DoughMachine Machine;
    readonly Item Lump;
    readonly Image Noodles;

    public Cutting(NoodlesGame game) : base(game)
    {
        Machine = DoughMachine.ForNoodles(this, -360, -160);
        Lump = new(this, Mains.DoughBall, 560, -320, 260);
        Noodles = new(Dish, Mains.NoodlesCooked, 0, 96, 420, order: 3) { IsVisible = false };
        Wait(Machine, Lump);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 80));
        Alongside(Game.Guest.Enter());
        await Enter(Machine, Lump);
        await Machine.Takes(Lump);
        await Fetch(430, -322, scale: 0.9f);
        await Machine.Cranked(6);
        await Machine.DropOnto(Noodles);
        Cheer(Dish);
        await Machine.Leave();
        await Next();
    }
}
