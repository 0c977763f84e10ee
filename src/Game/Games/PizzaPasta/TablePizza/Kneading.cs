namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The second one brings oil, salt, flour and water, and then what makes the dough yellow, green, pink, blue or purple. All of it gets into its hair.</summary>
sealed class Kneading : PonyTable
{
    static readonly (Palette Raw, Palette Baked)[] colours =
        [(Palette.Vanilla, Palette.Honey), (Palette.Lettuce, Palette.Leaf), (Palette.Pink, Palette.Rose), (Palette.Sky, Palette.Teal), (Palette.Plum, Palette.Plum)];
    static readonly Palette[] splashes = [Palette.Butter, Palette.Steel, Palette.Cream, Palette.Sky];      // of oil, salt, flour and water
    readonly Vessel bowl;
    readonly Portion[] portions, dyes;
    readonly ForSale shop;
    readonly ProgressBar bar;

    public Kneading(TablePizzaGame game) : base(game, Palette.Teal)
    {
        bowl = new(this, Game.Bowl, 0, -210, 580, order: 2);
        portions = [new(this, Ingredient.Oil, bowl, -470, -170), new(this, Ingredient.Salt, bowl, 430, -240), new(this, Ingredient.Flour, bowl, -740, -260),
            new(this, Ingredient.LittleWater, bowl, 680, -290)];
        (float X, float Y)[] places = [(-770, -190), (-640, -380), (-450, -200), (470, -200), (680, -360)];
        dyes = [.. colours.Select((colour, i) => new Portion(this, Powder(colour.Raw), bowl, places[i].X, places[i].Y))];
        bar = new(this, 0, 460) { Part = 0 };
        shop = new(game, dyes, firstLock: 3) { Shows = number => Pony.Dye(colours[number].Raw) };
        ComeLater(dyes);
    }

    static Ingredient Powder(Palette colour) => Ingredient.InBowl(Pantry.CocoaHeap.Recoloured(Palette.Chocolate, colour), Voices.PutItIn) with { Width = 220 };

    protected override async Task Steps()
    {
        bowl.Ware = Game.Bowl;
        Stand(pipkin: -600, guest: 500);              // what pours has room between them
        await TrotIn();
        bar.Show();
        await Portion.GoIn(portions, portion =>
        {
            bar.Part += 0.25f;
            Pony.Dye(splashes[Array.IndexOf(portions, portion)]);
            return Task.CompletedTask;
        });
        bar.Hide();
        Cheer(bowl);
        await Enter(dyes);
        Portion powder;
        using (await shop.Choose(bowl))
            powder = bowl.Covers(Game.Loop.Pointer.Place, Pointer.Finger) ? dyes[shop.Chosen]        // carried there at once
                : await OneOf(dyes.Where((_, i) => i == shop.Chosen)).DroppedOn(bowl).Saying(Voices.PutItIn);
        var (raw, baked) = colours[Array.IndexOf(dyes, powder)];      // whoever is quick may have chosen another one since
        Leave([.. dyes.Except([powder])]);
        await powder.Give();
        Game.Pie.Base.Picture = Mains.PizzaBase.Recoloured(Palette.Cream, raw);
        Game.Pie.Base.Looks = [Mains.PizzaBaseBaked.Recoloured(Palette.Crust, baked)];
        Content[] looks = [Dough(Vessels.BowlFillDoughLumps), Dough(Vessels.BowlFillDough)];
        Mixing? mixing = null;
        mixing = new(this, MixingTool.Whisk, bowl, 560, -180, looks) { Drive = show => Pony.Tickled(show, mixing!.Tool, bowl) };
        await mixing.Run();
        Cheer(bowl);
        await TrotOff();

        Content Dough(Drawing look) => bowl.Fill(look.Recoloured(Palette.Cream, raw));
    }
}
