namespace Pipkin.Games.Snacks;

/// <summary>Potatoes are cut. Clack! One pull of the lever makes sticks of each, and everything on the table jumps.</summary>
/// <param name="sticks">What they are cut into.</param>
/// <param name="ware">What they fall into.</param>
class Cutting(Game game, Picture sticks, Ware ware) : Panel(game)
{
    /// <summary>Who else goes clack with it.</summary>
    public Func<Task> Echo { get; init; } = static () => Task.CompletedTask;
    /// <summary>What its lever is hit with, if not with a finger.</summary>
    protected Item? Hammer { get; init; }
    protected virtual ChipCutter Cutter(float x, float y) => new(this, x, y);

    protected override async Task Steps()
    {
        var (cutter, cut) = (Cutter(20, -140), 0);
        var plate = new PotatoPlate(this, Vessels.PlateWhite, -640, Vegetables.PotatoPeeled);
        var bowl = new Vessel(this, ware, 610, -205, 440);
        var heap = bowl.Heap(sticks, 0.95f);
        ComeLater(cutter, bowl);
        Stand(pipkin: -430, guest: 430);
        await cutter.DropIn();
        await bowl.Enter();
        if (Hammer is not null) await Hammer.Enter();
        await plate.EmptiedOn(cutter, Voices.PutItIn, async potato =>
        {
            await cutter.Takes(potato);
            Alongside(JumpAll());
            await cutter.Cuts(Hammer);
            await cutter.DropOnto(bowl);
            Alongside(heap.Rise(0.3f, to: 0.3f + 0.7f * ++cut / plate.Potatoes.Count));
            Cheer(bowl);
        });
        await Next();

        async Task JumpAll()
        {
            await Until(() => cutter.IsOn);
            foreach (var thing in new Thing[] { Game.Pipkin, Game.Guest, plate, bowl }) thing.Hop(50, 0.35f);
            Alongside(Echo());
        }
    }
}
