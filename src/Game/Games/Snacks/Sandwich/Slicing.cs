namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Tomato, onion and cucumber.</summary>
sealed class Slicing(SandwichGame game) : SlicingTable(game, tree, Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber)
{
    static readonly Worktop tree = new(Pictures.TreeSlice, Ware.Small(Palette.Cream, Pictures.LadybirdBowlFront), new(-480, -310), new(30, -290),
        new(360, -340), new(600, -140), new(810, -350));

    protected override async Task Done(Vessel bowl)
    {
        Stand(guest: 180);
        await Game.Guest.Enter();
        await game.Ladybird.LandOn(game.Ladybird.Parent == Game.Guest ? Game.Pipkin : Game.Guest, -20, 145);
    }
}
