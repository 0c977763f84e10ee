namespace Pipkin.Games.Snacks.Fries;

/// <summary>One sauce for the fries. Pipkin tries it with a fry. The piglet takes each for a new sort of mud.</summary>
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
        sauceTray = new(this, [.. sauces.Select(static sauce => sauce.Bowl)],
            TrayLook.Held(Pictures.Swing, 235, sauces.Length, y: -26, size: 165, open: new(0, 430)) with { Sway = 1.5f });
        sauceTray.Lock(last: 2);
        fry = Passing(new Image(this, Vegetables.PotatoChipGolden, width: 90, order: 9) { IsVisible = false, LetsPressesThrough = true });
    }

    protected override async Task Steps()
    {
        Serve(0, -270, scale: 1.2f);
        Stand(pipkin: -710, guest: 710);
        await using (await sauceTray.TryOn(Put, Voices.Sauce)) await Tick();
        await Next(withCamera: true);
    }

    async Task Put(TrayChoice sauce)
    {
        Game.Sauce = sauces[sauce.Index].Colour;
        await sauce.FlyTo(Game.Dip);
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
