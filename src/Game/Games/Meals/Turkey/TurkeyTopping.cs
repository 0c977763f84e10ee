namespace Pipkin.Games.Meals.Turkey;

/// <summary>It has always wanted to be a peacock. A finger runs round it, and up shoots feather after feather, each with something good at its tip.</summary>
sealed class TurkeyTopping(TurkeyGame game) : Panel<TurkeyGame>(game)
{
    // From the ground to the top of its tail, and down again on the other side.
    static readonly (Picture Picture, float Width)[] garnishes =
        [(Vegetables.SaladMix, 255), (Sweets.OrangeSlice, 185), (Sweets.Cherries, 190), (Vegetables.TomatoHalf, 180)];
    static readonly Picture[] bits = [Vegetables.CherryTomato, Vegetables.Carrot, Vegetables.BroccoliFloret, Vegetables.ParsleyLeaf, Sweets.LemonWedge];
    static readonly Vector2 root = new(0, 130), inner = new(372, 330), outer = new(440, 475);
    Garnish garnish = null!;
    Runaway pea = null!;
    int unfolded;

    protected override async Task Steps()
    {
        pea = Passing(new Runaway(Game, this));
        garnish = new(Dish, 150) { Ground = (root, outer + new Vector2(20)), Lands = Lean };
        Feather[] green = Tail(Palette.Leaf, inner, order: -1, -8, 18, 44, 70, 110, 136, 162, 188), blue = Tail(Palette.Teal, outer, order: -2, 31, 57, 90, 123, 149);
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
        await Each(green, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(Game.Chicken, Dish)).Saying(Voices.DecorateIt).ShownAtOnce(), feather =>
        {
            var place = Array.IndexOf(green, feather);
            var (picture, width) = garnishes[Math.Min(place, green.Length - 1 - place)];
            return Unfold(feather, picture, width);
        });
        Play(Effects.NoseTrumpet);                   // that is how a peacock sounds
        Alongside(Bow());
        Alongside(InARow(green, 0.04f, static feather => feather.Wobble(9)));
        Alongside(new Bit(Dish, Pictures.Crest, -15, 425, 175, order: 6).PopUp());       // and that is what it wears
        foreach (var feather in blue) feather.Sprout();
        var free = OneOf(blue.Where(static feather => !feather.IsRising));
        var rest = Any(free.Played(), free.MeantBy(Game.Chicken, Dish)).Saying(Voices.DecorateIt);
        Allow(rest.ShownFirst(() => !IsDecorated()), feather => Alongside(Change(feather)));
        await Until(IsDecorated);
        await Next(withCamera: true);
        Dish.Width = wide;

        bool IsDecorated() => Array.Exists(blue, static feather => feather.Good is not null);
    }

    Feather[] Tail(Palette colour, Vector2 reach, int order, params float[] angles) => [.. angles.Select(angle =>
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Feather(Dish, colour, root, root + reach * new Vector2(cos, sin), sin < 0 ? 1 : order);         // the lowest lie on the plate
    })];

    /// <summary>Before its audience.</summary>
    async Task Bow()
    {
        Game.Chicken.ScaleTo(1.08f, 0.4f, ease: Ease.Back);          // so proud is it
        await Game.Chicken.Hop(110, 0.4f);
        await Game.Chicken.TurnTo(-14, 0.25f);
        await Game.Chicken.TurnTo(0, 0.4f, ease: Ease.Back);
    }

    async Task Unfold(Feather feather, Picture picture, float width)
    {
        Play(Effects.Whee, volume: 0.6f, speed: 0.8f + 0.08f * (unfolded++ % 9));
        Game.Chicken.SquashDown(0.1f, 0.35f);
        Game.Chicken.Hop(10 * Math.Min(unfolded, 8), 0.35f);         // prouder with each
        await feather.Unfold(picture, width);
        Play(Effects.Pop);
        Game.Celebration.Burst(feather.Good!.Place, 6);
        await garnish.Add(feather.Good);
    }

    /// <summary>What it has shown before it flicks into a mouth.</summary>
    Task Change(Feather feather)
    {
        if (feather.Good is { } before)
        {
            garnish.Forget(before);
            Alongside((unfolded % 2 == 0 ? Game.Pipkin : Game.Guest).Swallow(before, 200, 0.5f));
        }
        return Unfold(feather, bits[unfolded % bits.Length], 140);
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
