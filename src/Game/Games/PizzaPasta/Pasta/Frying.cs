namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Oil fetches the sauce, the salt fetches all that can be shaken, and the pasta is stirred in last.</summary>
sealed class Frying : Panel
{
    static readonly Ingredient sauce = new(Pantry.TomatoPasteBowl, 300, Voices.Sauce, Liquid.Thick(Palette.Red))
    {
        Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0.8f), Emptied = Pantry.BowlSmallEmpty,
    };
    static readonly Collage vegetables = new("vegetables from the cat", new(460, 200), (Vegetables.TomatoChopped, -120, 10, 200), (Vegetables.CapsicumYellowChopped, 110, 24, 200),
        (Vegetables.CucumberChopped, 20, -20, 200), (Vegetables.OnionChopped, -50, -44, 170));
    readonly PastaGame game;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil, Sauce;
    readonly Portion[] Spices;
    readonly Vessel Colander;

    public Frying(PastaGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -420, -215, PastaGame.Hearth);
        Stove.Measure(40, 100);
        Pan = new(Stove);
        (Oil, Sauce) = (Lay(Ingredient.Oil, 60), Lay(sauce, 300));
        Spices = [Lay(Ingredient.Salt, 0), Lay(Ingredient.Chili, 180), Lay(Ingredient.Paprika, 360), Lay(Ingredient.Herbs, 490)];
        Colander = new(this, Ware.Colander, 750, -260, 400);
        Wait([Stove, Oil, Sauce, .. Spices, Colander]);
    }

    Portion Lay(Ingredient kind, float x) => Portion.Standing(this, kind, Pan, x, -410, MathF.Min(kind.Width, 240));

    protected override async Task Steps()
    {
        var (piece, heap) = (game.Shape.Piece, game.Shape.Heap);
        Alongside(Game.Pipkin.SlideTo(x: -770));
        Alongside(Game.Guest.SlideTo(x: 740));
        Alongside(Stove.TurnOn());
        game.Salad.PutOn(this, 680, -270);
        (game.Salad.IsVisible, game.Salad.Scale) = (false, new(0.85f));
        Colander.Holds(heap, 0.95f).Stand();
        await Enter(Stove, Oil, Sauce, game.Salad);
        await Portion.InChain(Oil, Sauce);
        Pan.IsHot = true;
        await game.Salad.DroppedOn(Pan).Saying(Voices.PutItIn);
        Alongside(Enter([.. Spices, Colander]));
        await Tip(game.Salad, vegetables, Vegetables.TomatoChopped, Vegetables.OnionChopped, Vegetables.CucumberChopped, Vegetables.CapsicumYellowChopped);
        await Portion.InChain(Spices);
        await Colander.DroppedOn(Pan).Saying(Voices.Pasta);
        await Tip(Colander, heap, piece);
        await new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(game.Shape.Served, 0.95f)).Run(3, Voices.StirIt);
        Alongside(Stove.TurnOff());
        await Fetch(420, -320);
        await Pan.DroppedOn(Dish).Saying(Voices.OnThePlate);
        Pan.PutOn(this);
        game.Meal.Picture = game.Shape.Served;
        await Pan.TipOnto(game.Meal, piece);
        await Pan.Leave();
        Cheer(Dish);
        await Next();
    }

    /// <summary>All that is in it falls into the pan.</summary>
    async Task Tip(Vessel vessel, Picture heap, params Picture[] pieces)
    {
        await vessel.TipOnto(Pan.Holds(heap, 0.9f), pieces);
        Alongside(vessel.Leave());
    }
}
