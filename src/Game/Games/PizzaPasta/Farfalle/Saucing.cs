namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Oil; chili, herbs, garlic and tomato in one go; the pasta, cheese over all of it, and a long stir.</summary>
sealed class Saucing : Panel
{
    readonly FarfalleGame game;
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
        this.game = game;
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 400, -230);
        Sauce = [Stand(Ingredient.Chili, 180, 240), Stand(Ingredient.Herbs, 400, 130), Stand(Ingredient.Garlic, 610, 240), Stand(Ingredient.TomatoPaste, 830, 170)];
        Grater = new(this, 330, -230, Pantry.CheeseGrated);
        Cheese = new(this, Pantry.CheeseWedge, 700, -300, 230, order: 7);
        Red = new(game.Pasta, Pictures.Sauce, 0, 75, 430, order: 1) { Opacity = 0 };
        Grated = new(game.Pasta, Pantry.CheeseGrated, 0, 112, 300, order: 2) { Opacity = 0 };
        Stirring = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Pictures.Sauce, 1)) { Filling = part => Red.Opacity = part };
        ComeLater([Stove, Oil, .. Sauce, Grater, Cheese]);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, Pan, x, -400, width);

    protected override async Task Steps()
    {
        Stand(pipkin: 190);
        await Enter(Stove, Oil);
        await Stove.TurnedOn();
        await Portion.GoIn(Oil);
        Pan.IsHot = true;
        await Enter(Sauce);
        await Portion.InChain(Sauce);
        await Fetch(500, -320, scale: 0.85f);
        await game.Pasta.DroppedOn(Pan).Saying(Voices.Pasta);
        await game.Pasta.JumpOnto(Pan.Bottom, 0, 20, scale: 0.75f, height: 200);
        Alongside(Dish.Leave());
        await Enter(Cheese, Grater);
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
