namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>It snows cheese, and a rabbit has waited for that all summer.</summary>
public sealed class CheesePizzaGame : Game
{
    public CheesePizzaGame(App app) : base(app, Backgrounds.KitchenSunny, Faces.Rabbit, Pizza.Pictures.PizzaTin, 800) => Pie = new(Dish);

    internal PizzaPie Pie { get; }
    public override string Title => "Cheeze Pizza";
    protected override Panel[] Panels =>
        [new Kneading(this), new Simmering(this), new Slicing(this), new Snowing(this), new Topping(this), new Baking(this), new Eating(this) { IsFollowedByBreak = false }];
}
