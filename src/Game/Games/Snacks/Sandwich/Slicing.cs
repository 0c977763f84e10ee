namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Tomato, onion and cucumber.</summary>
sealed class Slicing(SandwichGame game) : SlicingTable(game, Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber)
{
    protected override async Task Done(Vessel bowl)
    {
        if (!Game.Guest.IsVisible) await Game.Guest.Enter();
        Alongside(game.Ladybird.LandOn(game.Ladybird.Parent == Game.Guest ? Game.Pipkin : Game.Guest, -20, 205));
    }
}
