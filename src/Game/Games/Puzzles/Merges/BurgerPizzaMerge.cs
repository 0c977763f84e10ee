namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Little wrestlers in nine sizes, and a panda with a gong.</summary>
public sealed class BurgerPizzaMerge : MergeGame
{
    static readonly Palette[] colours =
        [Palette.White, Palette.Butter, Palette.Orange, Palette.Leaf, Palette.Sky, Palette.Plum, Palette.Chocolate, Palette.Red, Palette.Iron];
    static readonly Picture[] fillings =
    [
        Mains.LayerCheese, Mains.LayerCucumber, Mains.LayerHam, Mains.LayerEgg, Mains.LayerOnion, Mains.LayerMushroom, Mains.LayerTomato, Mains.LayerMustard, Mains.LayerPepper,
    ];
    static readonly MergeSet burgers = new(Wrestlers(Mains.Burger, 190, 105, (Pictures.Belt, -85, 450),
        static i => [(fillings[i], 0, 8, 455), (Mains.BunTop, 0, 108, 415)]), (155, 265));
    /// <summary>The heavier a pizza, the more lies on it.</summary>
    static readonly (Picture, float, float, float)[] toppings =
    [
        (Mains.SalamiSlice, 0, 180, 125), (Vegetables.TomatoSlice, -130, -120, 115), (Vegetables.TomatoSlice, 130, -120, 115), (Vegetables.OliveBlackRing, -120, 150, 85),
        (Vegetables.OliveBlackRing, 120, 150, 85), (Mains.SalamiSlice, 0, -180, 115), (Vegetables.BasilLeaf, -65, 205, 70), (Vegetables.BasilLeaf, 65, 205, 70),
    ];
    static readonly MergeSet pizzas = new(Wrestlers(PizzaPasta.PizzaShape.All[0].Done, 300, -20, (Pictures.Mask, 10, 310), static i => toppings.Take(i)), (150, 255));
    readonly Image stand, gong;
    float nextWobble;

    public BurgerPizzaMerge(App app) : base(app, Backgrounds.DiningTable, Faces.Panda)
    {
        stand = new(Guest, Pictures.GongStand, 205, -105, 190, order: 3);
        gong = new(Guest, Pictures.Gong, 205, -100, 120, order: 3);
    }

    /// <param name="sign">What tells their size by its colour.</param>
    static Picture[] Wrestlers(Picture food, float face, float faceY, (Drawing Picture, float Y, float Width) sign,
        Func<int, IEnumerable<(Picture, float, float, float)>> toppings) =>
        [.. colours.Select((colour, i) => new Collage($"{food.Name}-{i + 1}", food.Size,
            [(food, 0, 0, food.Size.X), .. toppings(i), (sign.Picture.Recoloured(Palette.Plum, colour), 0, sign.Y, sign.Width), (Pictures.Face, 0, faceY, face)]))];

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

    /// <summary>Pizzas whirl whenever they can.</summary>
    protected internal override void Take(MergePiece piece) => Whirl(piece);

    /// <summary>A burger bows.</summary>
    protected internal override void Rise(MergePiece piece)
    {
        if (!Whirl(piece)) piece.Squash(0.35f, 0.6f);
    }

    static bool Whirl(MergePiece piece)
    {
        if (!pizzas.Looks.Contains(piece.Picture)) return false;
        piece.Turn = 0;
        piece.TurnTo(360, 0.5f);
        return true;
    }
}
