namespace Pipkin.Games.Snacks;

/// <summary>Potatoes are cut. Clack! One pull of the lever makes sticks of each, and everything on the table jumps.</summary>
sealed class Cutting : Panel
{
    readonly ChipCutter Cutter;
    readonly PotatoPlate Plate;
    readonly Vessel Bowl;
    readonly Content Sticks;
    readonly Func<Task>? Echo;

    /// <param name="sticks">What they are cut into.</param>
    /// <param name="falling">How that comes out of the cutter, if not in straight sticks.</param>
    /// <param name="echo">Who else goes clack with it.</param>
    public Cutting(Game game, Picture sticks, Picture? falling = null, Func<Task>? echo = null) : base(game)
    {
        Echo = echo;
        Cutter = new(this, 20, -140, falling);
        Plate = new(this, Vessels.PlateWhite, -640, Vegetables.PotatoPeeled);
        Bowl = new(this, Ware.BowlTeal, 610, -205, 440);
        Sticks = Bowl.Holds(sticks, 0.95f);
        ComeLater(Cutter, Bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430, guest: 430);
        await Cutter.DropIn();
        await Bowl.Enter();
        var cut = 0;
        await Plate.EmptiedOn(Cutter, Voices.PutItIn, async potato =>
        {
            await Cutter.Takes(potato);
            Alongside(JumpAll());
            await Cutter.Cuts();
            await Cutter.DropOnto(Bowl);
            Alongside(Sticks.Rise(0.3f, to: 0.3f + 0.7f * ++cut / Plate.Potatoes.Count));
            Cheer(Bowl);
        });
        await Next();
    }

    async Task JumpAll()
    {
        await Until(() => Cutter.IsOn);
        foreach (var thing in new Thing[] { Game.Pipkin, Game.Guest, Plate, Bowl }) thing.Hop(50, 0.35f);
        if (Echo is not null) Alongside(Echo());
    }
}
