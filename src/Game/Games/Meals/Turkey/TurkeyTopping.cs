namespace Pipkin.Games.Meals.Turkey;

/// <summary>It has always wanted to be a peacock. A finger runs round it, and up shoots feather after feather, each with something good at its tip.</summary>
sealed class TurkeyTopping(TurkeyGame game) : Panel<TurkeyGame>(game)
{
    // From the ground to the top of its tail, and down again on the other side.
    static readonly (Picture Picture, float Width)[] garnishes =
        [(Vegetables.SaladMix, 255), (Sweets.OrangeSlice, 185), (Sweets.Cherries, 190), (Vegetables.TomatoHalf, 180)];
    static readonly (Picture Picture, float Width)[] bits =
        [(Sweets.LemonWedge, 140), (Vegetables.CherryTomato, 140), (Vegetables.Carrot, 140), (Vegetables.BroccoliFloret, 140), (Vegetables.ParsleyLeaf, 140)];
    static readonly Vector2 root = new(0, 130), inner = new(372, 330), outer = new(440, 475);
    Garnish garnish = null!;
    Runaway pea = null!;
    Feather[] tail = [];
    int unfolded;

    protected override async Task Steps()
    {
        pea = Passing(new Runaway(Game, this));
        garnish = new(Dish, 150) { Ground = (root, outer + new Vector2(20)), Lands = Lean };
        Feather[] green = Tail(Palette.Leaf, inner, order: -1, garnishes, -8, 18, 44, 70, 110, 136, 162, 188);
        Feather[] blue = Tail(Palette.Teal, outer, order: -2, bits, 31, 57, 90, 123, 149);
        tail = [.. green, .. blue];
        foreach (var feather in blue) feather.IsVisible = false;
        foreach (var bone in Game.Bones)
        {
            bone.PutOn(Dish);
            bone.Order = 1;
        }
        var wide = Dish.Width;
        Dish.Width = 1.2f * wide;                    // so that what lies outermost lies on its rim
        _ = new Image(Dish, Pictures.Potatoes, -5, 8, 880, order: 6) { LetsPressesThrough = true };
        Serve(0, -345, scale: 1.3f);
        (Game.Pipkin.Position, Game.Guest.Position) = (Game.Pipkin.Position with { X = -800 }, Game.Guest.Position with { X = 800 });      // its tail is wide
        var shown = tail.Where(static feather => feather is { Good: not null, IsRising: false });
        Allow(OneOf(shown.Select(static feather => feather.Good!).Concat<Thing>(shown.Intersect(green))).Pressed().TakesBack(),
            thing => Alongside(Unfold(tail.First(feather => feather == thing || feather.Good == thing))));       // it would rather have something else there
        await Each(green, left => Any(OneOf(left).Played(), OneOf(Meant(left)).MeantBy(Game.Chicken, Dish)).Saying(Voices.DecorateIt).ShownAtOnce(), Unfold);
        Alongside(Strut());
        Alongside(new Bit(Dish, Pictures.Crest, -15, 425, 175, order: 6).PopUp());       // that is what a peacock wears
        foreach (var feather in blue) feather.Sprout();
        var free = OneOf(blue.Where(static feather => !feather.IsRising));
        var rest = Any(free.Played(), OneOf(Meant(free.Things)).MeantBy(Game.Chicken, Dish)).Saying(Voices.DecorateIt);
        Allow(rest.ShownFirst(() => !IsDecorated()), feather => Alongside(Unfold(feather)));
        await Until(IsDecorated);
        await Next(withCamera: true);
        Dish.Width = wide;

        bool IsDecorated() => Array.Exists(blue, static feather => feather.Good is not null);
    }

    Feather[] Tail(Palette colour, Vector2 reach, int order, (Picture, float)[] goods, params float[] angles) => [.. angles.Select((angle, i) =>
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Feather(Dish, colour, root, root + reach * new Vector2(cos, sin), sin < 0 ? 1 : order)          // the lowest lie on the plate
            { Goods = goods, First = goods == garnishes ? Math.Min(i, angles.Length - 1 - i) : null };
    })];

    /// <summary>Who touches the turkey means the feather beside the finger, and all have their turn.</summary>
    IEnumerable<Feather> Meant(IEnumerable<Feather> some) =>
        some.OrderBy(static feather => feather.Times).ThenBy(feather => Vector2.Distance(feather.Place, Game.Loop.Pointer.Place));

    /// <summary>Before its audience, with all that it has: to one side, to the other, and a bow.</summary>
    async Task Strut()
    {
        const float step = 0.13f;
        var home = Dish.Rest;
        Play(Effects.NoseTrumpet);                   // that is how a peacock sounds
        Game.Chicken.ScaleTo(1.08f, 0.4f, ease: Ease.Back);          // so proud is it
        foreach (var (i, x) in ((float[])[-55, -110, -55, 0, 55, 110, 55, 0]).Index())
        {
            Play(Effects.Castanet, speed: i % 2 == 0 ? 0.8f : 1);
            Dish.TurnTo(i % 2 == 0 ? 4 : -4, step);
            await Dish.JumpTo(home + new Vector2(x, 0), 40, step);
        }
        Dish.TurnTo(0, step);
        await Game.Chicken.TurnTo(-14, 0.25f);
        await Game.Chicken.TurnTo(0, 0.4f, ease: Ease.Back);
    }

    /// <summary>With each it is prouder: first it only hops, then its tail fans, then its audience jumps. What the feather has shown before flicks into a mouth.</summary>
    async Task Unfold(Feather feather)
    {
        var proud = Math.Min(++unfolded, 8);
        if (feather.Good is { } before)
        {
            garnish.Forget(before);
            Alongside((unfolded % 2 == 0 ? Game.Pipkin : Game.Guest).Swallow(before, 200, 0.5f));
        }
        Play(Effects.Whee, volume: 0.6f, speed: 0.8f + 0.08f * (unfolded % 9));
        Game.Chicken.SquashDown(0.1f, 0.35f);
        Game.Chicken.Hop(12 * proud, 0.35f);
        Game.Chicken.Wobble(1.5f * proud, 0.5f);
        foreach (var other in tail) other.Good?.Hop(7 * proud, 0.4f);
        if (proud > 4) foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(14 * proud, 0.4f);
        await feather.Unfold(unfolded);
        Play(Effects.Pop);
        Game.Celebration.Burst(feather.Good!.Place, 6);
        await garnish.Add(feather.Good);
    }

    /// <summary>Outwards, as feathers do, and something looks out there.</summary>
    void Lean(Bit good)
    {
        var way = good.Position - root;
        good.Order = way.Length() > inner.X + 20 || way.Y > inner.Y + 20 ? 2 : 3;
        good.TurnTo(way.Y < 0 ? 0 : -way.X / 9);
        Alongside(pea.LookOut(good, 0, 0.5f * good.Height));
    }
}
