namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Oil, chili, herbs, garlic and tomato in the pan, cheese over it, and a long stir.</summary>
sealed class Saucing : Panel
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil;
    readonly Portion[] Spices;
    readonly Grater Grater;
    readonly Item Cheese;
    readonly Mixing Stirring;
    readonly Image Sauce, Grated;

    public Saucing(FarfalleGame game) : base(game)
    {
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 300, -200);
        Spices = [.. new[] { Ingredient.Chili, Ingredient.Herbs, Ingredient.Garlic, Ingredient.TomatoPaste }
            .Select((kind, i) => new Portion(this, kind, Pan, 300 + 240 * (i % 2), i < 2 ? -155 : -350, 190))];
        Grater = new(this, 640, -230, Pantry.CheeseGrated);
        Cheese = new(this, Pantry.CheeseWedge, 680, -330, 230, order: 7);
        Stirring = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0.95f));
        Sauce = new(Dish, Pictures.Sauce, 0, 185, 430, order: 31) { IsVisible = false };
        Grated = new(Dish, Pantry.CheeseGrated, 0, 222, 170, order: 32) { Opacity = 0, LetsPressesThrough = true };
        Wait([Stove, Oil, .. Spices, Grater, Cheese]);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 190));
        await Enter(Stove, Oil);
        await Stove.TurnedOn();
        await Oil.GoesIn();
        Pan.IsHot = true;
        await Enter(Spices);
        await Portion.GoIn(Spices);
        await Stirring.Run(5, Voices.StirIt);
        await Fetch(540, -320, scale: 0.85f);
        await Stove.TurnedOff();
        await Pan.DroppedOn(Dish).Saying(Voices.Sauce);
        Pan.PutOn(this);
        await Pan.TipOnto(Sauce, Vegetables.TomatoChopped);
        await Leave(Pan, Stove);
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -300);
        await Grater.Enter();
        await Grater.Grates(Cheese, Sauce, part => Grated.Opacity = part);
        Cheer(Dish);
        await Next(withCamera: true);
    }
}
