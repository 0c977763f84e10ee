namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The third one carries a whole stove. Mushrooms, onion, chicken and tomato become the sauce.</summary>
sealed class Simmering : PonyTable
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Mushrooms, Onion, Chicken, Tomato, Pepper, Salt;
    readonly Mixing Stirring;

    public Simmering(TablePizzaGame game) : base(game, Palette.Butter)
    {
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Mushrooms = new(this, Bowlful(Vegetables.MushroomChopped, Voices.Mushroom), Pan, 190, -170);
        Onion = new(this, Bowlful(Vegetables.OnionChopped, Voices.Onion), Pan, 460, -170);
        Chicken = new(this, Bowlful(Strips, Voices.Chicken), Pan, 190, -362, order: 2);
        Tomato = new(this, Bowlful(Vegetables.TomatoChopped, Voices.Tomato), Pan, 460, -362, order: 2);
        Pepper = new(this, Ingredient.Pepper, Pan, 660, -200, 130);
        Salt = new(this, Ingredient.Salt, Pan, 780, -330, 130);
        var pieces = Pieces(Pan, 110).ToArray();
        var sauce = Pan.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 1.3f);
        Stirring = new(this, MixingTool.Spoon, Pan, 420, -200, sauce) { Filling = part => Show(pieces, part) };
    }

    /// <summary>A heap of chicken.</summary>
    public static Picture Strips { get; } = new Collage("chicken strips", new(400, 260),
        (Pizza.Pictures.ChickenStrip, -80, -50, 190), (Pizza.Pictures.ChickenStrip, 85, -45, 190), (Pizza.Pictures.ChickenStrip, 0, 45, 200));

    /// <summary>Some of everything that is in the sauce.</summary>
    public static IEnumerable<Content> Pieces(Vessel sauce, float width)
    {
        (Picture Look, float X, float Y)[] pieces =
        [
            (Vegetables.MushroomSlice, -0.3f, 0.02f), (Vegetables.TomatoChopped, -0.1f, 0.08f), (Pizza.Pictures.ChickenStrip, 0.13f, 0.05f),
            (Vegetables.OnionChopped, 0.3f, 0), (Pizza.Pictures.ChickenStrip, -0.14f, -0.07f), (Vegetables.MushroomSlice, 0.1f, -0.08f),
        ];
        return pieces.Select(piece => sauce.Holds(piece.Look, width, sauce.Surface * new Vector2(piece.X, piece.Y)));
    }

    static void Show(Content[] pieces, float part)
    {
        foreach (var piece in pieces) piece.Stand(part);
    }

    static Ingredient Bowlful(Picture heap, Sound name) => Ingredient.InBowl(heap, name, 0.45f) with { Width = 250 };

    protected override async Task Steps()
    {
        Stand(pipkin: 90);
        await TrotIn();
        await Stove.TurnedOn();
        Stove.Measure(80, 100, pace: 5);
        Pan.IsHot = true;
        await Portion.GoIn(Mushrooms, Onion, Chicken, Tomato, Pepper, Salt);
        await Stirring.Run(4, Voices.StirIt);
        await Stove.TurnedOff();
        Cheer(Pan);
        await TrotOff();
        Stand(pipkin: -400);
    }
}
