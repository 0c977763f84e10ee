namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// The whole piste from the side, and the pizza lies in the valley. For mushrooms, olives and kebab a snowball rolls down, takes them along, and bursts on the pizza. Each is
/// larger than the one before, and soon friends stick in it, too. Pepper and tomato each have a cutter, in which the child holds them.
/// </summary>
sealed class Topping : Panel<CheesePizzaGame>
{
    const float Size = 0.9f, Steep = -0.398f, Valley = -250, Degrees = -21.7f, Aside = -560;          // Aside: how far the child goes down at last
    static readonly Vector2 top = new(-960, 208), tin = new(560, -315);
    static readonly (Picture Slice, Sound Name, float X)[] snow =
        [(Vegetables.MushroomSlice, Voices.Mushroom, -700), (Vegetables.OliveBlackRing, Voices.Olives, -400), (Mains.KebabSlice, Voices.Kebab, -100)];
    readonly Image piste;
    readonly Item[] heaps;
    readonly Particles flakes;
    readonly (Item Food, Picture Slice, Sound Name, Palette Cutter)[] sliced;
    readonly (Character Friend, float X)[] skiers;
    readonly Image[] skis;
    int balls, down;                                 // down: so many have left the piste free

    public Topping(CheesePizzaGame game) : base(game)
    {
        _ = new Image(this, Pictures.SkiSky, width: 1920, order: Layers.Backdrop) { IsFixed = true };
        piste = new(this, Pictures.SkiSlope, 280, 0, 2480) { IsFixed = true };
        skiers = [(game.Pipkin, -570), (game.Guest, -190)];
        skis = [.. skiers.Select(skier => new Image(this, Pictures.Skis, skier.X + 25, Snow(skier.X + 25) + 12, 330, order: 1) { Turn = Degrees, LetsPressesThrough = true })];
        heaps = [.. snow.Select(kind => new Item(this, kind.Slice.Heaped(), kind.X, Snow(kind.X) - 190, 230, order: 3))];
        flakes = new(this, Sprays.Spatter(Pictures.Flake) with { Width = (90, 50), Speed = (500, 1100), Life = (0.6f, 1), Area = new(150, 40) }, order: 9);
        sliced = [(new(this, Vegetables.CapsicumGreen, -800, -350, 220), Pictures.PepperStar, Voices.Pepper, Palette.Sky),
            (new(this, Vegetables.Tomato, -800, -350, 220), Pictures.TomatoStar, Voices.Tomato, Palette.Butter)];
        ComeLater([.. heaps, .. sliced.Select(static sliced => sliced.Food)]);
    }

    /// <summary>How high it lies there.</summary>
    static float Snow(float x) => MathF.Max(Valley, top.Y + Steep * (x - top.X));

    /// <summary>Who stands behind the snow there.</summary>
    static Vector2 Behind(float x) => new(x, Snow(x) + 172);

    protected internal override View View { get; } = new(-200, new(1.3f, 1.75f), Size);

    protected override async Task Steps()
    {
        foreach (var (friend, x) in skiers)
        {
            friend.PutOn(this);
            (friend.Position, friend.IsOnItsFeet) = (Behind(x), false);
        }
        Alongside(Fetch(tin.X, tin.Y, scale: 0.95f));
        Alongside(Game.Drift.EatFree());
        Allow(Game.Drift.Pressed().TakesBack(), Game.Drift.Tickle);
        await Enter(heaps);
        await Each(heaps, left => Any(OneOf(left).Played(), OneOf(left).DroppedOn(Dish).TakesBack(), OneOf(left).MeantBy(Dish))
            .Saying(snow[Array.IndexOf(heaps, left[0])].Name).Quietly(left.Count < heaps.Length), Roll);
        await GoDown();
        foreach (var (food, slice, name, colour) in sliced)
        {
            var cutter = new FrostCutter(this, Game, colour) { IsVisible = false };
            Alongside(food.Enter());
            await cutter.Come();
            await cutter.Cuts(food, slice, name);
        }
        await Next(Dish);
    }

