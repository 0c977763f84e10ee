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
        Macaroni = Bowlful(Pictures.MacaroniBowl, Voices.Pasta, Mains.Macaroni, 0.9f, Pictures.MacaroniPiece);
        Onion = new(this, Ingredient.Onion, Pan, 480, -290);
        Cucumber = Bowlful(Pictures.CucumberBowl, Voices.Cucumber, Vegetables.CucumberChopped, 0.45f, Vegetables.CucumberChopped);
        Tomato = Bowlful(Pictures.TomatoBowl, Voices.Tomato, Vegetables.TomatoChopped, 0.4f, Vegetables.TomatoChopped);
        Cheese = Bowlful(Pictures.CheeseBowl, Voices.Cheese, Pantry.CheeseGrated, 0.55f, Pantry.CheeseGrated);
        Mixing = new(this, MixingTool.Spoon, Pan, 480, -220, Pan.Holds(Pictures.MacaroniDone, 0.95f)) { Splash = Pictures.MacaroniPiece };
        Served = new(Dish, Pictures.MacaroniDone, 0, 105, 440, order: 4) { IsVisible = false };
        Wait(Stove, Oil, Macaroni, Onion, Cucumber, Tomato, Cheese);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 410));
        Alongside(Game.Guest.SlideTo(x: 750));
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
        Pan.PutOn(this);
        Alongside(Stove.Leave());
        await Pan.MoveTo(560, -250);
        await Fetch(-330, -300);
        await Pan.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await Pan.TipOnto(Served, Pictures.MacaroniPiece);
        await Pan.Leave();
        await Dish.SlideTo(x: 0);
        Cheer(Dish);
    }

    Portion Bowlful(Picture bowl, Sound name, Picture heap, float part, Picture piece) =>
        new(this, new(bowl, 300, name, new Pieces(piece)) { Heap = (heap, part), Emptied = Pantry.BowlSmallEmpty }, Pan, 480, -290);
}
