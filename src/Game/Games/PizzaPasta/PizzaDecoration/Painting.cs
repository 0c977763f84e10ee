namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>A pizza is hung on the easel, and the child makes a face of it, or whatever it likes.</summary>
sealed class Painting : Panel
{
    const int Enough = 9;
    const float Size = 860, Middle = 62, Crust = 60;
    static readonly Picture[] toppings =
    [
        Vegetables.OliveBlackRing, Vegetables.CapsicumGreenSlice, Mains.SalamiSlice, Vegetables.MushroomSlice,
        Vegetables.ChiliRed, Vegetables.TomatoSlice, Vegetables.BasilLeaf, Vegetables.RedOnionSlice,
    ];
    readonly Item easel;
    readonly Image sketch;                           // so far, her portrait
    readonly Tray shapes, tray;
    readonly Garnish garnish;
    readonly Cheese cheese;
    readonly Model model;

    public Painting(PizzaDecorationGame game) : base(game)
    {
        easel = new(this, Pictures.Easel, 0, 130, Size);
        shapes = new(this, [.. PizzaShape.All.Select(static shape => shape.Done)], Dabs(PizzaShape.All.Length, apart: 265, size: 172)) { Goal = easel };
        sketch = new(easel, Pictures.Sketch, 0, Middle, 560) { LetsPressesThrough = true };
        cheese = new(Dish);
        model = new(game.Guest, Dish);
        tray = new(this, toppings, Dabs(toppings.Length, apart: 157, size: 150)) { Goal = easel };
        garnish = new EaselGarnish(Dish, easel, 152) { Part = static topping => topping == Vegetables.OliveBlackRing ? 0.6f : 1, Rim = Crust, Lands = Press };
    }

    /// <summary>So many, on a painter's palette.</summary>
    static TrayLook Dabs(int count, float apart, float size)
    {
        const float x = -130, y = -388, wide = 1530, low = -38;
        Palette[] colours = [Palette.Butter, Palette.Pink, Palette.Sky, Palette.Lettuce];
        var places = TrayLook.Row(count, apart, x: -86, low);
        var picture = new Collage($"palette with {count}", new(wide, 400),
        [
            (Pictures.Palette, 0, low, wide), (Pictures.Brush, 667, 55, 172),
            .. places.Select((place, i) => ((Picture)Pictures.Dab.Recoloured(Palette.Pink, colours[i % colours.Length]), place.X, place.Y, 1.25f * size)),
        ]);
        return new(picture, wide, new(x, y - low), new(x, -900), size, places) { Noise = Effects.Peel };
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -660);
        Alongside(model.Sit(660));
        Dish.PutOn(easel, 0, Middle);
        Dish.HasShadow = false;
        await using (await shapes.TryOn(Hang)) await Next();
        Game.Guest.Likes = thing => thing is TrayChoice;
        Allow(OneOf(tray.Choices).LetGoOn(Game.Guest).TakesBack(), choice => model.SnapUp(tray.Take(choice)));
        await tray.Decorate(garnish, Enough);
        Alongside(InARow(Toppings, 0.05f, Dance));                   // it is alive
        await model.SeeHerself();
        Game.Treat = easel;
        await Next(withCamera: true);
        tray.Close();
    }

    Task Hang(TrayChoice choice)
    {
        (Dish.Picture, cheese.Shape) = (choice.Picture, PizzaShape.All[choice.Index].Melted);
        sketch.FadeTo(0);
        Play(Effects.Correct);
        return Dish.PopUp();
    }

    void Press(Bit topping)
    {
        cheese.Take(topping);
        Alongside(Antics.Of(topping));
        model.Match(topping);
        Alongside(Welcome(topping));
    }

    static void Dance(Bit topping)
    {
        topping.Hop(130, 0.5f);
        topping.Wobble(35, 0.9f);
    }

    Bit[] Toppings => [.. Dish.Children.OfType<Bit>()];

    /// <summary>Whoever lies there already jumps for joy, the nearest first: the more they are, the higher.</summary>
    Task Welcome(Bit newcomer)
    {
        var others = Toppings.Where(other => other != newcomer).OrderBy(other => Vector2.Distance(other.Position, newcomer.Position)).ToArray();
        return InARow(others, 0.04f, other => other.Hop(14 + 5 * others.Length, 0.3f));
    }
}
