namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// Salt, pepper and a little chili hang from clouds over the pan: a finger that runs along them lets them fall. The sauce thickens by itself, and is
/// poured into the yellow bowl.
/// </summary>
sealed class Simmering : SimmeringTable
{
    readonly Vessel bowl;
    readonly Content poured;
    readonly Portion[] spices;
    readonly Image[] clouds;

    public Simmering(CheesePizzaGame game) : base(game, Palette.Red,
        Ingredient.Oil, Ingredient.Garlic, Ingredient.Ketchup)
    {
        bowl = new(this, Ware.BowlYellow, 470, -230, 460);
        poured = bowl.Fill(Palette.Red);
        clouds = [.. Enumerable.Range(0, 3).Select(i => new Image(this, Pictures.Cloud, -650 + 230 * i, i == 1 ? 330 : 270, 230, order: 6))];
        Ingredient[] hanging = [Ingredient.Salt, Ingredient.Pepper, Ingredient.Paprika];
        spices = [.. hanging.Select((kind, i) => new Portion(clouds[i], kind, Pan, 0, -120, 110, order: -1) { HasShadow = false })];
        ComeLater([bowl, .. clouds]);
    }

    protected override void Added() => Alongside(((CheesePizzaGame)Game).Pet.Drink());

    protected override async Task Thicken()
    {
        const int steps = 20;
        foreach (var cloud in clouds) Alongside(cloud.DropIn());
        await Each(spices, left => Any([OneOf(left).Played(), .. left.Select(spice => spice.Parent!.PressedFor(() => spice).TakesBack())])
            .Saying(left[0].Kind.Name), Fall);
        for (var step = 1; step <= steps; step++)
        {
            Pan.Mix(step / (float)steps, [Sauce], Sauce);
            await After(0.07f);
        }
        await Pan.Jiggle();
    }

    async Task Fall(Portion spice)
    {
        var cloud = spice.Parent!;
        cloud.MoveTo(cloud.Position + new Vector2(0, 500), 0.8f, ease: Ease.In);     // so light now
        await spice.Plunge(60, 0.4f, turns: 0);
        Added();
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
