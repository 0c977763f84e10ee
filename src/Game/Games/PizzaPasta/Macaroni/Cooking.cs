namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Macaroni, vegetables and cheese become one dish, and join the kebabs on their plate.</summary>
sealed class Cooking : Panel
{
    // The kebabs lie beside and behind the macaroni, and the last one before them.
    static readonly (float X, float Y, float Turn)[] fan = [(-214, 118, -24), (214, 118, 24), (-85, 92, -8), (85, 92, 8), (70, 5, 10)];
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil, Macaroni, Onion, Cucumber, Tomato, Cheese;
    readonly Mixing Mixing;
    readonly Image Served;

    public Cooking(MacaroniGame game) : base(game)
    {
        Stove = new(this, -330, -240);
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 480, -260);
        Macaroni = Lay(Ingredient.InBowl(Mains.Macaroni, Voices.Pasta, 0.9f) with { Flow = new Pieces(Pictures.MacaroniPiece) });
        Onion = Lay(Ingredient.InBowl(Vegetables.OnionChopped, Voices.Onion, 0.45f, Ware.SmallBowlYellow));
        Cucumber = Lay(Ingredient.InBowl(Vegetables.CucumberChopped, Voices.Cucumber, 0.45f, Ware.SmallBowlTeal));
        Tomato = Lay(Ingredient.InBowl(Vegetables.TomatoChopped, Voices.Tomato, 0.4f, Ware.SmallBowlCoral));
        Cheese = Lay(Ingredient.InBowl(Pantry.CheeseGrated, Voices.Cheese, 0.55f));
        Mixing = new(this, MixingTool.Spoon, Pan, 480, -220, Pan.Holds(Pictures.MacaroniDone, 0.95f)) { Splash = Pictures.MacaroniPiece };
        Served = new(Dish, Pictures.MacaroniDone, 0, 142, 540, order: 1) { IsVisible = false };
        ComeLater(Stove, Oil, Macaroni, Onion, Cucumber, Tomato, Cheese);
    }

    Portion Lay(Ingredient kind) => new(this, kind, Pan, 480, -290);

    protected override async Task Steps()
    {
        Stand(pipkin: 410, guest: 750);
        await Stove.Enter();
        await Portion.OneByOne(Oil, Macaroni, Onion, Cucumber);
        await Next();
        Game.App.ShowInterstitial();
        await Portion.OneByOne(Tomato, Cheese);
        await Stove.TurnedOn();
        Pan.IsHot = true;
        await Mixing.Run();
        Cheer(Pan);
        await Stove.TurnedOff();
        foreach (var ((x, y, turn), kebab) in fan.Zip(Dish.Children.OfType<Food>().ToArray()))
            (kebab.Position, kebab.Turn, kebab.Order, kebab.HasShadow) = (new(x, y), turn, y > 50 ? 0 : 2, false);
        await Fetch(470, -290);
        await Pan.EmptiedOnto(Dish, Served, Pictures.MacaroniPiece);
        Cheer(Dish);
        await Next(withCamera: true);
    }
}
