namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Built of slices. Each that is eaten leaves a gap, and somebody in there has slept all winter.</summary>
sealed class Igloo : Item
{
    /// <summary>So many slices.</summary>
    public const int Count = 8;
    const float Reach = 258, Ground = -188, Low = 0.42f;
    static readonly Picture[] toppings = [Vegetables.MushroomSlice, Pictures.TomatoStar, Vegetables.OliveBlackRing, Pictures.PepperStar];
    readonly CheesePizzaGame game;
    readonly List<Image> slices;

    public Igloo(CheesePizzaGame game) : base(game, Pictures.Igloo, 0, -160, 900)
    {
        this.game = game;
        Lodger = new(this, Faces.Panda, 0, Ground + 180, 330, order: 3);          // no slice hides his eyes
        Lodger.Resize(new(Low));
        Lodger.Sleep();
        slices = [.. Enumerable.Range(0, Count).Select(Build)];
    }

    public Character Lodger { get; }

    Image Build(int number)
    {
        var steep = 180 * (number + 0.5f) / Count;
        var (up, aside) = MathF.SinCos(float.DegreesToRadians(steep));
        var slice = new Image(this, Pictures.IglooSlice, -Reach * aside, Ground + Reach * up, 186, order: 2) { Turn = 90 - steep };
        _ = new Image(slice, toppings[number % toppings.Length], 0, 46, 86) { LetsPressesThrough = true };
        _ = new Image(slice, toppings[(number + 2) % toppings.Length], 0, -42, 62) { LetsPressesThrough = true };
        return slice;
    }

    /// <summary>The nearest one, and who is woken by that throws a snowball.</summary>
    public async Task Feed(Character friend, Snowdrift drift)
    {
        var slice = slices.MinBy(slice => Vector2.Distance(slice.Place, friend.Place))!;
        slices.Remove(slice);
        slice.ScaleTo(0.6f, 0.3f);                   // not over anybody's eyes
        var meal = friend.Taste(slice);
        await After(0.6f);
        Rise();
        Lodger.OpenMouth(0.4f);
        Play(Effects.WhooshIn);
        var ball = new Image(game, Pictures.Snowball, Lodger.Mouth.X, Lodger.Mouth.Y, 150, Layers.Controls - 1) { LetsPressesThrough = true };
        await ball.JumpTo(drift.Face, 330, 0.5f, turn: 360).AndGone();
        await Task.WhenAll(drift.Hit(), meal);
    }

    /// <summary>His whole face looks out. The less there is over him, the larger he gets.</summary>
    void Rise() => Lodger.GrowTo(float.Lerp(1.2f, Low, slices.Count / (float)Count), 0.3f);

    /// <summary>What is left is a whole pizza, and that is a roof, too.</summary>
    public async Task Cover(Thing pizza)
    {
        pizza.PutOn(Lodger);
        (pizza.Order, pizza.Position, pizza.Scale, pizza.IsVisible) = (5, new(0, 900), new(0.66f, 0.4f), true);
        await pizza.MoveTo(0, 212, 0.5f, ease: Ease.In);
        Play(Effects.ButterPlop);
        Lodger.Cheer(3);
        await Lodger.Squash(0.2f);
    }

    /// <summary>He keeps his hat on, and sits on the ice beside what stands there instead.</summary>
    public async Task MoveOut()
    {
        if (Lodger.Parent == game) return;
        Lodger.PutOn(game);
        Lodger.Order = 3;
        Lodger.GrowTo(0.72f, 0.3f);
        Lodger.MoveTo(-590, -330, 0.3f);
        await FadeTo(0, 0.3f);
    }
}
