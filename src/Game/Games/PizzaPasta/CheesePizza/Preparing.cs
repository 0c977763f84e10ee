namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>A sauce with a little chili thickens by itself, and is poured into the yellow bowl.</summary>
sealed class Simmering : SimmeringTable
{
    readonly Vessel bowl;
    readonly Content poured;

    public Simmering(CheesePizzaGame game) : base(game, Palette.Red,
        Ingredient.Oil, Ingredient.Garlic, Ingredient.Ketchup, Ingredient.Salt, Ingredient.Pepper, Ingredient.Paprika)
    {
        bowl = new(this, Ware.BowlYellow, 470, -230, 460);
        poured = bowl.Fill(Palette.Red);
        ComeLater(bowl);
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
        await bowl.Enter();
        await Pan.DroppedOn(bowl).Saying(Voices.PourItIn);
        Pan.PutOn(this);
        await Pan.PourInto(bowl, Liquid.Thick(Palette.Red), poured);
        Pan.Leave();
        Stove.Leave();
        await bowl.Done();
        await bowl.SlideTo(x: 0);
        Alongside(bowl.CircledByStar(from: 280, to: 210, high: 170));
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
