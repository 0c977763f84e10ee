namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fifth one brings pepper, chicken, mushrooms and olives, and each bowl is tipped out over the pizza.</summary>
sealed class Topping : PonyTable
{
    readonly ToppingBowl[] Bowls;

    public Topping(TablePizzaGame game) : base(game, Palette.Plum) => Bowls =
    [
        new(this, Vegetables.CapsicumGreenSlice, Voices.Pepper, -560, -150), new(this, Pizza.Pictures.ChickenStrip, Voices.Chicken, -720, -350),
        new(this, Vegetables.MushroomSlice, Voices.Mushroom, 560, -150), new(this, Vegetables.OliveBlackRing, Voices.Olives, 720, -350),
    ];

    protected override async Task Steps()
    {
        Serve(0, -285);
        await TrotIn();
        PizzaPie.Strew(Game.Pie.Cheese, 0.25f);
        Alongside(Game.Pie.Cheese.ScaleTo(1, 0.6f)); // everybody sees it come
        Game.Play(Effects.Sprinkle);
        await Each(Bowls, left => OneOf(left).DroppedOn(Dish).Saying(left[0].Words), bowl => bowl.TipOver(Game.Pie));
        Cheer(Dish);
        await TrotOff();
    }
}
