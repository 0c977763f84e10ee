namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// The pizza lies on a ski slope, in a snow globe. The rabbit eats her way out of the snow. Meanwhile the child shakes that, wilder each time, and it snows mushrooms,
/// olives and kebab. Pepper and tomato each have a cutter, in which the child holds them.
/// </summary>
sealed class Topping : Panel<CheesePizzaGame>
{
    const float Steep = -10;                         // the slope
    static readonly (Picture Slice, Sound Name)[] snow =
        [(Vegetables.MushroomSlice, Voices.Mushroom), (Vegetables.OliveBlackRing, Voices.Olives), (Mains.KebabSlice, Voices.Kebab)];
    readonly (Item Food, Picture Slice, Sound Name, Palette Cutter)[] sliced;

    public Topping(CheesePizzaGame game) : base(game)
    {
        _ = new Image(this, Pictures.SkiSky, width: 1920, order: Layers.Backdrop) { IsFixed = true };
        _ = new Image(this, Pictures.SkiSlope, width: 1920) { IsFixed = true };
        sliced = [(new(this, Vegetables.CapsicumGreen, -680, -260, 220), Pictures.PepperStar, Voices.Pepper, Palette.Sky),
            (new(this, Vegetables.Tomato, -680, -260, 220), Pictures.TomatoStar, Voices.Tomato, Palette.Butter)];
        ComeLater([.. sliced.Select(static sliced => sliced.Food)]);
    }

    protected internal override View View { get; } = new(60, new(1, 1.5f), 0.85f);

    protected override async Task Steps()
    {
        foreach (var (friend, x) in ((Character, float)[])[(Game.Pipkin, -420), (Game.Guest, 570)])
        {
            friend.PutOn(this);
            friend.Position = new(x, 225 + MathF.Tan(float.DegreesToRadians(Steep)) * x);
        }
        await Fetch(0, -190, scale: 1.15f);
        Dish.TurnTo(Steep, 0.2f);
        Alongside(Game.Drift.EatFree());
        Allow(Game.Drift.Pressed().TakesBack(), Game.Drift.Tickle);
        List<Task> falling = [];
        var globe = new SnowGlobe(Game, snow.Select(static kind => kind.Slice));
        await globe.DropIn();
        for (var shake = 1; shake <= snow.Length; shake++)
        {
            await Any(globe.RubbedOn(globe, 350, Rock), OneOf<Thing>([globe]).Played().TakesBack()).Saying(Voices.ShakeIt).Quietly(shake > 1);
            var (slice, name) = snow[shake - 1];
            globe.Whirl();
            Game.Say(name);
            Play(Effects.Whee, speed: 0.9f + 0.15f * shake);
            Dish.Turn = Steep;
            Dish.Wobble(5 * shake, 0.6f);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(35 * shake, 0.4f);
            falling.Add(globe.Snow(slice));
        }
        await Task.WhenAll(falling);
        Play(Effects.ToasterPop);
        Alongside(globe.MoveTo(0, 1200, 0.5f, ease: Ease.In).AndGone());
        foreach (var (food, slice, name, colour) in sliced)
        {
            var cutter = new FrostCutter(this, Game, colour) { IsVisible = false };
            Alongside(food.Enter());
            await cutter.Come();
            await cutter.Cuts(food, slice, name);
        }
        await Next(Dish);

        void Rock(float part)
        {
            globe.Whirl();
            Dish.Turn = Steep + 6 * MathF.Sin(part * 2 * MathF.Tau);
        }
    }

    /// <summary>On level ground again.</summary>
    protected internal override void TidyUp()
    {
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Position = friend.Position with { Y = friend.HeightAt(View, friend.Scale.Y) };
    }
}
