namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// Salt, pepper and a little chili hang from clouds over the pan: a finger that runs along them lets them fall. Each stirs up the sauce, which is then
/// poured into the yellow bowl.
/// </summary>
sealed class Simmering : SimmeringTable
{
    readonly Vessel bowl;
    readonly Content poured;
    readonly Portion[] spices;
    readonly Image[] clouds;
    float thick;                                     // how far it is a sauce, from 0 to 1

    public Simmering(CheesePizzaGame game) : base(game, Palette.Red,
        Ingredient.Oil, Ingredient.Garlic, Ingredient.Ketchup)
    {
        bowl = new(this, Ware.BowlYellow, 550, -230, 460);
        poured = bowl.Fill(Palette.Red);
        clouds = [.. Enumerable.Range(0, 3).Select(i => new Image(this, Pictures.Cloud, -650 + 230 * i, i == 1 ? 330 : 270, 230, order: 6))];
        Ingredient[] hanging = [Ingredient.Salt, Ingredient.Pepper, Ingredient.Paprika];
        spices = [.. hanging.Select((kind, i) => new Portion(clouds[i], kind, Pan, 0, -120, 110, order: -1) { HasShadow = false })];
        ComeLater([bowl, .. clouds]);
    }

    protected override void Added() => Alongside(((CheesePizzaGame)Game).Pet.Drink());

    protected override async Task Thicken()
    {
        foreach (var cloud in clouds) Alongside(cloud.DropIn());
        await Each(spices, left => Any([OneOf(left).Played(), .. left.Select(spice => spice.Parent!.PressedFor(() => spice).TakesBack())])
            .Saying(left[0].Kind.Name), Fall);
        await Pan.Done();
        Pan.Mix(1, [Sauce], Sauce);
        await Pan.Jiggle();
    }

    /// <summary>It whirls all the rest about, and the sauce is thicker.</summary>
    async Task Fall(Portion spice)
    {
        const int steps = 10;
        var cloud = spice.Parent!;
        cloud.MoveTo(cloud.Position + new Vector2(0, 500), 0.8f, ease: Ease.In);     // so light now
        await spice.Plunge(60, 0.4f, turns: 0);
        Added();
        for (var step = 0; step < steps; step++)
        {
            Pan.Stir(36);
            Pan.Mix(thick += 1f / (steps * spices.Length), [Sauce], Sauce);
            await After(0.05f);
        }
    }

    protected override async Task Finish()
    {
        Stove.SlideTo(x: -590);                      // no handle lies across anybody
        Stand(pipkin: 60, guest: 340);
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
