namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// The rabbit eats her way out of the snow. Meanwhile three bowls are tipped out, and pepper and tomato are sliced over the pizza for as long as the child holds them.
/// </summary>
sealed class Topping : Panel<CheesePizzaGame>
{
    readonly ToppingBowl[] Bowls;
    readonly (Item Food, Picture Slice, Sound Name)[] Sliced;

    public Topping(CheesePizzaGame game) : base(game)
    {
        Bowls = [.. ((Picture[])[Vegetables.MushroomSlice, Vegetables.OliveBlackRing, Mains.KebabSlice]).Select(slice => new ToppingBowl(this, slice, Voices.PutItIn, 680, -270))];
        Sliced = [(new(this, Vegetables.CapsicumGreen, -680, -260, 220), Vegetables.CapsicumGreenSlice, Voices.Pepper),
            (new(this, Vegetables.Tomato, -680, -260, 220), Vegetables.TomatoSlice, Voices.Tomato)];
        ComeLater([.. Bowls, .. Sliced.Select(static sliced => sliced.Food)]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430, guest: 400);
        await Fetch(0, -285);
        Alongside(Game.Drift.EatFree());
        List<Task> emptied = [];
        foreach (var bowl in Bowls)
        {
            await bowl.Enter();
            await bowl.DroppedOn(Dish).Saying(bowl.Words).Quietly(emptied.Count > 0);
            emptied.Add(bowl.TipOver(Game.Pie));
        }
        foreach (var (food, slice, name) in Sliced)
        {
            await food.Enter();
            await food.DroppedOn(Dish).Saying(name);
            await food.MoveTo(0, 60, 0.3f);
            var fallen = 0;
            await food.HeldFor(2.4f, filling: part =>
            {
                food.Scale = new(1 - 0.6f * part, 1);
                if (part * 2 < fallen + 0.9f) return;
                fallen++;
                Game.Play(Effects.Slice);
                Alongside(Game.Pie.Catch(slice, food.Place));
            }, doing: isHeld => Alongside(food.Shake(isHeld ? 8 : 0, 2.4f))).Saying(Voices.CutIt);
            food.IsVisible = false;
        }
        await Task.WhenAll(emptied);
        Cheer(Dish);
        await Next();
    }
}
