namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Oil, chili, herbs, garlic and tomato; the pasta, cheese over all of it, and a long stir.</summary>
sealed class Saucing : Panel<FarfalleGame>
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil;
    readonly Portion[] Sauce;
    readonly Grater Grater;
    readonly Item Cheese;
    readonly Image Grated, Red;
    readonly Mixing Stirring;

    public Saucing(FarfalleGame game) : base(game)
    {
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Oil = Stand(Ingredient.Oil, 95, 150);
        Sauce =
        [
            Stand(Ingredient.Chili, 305, 220), Stand(Ingredient.Herbs, 490, 120),
            Stand(Ingredient.Garlic, 670, 220), Stand(Ingredient.TomatoPaste, 860, 150),
        ];
        Grater = new(this, 330, -230, Pantry.CheeseGrated);
        Cheese = new(this, Pantry.CheeseWedge, 700, -300, 230, order: 7);
        Red = new(game.Pasta, Pictures.Sauce, 0, 58, 490, order: 1) { Opacity = 0 };
        Grated = new(game.Pasta, Pantry.CheeseGrated, 0, 112, 300, order: 2) { Opacity = 0 };
        Stirring = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Pictures.Sauce, 1))
        {
            Filling = part => Red.Scale = new(0.7f + 0.3f * part),
            Turns = game.Tie.Whirl,
        };
        ComeLater([Stove, Oil, .. Sauce, Grater, Cheese]);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, Pan, x, -400, width);

    protected override async Task Steps()
    {
        Stand(pipkin: 190);
        await Enter([Stove, Oil, .. Sauce]);
        await Stove.HeatsUp(Oil);
        Pan.IsHot = true;
        await Portion.AreBrought(Sauce, WindUp);
        await Fetch(500, -320, scale: 0.85f);
        await Game.Pasta.DroppedOn(Pan).Saying(Voices.Pasta);
        Game.Tie.WindUp();
        await Game.Pasta.JumpOnto(Pan.Bottom, 0, 20, scale: 0.75f, height: 200);
        (Red.Opacity, Red.Scale) = (1, new(0.7f));   // a little of it looks out on top
        Dish.Leave();
        await Enter(Cheese, Grater);
        await Grater.Grates(Cheese, Pan, part => (Grated.Opacity, Grated.Scale) = (1, new(part)));
        await Stirring.Run(2, Voices.StirIt);
        await Stove.TurnedOff();
        Stove.Leave();
        Game.Pasta.PutOn(Dish, 0, 88);
        Pan.Empty();
        (Game.Pasta.Scale, Game.Pasta.Turn, Game.Pasta.Opacity) = (Vector2.One, 0, 1);
        await Fetch(0, -300);
        Cheer(Dish);
        await Next(withCamera: true);
    }

    Task WindUp(Portion portion)
    {
        Game.Tie.WindUp();
        return portion.Give();
    }
}
