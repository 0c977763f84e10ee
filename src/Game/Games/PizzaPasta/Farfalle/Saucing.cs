namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Oil, chili, herbs, garlic and tomato; the pasta, cheese over all of it, and a long stir.</summary>
sealed class Saucing : Panel
{
    readonly FarfalleGame game;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion[] Sauce;
    readonly Grater Grater;
    readonly Item Cheese;
    readonly Image Grated, Red;
    readonly Mixing Stirring;

    public Saucing(FarfalleGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Sauce = [.. new[] { Ingredient.Oil, Ingredient.Chili, Ingredient.Herbs, Ingredient.Garlic, Ingredient.TomatoPaste }.Select(kind => new Portion(this, kind, Pan, 400, -230))];
        Grater = new(this, 330, -230, Pantry.CheeseGrated);
        Cheese = new(this, Pantry.CheeseWedge, 700, -300, 230, order: 7);
        Red = new(game.Pasta, Pictures.Sauce, 0, 75, 430, order: 1) { Opacity = 0 };
        Grated = new(game.Pasta, Pantry.CheeseGrated, 0, 112, 300, order: 2) { Opacity = 0 };
        Stirring = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Pictures.Sauce, 1)) { Filling = part => Red.Opacity = part };
        Wait([Stove, .. Sauce, Grater, Cheese]);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 190));
        await Stove.Enter();
        await Stove.TurnedOn();
        await Portion.OneByOne(Sauce, _ => Pan.IsHot = true);
        await Fetch(500, -320, scale: 0.85f);
        await game.Pasta.DroppedOn(Pan).Saying(Voices.Pasta);
        await game.Pasta.JumpOnto(Pan.Bottom, 0, 20, scale: 0.75f, height: 200);
        Alongside(Dish.Leave());
        await Grater.Enter();
        await Grater.Grates(Cheese, Pan, part => (Grated.Opacity, Grated.Scale) = (1, new(part)));
        await Stirring.Run(5, Voices.StirIt);
        await Stove.TurnedOff();
        Alongside(Stove.Leave());
        game.Pasta.PutOn(Dish, 0, 110);
        (game.Pasta.Scale, game.Pasta.Turn, game.Pasta.Opacity) = (Vector2.One, 0, 1);
        Serve(0, -300);
        Dish.IsVisible = false;
        await Dish.Enter();
        Cheer(Dish);
        await Next(withCamera: true);
    }
}
