namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The second one brings oil, salt, flour and water, and then what makes the dough yellow, green, pink, blue or purple.</summary>
sealed class Kneading : PonyTable
{
    static readonly (Palette Raw, Palette Baked)[] colours =
        [(Palette.Butter, Palette.Honey), (Palette.Lettuce, Palette.Leaf), (Palette.Pink, Palette.Rose), (Palette.Sky, Palette.Teal), (Palette.Plum, Palette.Plum)];
    readonly Vessel Bowl;
    readonly Portion Oil, Salt, Flour, Water;
    readonly Portion[] Colours;
    readonly ForSale Shop;
    readonly ProgressBar Bar;

    public Kneading(TablePizzaGame game) : base(game, Palette.Teal)
    {
        Bowl = new(this, Game.Bowl, 0, -210, 580, order: 2);
        Oil = new(this, Ingredient.Oil, Bowl, -470, -170);
        Flour = new(this, Ingredient.Flour, Bowl, -740, -260);
        Salt = new(this, Ingredient.Salt, Bowl, 430, -240);
        Water = new(this, Ingredient.LittleWater, Bowl, 680, -290);
        (float X, float Y)[] places = [(-770, -190), (-640, -380), (-450, -200), (470, -200), (680, -360)];
        Colours = [.. colours.Select((colour, i) => new Portion(this, Powder(colour.Raw), Bowl, places[i].X, places[i].Y))];
        Bar = new(this, 0, 460) { Part = 0 };
        Shop = new(Game.App, Colours, firstLock: 3);
        ComeLater(Colours);
    }

    static Ingredient Powder(Palette colour) => Ingredient.InBowl(Pantry.CocoaHeap.Recoloured(Palette.Chocolate, colour), Voices.PutItIn) with { Width = 220 };

    protected override async Task Steps()
    {
        Bowl.Ware = Game.Bowl;
        Stand(pipkin: -600);
        await TrotIn();
        Alongside(Bar.Show());
        await Portion.GoIn([Oil, Salt, Flour, Water], _ =>
        {
            Bar.Part += 0.25f;
            return Task.CompletedTask;
        });
        Alongside(Bar.Hide());
        Cheer(Bowl);
        await Enter(Colours);
        var (raw, baked) = colours[Array.IndexOf(Colours, await Colour())];
        Game.Pie.Base.Picture = Mains.PizzaBase.Recoloured(Palette.Cream, raw);
        Game.Pie.Base.Looks = [Mains.PizzaBaseBaked.Recoloured(Palette.Crust, baked)];
        await new Mixing(this, MixingTool.HandMixer, Bowl, 560, -180, Dough(Vessels.BowlFillDoughLumps), Dough(Vessels.BowlFillDough)).Run(4);
        Cheer(Bowl);
        await TrotOff();

        Content Dough(Drawing look) => Bowl.Holds(look.Recoloured(Palette.Cream, raw));
    }

    /// <summary>The one that the child chooses grows, and another one in its place, until one of them is brought.</summary>
    async Task<Portion> Colour()
    {
        using var sale = Shop.Opens();
        var chosen = Choose(await OneOf(Shop.Free).Pressed().Saying(Voices.ChooseOne));
        using (Allow(OneOf(Shop.Free.Where(colour => colour != chosen)).Pressed().TakesBack(), colour => chosen = Choose(colour)))
            await OneOf(Colours.Where(colour => colour == chosen)).DroppedOn(Bowl).Saying(Voices.PutItIn);
        Alongside(Leave([.. Colours.Where(colour => colour != chosen)]));
        await chosen.Give();
        return chosen;
    }

    Portion Choose(Item chosen)
    {
        foreach (var colour in Colours) colour.ScaleTo(colour == chosen ? 1.4f : 0.85f, 0.3f, ease: Ease.Back);
        chosen.Hop();
        Game.Celebration.Burst(chosen.Place, 8);
        return (Portion)chosen;
    }
}
