namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// The rabbit eats her way out of the snow. Meanwhile three bowls are tipped out, and pepper and tomato each have a cutter, in which the child holds them.
/// </summary>
sealed class Topping : Panel<CheesePizzaGame>
{
    readonly ToppingBowl[] bowls;
    readonly (Item Food, Picture Slice, Sound Name, Palette Cutter)[] sliced;

    public Topping(CheesePizzaGame game) : base(game)
    {
        bowls = [.. ((Picture[])[Vegetables.MushroomSlice, Vegetables.OliveBlackRing, Mains.KebabSlice]).Select(slice => new ToppingBowl(this, slice, Voices.PutItIn, 680, -270))];
        sliced = [(new(this, Vegetables.CapsicumGreen, -680, -260, 220), Pictures.PepperStar, Voices.Pepper, Palette.Sky),
            (new(this, Vegetables.Tomato, -680, -260, 220), Pictures.TomatoStar, Voices.Tomato, Palette.Butter)];
        ComeLater([.. bowls, .. sliced.Select(static sliced => sliced.Food)]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430, guest: 400);
        await Fetch(0, -285);
        Alongside(Game.Drift.EatFree());
        List<Task> emptied = [];
        foreach (var bowl in bowls)
        {
            await bowl.Enter();
            await bowl.DroppedOn(Dish).Saying(bowl.Words).Quietly(emptied.Count > 0);
            emptied.Add(bowl.TipOver(Game.Pie));
        }
        foreach (var (food, slice, name, colour) in sliced)
        {
            var cutter = new FrostCutter(this, Game, colour) { IsVisible = false };
            Alongside(food.Enter());
            await cutter.Come();
            await cutter.Cuts(food, slice, name);
        }
        await Task.WhenAll(emptied);
        Cheer(Dish);
        await Next();
    }
}
