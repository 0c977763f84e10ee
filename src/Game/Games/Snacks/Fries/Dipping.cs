namespace Pipkin.Games.Snacks.Fries;

/// <summary>One sauce for the fries, out of a cow who has all of them: the child milks her. Pipkin tries it with a fry. The piglet takes each for a new sort of mud.</summary>
sealed class Dipping : Panel<FriesGame>
{
    static readonly (Picture Bowl, Palette Colour)[] sauces =
    [
        (Pantry.KetchupBowl, Palette.Red), (Pantry.MayonnaiseBowl, Palette.White), (Pantry.MustardBowl, Palette.Honey),
        (Pantry.GreenSauceBowl, Palette.Lettuce), (Pantry.ChocolateBowl, Palette.Chocolate),
    ];

    readonly Tray sauceTray;
    readonly Image fry;

    public Dipping(FriesGame game) : base(game)
    {
        sauceTray = new(this, [.. sauces.Select(static sauce => Pictures.Teat.Recoloured(Palette.Honey, sauce.Colour))],
            new(Pictures.Udder, 1380, new(0, 390), new(0, 1000), Size: 150, TrayLook.Row(sauces.Length, 126, y: -160)) { Noise = Effects.RudeDeep, Elastic = Palette.Pink });
        sauceTray.Lock(last: 2);
        fry = Passing(new Image(this, Vegetables.PotatoChipGolden, width: 90, order: 9) { IsVisible = false, LetsPressesThrough = true });
    }

    /// <summary>All look into the tray.</summary>
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Serve(0, -285, scale: 1.45f);
        Stand(pipkin: -720, guest: 720);
        await using (await sauceTray.TryOn(Put, Voices.Sauce)) await Tick();
        await Next(withCamera: true);
    }

    async Task Put(TrayChoice sauce)
    {
        var (bowl, colour) = sauces[sauce.Index];
        var drop = Interface.OilDrop.Recoloured(Palette.Honey, colour);
        Game.Sauce = colour;
        Play(Effects.Spray);
        await InARow(Enumerable.Range(0, 9), 0.05f, _ => new Image(this, drop, sauce.Start.X, sauce.Start.Y, 62, order: 9).JumpTo(Game.Dip.Place, 40, 0.35f).AndGone());
        Game.Dip.Wear(bowl);
        Alongside(Game.PigletsMud.Hit(Game.Dip.Place, Pictures.SauceSplat.Recoloured(Palette.Honey, Game.Sauce)));
        if (!fry.IsVisible) Alongside(Taste());
    }

    async Task Taste()
    {
        fry.PutOn(Dish, Game.Fries.Position.X, 170);
        (fry.IsVisible, fry.Scale, fry.Turn) = (true, Vector2.One, 0);
        await Game.Pipkin.Taste(fry);
    }
}
