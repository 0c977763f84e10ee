namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// The rabbit eats her way out of the snow. Meanwhile the child shakes bowls: mushrooms come by parachute, olives hail, and kebab has sledges. Pepper and
/// tomato each have a cutter, in which the child holds them.
/// </summary>
sealed class Topping : Panel<CheesePizzaGame>
{
    const float Shaking = 650;
    const int Pieces = 3;                            // in each bowl
    readonly ToppingBowl[] bowls;
    readonly (Item Food, Picture Slice, Sound Name, Palette Cutter)[] sliced;

    public Topping(CheesePizzaGame game) : base(game)
    {
        bowls = [Bowl(Vegetables.MushroomSlice, Voices.Mushroom), Bowl(Vegetables.OliveBlackRing, Voices.Olives), Bowl(Mains.KebabSlice, Voices.Kebab)];
        sliced = [(new(this, Vegetables.CapsicumGreen, -680, -260, 220), Pictures.PepperStar, Voices.Pepper, Palette.Sky),
            (new(this, Vegetables.Tomato, -680, -260, 220), Pictures.TomatoStar, Voices.Tomato, Palette.Butter)];
        ComeLater([.. bowls, .. sliced.Select(static sliced => sliced.Food)]);

        ToppingBowl Bowl(Picture slice, Sound name) => new(this, slice, name, 680, -270);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430, guest: 400);
        await Fetch(0, -265, scale: 1.2f);
        Alongside(Game.Drift.EatFree());
        Allow(Game.Drift.Pressed().TakesBack(), Game.Drift.Tickle);
        List<Task> emptied = [];
        foreach (var (bowl, comeDown) in bowls.Zip([Float, Hail, Sledge]))
        {
            await bowl.Enter();
            var fallen = 0;
            await bowl.RubbedOn(Dish, Shaking, part =>
            {
                for (; fallen < Pieces * part; fallen++) emptied.Add(comeDown(bowl.Slice, bowl.Place, fallen - 1));
                bowl.Turn = 25 * MathF.Sin(3 * MathF.Tau * part);
            }).Saying(bowl.Words).ShownAtOnce();
            Play(Effects.ToasterPop);
            bowl.RunOut(1, 0.1f);
            bowl.Leave();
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

    Image Piece(Picture slice, Vector2 place, float width) => new(this, PizzaPie.Piece(slice), place.X, place.Y, width, order: 20) { LetsPressesThrough = true };

    async Task Land(Image piece, Picture slice)
    {
        piece.Remove();
        await Game.Pie.Catch(slice, piece.Place);
    }

    /// <summary>A mushroom is a parachute.</summary>
    async Task Float(Picture slice, Vector2 from, int side)
    {
        var (mushroom, x) = (Piece(slice, from, 130), 170 * side);
        await mushroom.JumpTo(new(x, 470), 100, 0.35f);
        mushroom.ScaleTo(1.4f, 0.2f, ease: Ease.Back);
        mushroom.Wobble(25, 1.2f);
        await mushroom.ApproachTo(new(x, -240), part => new(60 * MathF.Sin(3 * MathF.PI * part), 710 * (1 - part)), 1.2f);
        await Land(mushroom, slice);
    }

    /// <summary>Olives shoot up out of sight, and fall on a head first.</summary>
    async Task Hail(Picture slice, Vector2 from, int side)
    {
        var (olive, head) = (Piece(slice, from, 110), side == 0 ? Game.Guest : Game.Pipkin);
        await olive.JumpTo(ToLocal(head.ToScene(0, 0.9f * head.Extent.Y)), 500, 0.7f, turn: 720);
        Play(Effects.Knock);
        head.Squash(0.1f, 0.3f);
        await Land(olive, slice);
    }

    /// <summary>One behind the other, over a hill that isn't there.</summary>
    async Task Sledge(Picture slice, Vector2 from, int side)
    {
        var rider = Piece(slice, from, 110);
        Play(Effects.Whee, speed: 1.6f);
        await rider.RideTo(new(180 * side, -340), Pictures.Sledge, 190, above: -55, high: 260, seconds: 0.8f);
        await Land(rider, slice);
    }
}
