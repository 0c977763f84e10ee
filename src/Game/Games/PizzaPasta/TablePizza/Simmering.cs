namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The third one carries a whole stove. Mushrooms, onion, chicken and tomato become the sauce.</summary>
sealed class Simmering(TablePizzaGame game) : PonyTable(game, Palette.Butter)
{
    /// <summary>Some of everything is in it.</summary>
    public static Picture Sauce { get; } = new Collage("sauce", Mains.ThickSauce.Size, (Mains.ThickSauce, 0, 0, Mains.ThickSauce.Size.X),
        (Vegetables.MushroomSlice, -115, 12, 90), (Vegetables.TomatoChopped, -35, 32, 90), (Pizza.Pictures.ChickenStrip, 60, 22, 90),
        (Vegetables.OnionChopped, 125, 2, 90), (Pizza.Pictures.ChickenStrip, -50, -30, 90), (Vegetables.MushroomSlice, 45, -32, 90));

    protected override async Task Steps()
    {
        var stove = new Stove(this, -420, -225) { Scale = new(1.1f) };
        var pan = new FryingPan(stove);
        Portion[] portions =         [
            Bowlful(Vegetables.MushroomChopped, Voices.Mushroom, 190, -170), Bowlful(Vegetables.OnionChopped, Voices.Onion, 460, -170),
            Bowlful(Pizza.Pictures.ChickenStrip.Heaped(), Voices.Chicken, 190, -362), Bowlful(Vegetables.TomatoChopped, Voices.Tomato, 460, -362),
            new(this, Ingredient.Pepper, pan, 660, -200, 130), new(this, Ingredient.Salt, pan, 780, -330, 130),
        ];
        var stirring = new Mixing(this, MixingTool.Spoon, pan, 420, -200, pan.Heap(Sauce, 0.95f));
        Stand(pipkin: 60, guest: 410);
        await TrotIn();
        await stove.TurnedOn();
        stove.Measure(80, 100, pace: 5);
        pan.IsHot = true;
        Pony.Doze();
        await Portion.GoIn(portions, _ =>
        {
            Alongside(Pony.Start());
            return Task.CompletedTask;
        });
        await stirring.Run(4, Voices.StirIt);
        await stove.TurnedOff();
        Cheer(pan);
        await TrotOff();
        Stand(pipkin: -400, guest: 300);

        Portion Bowlful(Picture heap, Sound name, float x, float y) => new(this, Ingredient.InBowl(heap, name, 0.45f), pan, x, y, 250);
    }
}
