namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Macaroni, vegetables and cheese become one dish, and join the kebabs on their plate.</summary>
sealed class Cooking : Panel
{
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
        Macaroni = Bowlful(Pictures.BowlMacaroni, Palette.Plum, Voices.Pasta, Mains.Macaroni, 0.9f, Pictures.MacaroniPiece);
        Onion = Bowlful(Pictures.BowlOnion, Palette.Butter, Voices.Onion, Vegetables.OnionChopped, 0.45f);
        Cucumber = Bowlful(Pictures.BowlCucumber, Palette.Teal, Voices.Cucumber, Vegetables.CucumberChopped, 0.45f);
        Tomato = Bowlful(Pictures.BowlTomato, Palette.Coral, Voices.Tomato, Vegetables.TomatoChopped, 0.4f);
        Cheese = Bowlful(Pictures.BowlCheese, Palette.Pink, Voices.Cheese, Pantry.CheeseGrated, 0.55f);
        Mixing = new(this, MixingTool.Spoon, Pan, 480, -220, Pan.Holds(Pictures.MacaroniDone, 0.95f)) { Splash = Pictures.MacaroniPiece };
        Served = new(Dish, Pictures.MacaroniDone, 0, 142, 540) { IsVisible = false };
        ComeLater(Stove, Oil, Macaroni, Onion, Cucumber, Tomato, Cheese);
    }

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
        await Serve();
        await Next(withCamera: true);
    }

    async Task Serve()
    {
        await Fetch(470, -290);
        await Pan.EmptiedOnto(Dish, Served, Pictures.MacaroniPiece);
        Cheer(Dish);
    }

    Portion Bowlful(Drawing bowl, Palette colour, Sound name, Picture heap, float part, Picture? piece = null) =>
        new(this, new(bowl.Recoloured(Palette.Teal, colour), 300, name, new Pieces(piece ?? heap))
        {
            Heap = (heap, part), Emptied = Pictures.BowlEmpty.Recoloured(Palette.Teal, colour),
        }, Pan, 480, -290);
}
