namespace Pipkin.Games.PizzaPasta;

/// <summary>A large round pizza on a tin of this colour. It is eaten at a table, and its party is for play.</summary>
public abstract class RoundPizzaGame : Game
{
    private protected RoundPizzaGame(App app, Drawing background, Faces guest, Palette tin)
        : base(app, background, guest, Pizza.Pictures.PizzaTin.Recoloured(Palette.Steel, tin), 800) => Pie = new(Dish);

    internal PizzaPie Pie { get; }
}
