namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>Crunch: each slice lies down like a domino, and the penguin makes a note for his climb.</summary>
sealed class Slicing(ClubSandwichGame game) : SlicingTable(game, Cuttable.Tomato, Cuttable.Chili, Cuttable.Onion, Cuttable.Cucumber)
{
    protected override async Task Steps()
    {
        await Game.Guest.Enter();                    // it is he who pulls the rope
        await base.Steps();
    }

    protected override Task Done(Vessel bowl) => Game.Guest.Jump();
}