    /// <summary>Down the whole piste, one after the other, past two friends. The second takes one of them along, and the third both.</summary>
    async Task Roll(Item heap)
    {
        const float seconds = 0.18f;
        var slice = snow[Array.IndexOf(heaps, heap)].Slice;
        var (before, wide) = (balls, 150 + 75 * ++balls);
        heap.Hop();
        await Until(() => down == before);
        var ball = new Image(this, Pictures.Snowball, -1120, Above(-1120), wide, order: 6);
        var rolling = new Noise(ball, Loops.Roll) { IsOn = true };
        ball.TurnTo(-720, 4 * seconds, ease: Ease.Linear);
        Play(Effects.Whee, speed: 1.15f - 0.15f * before);
        Alongside(Stick(heap, slice, ball));
        foreach (var (i, (friend, x)) in skiers.Index())
        {
            await ball.MoveTo(x, Above(x), seconds, ease: Ease.Linear);
            if (i < before) Swallow(friend, ball, 90 + 150 * i);
            else friend.Hop(40 * (before + 1), 0.3f);
        }
        await ball.MoveTo(100, Above(100), seconds, ease: Ease.Linear);
        down++;
        await ball.JumpTo(tin + new Vector2(0, 60), 130, seconds);
        rolling.IsOn = false;
        Burst(ball, slice);

        float Above(float x) => Snow(x) + 0.5f * wide;
    }

    /// <summary>They are on it before it has come far.</summary>
    static async Task Stick(Item heap, Picture slice, Image ball)
    {
        const int pieces = 6;
        heap.IsVisible = false;
        await InARow(Enumerable.Range(0, pieces), 0.05f, async i =>
        {
            var (up, aside) = MathF.SinCos(i * MathF.Tau / pieces);
            var piece = new Image(ball, slice, width: 0.36f * ball.Width, order: 1) { Position = ball.ToLocal(heap.Place) };
            await piece.JumpTo(0.3f * ball.Width * new Vector2(aside, up), 60, 0.25f);
        });
    }

    /// <summary>Only a head looks out.</summary>
    static void Swallow(Character friend, Image ball, float degrees)
    {
        var (up, aside) = MathF.SinCos(float.DegreesToRadians(degrees));
        friend.PutOn(ball);
        friend.Order = -1;
        friend.Play(Effects.ButterPlop);
        friend.OpenMouth(1.5f);
        friend.TurnTo(degrees - 90, 0.1f);
        friend.MoveTo((0.5f * ball.Width + 40) * new Vector2(aside, up), 0.1f);
    }

    void Burst(Image ball, Picture slice)
    {
        const int pieces = 4;
        Play(Effects.ButterPlop, speed: 1 - 0.15f * balls);
        Play(Effects.StarBurst);
        flakes.Burst(16 * balls, ball.Position);
        Dish.Wobble(3 * balls, 0.6f);
        for (var i = 0; i < pieces; i++) Alongside(Game.Pie.Catch(slice, ball.Place + new Vector2(150 * (i - 1.5f), 60)));
        for (var i = 0; i < skiers.Length; i++)
            if (skiers[i].Friend.Parent == ball) Alongside(FlyHome(i));
        ball.Remove();
    }

    /// <summary>Back up there, on skis again.</summary>
    async Task FlyHome(int number)
    {
        const float seconds = 0.6f;
        var ((friend, x), ski) = (skiers[number], skis[number]);
        friend.PutOn(this);
        friend.Order = Layers.Friends;
        friend.JumpTo(Behind(x), 260, seconds, turn: 0);
        friend.Cheer(2);
        ski.PutOn(friend, 15, -205);
        (ski.Order, ski.Turn, ski.Scale) = (5, -8, new(1.15f));
        await After(seconds);
        ski.PutOn(this, x + 25, Snow(x + 25) + 12);
        (ski.Order, ski.Turn, ski.Scale) = (1, Degrees, Vector2.One);
    }

    /// <summary>The child comes down, too.</summary>
    async Task GoDown()
    {
        const float seconds = 0.5f;
        await After(seconds);                        // they have just flown up there
        Play(Effects.WhooshIn);
        foreach (var ski in skis) ski.FadeTo(0, 0.3f);
        piste.MoveTo(piste.Position.X + Aside, 0, seconds, ease: Ease.InOut);
        foreach (var (i, (friend, _)) in skiers.Index()) friend.MoveTo(Behind((i == 0 ? -490 : 490) - Aside) + new Vector2(Aside, 0), seconds, ease: Ease.InOut);
        await Dish.MoveTo(0, tin.Y, seconds, ease: Ease.InOut);
    }

    /// <summary>On level ground again.</summary>
    protected internal override void TidyUp()
    {
        foreach (var (friend, _) in skiers)
            (friend.IsOnItsFeet, friend.Turn, friend.Position) = (true, 0, friend.Position with { Y = friend.HeightAt(View, friend.Scale.Y) });
    }
}
