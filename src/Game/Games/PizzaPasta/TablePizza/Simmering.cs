namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The third one carries a whole stove. Mushrooms, onion, chicken and tomato become the sauce.</summary>
sealed class Simmering : PonyTable
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion[] Portions;
    readonly Mixing Stirring;

    public Simmering(TablePizzaGame game) : base(game, Palette.Butter)
    {
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Portions =
        [
            Bowlful(Vegetables.MushroomChopped, Voices.Mushroom, 190, -170), Bowlful(Vegetables.OnionChopped, Voices.Onion, 460, -170),
            Bowlful(Pizza.Pictures.ChickenStrip.Heaped(), Voices.Chicken, 190, -362), Bowlful(Vegetables.TomatoChopped, Voices.Tomato, 460, -362),
            new(this, Ingredient.Pepper, Pan, 660, -200, 130), new(this, Ingredient.Salt, Pan, 780, -330, 130),
        ];
        Stirring = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Sauce, 0.95f));
    }

    /// <summary>Some of everything is in it.</summary>
    public static Picture Sauce { get; } = new Collage("sauce", Mains.ThickSauce.Size, (Mains.ThickSauce, 0, 0, Mains.ThickSauce.Size.X),
        (Vegetables.MushroomSlice, -115, 12, 90), (Vegetables.TomatoChopped, -35, 32, 90), (Pizza.Pictures.ChickenStrip, 60, 22, 90),
        (Vegetables.OnionChopped, 125, 2, 90), (Pizza.Pictures.ChickenStrip, -50, -30, 90), (Vegetables.MushroomSlice, 45, -32, 90));

    Portion Bowlful(Picture heap, Sound name, float x, float y) => new(this, Ingredient.InBowl(heap, name, 0.45f), Pan, x, y, 250);

    protected override async Task Steps()
    {
        Stand(pipkin: 90);
        await TrotIn();
        await Stove.TurnedOn();
        Stove.Measure(80, 100, pace: 5);
        Pan.IsHot = true;
        await Portion.GoIn(Portions);
        await Stirring.Run(4, Voices.StirIt);
        await Stove.TurnedOff();
        Cheer(Pan);
        await TrotOff();
        Stand(pipkin: -400);
    }
}
