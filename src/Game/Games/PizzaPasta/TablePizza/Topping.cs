namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fifth one brings pepper, chicken, mushrooms and olives, and each bowl is tipped out over the pizza.</summary>
sealed class Topping(TablePizzaGame game) : PonyTable(game, Palette.Plum)
{
    protected override async Task Steps()
    {
        ToppingBowl[] bowls =
        [
            new(this, Vegetables.CapsicumGreenSlice, Voices.Pepper, -560, -150), new(this, Pizza.Pictures.ChickenStrip, Voices.Chicken, -720, -350),
            new(this, Vegetables.MushroomSlice, Voices.Mushroom, 560, -150), new(this, Vegetables.OliveBlackRing, Voices.Olives, 720, -350),
        ];
        var fed = 0;
        Serve(0, -285);
        await TrotIn();
        PizzaPie.Strew(Game.Pie.Cheese, 0.25f);
        Game.Pie.Cheese.ScaleTo(1, 0.6f); // everybody sees it come
        Play(Effects.Sprinkle);
        await Each(bowls, left => OneOf(left).DroppedOn(Dish).Saying(left[0].Words), bowl =>
        {
            Alongside(Feed(bowl.Slice, fed++));
            return bowl.TipOver(Game.Pie);
        });
        Cheer(Dish);
        await TrotOff();
    }

    /// <summary>The last slice is for the pony under the table. As long as that chews, the pizza hops on its back.</summary>
    async Task Feed(Picture slice, int number)
    {
        await After(0.5f);
        var flying = new Image(this, slice, width: 90, order: 20) { Position = ToLocal(Dish.Place), LetsPressesThrough = true };
        if (number < 3)
        {
            await Game.Feed(flying, number);
            return;
        }
        await flying.JumpTo(ToLocal(Pony.Mouth), 260, 0.5f);
        flying.Remove();
        for (var bite = 0; bite < 5; bite++)
        {
            Pony.Crunch();
            await Dish.Hop(26, 0.25f);
        }
    }
}
