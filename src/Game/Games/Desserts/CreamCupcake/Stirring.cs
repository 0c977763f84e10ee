namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Sugar, flour, oil and an egg; salt, milk and butter; and a flavour.</summary>
sealed class Stirring : MixingTable
{
    readonly Tray Flavours;
    Content? Flavour;

    public Stirring(CreamCupcakeGame game) : base(game, Ware.BowlRed, Batter,
        Ingredient.Sugar, Ingredient.Flour, Ingredient.Oil, Ingredient.Egg, Ingredient.Salt, Ingredient.LittleMilk, Ingredient.Butter)
    {
        Flavours = new(this, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)]) { Goal = Bowl };
        Flavours.Lock(last: 2);
    }

    protected override MixingTool Only => MixingTool.HandMixer;

    protected override async Task BeforeMixing()
    {
        await using (await Flavours.TryOn(Pour, Voices.Syrup)) await Next();
    }

    async Task Pour(TrayChoice bottle)
    {
        var (sauce, old) = (Sauce.Sweet[bottle.Index], Flavour);
        Flavour = Bowl.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, sauce.Colour), 0.7f);
        await bottle.PourInto(Bowl, sauce.Liquid, Flavour);
        if (old is not null) Alongside(old.FadeTo(0));
    }
}
