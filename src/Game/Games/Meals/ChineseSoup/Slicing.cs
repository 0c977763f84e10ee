namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>A tomato is diced, an onion too, and another tomato is sliced. For each of them the panda has a stalk.</summary>
sealed class Slicing(ChineseSoupGame game) : SlicingTable(game,
    Cuttable.Tomato.Diced(Vegetables.TomatoChopped), Cuttable.Onion.Diced(Vegetables.OnionChopped), Cuttable.Tomato)
{
    protected override Task Done(Vessel bowl)
    {
        game.Bamboo.Snack();
        return Task.CompletedTask;
    }
}
