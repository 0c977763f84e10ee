namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>Crunch: each slice lies down like a domino, and the penguin makes a note for his climb.</summary>
sealed class Slicing(ClubSandwichGame game) : SlicingTable(game, ice, Cuttable.Tomato, Cuttable.Chili, Cuttable.Onion, Cuttable.Cucumber)
{
    static readonly Worktop ice = new(Pictures.IceFloe, Ware.Small(Palette.Steel, Pictures.WoollyBowlFront), new(-560, -310), new(-50, -290),
        new(470, -125), new(470, -360), new(790, -125), new(790, -360));

    protected override async Task Steps()
    {
        Stand(guest: 60);
        await Game.Guest.Enter();                    // it is he who pulls the rope
        await base.Steps();
    }

    protected override Task Done(Vessel bowl) => Game.Guest.Jump();
}
