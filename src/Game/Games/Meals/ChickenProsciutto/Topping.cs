namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Something good is in each star. The finger joins them, all that was in them sails down round the chicken, and what stands in the sky is a moustache.</summary>
sealed class Topping(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    /// <summary>The roast is a ship: salad foams at both its ends, lemons and tomatoes are its portholes, and mushrooms its sails.</summary>
    internal static readonly (Picture Picture, float X, float Y, float Width)[] Garnishes =
        [(Vegetables.SaladMix, 395, 10, 300), (Sweets.LemonSlice, 275, 120, 185), (Vegetables.TomatoHalf, 100, 50, 190), (Vegetables.MushroomSlice, 125, 262, 205)];
    static readonly Picture olives = new Collage(Vegetables.OliveBlackRing.Name, new(330, 260),
        (Vegetables.OliveBlackRing, -64, 28, 200), (Vegetables.OliveBlackRing, 64, -28, 200));
    static readonly Picture[] bits = [Vegetables.BasilLeaf, Vegetables.CherryTomato, Vegetables.OliveGreen, olives];
    // From its left tip to its right one.
    static readonly (float X, float Y)[] moustache = [(-500, 400), (-130, 260), (190, 275), (510, 400)];
    static readonly Vector2[] middle = [new(-175, 175), new(0, 185), new(175, 160), new(0, 20)];
    readonly List<Band> lines = [];
    int joined;

    protected internal override View View => ChickenProsciuttoGame.Sky;

    protected override async Task Steps()
    {
        Star[] stars = [.. moustache.Select(place => new Star(this, place.X, place.Y))];
        var garnish = new Garnish(Dish, 120);
        Game.GuestCarpet.IsVisible = Game.PipkinCarpet.IsVisible = true;
        (Game.GuestCarpet.Lift, Game.PipkinCarpet.Lift) = (ChickenProsciuttoGame.High, 110);      // just so high that he sees the dish
        _ = new Image(Dish, Pictures.Carpet, 0, -25, 1080, order: -3) { Scale = new(1, 0.6f), LetsPressesThrough = true };
        Serve(0, -250, scale: 1.05f);
        foreach (var (i, chicken) in Game.Chicken.Index())
        {
            chicken.PutOn(Dish, 250 * i - 122, 142 - 42 * i);
            (chicken.Scale, chicken.Turn, chicken.Order) = (new(1.65f), 0, 6 + i);
        }
        _ = new Particles(this, Sprays.Steam, 0, 20, order: 9) { Flows = true };
        Stand(pipkin: -720, guest: 720);
        foreach (var (i, star) in stars.Index()) star.Hold(Garnishes[i].Picture);
        await Each(stars, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(Dish)).Saying(Voices.DecorateIt).ShownAtOnce(), star =>
        {
            var (_, x, y, width) = Garnishes.First(one => one.Picture == star.Good);
            Wake(joined / 2 + 1);
            var beside = stars.Where((other, i) => other.Good is null && Math.Abs(i - Array.IndexOf(stars, star)) == 1);
            lines.AddRange(beside.Select(star.JoinTo));
            return Task.WhenAll(Empty(star, new(x, y), width), Empty(star, new(-x, y), width));
        });
        await Appear();
        foreach (var (i, star) in stars.Index()) star.Hold(bits[i % bits.Length]);
        var rest = OneOf(stars.Where(static star => star.Good is not null)).Played().Saying(Voices.DecorateIt);
        Allow(rest.ShownFirst(() => joined == 2 * stars.Length), star => Alongside(Refill(star)));
        await Until(() => joined > 2 * stars.Length);
        await Next(withCamera: true);

        async Task Empty(Star star, Vector2 place, float width)
        {
            Game.PlayNote(Effects.Chime, joined++);
            var bit = star.LetFall(Dish, width);
            await Game.Deliver(bit, place, 0.5f);
            (bit.IsOnTop, bit.LetsPressesThrough) = (false, false);
            await garnish.Add(bit);
        }

        // There is always more in it.
        async Task Refill(Star star)
        {
            var good = star.Good!;
            var falling = Empty(star, middle[joined % middle.Length], 120);
            await After(0.3f);
            star.Hold(good);
            await falling;
        }
    }

    /// <summary>Whoever joins them sees what it is. It is for the monkey, as always.</summary>
    async Task Appear()
    {
        const float seconds = 0.5f;
        var shape = new Image(this, Pictures.Moustache, 0, 275, 1050, order: Layers.Controls - 4) { Opacity = 0, LetsPressesThrough = true };
        Game.Celebration.Burst(shape.Place, 20);
        Play(Effects.Giggle);
        await shape.FadeTo(1, seconds);
        foreach (var line in lines) Alongside(line.FadeTo(0, seconds).AndGone());
        shape.ScaleTo(0.2f, 0.3f);
        Alongside(shape.FadeTo(0, 0.3f).AndGone());
        Alongside(Game.Settle(shape.Place, pace: 1.6f));
    }

    /// <summary>Pipkin's carpet is still half asleep. With each star that the child joins it wakes a little more, and at the last it takes off.</summary>
    void Wake(int corner)
    {
        Game.PipkinCarpet.Flap(corner);
        if (corner < moustache.Length) return;
        Game.PipkinCarpet.Lift = ChickenProsciuttoGame.High;
        Play(Effects.Whee);
        Game.Pipkin.OpenMouth(1.2f);
    }
}
