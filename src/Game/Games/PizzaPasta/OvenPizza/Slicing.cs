namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Provisions for the journey.</summary>
sealed class Slicing(OvenPizzaGame game) : SlicingTable(game, Cuttable.Tomato, Cuttable.Olive, Cuttable.Mushroom);
