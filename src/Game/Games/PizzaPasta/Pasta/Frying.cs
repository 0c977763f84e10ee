namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Sauce, vegetables and spices simmer. The pasta is stirred in last, and all goes onto the plate.</summary>
sealed class Frying : SimmeringTable
{
    static readonly Ingredient sauce = new(Pantry.TomatoPasteBowl, 300, Voices.Sauce, Liquid.Thick(Palette.Red))
    {
        Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0.8f), Emptied = Pantry.BowlSmallEmpty,
    };
    readonly PastaGame game;
    readonly Vessel Colander;

    public Frying(PastaGame game) : base(game, Palette.Red, Ingredient.Oil, sauce, Ingredient.Salt,
        Ingredient.InBowl(Vegetables.TomatoChopped, Voices.Tomato, 0.4f), Ingredient.InBowl(Vegetables.OnionChopped, Voices.Onion, 0.4f),
        Ingredient.InBowl(Vegetables.CucumberChopped, Voices.Cucumber, 0.4f), Ingredient.InBowl(Vegetables.CapsicumYellowChopped, Voices.Pepper, 0.4f),
        Ingredient.Chili, Ingredient.Paprika, Ingredient.Herbs)
    {
        this.game = game;
        Stove.Measure(40, 100);
        Colander = new(this, Ware.Colander, 380, -250, 480);
        Wait(Colander);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Guest.SlideTo(x: 740));
        await base.Steps();
    }

    protected override async Task Thicken(Mixing stirring)
    {
        Colander.Holds(game.Shape.Heap, 0.95f).Stand();
        await Colander.Enter();
        await Colander.DroppedOn(Pan).Saying(Voices.Pasta);
        await Colander.TipOnto(Pan.Holds(game.Shape.Heap, 0.85f), game.Shape.Piece);
        Alongside(Colander.Leave());
        await base.Thicken(stirring);
    }

    protected override async Task Finish()
    {
        await Fetch(420, -320);
        await Pan.DroppedOn(Dish).Saying(Voices.OnThePlate);
        Pan.PutOn(this);
        game.Meal.Picture = game.Shape.Served;
        await Pan.TipOnto(game.Meal, game.Shape.Piece);
        await Pan.Leave();
        Cheer(Dish);
    }
}
