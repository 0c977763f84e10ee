namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>Crunch: each slice lies down like a domino, and the penguin has another summit to practise on.</summary>
sealed class Slicing : SlicingTable
{
    static readonly Worktop ice = new(Pictures.IceFloe, Ware.Small(Palette.Steel, Pictures.WoollyBowlFront), new(-560, -310), new(-50, -290),
        new(470, -125), new(470, -360), new(790, -125), new(790, -360));
    readonly Practice practice;

    public Slicing(ClubSandwichGame game) : base(game, ice, Cuttable.Tomato, Cuttable.Chili, Cuttable.Onion, Cuttable.Cucumber) =>
        practice = new(game, Bowls.Length);

    protected override async Task Steps()
    {
        Stand(guest: 60);
        await Game.Guest.Enter();                    // it is he who pulls the rope
        await base.Steps();
    }

    protected override Task Done(Vessel bowl) => practice.Climb(bowl);
}
