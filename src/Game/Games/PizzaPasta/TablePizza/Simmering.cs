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
        Chicken = new(this, Bowlful(Pizza.Pictures.ChickenStrip.Heaped(), Voices.Chicken), Pan, 190, -362, order: 2);
        Tomato = new(this, Bowlful(Vegetables.TomatoChopped, Voices.Tomato), Pan, 460, -362, order: 2);
        Pepper = new(this, Ingredient.Pepper, Pan, 660, -200, 130);
        Salt = new(this, Ingredient.Salt, Pan, 780, -330, 130);
        Stirring = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Sauce, 0.95f));
    }

    /// <summary>Some of everything is in it.</summary>
    public static Picture Sauce { get; } = new Collage("sauce", Mains.ThickSauce.Size, (Mains.ThickSauce, 0, 0, Mains.ThickSauce.Size.X),
        (Vegetables.MushroomSlice, -115, 12, 90), (Vegetables.TomatoChopped, -35, 32, 90), (Pizza.Pictures.ChickenStrip, 60, 22, 90),
        (Vegetables.OnionChopped, 125, 2, 90), (Pizza.Pictures.ChickenStrip, -50, -30, 90), (Vegetables.MushroomSlice, 45, -32, 90));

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
