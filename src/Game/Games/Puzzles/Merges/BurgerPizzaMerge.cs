namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Little wrestlers in nine sizes, and a panda with a gong.</summary>
public sealed class BurgerPizzaMerge : MergeGame
{
    static readonly Palette[] belts =
        [Palette.White, Palette.Butter, Palette.Orange, Palette.Leaf, Palette.Sky, Palette.Plum, Palette.Chocolate, Palette.Red, Palette.Iron];
    static readonly Picture[] fillings =
    [
        Mains.LayerCheese, Mains.LayerCucumber, Mains.LayerHam, Mains.LayerEgg, Mains.LayerOnion, Mains.LayerMushroom, Mains.LayerTomato, Mains.LayerMustard, Mains.LayerPepper,
    ];
    static readonly MergeSet burgers = new(Wrestlers(Mains.Burger, 190, 105, -85, static i => [(fillings[i], 0, 8, 455), (Mains.BunTop, 0, 108, 415)]), (155, 265));
    /// <summary>The heavier a pizza, the more lies on it.</summary>
    static readonly (Picture, float, float, float)[] toppings =
    [
        (Mains.SalamiSlice, 0, 205, 105), (Vegetables.OliveBlackRing, -130, 160, 80), (Vegetables.OliveBlackRing, 130, 160, 80), (Vegetables.TomatoSlice, -180, 40, 100),
        (Vegetables.TomatoSlice, 180, 40, 100), (Vegetables.BasilLeaf, -75, 215, 60), (Vegetables.BasilLeaf, 80, 215, 60),
    ];
    static readonly MergeSet pizzas = new(Wrestlers(PizzaPasta.PizzaShape.All[0].Done, 300, 70, -150, static i => toppings.Take(i)), (150, 255));
    readonly Image stand, gong;
    float nextWobble;

    public BurgerPizzaMerge(App app) : base(app, Backgrounds.DiningTable, Faces.Panda)
    {
        stand = new(Guest, Pictures.GongStand, 205, -105, 190, order: 3);
        gong = new(Guest, Pictures.Gong, 205, -100, 120, order: 3);
    }

    static Picture[] Wrestlers(Picture food, float face, float faceY, float beltY, Func<int, IEnumerable<(Picture, float, float, float)>> toppings) =>
        [.. belts.Select((belt, i) => new Collage($"{food.Name}-{i + 1}", food.Size,
            [(food, 0, 0, food.Size.X), .. toppings(i), (Pictures.Face, 0, faceY, face), (Pictures.Belt.Recoloured(Palette.Plum, belt), 0, beltY, 0.98f * food.Size.X)]))];

    protected override Picture[] Snacks => [Vegetables.CherryTomato, Mains.SalamiSlice, Vegetables.CucumberSlice, Mains.SalamiSlice, Vegetables.CherryTomato];
    protected override Picture[] Meals => [Pictures.PizzaSlice, Mains.Burger, Pictures.PizzaSlice];
    public override string EventName => "Burger Pizza Merge";
    protected internal override MergeSet[] Sets => [burgers, pizzas];
    protected override string Key => "SelectedMergingLevel2";

    /// <summary>Belly to belly, boing! The referee strikes his gong, and his own belly joins in.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        Play(Effects.Boing);
        piece.Squash(0.35f);
        await twin.Squash(0.35f);
        Strike();
        Guest.Squash(0.08f, 0.8f);
        await twin.ScaleTo(0, 0.15f);
    }

    void Strike()
    {
        Play(Effects.Gong);
        gong.Wobble(20);
    }

    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        if (thing == gong || thing == stand) Strike();
    }

    // His belly wobbles, the bigger the slower.
    protected internal override void Carry(MergePiece piece)
    {
        if (Clock.Now < nextWobble) return;
        nextWobble = Clock.Now + 0.35f + 0.05f * piece.Level;
        piece.Squash(0.14f, nextWobble - Clock.Now);
    }

    /// <summary>A burger bows, a pizza spins.</summary>
    protected internal override void Rise(MergePiece piece)
    {
        if (piece.Picture.Name.Contains("pizza")) piece.TurnTo(720, 0.7f);
        else piece.Squash(0.35f, 0.6f);
    }
}
