namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>A tomato is diced, an onion too, and another tomato is sliced. For each of them the panda has a stalk.</summary>
sealed class Slicing(ChineseSoupGame game) : SlicingTable(game, Cuttable.Tomato, Cuttable.Onion, sliced)
{
    static readonly Cuttable sliced = Cuttable.Tomato with { Looks = [Vegetables.TomatoCut1, Vegetables.TomatoCut2] };

    protected override Task Done(Vessel bowl)
    {
        game.Bamboo.Snack();
        return Task.CompletedTask;
    }
}
