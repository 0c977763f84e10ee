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
        Allow(Game.Drift.Pressed().TakesBack(), Game.Drift.Tickle);
        List<Task> emptied = [];
        foreach (var bowl in bowls)
        {
            await bowl.Enter();
            if (bowl.Slice == Vegetables.OliveBlackRing)
            {
                await bowl.Pressed().Saying(Voices.Olives);
                emptied.Add(Hail(bowl));
                continue;
            }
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
        await Next(Dish);
    }

    /// <summary>Olives shoot up out of sight. What comes down again is hail: on a head, and on the pizza.</summary>
    async Task Hail(ToppingBowl bowl)
    {
        Play(Effects.ToasterPop);
        bowl.Hop(160);
        bowl.RunOut(1, 0.1f);
        await InARow([Game.Pipkin, Game.Guest, Game.Pipkin], 0.2f, async head =>
        {
            var olive = new Image(this, PizzaPie.Piece(bowl.Slice), bowl.Position.X, bowl.Position.Y, 110, order: 20) { LetsPressesThrough = true };
            await olive.JumpTo(ToLocal(head.ToScene(0, 0.9f * head.Extent.Y)), 500, 0.7f, turn: 720);
            Play(Effects.Knock);
            head.Squash(0.1f, 0.3f);
            olive.Remove();
            await Game.Pie.Catch(bowl.Slice, olive.Place);
        });
        bowl.Leave();
    }
}
