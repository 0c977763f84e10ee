namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>A sauce with a little chili thickens by itself, and is poured into the yellow bowl.</summary>
sealed class Simmering : SimmeringTable
{
    readonly Vessel Bowl;
    readonly Content Poured;

    public Simmering(CheesePizzaGame game) : base(game, Palette.Red,
        Ingredient.Oil, Ingredient.Garlic, Ingredient.Ketchup, Ingredient.Salt, Ingredient.Pepper, Ingredient.Paprika)
    {
        Bowl = new(this, Ware.BowlYellow, 470, -230, 460);
        Poured = Bowl.Holds(Palette.Red);
        ComeLater(Bowl);
    }

    protected override void Added() => Alongside(((CheesePizzaGame)Game).Pet.Drink());

    protected override async Task Thicken()
    {
        const int steps = 20;
        for (var step = 1; step <= steps; step++)
        {
            Pan.Mix(step / (float)steps, [Sauce], Sauce);
            await After(0.07f);
        }
        await Pan.Jiggle();
    }

    protected override async Task Finish()
    {
        Stand(pipkin: -110, guest: 220);             // the pan needs room
        await Bowl.Enter();
        await Pan.DroppedOn(Bowl).Saying(Voices.PourItIn);
        Pan.PutOn(this);
        await Pan.PourInto(Bowl, Liquid.Thick(Palette.Red), Poured);
        Pan.Leave();
        Stove.Leave();
        await Bowl.Done();
        await Bowl.SlideTo(x: 0);
        Alongside(Bowl.CircledByStar(from: 280, to: 210, high: 170));
    }
}

/// <summary>Mushroom, olive and kebab.</summary>
sealed class Slicing(CheesePizzaGame game) : SlicingTable(game, Cuttable.Mushroom.CutInto(Vegetables.MushroomCut2), Cuttable.Olive, Cuttable.Kebab)
{
    protected override void Sliced(Food food) => Alongside(game.Pet.Start());

    protected override Task Finish()
    {
        Alongside(game.Pet.GiveSnowball());
        return base.Finish();
    }

    protected internal override void TidyUp() => game.Pet.TakeSnowball();
}
