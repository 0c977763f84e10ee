namespace Pipkin.Games.Meals.Sushi;

/// <summary>Onion, chili, carrot and cucumber are cut, each into its own bowl. The panda wants a slice of each, too.</summary>
sealed class Cutting : SlicingTable
{
    readonly PandaRoll pandaRoll;

    public Cutting(SushiGame game) : base(game, [.. Filling.All.Select(static kind => kind.Vegetable)])
    {
        pandaRoll = game.PandaRoll;
        foreach (var (kind, bowl) in Filling.All.Zip(Bowls)) bowl.Ware = kind.Ware;
    }

    protected override Task Steps()
    {
        Stand(guest: 300);
        return base.Steps();
    }

    protected override Task Done(Vessel bowl) => pandaRoll.Collect(Filling.All.First(kind => kind.Ware == bowl.Ware).Slice, bowl.Place);
}
