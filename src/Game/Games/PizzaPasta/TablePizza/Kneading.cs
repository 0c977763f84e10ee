namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The second one brings oil, salt, flour and water, and then what makes the dough yellow, green, pink, blue or purple.</summary>
sealed class Kneading : PonyTable
{
    static readonly (Palette Raw, Palette Baked)[] colours =
        [(Palette.Vanilla, Palette.Honey), (Palette.Lettuce, Palette.Leaf), (Palette.Pink, Palette.Rose), (Palette.Sky, Palette.Teal), (Palette.Plum, Palette.Plum)];
    readonly Vessel Bowl;
    readonly Portion[] Portions, Colours;
    readonly ForSale Shop;
    readonly ProgressBar Bar;

    public Kneading(TablePizzaGame game) : base(game, Palette.Teal)
    {
        Bowl = new(this, Game.Bowl, 0, -210, 580, order: 2);
        Portions = [new(this, Ingredient.Oil, Bowl, -470, -170), new(this, Ingredient.Salt, Bowl, 430, -240), new(this, Ingredient.Flour, Bowl, -740, -260),
            new(this, Ingredient.LittleWater, Bowl, 680, -290)];
        (float X, float Y)[] places = [(-770, -190), (-640, -380), (-450, -200), (470, -200), (680, -360)];
        Colours = [.. colours.Select((colour, i) => new Portion(this, Powder(colour.Raw), Bowl, places[i].X, places[i].Y))];
        Bar = new(this, 0, 460) { Part = 0 };
        Shop = new(game, Colours, firstLock: 3) { Shows = number => Pony.Dye(colours[number].Raw) };
        ComeLater(Colours);
    }

    static Ingredient Powder(Palette colour) => Ingredient.InBowl(Pantry.CocoaHeap.Recoloured(Palette.Chocolate, colour), Voices.PutItIn) with { Width = 220 };

    protected override async Task Steps()
    {
        Bowl.Ware = Game.Bowl;
        Stand(pipkin: -600);
        await TrotIn();
        Bar.Show();
        await Portion.GoIn(Portions, _ =>
        {
            Bar.Part += 0.25f;
            return Task.CompletedTask;
        });
        Bar.Hide();
        Cheer(Bowl);
        await Enter(Colours);
        Portion powder;
        using (await Shop.Choose()) powder = await OneOf(Colours.Where((_, i) => i == Shop.Chosen)).DroppedOn(Bowl).Saying(Voices.PutItIn);
        var (raw, baked) = colours[Array.IndexOf(Colours, powder)];      // whoever is quick may have chosen another one since
        Leave([.. Colours.Except([powder])]);
        await powder.Give();
        Game.Pie.Base.Picture = Mains.PizzaBase.Recoloured(Palette.Cream, raw);
        Game.Pie.Base.Looks = [Mains.PizzaBaseBaked.Recoloured(Palette.Crust, baked)];
        await new Mixing(this, MixingTool.HandMixer, Bowl, 560, -180, Dough(Vessels.BowlFillDoughLumps), Dough(Vessels.BowlFillDough)) { Filling = Pony.Shake }.Run(4);
        Cheer(Bowl);
        await TrotOff();

        Content Dough(Drawing look) => Bowl.Holds(look.Recoloured(Palette.Cream, raw));
    }
}
