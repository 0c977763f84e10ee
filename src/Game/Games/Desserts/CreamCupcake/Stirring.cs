namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Butter makes it rich, and a syrup gives it its flavour: one sees that as far as into the paper cups.</summary>
sealed class Stirring : CakeBatter
{
    readonly CreamCupcakeGame game;
    readonly Tray Flavours;
    Content? Syrup;

    public Stirring(CreamCupcakeGame game) : base(game, Ware.BowlRed, Ingredient.Butter)
    {
        this.game = game;
        Flavours = new(this, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)]) { Goal = Bowl };
        Flavours.Lock(last: 2);
    }

    protected override async Task BeforeMixing()
    {
        await using (await Flavours.TryOn(Pour, Voices.Syrup)) await Next();
        Flavour = game.Flavour;
    }

    async Task Pour(TrayChoice bottle)
    {
        var (sauce, old) = (Sauce.Sweet[bottle.Index], Syrup);
        game.Flavour = sauce.Colour;
        Syrup = Bowl.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, sauce.Colour), 0.7f);
        await bottle.PourInto(Bowl, sauce.Liquid, Syrup);
        if (old is not null) Alongside(old.FadeTo(0));
    }
}
