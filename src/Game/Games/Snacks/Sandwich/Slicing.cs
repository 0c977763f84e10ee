namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Tomato, onion and cucumber.</summary>
sealed class Slicing(SandwichGame game) : SlicingTable(game, Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber)
{
    protected override async Task Done(Vessel bowl)
    {
        await Game.Guest.Enter();
        await game.Ladybird.LandOn(game.Ladybird.Parent == Game.Guest ? Game.Pipkin : Game.Guest, -20, 205);
    }
}
