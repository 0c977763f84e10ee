namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fifth one bows, and strews the cheese that it has on its head. Pepper, chicken, mushrooms and olives are tipped out by the child.</summary>
sealed class Topping(TablePizzaGame game) : PonyTable(game, Palette.Plum)
{
    protected override async Task Steps()
    {
        ToppingBowl[] bowls =
        [
            new(this, Vegetables.CapsicumGreenSlice, Voices.Pepper, -560, -150), new(this, Pizza.Pictures.ChickenStrip, Voices.Chicken, -720, -350),
            new(this, Vegetables.MushroomSlice, Voices.Mushroom, 560, -150), new(this, Vegetables.OliveBlackRing, Voices.Olives, 720, -350),
        ];
        var cheese = new Vessel(this, Ware.SmallBowlWhite, 790, 260, 230, order: 3);
        cheese.Heap(Pantry.CheeseGrated, 0.9f).Stand();
        var fed = 0;
        Serve(0, -285);
        await TrotIn();
        Pony.Nod();
        (Game.Pie.Cheese.Opacity, Game.Pie.Cheese.Scale) = (1, default);
        Alongside(Strew());
        await Each(bowls, left => OneOf(left).LetGoOn(Dish, Game.Guest).Saying(left[0].Words), bowl =>
        {
            Alongside(Feed(bowl.Slice, fed++));
            return bowl.TipOver(Game.Pie);
        });
        Cheer(Dish);
        await TrotOff();

        async Task Strew()
        {
            await cheese.TipOnto(Game.Pie.Cheese, Pantry.CheeseGrated);
            cheese.Leave();
        }
    }

    /// <summary>One slice would be the customer's, but a pony is always quicker. The last one is for the table: as long as that chews, the pizza hops on its back.</summary>
    async Task Feed(Picture slice, int number)
    {
        await After(0.5f);
        var flying = new Image(this, slice, width: 90, order: 20) { Position = ToLocal(Dish.Place), LetsPressesThrough = true };
        Game.Guest.OpenMouth(0.8f);
        await flying.JumpTo(ToLocal(Game.Guest.Mouth + new Vector2(0, 90)), 200, 0.5f);
        Game.Guest.ShakeHead();
        if (number < 3) { await Game.Feed(flying, number); return; }
        await flying.JumpTo(ToLocal(Pony.Mouth), 260, 0.5f).AndGone();
        for (var bite = 0; bite < 5; bite++)
        {
            Pony.Crunch();
            await Dish.Hop(26, 0.25f);
        }
    }
}
