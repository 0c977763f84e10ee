namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fifth one brings pepper, chicken, mushrooms and olives, and each bowl is tipped out over the pizza.</summary>
sealed class Topping : PonyTable
{
    readonly Dictionary<Vessel, (Picture Piece, Sound Name)> Bowls;

    public Topping(TablePizzaGame game) : base(game, Palette.Plum)
    {
        Bowls = new()
        {
            [Fill(-560, -150, Vegetables.CapsicumGreenSlice.Heaped())] = (Vegetables.CapsicumGreenSlice, Voices.Pepper),
            [Fill(-720, -350, Simmering.Strips)] = (Pizza.Pictures.ChickenStrip, Voices.Chicken),
            [Fill(560, -150, Vegetables.MushroomSlice.Heaped())] = (Vegetables.MushroomSlice, Voices.Mushroom),
            [Fill(720, -350, Vegetables.OliveBlackRing.Heaped())] = (PizzaPie.Olives, Voices.Olives),
        };
    }

    Vessel Fill(float x, float y, Picture heap)
    {
        var bowl = new Vessel(this, Ware.SmallBowlWhite, x, y, 270, order: 3);
        bowl.Holds(heap, 0.8f).Stand();
        return bowl;
    }

    protected override async Task Steps()
    {
        Serve(0, -285);
        await TrotIn();
        Alongside(Game.Pie.CoverWithCheese());       // everybody sees it come
        Game.Play(Effects.Sprinkle);
        await Each(Bowls.Keys, left => OneOf(left).DroppedOn(Dish).Saying(Bowls[left[0]].Name), Empty);
        await TrotOff();
    }

    async Task Empty(Vessel bowl)
    {
        await bowl.Reach(Dish.Place + new Vector2(0, 260), Vector2.Zero, bowl.Home!.Value.Position.X < 0 ? -70 : 70);
        bowl.RunOut(1, 0.6f);
        for (var i = 0; i < 3; i++)
        {
            Alongside(Game.Pie.Catch(Bowls[bowl].Piece, bowl.Place));
            await After(0.12f);
        }
        await After(0.4f);
        Alongside(bowl.TurnTo(0, 0.2f));
        Alongside(bowl.Leave());
        Cheer(Dish);
    }
}
