namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// Clouds bring the sauce. A heavy one thunders at a touch, and lets go of what is in it. The last three are light: a finger runs along
/// them. Each stirs up the sauce, which is poured into the yellow bowl.
/// </summary>
sealed class Simmering : Panel<CheesePizzaGame>
{
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Vessel bowl;
    readonly Content sauce, poured;
    readonly Image[] heavy, light;
    float thick;                                     // how far it is a sauce, from 0 to 1

    public Simmering(CheesePizzaGame game) : base(game)
    {
        stove = new(this, -40, -240) { Scale = new(1.1f) };
        pan = new(stove);
        sauce = pan.Heap(Mains.ThickSauce, 0.95f);
        bowl = new(this, Ware.BowlYellow, 550, -230, 460);
        poured = bowl.Fill(Palette.Red);
        heavy = Gather(300, Palette.Steel, (Ingredient.Oil, 120), (Ingredient.Garlic, 190), (Ingredient.Ketchup, 105));
        light = Gather(230, Palette.Sky, (Ingredient.Salt, 100), (Ingredient.Pepper, 100), (Ingredient.Paprika, 100));
        ComeLater([stove, bowl, .. heavy, .. light]);
    }

    /// <summary>One for each, and it hangs below.</summary>
    Image[] Gather(float wide, Palette colour, params (Ingredient Kind, float Width)[] load) => [.. load.Select((load, i) =>
    {
        var cloud = new Image(this, Pictures.Cloud.Recoloured(Palette.Sky, colour), 320 * (i - 1), i == 1 ? 400 : 340, wide, order: 6);
        _ = new Portion(cloud, load.Kind, pan, 0, -0.42f * wide, load.Width, order: -1) { HasShadow = false };
        return cloud;
    })];

    static Portion LoadOf(Image cloud) => cloud.Children.OfType<Portion>().First();

    protected override async Task Steps()
    {
        Stand(pipkin: -690, guest: 600);
        Alongside(Game.Guest.Enter());
        await stove.Enter();
        await stove.TurnedOn();
        pan.IsHot = true;
        foreach (var cloud in heavy) Alongside(cloud.DropIn());
        await Each(heavy, left => OneOf(left).Pressed().Saying(LoadOf(left[0]).Kind.Name).Quietly(left.Count < heavy.Length), Fall);
        foreach (var cloud in light) Alongside(cloud.DropIn());
        await Each(light, left => OneOf(left).Played().Saying(LoadOf(left[0]).Kind.Name), Fall);
        await pan.Done();
        pan.Mix(1, [sauce], sauce);
        await pan.Jiggle();
        await stove.TurnedOff();
        Cheer(pan);
        await PourOut();
        await Next();
    }

    /// <summary>It whirls all the rest about, and the sauce is thicker.</summary>
    async Task Fall(Image cloud)
    {
        const int steps = 10;
        var load = LoadOf(cloud);
        Play(Effects.Cymbal);
        cloud.MoveTo(cloud.Position + new Vector2(0, 500), 0.8f, ease: Ease.In);     // so light now
        await load.Plunge(60, 0.4f, turns: 0);
        Alongside(Game.Pet.Drink());
        for (var step = 0; step < steps; step++)
        {
            pan.Stir(36);
            pan.Mix(thick += 1f / (steps * (heavy.Length + light.Length)), [sauce], sauce);
            await After(0.05f);
        }
    }

    async Task PourOut()
    {
        stove.SlideTo(x: -590);                      // no handle lies across anybody
        Stand(pipkin: 60, guest: 340);
        await bowl.Enter();
        await pan.DroppedOn(bowl).Saying(Voices.PourItIn);
        pan.PutOn(this);
        await pan.PourInto(bowl, Liquid.Thick(Palette.Red), poured);
        pan.Leave();
        stove.Leave();
        await bowl.Done();
        await bowl.SlideTo(x: 0);
        Alongside(bowl.CircledByStar(from: 280, to: 210, high: 170));
    }
}
