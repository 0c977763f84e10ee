namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// The pizza lies on a ski slope. The rabbit eats her way out of the snow. Meanwhile the child tips three bowls, and each has its own weather: mushrooms come by
/// parachute, olives hail, and kebab has sledges. Pepper and tomato each have a cutter, in which the child holds them.
/// </summary>
sealed class Topping : Panel<CheesePizzaGame>
{
    const int Pieces = 3;                            // in each bowl
    const float Steep = -10;                         // the slope
    readonly ToppingBowl[] bowls;
    readonly (Item Food, Picture Slice, Sound Name, Palette Cutter)[] sliced;

    public Topping(CheesePizzaGame game) : base(game)
    {
        _ = new Image(this, Pictures.SkiSky, width: 1920, order: Layers.Backdrop) { IsFixed = true };
        _ = new Image(this, Pictures.SkiSlope, width: 1920) { IsFixed = true };
        bowls =
        [
            new(this, Vegetables.MushroomSlice, Voices.Mushroom, -740, 40), new(this, Vegetables.OliveBlackRing, Voices.Olives, 740, 40),
            new(this, Mains.KebabSlice, Voices.Kebab, -740, -300),
        ];
        sliced = [(new(this, Vegetables.CapsicumGreen, -680, -260, 220), Pictures.PepperStar, Voices.Pepper, Palette.Sky),
            (new(this, Vegetables.Tomato, -680, -260, 220), Pictures.TomatoStar, Voices.Tomato, Palette.Butter)];
        ComeLater([.. bowls, .. sliced.Select(static sliced => sliced.Food)]);
    }

    protected internal override View View { get; } = new(60, new(1, 1.5f), 0.85f);

    protected override async Task Steps()
    {
        foreach (var (friend, x) in ((Character, float)[])[(Game.Pipkin, -420), (Game.Guest, 430)])
        {
            friend.PutOn(this);
            friend.Position = new(x, 225 + MathF.Tan(float.DegreesToRadians(Steep)) * x);
        }
        await Fetch(0, -190, scale: 1.15f);
        Dish.TurnTo(Steep, 0.2f);
        Alongside(Game.Drift.EatFree());
        Allow(Game.Drift.Pressed().TakesBack(), Game.Drift.Tickle);
        List<Task> falling = [];
        await Enter(bowls);
        await Each(bowls, left => OneOf(left).DroppedOn(Dish).Saying(left[0].Words).Quietly(left.Count < bowls.Length), async bowl =>
        {
            Func<Picture, Vector2, int, Task>[] ways = [Float, Hail, Sledge];
            await bowl.TurnTo(bowl.Place.X < 0 ? -50 : 50, 0.12f);
            Play(Effects.ToasterPop);
            for (var i = 0; i < Pieces; i++) falling.Add(ways[Array.IndexOf(bowls, bowl)](bowl.Slice, bowl.Place, i - 1));
            bowl.RunOut(1, 0.1f);
            bowl.Leave();
        });
        foreach (var (food, slice, name, colour) in sliced)
        {
            var cutter = new FrostCutter(this, Game, colour) { IsVisible = false };
            Alongside(food.Enter());
            await cutter.Come();
            await cutter.Cuts(food, slice, name);
        }
        await Task.WhenAll(falling);
        await Next(Dish);
    }

    /// <summary>On level ground again.</summary>
    protected internal override void TidyUp()
    {
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Position = friend.Position with { Y = friend.HeightAt(View, friend.Scale.Y) };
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
