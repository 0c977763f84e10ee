namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>Crunch: each slice lies down like a domino, and the penguin makes a note for his climb.</summary>
sealed class Slicing(ClubSandwichGame game) : SlicingTable(game, Cuttable.Tomato, Cuttable.Chili, Cuttable.Onion, Cuttable.Cucumber)
{
    protected override async Task Done(Vessel bowl)
    {
        if (!Game.Guest.IsVisible) await Game.Guest.Enter();
        Alongside(Game.Guest.Jump());
    }
}
