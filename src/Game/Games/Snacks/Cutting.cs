namespace Pipkin.Games.Snacks;

/// <summary>Potatoes are cut. Clack! One pull of the lever makes sticks of each, and everything on the table jumps.</summary>
sealed class Cutting : Panel
{
    readonly ChipCutter cutter;
    readonly PotatoPlate plate;
    readonly Vessel bowl;
    readonly Content sticks;
    readonly Func<Task>? echo;

    /// <param name="sticks">What they are cut into.</param>
    /// <param name="bowl">What they fall into.</param>
    /// <param name="falling">How that comes out of the cutter, if not in straight sticks.</param>
    /// <param name="echo">Who else goes clack with it.</param>
    public Cutting(Game game, Picture sticks, Ware bowl, Picture? falling = null, Func<Task>? echo = null) : base(game)
    {
        this.echo = echo;
        cutter = new(this, 20, -140, falling);
        plate = new(this, Vessels.PlateWhite, -640, Vegetables.PotatoPeeled);
        this.bowl = new(this, bowl, 610, -205, 440);
        this.sticks = this.bowl.Heap(sticks, 0.95f);
        ComeLater(cutter, this.bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430, guest: 430);
        await cutter.DropIn();
        await bowl.Enter();
        var cut = 0;
        await plate.EmptiedOn(cutter, Voices.PutItIn, async potato =>
        {
            await cutter.Takes(potato);
            Alongside(JumpAll());
            await cutter.Cuts();
            await cutter.DropOnto(bowl);
            Alongside(sticks.Rise(0.3f, to: 0.3f + 0.7f * ++cut / plate.Potatoes.Count));
            Cheer(bowl);
        });
        await Next();
    }

    async Task JumpAll()
    {
        await Until(() => cutter.IsOn);
        foreach (var thing in new Thing[] { Game.Pipkin, Game.Guest, plate, bowl }) thing.Hop(50, 0.35f);
        if (echo is not null) Alongside(echo());
    }
}
